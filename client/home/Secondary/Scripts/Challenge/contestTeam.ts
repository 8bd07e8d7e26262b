/*
 * Runs the player's team for a contest: it looks for one in TeamStore or creates it, then starts
 * matching, stops it or switches the player's own readiness. TeamStore is the shared state, read
 * afresh at each step. The socket requests here write to it only after they have succeeded, so a
 * refusal leaves it as it was.
 */
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { GamePlayType, type MatchType } from "client/Scripts/Service/Constant";
import { getGameTypeName, matchTypeName } from "client/Scripts/Service/ConstantName";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { requestMatch } from "client/Scripts/Store/teamLobby";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

const { TeamState, UserState } = kmatch;

/**
 * The match type alone is not enough: without a team id there is no team, whatever type the store
 * holds.
 */
export function hasTeamFor(kind: MatchType): boolean {
  return !!TeamStore.teamInfo.tid && TeamStore.teamInfo.matchType === kind;
}

/** Creates a team unless the player has one for this contest. A failure is toasted and gives false. */
export async function ensureTeam(kind: MatchType): Promise<boolean> {
  if (hasTeamFor(kind)) return true;
  try {
    const { body } = await zozSocket.createMatch(GamePlayType.Diru, kind, 0);
    if (body.teamInfo) TeamStore.update(body.teamInfo);
    return true;
  } catch (refusal) {
    showRefusal(refusal);
    return false;
  }
}

/** The main button's text for what `act` would do now. */
export function actionText(): string {
  if (isOwner()) return TeamStore.isMatching ? "取消匹配" : "开始匹配";
  return ownSeat()?.state === UserState.Ready ? "取消准备" : "准备";
}

/** The owner starts the matching, a member gets ready or takes that back, and either can stop the matching. */
export async function act(kind: MatchType): Promise<void> {
  if (TeamStore.isMatching) return cancelMatch();
  // A player without a seat passes true here, since undefined differs from Ready, and `prepare`
  // then returns without sending anything.
  if (!isOwner()) return prepare(ownSeat()?.state !== UserState.Ready);
  const screen_name = `${getGameTypeName(GamePlayType.Diru)}${matchTypeName[kind]}匹配`;
  thinkingDataUtil.track(TDEvent.AppClick, { screen_name, btn_name: "匹配" });
  return requestMatch();
}

async function cancelMatch(): Promise<void> {
  try {
    await zozSocket.cancelMatch(TeamStore.teamInfo.tid);
  } catch (refusal) {
    showRefusal(refusal);
    return;
  }
  TeamStore.update({ teamState: TeamState.Default });
  // A member who stops the matching also gives up being ready, while the owner sends nothing more.
  if (!isOwner()) await prepare(false);
}

async function prepare(isReady: boolean): Promise<void> {
  if (!ownSeat()) return;
  try {
    await zozSocket.prepare(TeamStore.teamInfo.tid, isReady);
  } catch (refusal) {
    console.warn("prepare fail", refusal);
    return;
  }
  // The seat is looked up again after the await, because the map below compares by identity and an
  // update in between may have replaced the seat objects. If the player's seat is gone by then, no
  // entry matches and the states stay as they are.
  const [own, state] = [ownSeat(), isReady ? UserState.Ready : UserState.Unready];
  TeamStore.update({
    userArray: TeamStore.teamInfo.userArray.map((seat) => (seat === own ? { ...seat, state } : seat)),
  });
}

function isOwner(): boolean {
  return Account.isSelf(TeamStore.teamInfo.owner);
}

function ownSeat(): kmatch.TeamUser | undefined {
  return TeamStore.teamInfo.userArray.find(({ uid }) => Account.isSelf(uid));
}
