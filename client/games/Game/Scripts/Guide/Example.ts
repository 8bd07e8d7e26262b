/*
 * Plays a fixed game against four opponents as a lesson. pushMsgs lays down the whole course of
 * play in advance, responseMsgs answers the player's own moves, and stepConfig holds the
 * instructions, which the pushes pick by step number, counted from 0. The three must agree, since
 * the texts speak of cards, bombs and turns that the pushes bring about.
 */
import { CardType } from "client/Scripts/Service/Constant";
import { Command, GameState } from "client/Scripts/Service/Enums";
import { choose, dragCard, drawCard, leave, press, read, tap, UNDER_SEATS, watch } from "./lessons";
import type { Script } from "./script";
import { card, NOBODY, OPPONENTS, ScriptedTable } from "./ScriptedTable";

const { DefZado, Perspect, Prediction, Skip, Reverse, Exchange, Transfer, Diru } = CardType;
const [first, second, third, fourth] = OPPONENTS;
/**
 * Built once, because the hand in pushMsgs and the answers in responseMsgs must name the same card
 * ids.
 */
const [transfer, reverse, xRay] = [card(Transfer, 10), card(Reverse, 7), card(Perspect, 4)];

/** The first game of a new player. */
export const Example: Script = {
  pushMsgs({ uid: me }) {
    const hand = [card(Skip, 19), transfer, reverse, xRay, card(DefZado, 1)];
    const table = new ScriptedTable(me, hand, [5, 5, 5, 5]);
    for (const step of [0, 1, 2]) table.startPlay({ step });

    table.drawBomb(me, { step: 3 });
    table.play(me, DefZado, { current_gamer: first, stay: 2 });
    // Lesson 4 has the player put his bomb back as the fourth card. Three opponents draw first, so
    // the fourth one meets it.
    table.draw(first, { current_gamer: second, stay: 2 });
    table.draw(second, { current_gamer: third, stay: 2 });
    table.draw(third, { current_gamer: fourth, stay: 2 });
    table.drawBomb(fourth, { stay: 2 });
    table.play(fourth, DefZado, { current_gamer: me, step: 5, allowCardType: Perspect });

    // Reverse is allowed already here, because lesson 7, which asks for it, has no push of its
    // own.
    table.play(me, Perspect, { step: 6, allowCardType: Reverse });
    // Turns now run backwards: fourth, third, second, first, then the player. Fourth has spent his
    // DefZado above, so the first bomb of the x-ray puts him out, while third spends his on the
    // second bomb.
    table.play(me, Reverse, { current_gamer: fourth, action_direction: 0, stay: 2 });
    table.drawBomb(fourth, { last_time: 3, stay: 3 });
    table.explode(fourth, 5, { current_gamer: third, step: 8, stay: 3 });
    table.drawBomb(third, { last_time: 3, stay: 2 });
    table.play(third, DefZado, { current_gamer: second, stay: 2 });
    table.play(second, Prediction, { stay: 2 });
    table.play(second, Skip, { current_gamer: first, stay: 2 });
    table.play(first, Skip, { current_gamer: me, step: 9, allowCardType: Transfer });

    // The target has to be third, whose DefZado is gone: the next bomb puts him out.
    table.play(me, Transfer, { state: GameState.Transfer, step: 10, allowTarget: third });
    table.transfer(third, { stay: 3 });
    table.drawBomb(third, { stay: 2 });
    table.explode(third, 4, { current_gamer: second, stay: 2 });
    table.draw(second, { current_gamer: first, stay: 2 });
    table.draw(first, { current_gamer: me, step: 11 });

    table.draw(me, { current_gamer: NOBODY, step: 12 }, card(Exchange, 9));
    table.guide({ step: 13 });
    return table.pushes;
  },

  responseMsgs: () => [
    { card_id: xRay.id, data: { xray_cards: [card(Diru), card(Diru), card(Perspect)] }, next: true },
    { card_id: reverse.id, next: true },
    { card_id: transfer.id, next: true },
    { command_id: Command.Transfer, next: true },
  ],

  // An entry inserted here shifts the later ones, and the step numbers in pushMsgs must follow.
  stepConfig: () => [
    read("上面是四位对手，左下角是你\n大家轮流出牌或摸牌", 30, "Canvas/PlayerList"),
    read(
      "牌堆里有4颗炸弹，拆不掉就出局\n活到最后的人获胜！",
      UNDER_SEATS,
      "Canvas/Desk/Desk/DrawDeck_w",
      "点击开始游戏",
    ),
    drawCard("轮到你啦，先摸一张牌吧"),
    {
      ...press("哎呀，是炸弹！快用【拆除】", -50, "Canvas/ZadoSelf/DisarmZado/btn/拆除@2x", {
        x: 110,
        y: -212,
      }),
      mask: false,
    },
    press(
      "拆掉的炸弹要放回牌堆\n放在第4张，留给对手吧",
      -40,
      "Canvas/ZadoSelf/OrderSelector/New Layout/4@2x",
      {
        x: 130,
        y: -226,
      },
    ),
    dragCard("上家把炸弹放到哪里了？\n拖出【透视】看一看", 170),
    tap("好险！最上面就是炸弹", -270, { x: 90, y: -410 }),
    dragCard("拖出【转向】\n把炸弹还给上家", 120),
    watch("没有【拆除】，一位对手出局啦", UNDER_SEATS),
    dragCard("他们预言后都跳过，下一张是炸弹\n用【甩锅】让别人去摸", 70),
    choose("这位对手的【拆除】用完了\n就甩给Ta！", { x: 120, y: 410 }),
    drawCard("风平浪静，手牌也不多了\n摸一张牌吧"),
    tap("摸到一张新牌\n点一下，看看它有什么用", UNDER_SEATS, { x: 70, y: -430 }),
    leave("你已经学会啦！\n回到首页，来一局真正的对战吧"),
  ],
};
