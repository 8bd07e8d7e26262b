import { services } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { GamePlayType, type MatchType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { UI } from "client/Scripts/UI2/UIOptions";
import { preventMoreTap } from "client/Scripts/Utils/util/control";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { sendExit } from "client/Scripts/ZozAdaptor/exits";
import { isUnanswered } from "client/Scripts/ZozAdaptor/PendingAnswers";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { TeamHelper } from "./TeamHelper";
import { TeamStore } from "./TeamStore";

/** The socket's time limit for an answer, in milliseconds. */
const SPINNER_LIMIT_MS = 10_000;

/** Joins an existing team and opens its lobby. After a refusal it shows the reason and answers false. */
export function joinTeam(tid: number): Promise<boolean> {
  const isMember = TeamStore.teamInfo.tid === tid;
  return enter(
    zozSocket.joinTeam(tid).catch((refusal: unknown) => {
      if (!isMember && isUnanswered(refusal)) giveUpSeat(tid);
      throw refusal;
    }),
  );
}

/** The server may have let the player in although its answer was lost, and a game would then begin unasked. */
async function giveUpSeat(tid: number): Promise<void> {
  try {
    await zozSocket.exitTeam(tid);
  } catch (refusal) {
    // Without a connection the next one follows the server.
    if (isUnanswered(refusal)) return;
  }
  forgetTeam(tid);
}

/** Creates a team and opens its lobby. */
export function createTeam(game: GamePlayType, match: MatchType, stake: number): Promise<boolean> {
  return enter(
    zozSocket.createMatch(game, match, stake).catch((refusal: unknown) => {
      console.warn("创建队伍失败: ", refusal);
      throw refusal;
    }),
  );
}

async function enter(request: Promise<{ body: { teamInfo?: kmatch.TeamInfo | null } }>): Promise<boolean> {
  try {
    const { body } = await withSpinner(request, SPINNER_LIMIT_MS);
    if (body.teamInfo) TeamStore.update(body.teamInfo);
  } catch (refusal) {
    showRefusal(refusal);
    return false;
  }
  await openTeam();
  return true;
}

/** Opens the lobby for the team's kind of match. It waits for its turn: a team without a lobby could not be left. */
export async function openTeam(): Promise<void> {
  const { matchType } = TeamStore.teamInfo;
  const { uiManager } = services;
  if (TeamHelper.isRoom(matchType)) await uiManager.openWhenFree(UI.Room);
  else if (TeamHelper.isChallenge(matchType)) await uiManager.openWhenFree(UI.ChallengeAlert, { matchType });
  else await uiManager.openWhenFree(UI.Match);
}

/**
 * Fetches the team. If the server refuses, the client leaves it silently; without an answer nothing changes.
 */
export async function syncTeam(tid = TeamStore.teamInfo.tid): Promise<void> {
  try {
    const { body } = await zozSocket.syncTeam(tid);
    if (body.teamInfo) TeamStore.update(body.teamInfo);
  } catch (refusal) {
    if (isUnanswered(refusal)) return;
    forgetTeam(tid);
    // A server that refused only because it was busy still holds the player's seat, so the seat is given up.
    await Promise.allSettled([zozSocket.exitTeam(tid)]);
  }
}

/**
 * Leaves the team on the client even if the request fails. An unanswered request is repeated after a
 * reconnect.
 */
export async function leaveTeam(): Promise<void> {
  const { tid } = TeamStore.teamInfo;
  let hasLeft = false;
  const isBack = () => hasLeft && TeamStore.teamInfo.tid === tid;
  await sendExit(async () => isBack() || zozSocket.exitTeam(tid)).catch(showRefusal);
  hasLeft = true;
  forgetTeam(tid);
}

/** Clears the team and closes its lobby, unless the player has joined another team meanwhile. */
function forgetTeam(tid: number): void {
  if (![tid, 0].includes(TeamStore.teamInfo.tid)) return;
  TeamStore.update({ tid: 0 });
  closeLobby();
}

export function closeLobby(): void {
  for (const lobby of [UI.Match, UI.Room, UI.ChallengeAlert]) services.uiManager.closeFrom(lobby);
}

/** The lobby's start button and the last page of the rules both begin here; a second tap within two seconds is dropped. */
export function startMatching(): void {
  preventMoreTap(requestMatch, "start_match");
}

export async function requestMatch(): Promise<void> {
  try {
    const { body } = await zozSocket.startMatch(TeamStore.teamInfo.tid);
    TeamStore.setExpectMatchSec(body.expectTimeSec);
    // A game that was found at once has already begun.
    if (!TeamStore.isGaming) TeamStore.update({ teamState: kmatch.TeamState.Matching });
    if (TeamStore.teamInfo.gameType === GamePlayType.Angry) StorageUtil.setItem(StorageType.zozPlayed, true);
  } catch (refusal) {
    showRefusal(refusal);
  }
}
