import { makeAutoObservable, runInAction } from "mobx";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import { GamePlayType, GameType, MatchType, RoomMode, UserStatus } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import type { PropAnswer, PropCard } from "client/Scripts/Service/routes/store";
import { invitationCard, plainCard } from "./room/shareCards";
import { RoomStore } from "./RoomStore";
import { TeamHelper } from "./TeamHelper";
import { renewAtChange } from "./UserCache";

export { TeamHelper };

/** The team as the server sends it. Game type and match type are null without a team. */
export interface TeamInfo extends Omit<kmatch.TeamInfo, "gameType" | "matchType"> {
  gameType: GamePlayType | null;
  matchType: MatchType | null;
}

/** Where the device remembers whether a prop card was last chosen, as 1 or 0. */
export function propUseStatusKey(propId: number): string {
  return `${StorageType.PropUseStatus}_${propId}`;
}

/** The team in which the player gets ready for a game. Views that read it while they render follow it. */
class TeamStoreClass {
  /** One record for the whole run, changed in place. `tid` 0 is no team. */
  readonly teamInfo = this.getDefaultTeamInfo();
  /** The lobby's prop cards for the present stake. */
  propList: PropCard[] = [];
  expectMatchSec = 0;
  /** Props got today by watching videos and by sharing. */
  videoWatchedTimes = 0;
  shareGetPropTimes = 0;

  constructor() {
    makeAutoObservable(this, { getDefaultTeamInfo: false });
    renewAtChange(() => this.teamInfo.userArray);
  }

  getDefaultTeamInfo(): TeamInfo {
    return {
      tid: 0,
      owner: 0,
      gameType: null,
      matchType: null,
      betLevel: 0,
      userArray: [],
      teamState: kmatch.TeamState.Default,
    };
  }

  /** True for 2v2 and 3v3; `TeamHelper.isTeam` means 2v2 only. */
  get isTeam(): boolean {
    return TeamHelper.is2v2(this.teamInfo.matchType) || TeamHelper.is3v3(this.teamInfo.matchType);
  }

  get isRoom(): boolean {
    return TeamHelper.isRoom(this.teamInfo.matchType);
  }

  get isChallengeMode(): boolean {
    return this.teamInfo.matchType === MatchType.Champion;
  }

  get isGaming(): boolean {
    return this.teamInfo.teamState === kmatch.TeamState.Gaming;
  }

  get isMatching(): boolean {
    return this.teamInfo.teamState === kmatch.TeamState.Matching;
  }

  /** Takes a whole team or some fields of the present one. `tid` 0 leaves the team. */
  update(team: Partial<TeamInfo>): void {
    Object.assign(this.teamInfo, team.tid === 0 ? this.getDefaultTeamInfo() : team);
    if (team.tid) this.fillRoomStore();
  }

  setExpectMatchSec(seconds: number): void {
    this.expectMatchSec = seconds;
  }

  /**
   * Takes the given props, or fetches them. A choice stored on the device wins, and is sent to the server.
   */
  async updateProps(answer?: PropAnswer): Promise<Result<PropAnswer>> {
    const { betLevel } = this.teamInfo;
    const result = answer ? ([null, answer] satisfies Result<PropAnswer>) : await fetchProps(betLevel);
    const [, props] = result;
    if (!props || betLevel !== this.teamInfo.betLevel) return result;
    runInAction(() => {
      this.propList = props.prop_list ?? [];
      this.videoWatchedTimes = props.video_count ?? 0;
      this.shareGetPropTimes = props.share_prop_count ?? 0;
    });
    return result;
  }

  /** The member's voice channel: in rooms two neighbours share one, elsewhere the whole team does. */
  getPartyId(uid: number): number {
    if (!this.isRoom) return this.teamInfo.tid;
    const position = this.teamInfo.userArray.findIndex((user) => user.uid === uid);
    return Math.max(0, Math.floor(position / 2));
  }

  getShareMsg() {
    const { tid, matchType } = this.teamInfo;
    return invitationCard(this.isRoom, { tid, matchType: matchType ?? 0 });
  }

  getDailyShareMsg() {
    return plainCard();
  }

  private fillRoomStore(): void {
    const { tid, owner, gameType, betLevel, userArray } = this.teamInfo;
    const players = userArray.map(({ uid, seatNum, state }) => ({
      uid,
      seat: seatNum,
      ready: state,
      state: UserStatus.FREE,
    }));
    RoomStore.update({
      ...(this.isRoom
        ? { rid: tid, mode: RoomMode.ROOM, roomPlayerList: players }
        : { gid: tid, mode: RoomMode.MATCH, groupPlayerList: players }),
      state: UserStatus.FREE,
      game_type: this.isTeam ? GameType.TEAM : GameType.SINGLE,
      gamePlayType: gameType ?? GamePlayType.Diru,
      owner,
      rateIdx: betLevel - 1,
    });
  }
}

async function fetchProps(betLevel: number): Promise<Result<PropAnswer>> {
  const [error, fetched] = await Api.getUserPropCard(betLevel);
  if (error) return [error, null];
  const owned = (fetched.prop_list ?? []).filter(({ status }: PropCard) => status === 0 || status === 1);
  const changed: PropCard[] = owned.filter(({ prop_id, status }: PropCard) => {
    const chosen = StorageUtil.getItem<number>(propUseStatusKey(prop_id));
    return chosen !== null && chosen !== status;
  });
  if (!changed.length) return [null, fetched];
  const idsOf = (status: number) =>
    changed.filter((prop) => prop.status === status).map((prop) => prop.prop_id);
  const [failure, corrected] = await Api.updatePropCardsUseStaus({
    use_prop_list: idsOf(0),
    un_use_prop_list: idsOf(1),
    bet_level: betLevel,
  });
  return [null, failure ? fetched : corrected];
}

export const TeamStore = new TeamStoreClass();
