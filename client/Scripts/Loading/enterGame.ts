import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { GameState } from "client/Scripts/Service/routes/game";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { sleep } from "client/Scripts/Utils/util/time";
import { askState, followAfter, restore } from "client/Scripts/Whereabouts/whereabouts";
import { ZozPushHandler } from "client/Scripts/ZozAdaptor/ZozPushHandler";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { LoginError } from "./LoginError";
import { watchConnection, watchSignIn } from "./reconnect";
import { connectTutorial } from "./tutorial";

const STATE_ATTEMPTS = 3;
const PAUSE_MS = 1000;

/** Connects, restores the player's team, room and game, and enters the matching scene. */
export async function enterGame(): Promise<void> {
  // What happens between the question for the state and the first scene must not be missed.
  ZozPushHandler.register();
  watchSignIn();
  // The scene switch needs the backpack, and asks again if this fails.
  await Promise.all([connectSocket(), Account.updateUserBackpackInfo().catch(console.warn)]);
  const start = showFirstScene();
  followAfter(start);
  watchConnection();
  Account.watchBalances();
  await start;
}

async function showFirstScene(): Promise<void> {
  const state = zozSocket.isMock ? null : await fetchState();
  // Its ten requests would have held up the socket. Screens read the stored catalogue until the new one has arrived.
  if (ConfigStore.wasStored) ConfigStore.updateConfigInfo();
  if (state) await restore(state);
  if (!AssetUtil.curScene) await AssetUtil.switchScene(state ? "Home" : "Game");
}

function connectSocket(): Promise<void> {
  // The first game of a new player is scripted. An invitation into a team comes before it.
  const invited = Number(platform.launchOptions?.query["tid"]) > 0;
  return Account.isNewbie() && !invited ? connectTutorial("Example") : zozSocket.connect();
}

async function fetchState(): Promise<GameState> {
  for (let attempt = 1; ; attempt++) {
    const [error, state] = await askState();
    if (!error) return state;
    const message = error.getMessage();
    console.error("恢复用户游戏状态失败", message);
    aliLogger.log(LogScope.LOGIN, {
      call: "Api.getUserGameState",
      msg: "恢复用户游戏状态失败",
      data: message,
    });
    if (attempt === STATE_ATTEMPTS)
      throw new LoginError(message, error.getCode(), "api.getUserGameState", error);
    await sleep(PAUSE_MS * attempt);
  }
}
