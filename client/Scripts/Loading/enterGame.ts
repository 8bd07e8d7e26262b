import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { TransitionUtil } from "client/Scripts/Component/TransitionUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { GameStore } from "client/Scripts/Store/GameStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { sleep } from "client/Scripts/Utils/util/time";
import { ZozPushHandler } from "client/Scripts/ZozAdaptor/ZozPushHandler";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { entrySteps, runSteps, type GameState } from "./features";
import { LoginError } from "./LoginError";
import { watchConnection } from "./reconnect";
import { connectTutorial } from "./tutorial";

const STATE_ATTEMPTS = 3;
const PAUSE_MS = 1000;

/** Connects, restores the player's team, room and game, and enters the matching scene. */
export async function enterGame(): Promise<void> {
  // The scene switch needs the backpack, and asks again if this fails.
  await Promise.all([connectSocket(), Account.updateUserBackpackInfo().catch(console.warn)]);
  const start = showFirstScene();
  watchConnection(start);
  Account.watchBalances();
  await start;
}

async function showFirstScene(): Promise<void> {
  const scene = zozSocket.isMock ? "Game" : await syncGameState();
  ZozPushHandler.register();
  // Its ten requests would have held up the socket. Screens read the stored catalogue until the new one has arrived.
  if (ConfigStore.wasStored) ConfigStore.updateConfigInfo();
  // The overlay of the start is still up.
  const overlay = TransitionUtil.getInstance();
  await AssetUtil.switchScene(scene, false, (progress) => overlay.updateProgress(progress));
}

function connectSocket(): Promise<void> {
  // The first game of a new player is scripted. An invitation into a team comes before it.
  const invited = Number(platform.launchOptions?.query["tid"]) > 0;
  return Account.isNewbie() && !invited ? connectTutorial("Example") : zozSocket.connect();
}

async function syncGameState(): Promise<string> {
  const state = await fetchGameState();
  await handleTeamSync(state);
  handleGameSync(state);
  runSteps(entrySteps.restore, state);
  return sceneFor(state);
}

async function fetchGameState(): Promise<GameState> {
  for (let attempt = 1; ; attempt++) {
    const [error, state] = await Api.getUserGameState({ uid: Account.getUid() });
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

/** If the team cannot be fetched, the player starts without one. */
async function handleTeamSync({ team_info }: GameState): Promise<void> {
  if (!team_info?.tid) return;
  try {
    const { body } = await zozSocket.syncTeam(team_info.tid);
    if (body.teamInfo) TeamStore.update(body.teamInfo);
  } catch (error) {
    console.error("syncTeamState err:", error);
  }
}

function handleGameSync({ game_info }: GameState): void {
  if (!game_info?.rid) return;
  if (game_info.game_type === GamePlayType.Diru) GameStore.setRid(game_info.rid);
  if (game_info.game_type === GamePlayType.Angry) ZozStaticData.rid = game_info.rid;
}

function sceneFor({ game_info }: GameState): string {
  if (!game_info?.rid) return "Home";
  return game_info.game_type === GamePlayType.Diru ? "Game" : "Zoz";
}
