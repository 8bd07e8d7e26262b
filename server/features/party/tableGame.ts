import type { Messages, Partly } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import type { Terms } from "server/table/hooks";
import type { Rules, TableState } from "server/table/rules";
import { Table } from "server/table/table";
import type { Push as PushName } from "server/world";
import { RoomGame } from "./parts";
import { Rooms } from "./rooms";

/** Milliseconds between two looks that the bots take at the lobby. */
const BEAT_MS = 1500;

type AnyPush = { name: PushName; body: Partly<Messages[PushName]> };

/** A room's game that alternates between a lobby and a `Table`. Everybody in the room who does not play watches. */
export abstract class TableGame<State extends TableState, Move, Push extends AnyPush> extends RoomGame {
  /** Null in the lobby. */
  table: Table<State, Move, Push> | null = null;
  /** The rules of the next game; a test may replace them. */
  abstract rules: Rules<State, Move, Push>;
  /** Who has joined, and has not left since. */
  abstract readonly players: readonly number[];
  /** The last game's final pushes, by the person who was not connected to hear them. */
  private readonly unheardEnds = new Map<number, Push[]>();
  private areBotsAwake = false;
  /** What the bots are waiting for, and for how many beats they have. */
  private waited = { what: "", beats: 0 };

  act(uid: number, move: Move): void {
    if (!this.table) throw new Refusal(500, "游戏还没有开始");
    this.table.act(uid, move);
  }

  isPlaying(uid: number): boolean {
    return !!this.table?.isPlaying(uid);
  }

  /** Called when a person fetches the game: one who was cut off at its end still gets the result. */
  repeatUnheardEnd(uid: number): void {
    for (const { name, body } of this.unheardEnds.get(uid) ?? []) this.room.world.push(uid, name, body);
    this.unheardEnds.delete(uid);
  }

  override entered(uid: number): void {
    if (isBot(uid)) return;
    if (!this.table?.has(uid)) this.table?.enter(uid);
    if (!this.areBotsAwake) this.beat();
  }

  override left(uid: number): void {
    this.table?.leave(uid);
    this.unheardEnds.delete(uid);
  }

  override end(): void {
    super.end();
    this.table?.close();
  }

  /** The bots' turn to join, leave or start. It comes once a beat while people are in the room. */
  protected lookAround?(): void;
  /** Called after every step of a game that goes on. */
  protected afterStep?(state: State): void;
  /** Called when the table has gone. */
  protected abstract resetLobby(): void;

  protected checkLobby(): void {
    if (this.table) throw new Refusal(500, "游戏已经开始");
  }

  protected openTable(terms: Terms, state: State, chance = this.room.chance.fork()): void {
    const { room, rules } = this;
    const send = (uid: number, push: Push) => {
      if (state.isOver && !room.world.online().includes(uid))
        this.unheardEnds.set(uid, [...(this.unheardEnds.get(uid) ?? []), push]);
      else room.world.push(uid, push.name, push.body);
    };
    const onStep = () => (state.isOver ? this.closeTable() : this.afterStep?.(state));
    const table = (this.table = new Table(room.world, terms, { rules, state, send, onStep }, chance));
    this.unheardEnds.clear();
    for (const person of room.people) if (!table.has(person)) table.enter(person);
    room.setGaming(true);
    table.start();
  }

  protected closeTable(): void {
    this.table?.close();
    this.table = null;
    this.room.setGaming(false);
    this.resetLobby();
  }

  /** A bot joins, by preference one on a microphone. False where the game or the microphones are full. */
  protected callBot(places: number): boolean {
    const { room, players } = this;
    const idle = [...room.members].filter((uid) => isBot(uid) && !players.includes(uid));
    const seated = idle.find((uid) => room.seatOf(uid));
    if (players.length >= places || (!seated && !room.freeSeat())) return false;
    this.join(seated ?? idle[0] ?? room.bringBot(), 0);
    return true;
  }

  /** Counts this beat, and answers for how many beats before it the bots have waited for the same thing. */
  protected waitFor(what: string): number {
    this.waited = { what, beats: this.waited.what === what ? this.waited.beats + 1 : 0 };
    return this.waited.beats;
  }

  private beat(): void {
    this.areBotsAwake = this.room.people.length > 0;
    if (!this.areBotsAwake) return void this.waitFor("people");
    this.after(BEAT_MS, () => {
      if (this.room.world.part(Rooms).isLively && this.room.people.length) this.lookAround?.();
      this.beat();
    });
  }
}
