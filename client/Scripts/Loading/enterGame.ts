import { systemEvents } from "engine";
import { EnterGuardMgr } from "client/FirstScene/scripts/EnterGuard/EnterGuardMgr";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { DressType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { GameState } from "client/Scripts/Service/routes/game";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { askState, followAfter, restore } from "client/Scripts/Whereabouts/whereabouts";
import { ZozPushHandler } from "client/Scripts/ZozAdaptor/ZozPushHandler";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { askThrice } from "./askThrice";
import { followReturns, watchConnection } from "./reconnect";
import { connectTutorial } from "./tutorial";

/**
 * Connects, restores the player's team, room and game, and enters the matching scene. `ahead` ends when the scene that
 * most likely comes has loaded.
 */
export async function enterGame(ahead?: Promise<unknown>): Promise<void> {
  // What happens between the question for the state and the first scene must not be missed.
  ZozPushHandler.register();
  watchConnection();
  // The scene switch needs the backpack, and asks again if this fails.
  await Promise.all([connectSocket(), Account.refreshBackpack()]);
  const start = showFirstScene(ahead);
  followAfter(start);
  followReturns();
  Account.watchBalances();
  await start;
}

async function showFirstScene(ahead?: Promise<unknown>): Promise<void> {
  const state = zozSocket.isMock ? null : await fetchState();
  const isOnWayHome = state && !state.game_info?.rid;
  if (!ConfigStore.wasStored) ConfigStore.arrival = fetchCatalogue(isOnWayHome ? ahead : undefined);
  if (state) await restore(state);
  if (!AssetUtil.curScene) await AssetUtil.switchScene(state ? "Home" : "Game");
  // Its ten requests would have held up the scene, which reads the stored catalogue until the new one has arrived.
  if (ConfigStore.wasStored) void ConfigStore.updateConfigInfo();
}

/** On a new device it travels after the pictures of the first scene, while the loading bar runs to its end. */
async function fetchCatalogue(ahead?: Promise<unknown>): Promise<void> {
  await ahead;
  await ConfigStore.updateConfigInfo();
  // The player's own frame could not be shown yet.
  const { avatar_box = 0 } = Account.getUserInfo();
  systemEvents.emit(CustomMessage.updateDressChange, DressType.AvatarBox, avatar_box);
}

async function connectSocket(): Promise<void> {
  // The first game of a new player is scripted. An invitation into a team comes before it.
  const invited = Number(platform.launchOptions?.query["tid"]) > 0;
  if (Account.isNewbie() && !invited) return connectTutorial("Example");
  // All has been loaded by now. A server that takes long is not mended by a repair of the player's files.
  EnterGuardMgr.ins.stopCountDown();
  await zozSocket.connect();
  EnterGuardMgr.ins.startCountDown();
}

async function fetchState(): Promise<GameState> {
  const [, state] = await askThrice("getUserGameState", "恢复用户游戏状态失败", askState);
  return state;
}
