import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { GamePlayType, GameType, RoomMode, UserStatus } from "client/Scripts/Service/Constant";
import { Account } from "./Account";
import { ConfigStore } from "./ConfigStore";
import { RoomRates } from "./room/RoomRates";
import type { RoomPlayer } from "./room/RoomSeats";
import { invitationCard, plainCard } from "./room/shareCards";

/** A team is gathered either in a group (`gid`) or in a custom room (`rid`); the other id is 0. */
export interface RoomInfo {
  gid: number;
  rid: number;
  status: UserStatus;
  mode: RoomMode;
  game_type: GameType;
  gamePlayType: GamePlayType;
  owner: number;
  room_player_list: RoomPlayer[];
  group_player_list: RoomPlayer[];
  /** Seconds. */
  expect_match_time?: number;
}

/** A team as `TeamStore` gives it, or a room in the older form: `creator`, `player_list`, `players`, `game_times`. */
interface TeamRecord extends Partial<Pick<RoomInfo, "gid" | "rid" | "gamePlayType" | "owner">> {
  state: UserStatus;
  mode: RoomMode;
  game_type: GameType;
  creator?: number;
  roomPlayerList?: RoomPlayer[];
  player_list?: RoomPlayer[];
  groupPlayerList?: RoomPlayer[];
  players?: RoomPlayer[];
  /** The stake as an index. */
  rateIdx?: number;
  /** The stake as a rate. */
  game_times?: number;
}

const NOWHERE: Readonly<RoomInfo> = {
  gid: 0,
  rid: 0,
  status: UserStatus.FREE,
  mode: RoomMode.DEFAULT,
  game_type: GameType.DEFAULT,
  gamePlayType: GamePlayType.Diru,
  owner: 0,
  room_player_list: [],
  group_player_list: [],
};

/** The player's team as rooms and groups, the way hosts are told of it. `TeamStore` fills it; screens read that one. */
class RoomStoreClass extends RoomRates {
  private roomInfo: RoomInfo = { ...NOWHERE };
  private startType = "match";

  update(team: TeamRecord): void {
    const { gid = 0, rid = 0, state: status, mode, game_type, gamePlayType = GamePlayType.Diru } = team;
    const people = {
      owner: team.owner || team.creator || 0,
      room_player_list: team.roomPlayerList ?? [...(team.player_list ?? [])],
      group_player_list: team.groupPlayerList ?? [...(team.players ?? [])],
    };
    const rateIdx = team.rateIdx ?? this.getGameRateIdxByRate(team.game_times);
    this.adopt({ gid, rid, status, mode, game_type, gamePlayType, ...people }, rateIdx);
  }

  /** Takes a whole room record. One that names no owner leaves the present owner. */
  setup({ game_times, ...room }: Partial<RoomInfo> & { game_times?: number }): void {
    this.adopt({ ...room, owner: room.owner || this.roomInfo.owner }, this.getGameRateIdxByRate(game_times));
  }

  clear(): void {
    this.adopt({}, 0);
  }

  /** Starts a group whose only member is its owner. */
  initGroupData({ gid }: { gid: number }, uid: number): void {
    this.amend({ gid, rid: 0, owner: uid, group_player_list: alone(uid) });
  }

  initRoomData({ rid }: { rid: number }, uid: number): void {
    this.amend({ gid: 0, rid, owner: uid, room_player_list: alone(uid) });
  }

  getRoomInfo(): Readonly<RoomInfo> {
    return this.roomInfo;
  }

  setRoomInfo(record: Partial<RoomInfo>): void {
    this.roomInfo = { ...NOWHERE, ...record };
  }

  getGid = () => this.roomInfo.gid;
  getRid = () => this.roomInfo.rid;
  getStatus = () => this.roomInfo.status;
  getMode = () => this.roomInfo.mode;
  getGameType = () => this.roomInfo.game_type;
  getGamePlayType = () => this.roomInfo.gamePlayType;
  /** How the present game was started, for one host's statistics. */
  getStartType = () => this.startType;

  setGidPush = ({ gid }: { gid: number }) => this.amend({ gid, rid: 0 });
  setRidPush = ({ rid }: { rid: number }) => this.amend({ gid: 0, rid });
  setStatus = (status: UserStatus) => this.amend({ status });
  setMode = (mode: RoomMode) => this.amend({ mode });
  setGameType = (game_type: GameType) => this.amend({ game_type });
  setOwner = (owner: number) => this.amend({ owner });
  setExpectMatchTime = (seconds: number) => this.amend({ expect_match_time: seconds });
  setStartType = (startType: string) => void (this.startType = startType);

  isMatchMode = () => this.roomInfo.mode === RoomMode.MATCH;
  isChallengeMode = () => this.roomInfo.mode === RoomMode.CHALLENGE;
  isMatching = () => this.roomInfo.status === UserStatus.MATCHING;
  isInMatch = () => this.isInGame(this.roomInfo.status);
  isOwner = (uid = Account.getUid()) => this.roomInfo.owner === uid;
  hasMate = () => this.roomInfo.group_player_list.length === 2;

  isInGame(status: UserStatus): boolean {
    return [UserStatus.MATCHING, UserStatus.GAMING, UserStatus.GAME_OVER].includes(status);
  }

  isOpenVoice(): boolean {
    return !this.isMatchMode() && !this.isChallengeMode() && platform.isSupportedVoIPChat();
  }

  /** Whether a card recorder may be offered for a video. */
  isShowVideoMatch(): boolean {
    const isWaiting = this.isMatchMode() && this.isOwner() && !this.isInMatch();
    return isWaiting && !!ConfigStore.getPropInfo(this.cardRecorder) && !this.isHaveCardRecordProp();
  }

  /** The title's index: 0 and 1 are single and team matches, 2 and 3 single and team rooms. */
  getRoomTitleIdx(): number | undefined {
    const { mode, game_type } = this.roomInfo;
    if (mode === RoomMode.MATCH) return game_type - 1;
    return mode === RoomMode.ROOM ? mode + game_type - 1 : undefined;
  }

  getShareData(isPlain = false) {
    const { gid, rid, game_type } = this.roomInfo;
    if (isPlain || !(gid || rid)) return plainCard();
    const place: Record<string, number> = gid ? { gid, rate: this.getGameRate() ?? 0 } : { rid };
    return invitationCard(!!rid, { ...place, game_type });
  }

  /** JSON; its `rate` is the index. */
  getInviteData(): string | undefined {
    const { gid, rid, game_type } = this.roomInfo;
    if (gid) return JSON.stringify({ gid, rate: this.getGameRateIdx(), game_type });
    return rid ? JSON.stringify({ rid, game_type }) : undefined;
  }

  isShowTutorial(key: string): boolean {
    return !!StorageUtil.getItem(key);
  }

  setTutorialState(key: string, shown: boolean): void {
    StorageUtil.setItem(key, shown);
  }

  /** Only the players of a room get seats. */
  private adopt(room: Partial<RoomInfo>, rateIdx: number): void {
    this.setRoomInfo(room);
    this.setGameRateIdx(rateIdx);
    this.seatAll(this.roomInfo.room_player_list);
  }

  private amend(changes: Partial<RoomInfo>): void {
    Object.assign(this.roomInfo, changes);
  }
}

function alone(uid: number): RoomPlayer[] {
  return [{ uid, seat: 0, ready: 0, state: 0 }];
}

export const RoomStore = new RoomStoreClass();
