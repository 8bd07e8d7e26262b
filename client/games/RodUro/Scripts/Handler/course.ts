import type { MicroQueue } from "client/games/RoomGame/Scripts/MicroQueue";
import { tmproom } from "client/Scripts/Service/protobuf";
import { RodUroAudioList } from "client/Scripts/Utils/AudioName";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { RodUroEmitter } from "../Global/RodUroEmitter";
import { RodUroLayerMgr as layers } from "../Global/RodUroLayerMgr";
import { RodUroMgr } from "../Global/RodUroMgr";
import { RodUroStateMgr } from "../Global/RodUroStateMgr";
import { RodUroSuperIdleMgr } from "../Global/RodUroSuperIdleMgr";

/** Something has changed in the lobby. A running game is told by the other pushes. */
export async function onSyncGame(steps: MicroQueue): Promise<void> {
  const info = await steps.step(RodUroMgr.ins.asyncGameInfo());
  if (!info || !RodUroStateMgr.ins.isBeforeStart(info)) return;
  RodUroMgr.ins.setGameInfo(info);
  layers.pendingLayer.initLayer();
  RodUroEmitter.emit("LC_RefreshAudienceLayer");
}

export async function onGameStart({ gameInfo }: tmproom.PushLCGameStart, steps: MicroQueue): Promise<void> {
  adopt(gameInfo!);
  RodUroEmitter.emit("LC_RefreshAudienceLayer");
  await playSwitchAnimation(steps);
  await beginRound(gameInfo!, 300, steps);
}

export async function onStateChange(push: tmproom.PushLCStateChange, steps: MicroQueue): Promise<void> {
  const info = push.gameInfo!;
  RodUroEmitter.emit("LC_RefreshOfflineOrTimeout", info);
  if (info.state === tmproom.RodUroState.LCUserAction) await onUserAction(info, steps);
  else if (info.state === tmproom.RodUroState.LCGiveCard) await onNextRound(info, steps);
}

async function onUserAction(info: tmproom.RodUroInfo, steps: MicroQueue): Promise<void> {
  adopt(info);
  layers.btnLayer.showLayer();
  layers.gamerLayer.startCountDown();
  const nickname = await steps.step(RodUroMgr.ins.getNickName(info.curGamer?.uid ?? 0));
  layers.centerLayer.open("Broadcast", { title: `${nickname}的回合`, cardCount: info.curPlayCardCount });
}

async function onNextRound(info: tmproom.RodUroInfo, steps: MicroQueue): Promise<void> {
  adopt(info);
  RodUroMgr.ins.clearSelectCard();
  layers.cardLayer.clearLayerOfNextRound();
  layers.themeLayer.hideLayer();
  await beginRound(info, 500, steps);
}

/** From the lobby to the table. */
async function playSwitchAnimation(steps: MicroQueue): Promise<void> {
  RodUroAudioMgr.ins.playAudio(RodUroAudioList.game_start);
  await steps.step(layers.pendingLayer.playTitleAnim());
  layers.pendingLayer.playHideAnim();
  layers.settingLayer.initLayer("playing", true);
  layers.audienceLayer.adaptLayerPos("playing", true);
  await steps.yieldTime(150);
  layers.gamerLayer.playShowAnim();
  layers.cardLayer.playShowAnim();
  await steps.yieldTime(167);
}

/** One cat puts on its show `idleMs` into the deal. */
async function beginRound(info: tmproom.RodUroInfo, idleMs: number, steps: MicroQueue): Promise<void> {
  layers.gamerLayer.clearCardCount();
  RodUroSuperIdleMgr.ins.immediatelyStart(idleMs);
  await steps.step(layers.centerLayer.open("DealCard", undefined));
  await steps.step(layers.centerLayer.open("ShowCard", { cardType: info.subjectCardType }));
}

function adopt(info: tmproom.RodUroInfo): void {
  RodUroSuperIdleMgr.ins.updateGameInfo(info);
  RodUroMgr.ins.setGameInfo(info);
}
