import { Log } from "client/FirstScene/scripts/Log";
import { services } from "client/FirstScene/scripts/services";
import { hooks } from "client/Scripts/hooks";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";

/** What a table is drawn in; what is left out is the player's own. */
export interface TableSkins {
  scene?: number;
  /** Whose card skins are there from the start. */
  uids?: number[];
  /** As these players wore them in the recorded game. */
  isRecorded?: boolean;
}

/** Loads the card skins and the table skin of a game scene. After a failure the game starts without them. */
export async function preloadSkins(name: string, skins: TableSkins = {}): Promise<void> {
  if (name !== "Game" && name !== "Zoz") return;
  const { scene = Account.getUserCurScene() ?? 0, uids = [Account.getUid()], isRecorded } = skins;
  await ConfigStore.arrival;
  try {
    if (name === "Game") await hooks.preloadCardSkins?.(uids, isRecorded);
    await services.gameSceneUtil.load(scene);
  } catch (error) {
    Log.log({ msg: "加载场景皮肤失败", error });
  }
}
