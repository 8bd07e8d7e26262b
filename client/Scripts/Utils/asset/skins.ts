import { Log } from "client/FirstScene/scripts/Log";
import { services } from "client/FirstScene/scripts/services";
import { GameStore } from "client/Scripts/Store/GameStore";

/** What the cards and the table of the next game look like. Without its skins a game is played all the same. */
export async function preloadSkins(scene: string): Promise<void> {
  if (scene !== "Game" && scene !== "Zoz") return;
  try {
    if (scene === "Game") await preloadCardSkin();
    if ("gameSceneUtil" in services) await services.gameSceneUtil.load(tableSkin(scene));
  } catch (error) {
    Log.log({ msg: "加载场景皮肤失败", error });
  }
}

/** Spectators see plain cards; a recorded game is shown in the skins of those who played it. */
export async function preloadCardSkin(): Promise<void> {
  if (!("cardSkinMgr" in services)) return;
  const { account, cardSkinMgr, quarrowRecordMgr } = services;
  if (GameStore.isWatcher) return;
  if (GameStore.isRecording) await cardSkinMgr.preload(quarrowRecordMgr.getCardSkinUidList(), true);
  else await cardSkinMgr.preload(account.getUid());
}

function tableSkin(scene: string): number {
  const replayed = scene === "Game" && GameStore.isRecording;
  return replayed ? services.quarrowRecordMgr.getGameSceneId() : (services.account.getUserCurScene() ?? 0);
}
