import type { CardInfo } from "client/Scripts/Service/classicWire";
import { CardType, MatchType, SUPER_CARD_ID } from "client/Scripts/Service/Constant";
import { GamerState } from "client/Scripts/Service/Enums";
import { Account } from "../Account";
import { isAlive, type Gamer } from "./GameRecord";
import { KnownBombs } from "./KnownBombs";

/** The hand as the screen shows it: the super card stands in front. Some servers leave out an empty hand. */
export function withSuperCard(cards: readonly CardInfo[] = [], type?: CardType | 0): CardInfo[] {
  return type ? [{ id: SUPER_CARD_ID, type, skin: 0 }, ...cards] : [...cards];
}

/** The viewer is the player from whose seat the table is drawn: the signed-in, a watched or a replayed one. */
export class Viewpoint extends KnownBombs {
  isWatcher = false;
  /** The watched player, or the mate whose hand a dead player follows. */
  watchUid = 0;
  /** A recorded game is played back. */
  isRecording = false;
  recordTargetUid = 0;

  /** The viewer. */
  getUid(): number {
    if (this.isRecording) return this.recordTargetUid;
    return this.isWatcher ? this.watchUid || (this.gamers[0]?.uid ?? 0) : Account.getUid();
  }

  setWatcher(uid: number): void {
    this.watchUid = uid;
    this.isWatcher = true;
  }

  clearWatcher(): void {
    this.watchUid = 0;
    this.isWatcher = false;
  }

  /** Without a room and a player it ends the replay. */
  setRecordInfo({ rid = 0, targetUid = 0 } = {}): void {
    this.isRecording = !!rid && !!targetUid;
    this.rid = this.isRecording ? rid : 0;
    this.recordTargetUid = this.isRecording ? targetUid : 0;
  }

  /** Players are shown by seat number. A replay shows their names. */
  get isAnonymousMode(): boolean {
    return this.is_anonymous_mode && !this.isRecording;
  }

  canShowCardSkin(uid: number): boolean {
    const hidesOthers = this.match_type === MatchType.SingleChallenge || this.is_anonymous_mode;
    return this.isRecording || !hidesOthers || uid === this.getUid();
  }

  getIsSelfRound(): boolean {
    return this.current_gamer === this.getUid();
  }

  /** Whether the signed-in player is dead, whoever the viewer is. */
  isSelfDead(): boolean {
    return this.findGamer(Account.getUid())?.state === GamerState.Dead;
  }

  isViewerDead(): boolean {
    return this.viewer?.state === GamerState.Dead;
  }

  selfInSuperTransfer(): boolean {
    return !!this.viewer?.in_super_transfer;
  }

  /** There is nobody to demand a card from. */
  alivePlayersNotCard(): boolean {
    const { viewer } = this;
    return !this.gamers.some(
      (gamer) => gamer !== viewer && gamer.state === GamerState.Gaming && gamer.cards_number,
    );
  }

  /** In a team game the viewer is their own mate. */
  isMate(uid: number): boolean {
    const [viewer, other] = [this.viewer, this.findGamer(uid)];
    return this.isTeamMode() && !!viewer && !!other && viewer.party_id === other.party_id;
  }

  isBeWatching(uid: number): boolean {
    return this.watchUid === uid;
  }

  /** The viewer is dead, and the hand shows the cards of a mate who plays on. */
  isWatchMateHandCards(): boolean {
    return !this.isWatcher && this.isViewerDead() && !!this.livingMate;
  }

  /** Whether this player's cards are the ones in the hand. */
  isMine(uid: number): boolean {
    return (
      uid === this.getUid() || (this.isWatchMateHandCards() && this.isMate(uid) && this.isBeWatching(uid))
    );
  }

  /** Round the table from the viewer, or in 2v2 from the first of the viewer's team. */
  getGamerSeat(): Gamer[] {
    const { gamers, viewer } = this;
    if (!viewer) return this.is2v2() ? gamers : [];
    const isOfTeam = ({ party_id, team }: Gamer) =>
      typeof party_id === "number" ? party_id === viewer.party_id : team === viewer.team;
    const first = this.is2v2() ? gamers.findIndex(isOfTeam) : gamers.indexOf(viewer);
    return [...gamers.slice(first), ...gamers.slice(0, first)];
  }

  /** What the hand shows. */
  getHandCards(): CardInfo[] {
    if (this.isWatcher) {
      const watched = this.viewer ?? this.gamers[0];
      const length = (watched?.cards_number ?? 0) + (watched?.super_card_type ? 1 : 0);
      return Array.from({ length }, () => ({ id: -1, type: 0, skin: 0 }));
    }
    if (!this.isRecording || !this.isTeamMode() || !this.isViewerDead()) return this.my_cards;
    const mate = this.livingMate;
    return withSuperCard(mate?.cards, mate?.super_card_type);
  }

  hasDefZadoCard(): boolean {
    return this.my_cards.some(({ type }) => type === CardType.DefZado);
  }

  protected get viewer(): Gamer | undefined {
    return this.findGamer(this.getUid());
  }

  get livingMate(): Gamer | undefined {
    return this.gamers.find((gamer) => isAlive(gamer) && this.isMate(gamer.uid));
  }
}
