/*
 * Shows a move from the die to the effect of the grid, and the two answers a grid can ask for,
 * gathering coins and upgrading a base. The move hands over to triggerGrid, which decides whether
 * to wait for the player. The other two run their centers for the player and, where due, the
 * partner, and adopt the game last.
 */
import type { tmproom } from "client/Scripts/Service/protobuf";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { getNewGridId } from "../Define/rules";
import { EBCoinCustomEvents } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { cardsOf, coinChangeOf, presenting, type Subject } from "./Presentation";
import { triggerGrid } from "./VEzevTriggerGrid";

/** The die, the walk with a rampage on the way, and what the grid does. */
export const BCGamerMoveHandler = presenting<tmproom.PushBCMove>(async (show, push) => {
  const { uid, randValue, targetGridId, rampageTriggerInfo: hit } = push;
  ZozEmitter.emit(EBCoinCustomEvents.ForceClosePopup);
  await show.dice([randValue]);
  // Looked up in the model, which is still the game from before, so gridId is where the victim
  // stood during the walk.
  const victim = hit && BCGameMgr.ins.getGamerByUid(hit.loseCoinUid);
  let rampage: Promise<void> | undefined;
  // The center is started without waiting inside the callback. Its promise is kept, so that the
  // grid cannot act before the rampage has been shown; if nobody was hit, there is nothing to wait
  // for.
  const onLanded = (gridId: number) => {
    if (hit && gridId === victim?.gridId) rampage = show.center("TriggerRampage", hit);
  };
  // The push names only the goal, so the start is counted back: for grid 9 and a roll of 4,
  // getNewGridId gets 9 and -4.
  const curGridId = getNewGridId(targetGridId, -randValue);
  await show.steps.step(
    BCLayerMgr.roadLayer.onGamerMove({ uid, gameInfo: show.gameInfo, curGridId, randValue, onLanded }),
  );
  await rampage;
  // A win without coins in changeArray_1 was settled before the grid, so the grid is skipped. With
  // coins there, the grid itself brought them and must still be shown.
  if (show.isWon && !push.coinChange?.changeArray_1.length) show.adopt();
  else await triggerGrid(show, push);
});

export const BCGatherCoinHandler = presenting<tmproom.PushBCGatherCoin>(
  async (show, { randValue, coinChange }) => {
    await show.dice([randValue]);
    await show.forBoth(coinChange, (subject, items) =>
      show.center("DealGatherCoin", {
        ...subject,
        diceValue: randValue,
        coin: coinChangeOf(subject.uid, items),
      }),
    );
    show.adopt();
  },
);

/** A partner has a part only where the player has upgraded. */
export const BCUpgradeBaseHandler = presenting<tmproom.PushBCUpgradeBase>(async (show, push) => {
  const { gameInfo } = show;
  const upgrade = async ({ uid, bindEffect }: Subject, cards: tmproom.CardItem[]) => {
    // Each of the two has a flag of their own, so a partner can keep the old base although the
    // player has upgraded.
    if (!(bindEffect ? push.isBindUserUpgrade : push.isUpgrade))
      return await show.center("TriggerBase", { uid, gameInfo, kind: "kept" });
    // forBoth hands over only the cards, so the matching coins are picked here by the same split
    // into player and partner.
    const coins = push.coinChange?.[bindEffect ? "changeArray_2" : "changeArray_1"] ?? [];
    const [cardCount, coinChange] = [cardsOf(uid, cards).length, coinChangeOf(uid, coins)];
    await show.center("TriggerBase", { uid, gameInfo, kind: "upgraded", cardCount, coinChange });
    await show.deal(uid, cards);
  };
  if (push.isUpgrade) await show.forBoth(push.cardChange, upgrade);
  else await upgrade({ uid: push.uid }, []);
  show.adopt();
});
