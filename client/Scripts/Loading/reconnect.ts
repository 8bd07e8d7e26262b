import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { closeLobby, openTeam, syncTeam } from "client/Scripts/Store/teamLobby";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { curScene } from "client/Scripts/Utils/asset/scenes";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { sleep } from "client/Scripts/Utils/util/time";
import { resendExits } from "client/Scripts/ZozAdaptor/exits";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { enterGame } from "client/Scripts/ZozAdaptor/ZozPushHandler";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { entrySteps, runSteps, type GameState } from "./features";

const RETRY_MS = 3000;

let started: Promise<unknown> = Promise.resolve();
/** Counts the reconnects: a newer one takes over from the one before. */
let reconnects = 0;

/**
 * Shows the no-network hint while the connection is lost. After `start`, every reconnect catches up with the
 * server.
 */
export function watchConnection(start: Promise<unknown>): void {
  started = Promise.allSettled([start]);
  ZozEmitter.on(NetStateEvents.Reachable, showHint);
  ZozEmitter.on(NetStateEvents.ReconnectSuccess, catchUp);
}

function showHint(isReachable: boolean): void {
  if (isReachable) UIUtil.getInstance().hideNoNetworkHint();
  else UIUtil.getInstance().showNoNetworkHint();
}

/** Pushes that were sent meanwhile are lost, so the server is asked where the player is, until it answers. */
async function catchUp(): Promise<void> {
  const reconnect = ++reconnects;
  const isCurrent = () => reconnect === reconnects && zozSocket.usable && !zozSocket.isMock;
  await started;
  for (let attempt = 1; isCurrent(); attempt++) {
    if (await resendExits()) {
      const [error, state] = await Api.getUserGameState({ uid: Account.getUid() });
      if (!error) return isCurrent() ? follow(state) : undefined;
      if (attempt === 1) uiManager.toast(error.getMessage());
    }
    await sleep(RETRY_MS);
  }
}

/**
 * Follows the server into a game or team. A game that has ended is left to its scene, which may show the
 * result.
 */
async function follow(state: GameState): Promise<void> {
  const { rid = 0, game_type: gameType = 0 } = state.game_info ?? {};
  Account.refreshBalancesSoon();
  runSteps(entrySteps.reconnected, state);
  if (rid > 0) await enterGame({ gameType, rid });
  await followTeam(state.team_info?.tid ?? 0);
}

/** The team is asked for over the socket, whose answers come in order with those of the player's own taps. */
async function followTeam(tid: number): Promise<void> {
  const before = TeamStore.teamInfo.tid;
  if (!tid && !before) return;
  await syncTeam(tid || before);
  const isNew = tid > 0 && tid !== before && TeamStore.teamInfo.tid === tid;
  if (!isNew || curScene !== "Home") return;
  closeLobby();
  await openTeam();
}
