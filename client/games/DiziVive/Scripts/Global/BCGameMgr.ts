import { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { Singleton } from "client/Scripts/Utils/Singleton";
import { strClamp } from "client/Scripts/Utils/util/text";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinRoundEvent, levelAfter, roundEventOf } from "../Define/rules";
import { BCSeatNameMap, EBCoinCustomEvents, type GameInfo } from "../Define/VEzevEnum";
import { BCStateMgr } from "./BCStateMgr";
import { SocketVEzev, toastIfUnseated } from "./requests";

const NICKNAME_CHAR = 5;
/** Stands for a player who has left; it opens no profile. */
const NOBODY = { uid: 0, avatar: "Common|Texture/avatar_default", avatar_box: 0 };

/**
 * The game as it was last adopted from the server. Where a query is given no game or no uid, it takes that game and
 * the signed-in player. What stays on screen reads names and avatars in a `Drawing`, since records may come late.
 */
export class BCGameMgr extends Singleton<BCGameMgr>() {
  gameInfo: GameInfo | null = null;
  selectCard: tmproom.BCCardInfo | null = null;

  clear(): void {
    this.gameInfo = this.selectCard = null;
  }

  setGameInfo(info: GameInfo): void {
    this.gameInfo = info;
    BCStateMgr.ins.setGameState(info);
    PartyStore.setPartyGamer(tmproom.RoomType.DiziVive, info.gamers);
    ZozEmitter.emit(EBCoinCustomEvents.TimeoutStateChange);
  }

  /** The server's game, without adopting it; null where there is no answer. */
  async asyncGameInfo(): Promise<GameInfo | null> {
    const answer = await SocketVEzev.syncGameInfo().catch(logRefusal);
    return answer?.body.gameInfo ?? null;
  }

  // ---- players

  /** A player who has left goes by the seat's colour, and so does one whose record has not come yet. */
  getNickName(uid: number | undefined): string {
    if (!uid) return "";
    const nickname = UserCache.getUserInfo(uid)?.nickname;
    if (!nickname || this.isOffline(uid)) return `${BCSeatNameMap[this.getSeatNumOfUid(uid)] ?? ""}方`;
    return strClamp(nickname, NICKNAME_CHAR);
  }

  /** For the avatar widget. The seat's colour stands in place of the player's own frame. */
  getAvatar(uid: number): Pick<UserInfo, "uid" | "avatar" | "avatar_box"> {
    const user = UserCache.getUserInfo(uid);
    return user && !this.isOffline(uid) ? { ...user, avatar_box: 0 } : NOBODY;
  }

  /** The players in the order of the seats, those who have left included. */
  getPlayGamers(info = this.gameInfo): tmproom.BCGamer[] {
    return info?.gamers.filter(({ uid }) => uid) ?? [];
  }

  /** The richest first; equals keep the order of their seats. */
  getRanking(): tmproom.BCGamer[] {
    return this.getPlayGamers().toSorted((a, b) => b.curCoin - a.curCoin);
  }

  getGamerByUid(uid = Account.getUid(), info = this.gameInfo): tmproom.BCGamer | undefined {
    return this.getPlayGamers(info).find((gamer) => gamer.uid === uid);
  }

  /** The seat, from 1 to 4; -1 for who has none. */
  getSeatNumOfUid(uid: number, info = this.gameInfo): number {
    return (info?.gamers.findIndex((gamer) => uid && gamer.uid === uid) ?? -1) + 1 || -1;
  }

  /** The lowest seat that is taken; -1 without players. */
  getFirstGamerSeat(info = this.gameInfo): number {
    return this.getSeatNumOfUid(this.getPlayGamers(info)[0]?.uid ?? 0, info);
  }

  /** The next seat that is taken; after the last one comes the first. */
  getNextGamerSeat(seat: number, info = this.gameInfo): number {
    const next = info?.gamers.slice(seat).find(({ uid }) => uid);
    return next ? this.getSeatNumOfUid(next.uid, info) : this.getFirstGamerSeat(info);
  }

  /** The grid that the player stands on; -1 for who does not play. */
  getGamerGridId(uid: number, info = this.gameInfo): number {
    return this.getGamerByUid(uid, info)?.gridId || -1;
  }

  getGamerBaseLevel(uid: number, info = this.gameInfo): number {
    return this.getGamerByUid(uid, info)?.baseLevel || 1;
  }

  /** The player's bound partner; -1 without one. */
  getBindUid(uid: number, info = this.gameInfo): number {
    return this.getGamerByUid(uid, info)?.bindUid || -1;
  }

  hasBindGamer(uid = Account.getUid()): boolean {
    return this.getBindUid(uid) > 0;
  }

  /** The player's first card of that skill; -1 without one. */
  getTargetCardId(uid: number, skillType: number, info = this.gameInfo): number {
    return this.getGamerByUid(uid, info)?.cards.find((card) => card.skillType === skillType)?.cardId ?? -1;
  }

  hasCards(uid = Account.getUid()): boolean {
    return !!this.getGamerByUid(uid)?.cards.length;
  }

  // ---- grids

  getGridInfo(gridId: number | undefined, info = this.gameInfo): tmproom.BCGridItem | undefined {
    return info?.grids.find((grid) => grid.gridId === gridId);
  }

  /** The grid's bombs of all but the excluded owners, the weakest first. */
  getOtherZadoInfoByGridInfo(
    grid: tmproom.BCGridItem | null | undefined,
    excluded: number[],
  ): tmproom.BCZadoInfo[] {
    return (
      grid?.bombs
        .filter(({ uid }) => !excluded.includes(uid))
        .toSorted((a, b) => a.zadoLevel - b.zadoLevel) ?? []
    );
  }

  // ---- who may do what

  /** No game runs: the lobby. */
  isPendingState(info = this.gameInfo): boolean {
    return (info?.state ?? 0) <= tmproom.DiziViveState.BCBeforeStart;
  }

  /** Has a seat, and has not left. */
  isGamer(uid = Account.getUid()): boolean {
    return !!this.getGamerByUid(uid) && !this.isOffline(uid);
  }

  isOffline(uid: number): boolean {
    return !!this.getGamerByUid(uid)?.isForceQuit;
  }

  isSelf(uid: number): boolean {
    return Account.isSelf(uid) && !this.isOffline(uid);
  }

  isCurRoundUid(uid: number, info = this.gameInfo): boolean {
    return !!uid && !this.isPendingState(info) && info?.curGamer?.uid === uid;
  }

  /** It is the signed-in player's turn. */
  isCurRoundGamer(info = this.gameInfo): boolean {
    return this.isCurRoundUid(Account.getUid(), info) && this.isGamer();
  }

  canJoin(): boolean {
    return this.isPendingState() && !!this.gameInfo?.gamers.some(({ uid }) => !uid);
  }

  /** Who has played in this game may only take their own seat again. */
  canSeatIn(uid: number): boolean {
    return !this.getGamerByUid() || Account.isSelf(uid);
  }

  /** Shows a toast and answers true where the user is on no microphone. */
  checkUnsitToast(): boolean {
    return toastIfUnseated();
  }
}

export function isSpecialRound({ triggerRoundEvent, round, baseLevel }: GameInfo): EBCoinRoundEvent {
  return triggerRoundEvent ? roundEventOf(round, baseLevel) : EBCoinRoundEvent.Undefined;
}

export function getSpecialRoundToast(event: EBCoinRoundEvent, { round, baseLevel }: GameInfo): string {
  if (event === EBCoinRoundEvent.DrawCard) return `当前为第${round}回合，每位玩家获得2张卡牌（不超过4张）`;
  const level = levelAfter(event, baseLevel);
  return `当前为第${round}回合，最低基地等级由${level - 1}级升级为${level}级`;
}
