/*
 * Plays a fixed practice game around one combination: swap hands, look at the pile, draw the good
 * card oneself and pass the bomb on. As the pushes, answers and instructions are separate lists,
 * they hold together only through shared card ids and through step numbers that index stepConfig.
 */
import { CardType } from "client/Scripts/Service/Constant";
import { Command, GameState } from "client/Scripts/Service/Enums";
import { choose, dragCard, drawCard, leave, read, tap, watch } from "./lessons";
import type { Script } from "./script";
import { card, OPPONENTS, ScriptedTable } from "./ScriptedTable";

const { DefZado, BottomCard, Perspect, Skip, Exchange, Transfer, TransferDouble, Diru } = CardType;
const victim = OPPONENTS[2];
/**
 * Belongs to the victim's seat, so it must change together with the index above.
 */
const VICTIMS_SEAT = { x: 120, y: 410 };
const SEATS = "Canvas/PlayerList";
const PRACTICE_TASK = 3;

const exchange = card(Exchange, 19);
const [double, transfer, xRay] = [card(TransferDouble, 34), card(Transfer, 18), card(Perspect, 23)];

/** The advanced practice, which a newbie task leads to. */
export const Example2: Script = {
  pushMsgs({ uid: me }) {
    const table = new ScriptedTable(me, [card(BottomCard, 10), exchange], [3, 4, 4, 3]);
    for (const step of [0, 1]) table.startPlay({ step });
    table.startPlay({ current_gamer: me, step: 2, allowCardType: Exchange });

    table.play(me, Exchange, { state: GameState.Switch, step: 3, allowTarget: victim });
    // The victim's DefZado comes over with this hand, which is why the bomb below puts him out. He
    // is left with the one card that the player still held, hence the fewest.
    table.exchange(victim, [card(DefZado, 3), double, transfer, xRay], { step: 4 });
    table.guide({ step: 5, allowCardType: Perspect });

    table.play(me, Perspect, { allowCardType: Transfer });
    // Step 12 is the last entry of stepConfig, yet it is shown between 7 and 8; the closing lesson
    // is 11.
    table.play(me, Transfer, { state: GameState.Transfer, step: 12, allowTarget: me });
    table.transfer(me, { step: 8 });
    // The drawn card and the bomb after it must match the first two cards of the x-ray answer.
    table.draw(me, { step: 9, allowCardType: TransferDouble }, card(Exchange, 9));

    table.play(me, TransferDouble, { state: GameState.Transfer, step: 10, allowTarget: victim });
    table.drawBomb(victim, { last_time: 3, stay: 1 });
    table.explode(victim, 4, { current_gamer: me, stay: 1 });
    table.guide({ step: 11 });
    return table.pushes;
  },

  // The one answer for Command.Transfer has to suit both throws, at the player himself and at the
  // victim.
  responseMsgs: () => [
    { card_id: exchange.id, next: true },
    { card_id: transfer.id, next: true },
    { card_id: double.id, next: true },
    { card_id: xRay.id, data: { xray_cards: [card(Exchange), card(Diru), card(Skip)] }, next: true },
    { command_id: Command.Switch, next: true },
    { command_id: Command.Transfer, next: true },
  ],

  stepConfig: () => [
    read("欢迎来到进阶练习\n来学几招高手的打法", 30, SEATS),
    read("你手里有一张【交换】\n这可是一张强力牌", 30, "Canvas/HandCardArea"),
    dragCard("拖出【交换】\n和别人互换全部手牌", 70),
    choose("这位对手的牌多，就和Ta换", VICTIMS_SEAT),
    read("换到了【透视】和【甩锅】\n这是一套经典连招", 30, SEATS),
    dragCard("先拖出【透视】，看看牌堆", 170),
    // Never shown. The x-ray view leads to step 7 in both scripts.
    watch("", 30),
    dragCard("下一张是好牌【交换】\n【甩锅】给自己，把它摸到手", 70),
    drawCard("把这张【交换】摸过来吧"),
    dragCard("再下一张就是炸弹\n用【双倍甩锅】送给牌少的人", -20),
    choose("Ta的手牌最少，就选Ta", VICTIMS_SEAT),
    { ...leave("对手摸到炸弹出局，练习完成！\n去对战里大显身手吧"), task_id: PRACTICE_TASK },
    tap("点自己的头像，把锅甩给自己", -360, { x: -280, y: -190 }),
  ],
};
