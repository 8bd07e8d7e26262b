/*
 * Plays the pushes that carry a game along: a change in the lobby, the start, a new turn, a new
 * round and the end. `immediatelyHandle` does what must not wait, and `handle` shows the push step
 * by step. Start, turn and round adopt the pushed game first, because the layers read it from the
 * managers. Start and round then both end in `beginRound`, which deals.
 */
import type { MicroQueue } from "client/games/RoomGame/Scripts/MicroQueue";
import type { OperationHandler } from "client/games/RoomGame/Scripts/PushQueue";
import { tmproom } from "client/Scripts/Service/protobuf";
import { RodUroAudioList } from "client/Scripts/Utils/AudioName";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { RodUroEmitter } from "../Global/RodUroEmitter";
import { RodUroLayerMgr as layers } from "../Global/RodUroLayerMgr";
import { RodUroMgr } from "../Global/RodUroMgr";
import { RodUroStateMgr } from "../Global/RodUroStateMgr";
import { RodUroSuperIdleMgr } from "../Global/RodUroSuperIdleMgr";

const { LCGiveCard, LCUserAction } = tmproom.RodUroState;

// No push carries a hand. A push that changes it asks for it on receipt, so that it is there when the push is shown.

/** The lobby has changed. During a game this push is ignored. */
export const RodUroSyncGameHandler: OperationHandler<unknown> = {
  async handle(_push, steps) {
    const info = await steps.step(RodUroMgr.ins.asyncGameInfo());
    // A failed request, or a game that is already past the lobby, leaves the table untouched.
    if (!info || !RodUroStateMgr.ins.isBeforeStart(info)) return;
    RodUroMgr.ins.setGameInfo(info);
    layers.pendingLayer.initLayer();
    RodUroEmitter.emit("LC_RefreshAudienceLayer");
  },
};

export const RodUroGameStartHandler: OperationHandler<tmproom.PushLCGameStart> = {
  immediatelyHandle: ({ gameInfo }) => RodUroMgr.ins.asyncWatcherCardInfo(gameInfo!),
  async handle({ gameInfo }, steps) {
    adopt(gameInfo!);
    RodUroEmitter.emit("LC_RefreshAudienceLayer");
    await playSwitchAnimation(steps);
    await beginRound(gameInfo!, 300, steps);
  },
};

export const RodUroStateChangeHandler: OperationHandler<tmproom.PushLCStateChange> = {
  // In other states this sends no request, since only a new deal changes the hand here.
  immediatelyHandle: ({ gameInfo }) =>
    gameInfo?.state === LCGiveCard && RodUroMgr.ins.asyncWatcherCardInfo(gameInfo),
  async handle(push, steps) {
    const info = push.gameInfo!;
    // States other than the two below get no more than this refresh, and their game is not
    // adopted.
    RodUroEmitter.emit("LC_RefreshOfflineOrTimeout", info);
    if (info.state === LCUserAction) onUserAction(info);
    else if (info.state === LCGiveCard) await onNextRound(info, steps);
  },
};

export const RodUroGameOverHandler: OperationHandler<tmproom.PushLCGameOver> = {
  handle: (push) => RodUroEmitter.emit("LC_GameOver", push),
};

function onUserAction(info: tmproom.RodUroInfo): void {
  adopt(info);
  // Needs the game adopted above: the buttons depend on its phase and its current player.
  layers.btnLayer.showLayer();
  layers.gamerLayer.startCountDown();
  const { curGamer, curPlayCardCount: cardCount } = info;
  layers.centerLayer.open("Broadcast", { uid: curGamer?.uid ?? 0, title: "的回合", cardCount });
}

async function onNextRound(info: tmproom.RodUroInfo, steps: MicroQueue): Promise<void> {
  adopt(info);
  // The selected ids belong to the old hand. If they stayed, they would count towards the limit
  // and be sent with the next play.
  RodUroMgr.ins.clearSelectCard();
  layers.cardLayer.clearLayerOfNextRound();
  layers.themeLayer.hideLayer();
  await beginRound(info, 500, steps);
}

/** From the lobby to the table. */
async function playSwitchAnimation(steps: MicroQueue): Promise<void> {
  RodUroAudioMgr.ins.playAudio(RodUroAudioList.game_start);
  await steps.step(layers.pendingLayer.playTitleAnim());
  // Not awaited, so the table comes in while the lobby is still on its way out.
  layers.pendingLayer.playHideAnim();
  layers.settingLayer.initLayer("playing", true);
  layers.audienceLayer.adaptLayerPos("playing", true);
  await steps.yieldTime(150);
  layers.gamerLayer.playShowAnim();
  layers.cardLayer.playShowAnim();
  // The tray fades and springs in within 0.167 seconds, so the deal begins on a tray at rest.
  await steps.yieldTime(167);
}

/** Deals, and shows the subject card. One cat plays its longer idle animation `idleMs` into the deal. */
async function beginRound(info: tmproom.RodUroInfo, idleMs: number, steps: MicroQueue): Promise<void> {
  layers.gamerLayer.clearCardCount();
  // Replaces the running timer, so two idle cycles never run side by side. After this pick the
  // cycle renews itself.
  RodUroSuperIdleMgr.ins.immediatelyStart(idleMs);
  await steps.step(layers.centerLayer.open("DealCard", undefined));
  // Waits for the deal to end, so that the subject card does not appear over flying cards.
  await steps.step(layers.centerLayer.open("ShowCard", { cardType: info.subjectCardType }));
}

/**
 * Keeps both holders of the game in step. With `setGameInfo` alone, the idle cats would still be
 * picked from the game before. It also drops a challenged player noted earlier, as `playCardUid`
 * falls back to 0.
 */
function adopt(info: tmproom.RodUroInfo): void {
  RodUroSuperIdleMgr.ins.updateGameInfo(info);
  RodUroMgr.ins.setGameInfo(info);
}
