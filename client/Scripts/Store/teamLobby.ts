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

/** As long as an answer may take. */
const SPINNER_LIMIT_MS = 10_000;

/** Into the lobby of a team that there is. False when the team does not want the player, who is told. */
export function joinTeam(tid: number): Promise<boolean> {
  return enter(zozSocket.joinTeam(tid));
}

/** A team of the player's own, and into its lobby. */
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

/** The lobby that fits the player's team. */
export async function openTeam(): Promise<void> {
  const { matchType } = TeamStore.teamInfo;
  const { uiManager } = services;
  if (TeamHelper.isRoom(matchType)) await uiManager.open(UI.Room);
  else if (TeamHelper.isChallenge(matchType)) await uiManager.open(UI.ChallengeAlert, { matchType });
  else await uiManager.open(UI.Match);
}

/** The server knows best: a team in which it does not have the player is left without a word. Silence changes nothing. */
export async function syncTeam(tid = TeamStore.teamInfo.tid): Promise<void> {
  try {
    const { body } = await zozSocket.syncTeam(tid);
    if (body.teamInfo) TeamStore.update(body.teamInfo);
  } catch (refusal) {
    if (!isUnanswered(refusal)) forgetTeam(tid);
  }
}

/** The way out is open, whatever the server says. */
export async function leaveTeam(): Promise<void> {
  const { tid } = TeamStore.teamInfo;
  let hasLeft = false;
  const isBack = () => hasLeft && TeamStore.teamInfo.tid === tid;
  await sendExit(async () => isBack() || zozSocket.exitTeam(tid)).catch(showRefusal);
  hasLeft = true;
  forgetTeam(tid);
}

/** Unless the player is in another one by now. */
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
