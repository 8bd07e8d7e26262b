/*
 * Plays the three moves of a game: cards are played, a play is challenged, a wire is cut. Each
 * handler first calls `stopWaiting`, then awaits its scene on the centre layer, and only then sets
 * the new game and refreshes what depends on it. A challenge ends by opening the scene that waits
 * for a cut, and the later push about the wire opens that scene again with the action.
 */
import type { MicroQueue } from "client/games/RoomGame/Scripts/MicroQueue";
import type { OperationHandler } from "client/games/RoomGame/Scripts/PushQueue";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { RodUroEmitter } from "../Global/RodUroEmitter";
import { RodUroLayerMgr as layers } from "../Global/RodUroLayerMgr";
import { RodUroMgr } from "../Global/RodUroMgr";
import { RodUroStateMgr } from "../Global/RodUroStateMgr";
import { RodUroSuperIdleMgr } from "../Global/RodUroSuperIdleMgr";

// Each move is shown on the game as it was; the pushed one is adopted afterwards.

export const RodUroPlayCardHandler: OperationHandler<tmproom.PushLCPlayCard> = {
  immediatelyHandle: ({ gameInfo }) => RodUroMgr.ins.asyncWatcherCardInfo(gameInfo!),
  handle: onPlayCard,
};
export const RodUroQueryHandler: OperationHandler<tmproom.PushLCQuery> = { handle: onQuery };
export const RodUroTriggerZadoHandler: OperationHandler<tmproom.PushLCTriggerZado> = {
  handle: onTriggerZado,
};

async function onPlayCard(push: tmproom.PushLCPlayCard, steps: MicroQueue): Promise<void> {
  const { uid: playCardUid, cardCount } = push;
  const info = push.gameInfo!;
  stopWaiting(info);
  const play = { playCardUid, cardCount, subjectCardType: info.subjectCardType };
  await steps.step(layers.centerLayer.open("PlayCard", { showState: "出牌", ...play }));
  // Must come before the buttons are shown, as they read the turn from the adopted game.
  RodUroMgr.ins.setGameInfo(info);
  layers.gamerLayer.refreshCardCount();
  layers.btnLayer.showLayer();
  layers.gamerLayer.startCountDown();
}

async function onQuery(push: tmproom.PushLCQuery, steps: MicroQueue): Promise<void> {
  const { uid: queryUid, beQueryUid: playCardUid, isSuccess: isQuerySuccess, cards } = push;
  const info = push.gameInfo!;
  // The idle cats are now counted back from the challenged player. With four places and that
  // player at index 0, the candidates are at 3 and 2.
  stopWaiting(info, playCardUid);
  // The user may have selected cards before choosing to challenge, and these must not slip into a
  // later play.
  if (Account.isSelf(queryUid)) layers.cardLayer.cancelAllSelect();
  const query = { queryUid, playCardUid, cards, isQuerySuccess, subjectCardType: info.subjectCardType };
  await steps.step(layers.centerLayer.open("PlayCard", { showState: "质疑", ...query }));
  RodUroMgr.ins.setGameInfo(info);
  layers.gamerLayer.startCountDown();
  // A challenge that is right punishes the player of the cards, and one that is wrong punishes the
  // challenger.
  const punishUid = isQuerySuccess ? playCardUid : queryUid;
  const beforeWireIds = wiresOf(punishUid, info);
  // Not awaited, since the wait ends with a push of its own.
  layers.centerLayer.open("CutLeads", { state: "等待剪引线", punishUid, isQuerySuccess, beforeWireIds });
}

async function onTriggerZado(push: tmproom.PushLCTriggerZado, steps: MicroQueue): Promise<void> {
  const { uid, wireId, isDie, isQuerySuccess, rank, winCoin } = push;
  const info = push.gameInfo!;
  stopWaiting(info);
  // The pushed game is taken to lack the cut wire already, so it is added back to show the bomb as
  // it was. With wires 1 and 3 left and wire 2 cut, the list is 1, 3, 2.
  const bomb = { punishUid: uid, isQuerySuccess, beforeWireIds: [...wiresOf(uid, info), wireId] };
  const actionParam = { cutWireId: wireId, isDie };
  await steps.step(layers.centerLayer.open("CutLeads", { state: "剪引线动作", ...bomb, actionParam }));
  if (isDie)
    layers.centerLayer.open("Broadcast", { uid, title: "引爆了炸弹，被淘汰出局", outcome: "exploded" });
  else layers.centerLayer.open("Broadcast", { title: "炸弹没爆炸，游戏继续", outcome: "safe" });
  // At the end of the game the ranking tells the user instead.
  if (isDie && Account.isSelf(uid) && !RodUroStateMgr.ins.isGameOver(info))
    uiManager.openWhenFree(UI.RodUroSelfSettlementPopup, { rank, winCoin });
  // Set only now, so that the seats do not give the outcome away during the scene.
  RodUroMgr.ins.setGameInfo(info);
  layers.gamerLayer.refreshHeartCount();
  layers.gamerLayer.refreshCardCount();
}

/** Takes the countdown and the buttons away, since the awaited player has moved. */
function stopWaiting(info: tmproom.RodUroInfo, playCardUid = 0): void {
  // Sent ahead of the scene, so that these marks need not wait until `setGameInfo` sends the same
  // event after it.
  RodUroEmitter.emit("LC_RefreshOfflineOrTimeout", info);
  RodUroSuperIdleMgr.ins.updateGameInfo(info, playCardUid);
  layers.gamerLayer.stopAllCountDown();
  layers.btnLayer.hideLayer();
}

/**
 * Reads the given game and not the one on the table, which may lag behind. A uid that does not
 * play has no wires.
 */
function wiresOf(uid: number, info: tmproom.RodUroInfo): number[] {
  return RodUroMgr.ins.getGamerByUid(uid, info)?.wireIds ?? [];
}
