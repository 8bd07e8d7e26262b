import { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { Singleton } from "client/Scripts/Utils/Singleton";
import { Util } from "client/Scripts/Utils/Util";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { RodUroEmitter, toastIfUnseated } from "./RodUroEmitter";
import { RodUroStateMgr } from "./RodUroStateMgr";
import { SocketRodUro } from "./SocketRodUro";

type Gamer = tmproom.RodUroGamer;
type Card = tmproom.RodUroCardInfo;

export const FACE_DOWN: Card = { cardId: -1, cardType: tmproom.RodUroCardType.LCC_Undefined };
const NAME_LENGTH = 5;
/** How often the hand is asked for. A stale hand would offer cards that are already played. */
const HAND_ATTEMPTS = 3;

/** The game as the table shows it, which lags behind the server while a push is being played. */
export class RodUroMgr extends Singleton<RodUroMgr>() {
  gameInfo: tmproom.RodUroInfo | null = null;
  /** The hand at the foot of the table: the user's own, or another player's face down. */
  watcherCards: Card[] = [];
  /** The cards selected for the next play, in the order of the taps. */
  selectCard: Card[] = [];

  setGameInfo(info: tmproom.RodUroInfo): void {
    this.gameInfo = info;
    PartyStore.setPartyGamer(tmproom.RoomType.RodUro, info.gamers);
    RodUroStateMgr.ins.setGameState(info);
    RodUroEmitter.emit("LC_RefreshOfflineOrTimeout", info);
  }

  /** Fetches the game without adopting it; null where the request fails. */
  async asyncGameInfo(): Promise<tmproom.RodUroInfo | null> {
    const answer = await SocketRodUro.syncGameInfo().catch(logRefusal);
    return answer?.body.gameInfo ?? null;
  }

  /** Brings `watcherCards` up to date. Where the request fails, the hand stays as it was. */
  async asyncWatcherCardInfo(info: tmproom.RodUroInfo): Promise<void> {
    const watched = this.getWatchGamer(info);
    if (!watched?.cardCount || !Account.isSelf(watched.uid)) {
      this.watcherCards = Array<Card>(watched?.cardCount ?? 0).fill(FACE_DOWN);
      return;
    }
    for (let attempt = 0; attempt < HAND_ATTEMPTS; attempt++) {
      const answer = await SocketRodUro.getSelfCardInfo().catch(logRefusal);
      if (!answer) continue;
      this.watcherCards = answer.body.cards;
      return;
    }
  }

  clearSelectCard(): void {
    this.selectCard = [];
  }

  clear(): void {
    this.gameInfo = null;
    this.watcherCards = [];
    this.clearSelectCard();
  }

  // ---- who is who

  /** The shortened nickname; empty as long as the player's record has not come. */
  getNickName(uid: number): string {
    return shortName(UserCache.getUserInfo(uid));
  }

  /** The players, without the empty places. */
  getPlayGamers(info = this.gameInfo): Gamer[] {
    return info?.gamers.filter(({ uid }) => uid) ?? [];
  }

  getAliveGamers(info = this.gameInfo): Gamer[] {
    return this.getPlayGamers(info).filter(({ isDie }) => !isDie);
  }

  getGamerByUid(uid = Account.getUid(), info = this.gameInfo): Gamer | undefined {
    return this.getPlayGamers(info).find((gamer) => gamer.uid === uid);
  }

  /** Who sits at the foot of the table: the user, or the first player for a user who only watches. */
  getWatchGamer(info = this.gameInfo): Gamer | undefined {
    return this.getGamerByUid(Account.getUid(), info) ?? this.getGamerByUid(info?.gamers[0]?.uid ?? 0, info);
  }

  getWatchUid(): number {
    return this.getWatchGamer()?.uid ?? -1;
  }

  /** Seats count from 1 at the foot of the table, in the order of play; -1 for who does not play. */
  getSeatNumOfUid(uid: number): number {
    const uids = this.gameInfo?.gamers.map((gamer) => gamer.uid) ?? [];
    const [own, watched] = [uids.indexOf(uid), uids.indexOf(this.getWatchUid())];
    return own < 0 || watched < 0 ? -1 : ((own - watched + uids.length) % uids.length) + 1;
  }

  getGamerBySeatNum(seatNum: number): Gamer | undefined {
    return this.getPlayGamers().find(({ uid }) => this.getSeatNumOfUid(uid) === seatNum);
  }

  isGamer(uid = Account.getUid()): boolean {
    return !!this.getGamerByUid(uid);
  }

  isTeamLeader(uid = Account.getUid()): boolean {
    return this.getGamerByUid(uid)?.gamerId === 1;
  }

  /** The user is to play or to challenge. */
  isOwnTurn(): boolean {
    return RodUroStateMgr.ins.isPendingPlayCard() && this.gameInfo?.curGamer?.uid === Account.getUid();
  }

  isOtherGamerEmptyCard(): boolean {
    return this.getPlayGamers().every(({ uid, cardCount }) => Account.isSelf(uid) || !cardCount);
  }

  /** Shows a toast and answers true where the user is on no microphone. */
  checkUnsitToast(): boolean {
    return toastIfUnseated();
  }
}

export function shortName(user: UserInfo | undefined): string {
  return Util.strClamp(user?.nickname, NAME_LENGTH);
}
