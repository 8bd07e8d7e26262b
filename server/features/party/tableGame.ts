import type { Messages, Partly } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import { tellMissedResult } from "server/features/news/missedResults";
import type { GameMode } from "server/progress";
import type { Connection } from "server/socket";
import type { Terms } from "server/table/hooks";
import type { Outcome, Rules, TableState } from "server/table/rules";
import { Table } from "server/table/table";
import type { Cancel } from "server/timers";
import type { Push as PushName } from "server/world";
import { RoomGame } from "./parts";
import { Rooms } from "./rooms";

/** Milliseconds between two looks that the bots take at the lobby. */
const BEAT_MS = 1500;
/** Milliseconds for which a game waits for a player who is cut off, as a card table does, and between two looks. */
const [PATIENCE_MS, LOOK_MS] = [30_000, 1000];

type Stakes = Omit<Terms, "mode" | "rid">;
type AnyPush = { name: PushName; body: Partly<Messages[PushName]> };

/** What a person must not miss, and the connection over which it was last told. */
interface News {
  pushes: AnyPush[];
  toldOn: Connection | undefined;
  /** Where it is the result of a game. */
  outcome: Outcome | undefined;
}

/** A room's game that alternates between a lobby and a `Table`. Everybody in the room who does not play watches. */
export abstract class TableGame<State extends TableState, Move, Push extends AnyPush> extends RoomGame {
  abstract readonly mode: GameMode;
  /** Null in the lobby. */
  table: Table<State, Move, Push> | null = null;
  /** The rules of the next game; a test may replace them. */
  abstract rules: Rules<State, Move, Push>;
  /** Who has joined, and has not left since. */
  abstract readonly players: readonly number[];
  /** How the last game has ended, or why the next one does not wait, by the person who may not have seen it yet. */
  private readonly news = new Map<number, News>();
  /** Over which each person has last fetched the game. */
  private readonly lines = new Map<number, Connection>();
  /** While a game is due: for whom it waits, since when in milliseconds, and how to wait no longer. */
  private waiting: { names: string; since: number; stop: Cancel } | null = null;
  /** The bots join and start also where they are to be quiet: a staged game is like one of the running server. */
  isAlwaysLively = false;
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

  override isDue(): boolean {
    return !!this.waiting;
  }

  /** Refuses where something is missing in the lobby. Otherwise the game begins as soon as all players are connected. */
  start(uid: number): void {
    this.checkLobby();
    this.checkLeader(uid);
    if (this.obstacle) throw new Refusal(500, this.obstacle);
    this.beginWhenAllAreHere();
  }

  /**
   * Called when a person fetches the game. Whoever was cut off at its end, or has started anew since, still gets the
   * result. One who comes back over the connection on which he was told has seen it.
   */
  repeatNews(uid: number, connection: Connection): void {
    this.lines.set(uid, connection);
    const news = this.news.get(uid);
    if (news?.toldOn === connection) this.news.delete(uid);
    else if (news) {
      news.toldOn = connection;
      for (const { name, body } of news.pushes) this.room.world.push(uid, name, body);
    }
  }

  override entered(uid: number): void {
    if (isBot(uid)) return;
    if (!this.table?.has(uid)) this.table?.enter(uid);
    if (!this.areBotsAwake) this.beat();
  }

  override left(uid: number): void {
    this.table?.leave(uid);
    this.passOn(uid);
    this.lines.delete(uid);
  }

  override end(): void {
    super.end();
    this.table?.close();
    for (const uid of this.news.keys()) this.passOn(uid);
  }

  /** This person cannot fetch that game any more. One who was told its result while he was here shows it by himself. */
  private passOn(uid: number): void {
    const { world } = this.room;
    const { outcome, toldOn } = this.news.get(uid) ?? {};
    if (outcome && (!toldOn || world.isCutOff(uid))) tellMissedResult(world, uid, this.mode, outcome);
    this.news.delete(uid);
  }

  /** Why the game cannot begin; null where it can. */
  abstract get obstacle(): string | null;
  protected abstract checkLeader(uid: number): void;
  protected abstract begin(): void;
  /** Gives the places that have fallen free to bots, where the game needs them. */
  protected fillUp?(): void;
  /** The bots' turn to join, leave or start. It comes once a beat while people are in the room. */
  protected lookAround?(): void;
  /** Called after every step of a game that goes on. */
  protected afterStep?(state: State): void;
  /** Called when the table has gone. */
  protected abstract resetLobby(): void;

  protected checkLobby(): void {
    if (this.table) throw new Refusal(500, "游戏已经开始");
  }

  protected openTable(stakes: Stakes, state: State, chance = this.room.chance.fork()): void {
    const { room, rules, mode } = this;
    const send = (uid: number, push: Push) => {
      if (state.isOver) this.keep(uid, push);
      room.world.push(uid, push.name, push.body);
    };
    const onStep = () => (state.isOver ? this.closeTable() : this.afterStep?.(state));
    const terms = { ...stakes, mode, rid: room.rid };
    const table = (this.table = new Table(room.world, terms, { rules, state, send, onStep }, chance));
    for (const player of this.players) this.passOn(player);
    for (const person of room.people) if (!table.has(person)) table.enter(person);
    room.setGaming(true);
    table.start();
  }

  protected closeTable(): void {
    if (this.table) this.tellAbsent(this.table.outcomes);
    this.table?.close();
    this.table = null;
    this.room.setGaming(false);
    this.resetLobby();
  }

  /** Who has left the room before the end still learns what the game has brought or cost him. */
  private tellAbsent(outcomes: ReadonlyMap<number, Outcome>): void {
    const { world, rid, members } = this.room;
    for (const [uid, outcome] of outcomes) {
      if (isBot(uid) || members.has(uid) || !outcome.coin) continue;
      tellMissedResult(world, uid, this.mode, outcome);
      // A client that hears from a room it is not in asks for its state, and so for the result. A card game comes first.
      if (!world.whereabouts(uid).game_info.rid) world.push(uid, "tmproom.PushExitRoom", { rid, uid });
    }
  }

  private keep(uid: number, push: AnyPush): void {
    const toldOn = this.room.world.isCutOff(uid) ? undefined : this.lines.get(uid);
    const { pushes = [], outcome = this.table?.outcomes.get(uid) } = this.news.get(uid) ?? {};
    this.news.set(uid, { pushes: [...pushes, push], toldOn, outcome });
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

  /** A bot gives its place at the game, and on a microphone, to a person who wants to play. */
  protected makeWay(uid: number, places: number): void {
    const { room, players } = this;
    if (isBot(uid)) return;
    if (players.length >= places && players.some(isBot)) this.sendBotAway();
    if (room.seatOf(uid) || room.freeSeat()) return;
    const guests = room.seats.filter((seat) => isBot(seat.uid) && seat.uid !== room.owner);
    const idle = guests.find((seat) => !players.includes(seat.uid)) ?? guests.at(-1);
    if (idle) room.stand(idle.uid);
  }

  /** The bot that joined last leaves the game; a room's owner only if no other bot plays. */
  protected sendBotAway(): void {
    const bots = this.players.filter(isBot);
    const bot = bots.findLast((uid) => uid !== this.room.owner) ?? bots[0];
    if (bot) this.leave(bot);
  }

  /** How many bots could still sit down to play. */
  protected get placesForBots(): number {
    const { room, players } = this;
    const idle = room.seats.filter(({ uid }) => isBot(uid) && !players.includes(uid));
    const free = room.seats.filter(({ uid, isForbidSit }) => !uid && !isForbidSit);
    return idle.length + free.length;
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
      const areAwake = this.isAlwaysLively || this.room.world.part(Rooms).isLively;
      if (areAwake && this.room.people.length) this.lookAround?.();
      this.beat();
    });
  }

  /**
   * Whoever stays away for too long gives his place up before the game begins, and so loses nothing. The room reads what
   * it waits for, and why no game comes of it.
   */
  private beginWhenAllAreHere(): void {
    const { world } = this.room;
    const absent = this.players.filter((uid) => world.isCutOff(uid));
    const names = absent.map((uid) => this.room.nameOf(uid)).join("、");
    const { now } = world.calendar;
    const since = this.waiting?.names === names ? this.waiting.since : now;
    this.stopWaiting();
    if (this.table || this.room.startMatchTime) return;
    if (now - since >= PATIENCE_MS)
      for (const uid of absent.splice(0)) this.dismiss(uid, "掉线太久，已退出对局");
    this.fillUp?.();
    if (this.obstacle) return void this.room.say({ msgContent: `对局没有开始：${this.obstacle}` });
    if (!absent.length) return this.begin();
    if (now === since) this.room.say({ msgContent: `${names}掉线了，请稍等` });
    this.waiting = { names, since, stop: this.after(LOOK_MS, () => this.beginForPeople()) };
  }

  /** The players have been found, and see each other first. */
  protected beginAfter(ms: number): void {
    this.stopWaiting();
    const since = this.room.world.calendar.now;
    this.waiting = { names: "", since, stop: this.after(ms, () => this.beginForPeople()) };
  }

  /** Begins when all are here, unless the people have all gone meanwhile. */
  private beginForPeople(): void {
    if (this.players.some((uid) => !isBot(uid))) this.beginWhenAllAreHere();
    else this.stopWaiting();
  }

  private stopWaiting(): void {
    this.waiting?.stop();
    this.waiting = null;
  }

  /** Out of the lobby, and everybody in the room reads why. */
  protected dismiss(uid: number, reason: string): void {
    this.leave(uid);
    const body = this.room.say({ msgContent: `${this.room.nameOf(uid)}${reason}` });
    if (this.room.world.isCutOff(uid)) this.keep(uid, { name: "tmproom.PushRoomMsg", body });
  }
}
