import { PlayerRoomState, UserStatus } from "client/Scripts/Service/Constant";
import { Account } from "../Account";
import { UserCache } from "../UserCache";
import type { UserInfo } from "../UserInfo";

export interface RoomPlayer extends Partial<UserInfo> {
  uid: number;
  seat: number;
  ready: number;
  state: number;
}

/** Who sits where in a custom room. */
export class RoomSeats {
  /** By seat. */
  private readonly players = new Map<number, RoomPlayer>();

  /** The player's own record, with default values if they have no seat. */
  getSelf(): RoomPlayer {
    const uid = Account.getUid();
    const unseated = { uid, seat: 0, ready: PlayerRoomState.DEFAULT, state: UserStatus.FREE };
    return this.getPlayer(this.getPlayerSeat(uid)) ?? { ...Account.getUserInfo(), ...unseated };
  }

  getPlayer(seat: number): RoomPlayer | undefined {
    return this.players.get(seat);
  }

  setPlayer(seat: number, player: RoomPlayer): void {
    this.players.set(seat, player);
  }

  /** A record with a nickname, where the seat or the cache has one. */
  getPlayerBaseInfo(seat: number): Partial<UserInfo> | null {
    const player = this.getPlayer(seat);
    if (!player) return null;
    return player.nickname ? player : (UserCache.getUserInfo(player.uid) ?? null);
  }

  setPlayerBaseInfo(seat: number, record: UserInfo): void {
    this.setPlayer(seat, { ...record, seat, ready: 0, state: 0 });
  }

  updatePlayerBaseInfo(seat: number, changes: Partial<RoomPlayer>): void {
    const player = this.getPlayer(seat);
    if (player) Object.assign(player, changes);
  }

  /** Ignored when somebody else has the seat by now. */
  updateReadyStatus({ uid, seat, status }: { uid: number; seat: number; status: number }): void {
    if (this.getPlayer(seat)?.uid === uid) this.updatePlayerBaseInfo(seat, { ready: status });
  }

  /** In the order of the seats. */
  getPlayerList(): RoomPlayer[] {
    return [...this.players].toSorted(([a], [b]) => a - b).map(([, player]) => player);
  }

  getPlayerUidList(): number[] {
    return this.getPlayerList().map(({ uid }) => uid);
  }

  /** The player's seat, or -1 without one. */
  getPlayerSeat(uid: number): number {
    return [...this.players].find(([, player]) => player.uid === uid)?.[0] ?? -1;
  }

  clearPlayers(): void {
    this.players.clear();
  }

  /** Replaces all seated players; each is completed with their cached record. */
  protected seatAll(players: readonly RoomPlayer[]): void {
    this.clearPlayers();
    for (const player of players)
      this.setPlayer(player.seat, { ...player, ...UserCache.getUserInfo(player.uid) });
  }
}
