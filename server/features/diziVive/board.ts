/*
 * Ties a room's lobby to the table of a running game. Members take corners and get ready in the
 * lobby, `begin` turns the corners into seats, and from then on moves change the table's state.
 * The lobby's places are kept up during the game too, since they decide which microphones are
 * marked as players. A player who leaves frees the corner but not the seat in the game, which
 * somebody can take over later.
 */
import { getSeatNumOfGridId, type WinCondition } from "client/games/DiziVive/Scripts/Define/rules";
import { MatchType } from "client/Scripts/Service/Constant";
import type { Partly, tmproom } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import { TableGame } from "server/features/party/tableGame";
import { seatsOf } from "server/table/rules";
import type { Table } from "server/table/table";
import { Lobby } from "./lobby";
import { handOver, rules } from "./rules";
import { newGame, playerOf, type Game, type Move, type Push } from "./rules/game";
import { gameInfoFor } from "./rules/view";

/** DiziVive in one party room: its lobby, and the table while a game runs. */
export class Board extends TableGame<Game, Move, Push> {
  readonly lobby = new Lobby();
  readonly mode = "diziVive";
  rules = rules;
  /** Who plays, who has left and who is played for, as the room last heard it. */
  private presence = "";

  get players(): number[] {
    return this.lobby.uids;
  }

  get obstacle(): string | null {
    return this.lobby.obstacle;
  }

  gameInfo(viewer: number): Partly<tmproom.CoinGameInfo> {
    const { table } = this;
    return table ? gameInfoFor(table.state, table.viewerOf(viewer)) : this.lobby.gameInfo(this.room.rid);
  }

  /** Seats a member who is not on a microphone yet. In a running game only a seat that was left can be had. */
  join(uid: number, gridId: number): void {
    if (this.table) return this.takeOver(this.table, uid, gridId);
    if (!this.players.includes(uid)) this.makeWay(uid, this.lobby.places.length);
    // Throws if the corner is taken or the member already has one, so it must come before the
    // place is written.
    const place = this.lobby.placeFor(uid, gridId);
    this.ensureSeat(uid);
    this.lobby.places[place] = uid;
    if (this.isAlwaysReady(uid)) this.lobby.ready.add(uid);
    this.tellLobby();
  }

  /** A stand-in finishes a running game. */
  leave(uid: number): void {
    const { table } = this;
    if (!this.lobby.uids.includes(uid)) return;
    // The corner is freed even while a game runs; the game's own state still holds the seat.
    this.lobby.remove(uid);
    if (!table) return this.tellLobby();
    this.markSeats();
    // Marking the seat as left is what lets `takeOver` give it to somebody else. It is done as a
    // step, so `afterStep` can notice the change.
    if (isBot(uid)) return table.step(() => void (playerOf(table.state, uid)!.hasLeft = true));
    table.leave(uid);
    table.enter(uid);
  }

  ready(uid: number, isReady: boolean): void {
    this.checkLobby();
    if (!this.lobby.uids.includes(uid)) throw new Refusal(500, "请先加入对局");
    // The owner and bots can't withdraw: for them even a request to be unready adds them to the
    // ready set.
    if (isReady || this.isAlwaysReady(uid)) this.lobby.ready.add(uid);
    else this.lobby.ready.delete(uid);
    this.tellLobby();
  }

  setCondition(condition: WinCondition): void {
    this.checkLobby();
    this.lobby.setCondition(condition);
    this.tellLobby();
  }

  protected checkLeader(uid: number): void {
    if (uid !== this.room.owner) throw new Refusal(403, "只有房主可以开始游戏");
  }

  protected begin(): void {
    const { room, lobby } = this;
    const seats = seatsOf(
      lobby.uids.map((one) => [one]),
      room.people,
    );
    // Takes the places with their zeros, so that empty corners keep their position, whereas
    // `seats` lists only the players.
    const state = newGame(room.rid, seats, lobby.places, lobby.condition);
    // Stored before the table opens, so that the first step sends no update unless somebody's
    // presence has changed.
    this.presence = presenceIn(state);
    this.openTable({ matchType: MatchType.SingleRoom, betLevel: 0, seats }, state);
  }

  /** Moving to another microphone is not leaving. */
  override stoodUp(uid: number): void {
    if (this.room.seatOf(uid)) this.markSeats();
    else this.leave(uid);
  }

  /** Bots do not play on in an empty room. */
  override left(uid: number): void {
    super.left(uid);
    if (this.table && !this.room.people.length) this.closeTable();
  }

  private takeOver(table: Table<Game, Move, Push>, uid: number, gridId: number): void {
    const { state } = table;
    const player = state.seats.find(({ seatNum }) => seatNum === getSeatNumOfGridId(gridId));
    if (table.has(uid)) throw new Refusal(500, "你已经加入了这局游戏");
    if (!player?.hasLeft) throw new Refusal(500, "游戏已经开始，这个位置不能加入");
    // Someone who has played in this game may only return to their own seat. A newcomer has no
    // seat yet, so the fallback makes the comparison pass.
    if ((playerOf(state, uid) ?? player) !== player)
      throw new Refusal(500, "你加入过这局游戏，暂只支持回到之前的位置");
    this.ensureSeat(uid);
    // Seat numbers start at 1 and places at 0.
    this.lobby.places[player.seatNum - 1] = uid;
    this.markSeats();
    table.admit(uid);
    table.step(() => handOver(state, player, uid));
  }

  protected override afterStep(game: Game): void {
    // Most steps change only the course of the game, so the room is told only when the text
    // differs from the last one.
    if (this.presence === presenceIn(game)) return;
    this.presence = presenceIn(game);
    this.room.push("tmproom.PushBCGameExtraUpdate", {});
  }

  /** Those who played to the end keep their corners. */
  protected resetLobby(): void {
    // The owner and bots stay ready; the others have to confirm again before the next game.
    for (const uid of this.lobby.uids) if (!this.isAlwaysReady(uid)) this.lobby.ready.delete(uid);
    this.tellLobby();
  }

  private isAlwaysReady(uid: number): boolean {
    return uid === this.room.owner || isBot(uid);
  }

  private tellLobby(): void {
    this.markSeats();
    this.room.push("tmproom.PushBCSyncGame", {});
  }

  private markSeats(): void {
    this.markPlayers(this.lobby.uids, (uid) => this.lobby.ready.has(uid));
  }
}

/**
 * Makes one comparable text of all seats: players 7 and 9, of whom 9 has left, could give
 * "7,false,false,9,true,false". A takeover changes the uid and so the text.
 */
function presenceIn({ seats }: Game): string {
  return seats.map(({ uid, hasLeft, isAuto }) => [uid, hasLeft, isAuto]).join();
}
