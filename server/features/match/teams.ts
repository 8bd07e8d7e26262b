import { MatchType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { Refusal } from "server/feature";
import { admit } from "./stakes";
import type { World } from "server/world";

/** How many sit together, by the kind of match. */
const SEATS: Readonly<Record<number, number>> = {
  [MatchType.Single]: 5,
  [MatchType.Team]: 2,
  [MatchType.Champion]: 1,
  [MatchType.Team3v3]: 3,
  [MatchType.SingleChallenge]: 1,
  [MatchType.Team3v3Challenge]: 3,
  [MatchType.Clan3v3]: 3,
  [MatchType.SingleRoom]: 5,
  [MatchType.TeamRoom]: 6,
};
const { TeamState, UserState } = kmatch;

const FIRST_ID = 10_001;
/** Team ids have five digits, since players type them as room numbers. */
const LAST_ID = 99_999;

/** All teams and custom rooms. Every change pushes the whole team to its members. */
export class Teams {
  private readonly teams = new Map<number, kmatch.TeamInfo>();
  private lastId = FIRST_ID - 1;
  /** Who would like whose seat: the asker → the one who was asked. */
  private readonly seatWishes = new Map<number, number>();

  constructor(private readonly world: World) {}

  /** Only ordinary matches have a stake: friends in a room play for nothing, and contests have prices of their own. */
  create(uid: number, gameType: number, matchType: number, stake: number): kmatch.TeamInfo {
    const seats = SEATS[matchType];
    if (!seats) throw new Refusal(400, "参数错误: match_type");
    const betLevel = TeamHelper.isRoom(matchType) || TeamHelper.isChallenge(matchType) ? 0 : stake;
    admit(this.world.players.get(uid), betLevel);
    this.leaveAny(uid);
    const userArray = Array.from({ length: seats }, (_, i) => ({ uid: 0, seatNum: i + 1, state: 0 }));
    const tid = this.freeId();
    const team = { tid, owner: uid, gameType, matchType, betLevel, userArray, teamState: TeamState.Default };
    this.teams.set(tid, team);
    this.sit(team, uid);
    this.tell(team);
    return team;
  }

  all(): kmatch.TeamInfo[] {
    return [...this.teams.values()];
  }

  get(tid: number): kmatch.TeamInfo {
    const team = this.teams.get(tid);
    if (!team) throw new Refusal(500, "队伍不存在");
    return team;
  }

  /** The one that this player is in. */
  of(uid: number): kmatch.TeamInfo | undefined {
    return this.teams.get(this.world.whereabouts(uid).team_info.tid);
  }

  /** The team as one of its members may see and change it. */
  ofMember(tid: number, uid: number): kmatch.TeamInfo {
    const team = this.get(tid);
    if (!seatOf(team, uid)) throw new Refusal(500, "你不在这个队伍中");
    return team;
  }

  ofOwner(tid: number, uid: number): kmatch.TeamInfo {
    const team = this.ofMember(tid, uid);
    if (team.owner !== uid) throw new Refusal(500, "只有房主可以操作");
    return team;
  }

  join(tid: number, uid: number): kmatch.TeamInfo {
    const team = this.get(tid);
    if (seatOf(team, uid)) return team;
    checkIdle(team);
    if (!seatOf(team, 0)) throw new Refusal(500, "队伍已满");
    admit(this.world.players.get(uid), team.betLevel);
    this.leaveAny(uid);
    this.sit(team, uid);
    this.tell(team);
    return team;
  }

  leave(team: kmatch.TeamInfo, uid: number): void {
    const seat = seatOf(team, uid);
    if (!seat) return;
    Object.assign(seat, { uid: 0, state: 0 });
    this.world.whereabouts(uid).team_info.tid = 0;
    this.forgetWishes(uid);
    team.teamState = stateOf(team);
    const [next] = membersOf(team);
    if (!next) {
      this.teams.delete(team.tid);
      return;
    }
    if (team.owner === uid) team.owner = next;
    this.tell(team);
  }

  /** Sets the state of these members. The team counts as playing while any member is; only who gets ready does not stop its search. */
  mark(team: kmatch.TeamInfo, uids: readonly number[], state: kmatch.UserState): void {
    for (const uid of uids) seatOf(team, uid)!.state = state;
    if (team.teamState !== TeamState.Matching || state !== UserState.Ready) team.teamState = stateOf(team);
    this.tell(team);
  }

  setMatching(team: kmatch.TeamInfo, on: boolean): void {
    if (team.teamState === TeamState.Gaming) throw new Refusal(500, "队友还在游戏中");
    team.teamState = on ? TeamState.Matching : TeamState.Default;
    this.tell(team);
  }

  /** Moves the player to an empty seat; for a taken seat, asks its player to swap. */
  moveTo(team: kmatch.TeamInfo, uid: number, seatNum: number): void {
    const target = team.userArray.find((seat) => seat.seatNum === seatNum);
    if (!target) throw new Refusal(500, "座位不存在");
    if (target.uid === uid) return;
    if (!target.uid) return this.swap(team, seatOf(team, uid)!, target);
    this.seatWishes.set(uid, target.uid);
    this.world.push(target.uid, "kmatch.PushSwitchSeat", { tid: team.tid, fromUid: uid });
  }

  /** The answer to another member who has asked for this player's seat. A wish that has lapsed can only be refused. */
  answerWish(team: kmatch.TeamInfo, uid: number, asker: number, isAccept: boolean): void {
    const [from, to] = [seatOf(team, asker), seatOf(team, uid)!];
    const isOpen = !!from && this.seatWishes.get(asker) === uid;
    if (!isOpen && isAccept) throw new Refusal(500, "换座请求已失效");
    if (!isOpen) return;
    this.seatWishes.delete(asker);
    if (isAccept) this.swap(team, from, to);
    this.world.push(asker, "kmatch.PushAcceptSwitch", { acceptUid: uid, isAccept });
  }

  private swap(team: kmatch.TeamInfo, from: kmatch.TeamUser, to: kmatch.TeamUser): void {
    const moved = { uid: from.uid, state: from.state };
    Object.assign(from, { uid: to.uid, state: to.state });
    Object.assign(to, moved);
    for (const { uid } of [from, to]) this.forgetWishes(uid);
    this.tell(team);
  }

  private forgetWishes(uid: number): void {
    for (const [asker, asked] of this.seatWishes)
      if (uid === asker || uid === asked) this.seatWishes.delete(asker);
  }

  tell(team: kmatch.TeamInfo): void {
    for (const uid of membersOf(team)) this.world.push(uid, "kmatch.PushTeamUpdate", { teamInfo: team });
  }

  private freeId(): number {
    do this.lastId = this.lastId < LAST_ID ? this.lastId + 1 : FIRST_ID;
    while (this.teams.has(this.lastId));
    return this.lastId;
  }

  private sit(team: kmatch.TeamInfo, uid: number): void {
    Object.assign(seatOf(team, 0)!, { uid, state: UserState.Unready });
    this.world.whereabouts(uid).team_info.tid = team.tid;
  }

  private leaveAny(uid: number): void {
    const team = this.of(uid);
    if (team) this.leave(team, uid);
  }
}

function checkIdle({ teamState }: kmatch.TeamInfo): void {
  if (teamState === TeamState.Matching) throw new Refusal(500, "队伍已开始匹配");
  if (teamState === TeamState.Gaming) throw new Refusal(500, "队伍正在游戏中");
}

function stateOf(team: kmatch.TeamInfo): kmatch.TeamState {
  const isPlaying = team.userArray.some(({ state }) => state === UserState.UserGaming);
  return isPlaying ? TeamState.Gaming : TeamState.Default;
}

export function seatOf(team: kmatch.TeamInfo, uid: number): kmatch.TeamUser | undefined {
  return team.userArray.find((seat) => seat.uid === uid);
}

export function membersOf(team: kmatch.TeamInfo): number[] {
  return team.userArray.map(({ uid }) => uid).filter(Boolean);
}

/** Makes a room one for single players or for teams. The members keep their seats. */
export function reseat(team: kmatch.TeamInfo, matchType: number): void {
  const seats = SEATS[matchType]!;
  const members = team.userArray.filter(({ uid }) => uid);
  if (![team.matchType, matchType].every(TeamHelper.isRoom)) throw new Refusal(400, "参数错误: match_type");
  checkIdle(team);
  if (members.length > seats) throw new Refusal(500, "人数过多，无法切换");
  const empty = Array.from({ length: 6 }, (_, i) => i + 1)
    .filter((seatNum) => !members.some((member) => member.seatNum === seatNum))
    .slice(0, seats - members.length);
  team.userArray = [...members, ...empty.map((seatNum) => ({ uid: 0, seatNum, state: 0 }))].toSorted(
    (a, b) => a.seatNum - b.seatNum,
  );
  team.matchType = matchType;
}
