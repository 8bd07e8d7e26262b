import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { isUnanswered } from "client/Scripts/Service/ApiError";
import { GamePlayType, type MatchType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { preventMoreTap } from "client/Scripts/Utils/util/control";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { forgetTeam, openLobby } from "client/Scripts/Whereabouts/places";
import { fetchTeam, followServer } from "client/Scripts/Whereabouts/whereabouts";
import { sendExit } from "client/Scripts/ZozAdaptor/exits";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { TeamStore } from "./TeamStore";

/** The socket's time limit for an answer, in milliseconds. */
const SPINNER_LIMIT_MS = 10_000;

/** Joins an existing team and opens its lobby. After a refusal it shows the reason and answers false. */
export function joinTeam(tid: number): Promise<boolean> {
  return enter(zozSocket.joinTeam(tid));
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
  await openLobby();
  return true;
}

/** Fetches the team. Where the service refuses that, the server says whether the player is still in it. */
export async function syncTeam(): Promise<void> {
  try {
    await fetchTeam(TeamStore.teamInfo.tid);
  } catch (refusal) {
    if (!isUnanswered(refusal)) await followServer();
  }
}

/** Leaves the team on the client even if the service refuses; if he is still in it there, he comes back to the lobby. */
export async function leaveTeam(): Promise<void> {
  const { tid } = TeamStore.teamInfo;
  await sendExit(() => zozSocket.exitTeam(tid)).catch(showRefusal);
  if (TeamStore.teamInfo.tid === tid) forgetTeam();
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
