import { Log } from "client/FirstScene/scripts/Log";
import { services } from "client/FirstScene/scripts/services";
import { slots } from "client/Scripts/hooks";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";

/** Loads the card skins and the table skin of a game scene. After a failure the game starts without them. */
export async function preloadSkins(scene: string): Promise<void> {
  if (scene !== "Game" && scene !== "Zoz") return;
  try {
    if (scene === "Game") await preloadCardSkin();
    await services.gameSceneUtil.load(await tableSkin(scene));
  } catch (error) {
    Log.log({ msg: "加载场景皮肤失败", error });
  }
}

/** Spectators see plain cards; a recorded game is shown in the skins of those who played it. */
export async function preloadCardSkin(): Promise<void> {
  if (GameStore.isWatcher) return;
  const replay = GameStore.isRecording ? await slots.replaySkins?.() : null;
  await slots.preloadCardSkins?.(replay?.uids ?? Account.getUid(), !!replay);
}

async function tableSkin(scene: string): Promise<number> {
  const replay = scene === "Game" && GameStore.isRecording ? await slots.replaySkins?.() : null;
  return replay?.sceneId ?? Account.getUserCurScene() ?? 0;
}
