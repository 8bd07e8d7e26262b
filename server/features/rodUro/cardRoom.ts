import { RodUroGameConst } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import { Presence } from "client/games/RoomGame/Scripts/presence";
import { BetLevel, MatchType } from "client/Scripts/Service/Constant";
import { GAME_RATE_COIN } from "client/Scripts/Service/GameConfig";
import { tmproom, type Partly } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { canPay, goods } from "server/economy";
import { Refusal } from "server/feature";
import { Searches } from "server/features/party/searches";
import { TableGame } from "server/features/party/tableGame";
import { Places } from "server/features/places/places";
import { seatsOf } from "server/table/rules";
import { gameInfoOf, newGame, type Card, type Game, type Move, type Push } from "./game";
import { rules } from "./rules";

const { GAMER_COUNT } = RodUroGameConst;
const betLevel = BetLevel.Level2;
/** Milliseconds between a match and the start, in which the players arrive and see each other. */
const ARRIVAL_MS = 3000;
/** Milliseconds in which a tap from the lobby may still arrive, and its player learns that the game has begun. */
const REACTION_MS = 3000;

/** RodUro in one party room: its lobby, and the table while a game runs. */
export class CardRoom extends TableGame<Game, Move, Push> {
  /** The players in the order in which they joined. The first one leads. */
  players: number[] = [];
  readonly mode = "rodUro";
  rules = rules;
  private readonly readied = new Set<number>();

  get gameInfo(): Partly<tmproom.RodUroInfo> {
    if (this.table) return gameInfoOf(this.table.state);
    const gamers = Array.from({ length: GAMER_COUNT }, (_, index) => {
      const uid = this.players[index];
      return uid ? { uid, gamerId: index + 1, isReady: this.isReady(uid), state: Presence.Online } : {};
    });
    return { rid: this.room.rid, betLevel, state: tmproom.RodUroState.LCBeforeStart, gamers };
  }

  get obstacle(): string | null {
    if (this.room.startMatchTime) return "房间正在匹配，暂时不能开始";
    if (this.players.length < GAMER_COUNT) return `需要${GAMER_COUNT}名玩家才能开始游戏`;
    if (!this.players.every((uid) => this.isReady(uid))) return "还有玩家没有准备";
    return this.players.every((uid) => this.canAfford(uid)) ? null : "有玩家金币不足";
  }

  handOf(uid: number): Card[] {
    return this.seatAtTable(uid)?.hand ?? [];
  }

  /** Seats a member who is not on a microphone yet. */
  join(uid: number): void {
    this.checkLobby();
    if (this.players.includes(uid)) throw new Refusal(500, "你已经加入了这局游戏");
    if (this.room.startMatchTime) throw new Refusal(500, "房间正在匹配，暂时不能加入");
    if (!this.canAfford(uid)) throw new Refusal(500, "金币不足，不能加入对局");
    this.makeWay(uid, GAMER_COUNT);
    if (this.players.length === GAMER_COUNT) throw new Refusal(500, "游戏人数已满");
    this.ensureSeat(uid);
    this.players.push(uid);
    this.tellLobby();
  }

  /** A stand-in plays on in a running game. */
  leave(uid: number): void {
    if (!this.players.includes(uid)) return;
    this.room.world.part(Searches).leave(uid);
    this.players = this.players.filter((other) => other !== uid);
    this.readied.delete(uid);
    if (!this.table) return this.tellLobby();
    this.table.leave(uid);
    this.entered(uid);
    this.tellPresence();
  }

  ready(uid: number, isReady: boolean): void {
    this.checkLobby();
    if (!this.players.includes(uid)) throw new Refusal(500, "请先加入对局");
    if (isReady) this.readied.add(uid);
    else this.readied.delete(uid);
    if (!isReady) this.room.world.part(Searches).cancel(uid);
    this.tellLobby();
  }

  override checkSearch(uid: number): void {
    if (uid !== this.players[0]) throw new Refusal(403, "只有队长可以匹配");
    if (!this.players.every((other) => this.isReady(other))) throw new Refusal(500, "还有玩家没有准备");
    if (this.players.length + this.placesForBots < GAMER_COUNT)
      throw new Refusal(500, "空麦位不足，凑不齐一局游戏");
  }

  override hasJustBegun(): boolean {
    return !!this.table && this.room.world.calendar.now - this.table.startedAt < REACTION_MS;
  }

  protected checkLeader(uid: number): void {
    if (uid !== this.players[0]) throw new Refusal(403, "只有队长可以开始游戏");
  }

  protected begin(): void {
    const { rid, people } = this.room;
    const chance = this.room.chance.fork();
    const sides = this.players.map((one) => [one]);
    const state = newGame(rid, betLevel, seatsOf(sides, people), chance);
    const { seats } = state;
    this.openTable({ matchType: MatchType.Single, betLevel, seats }, state, chance);
  }

  override matched(uids: number[]): void {
    for (const uid of uids) {
      if (!this.players.includes(uid)) this.bring(uid);
      this.readied.add(uid);
    }
    this.fillUp();
    this.beginAfter(ARRIVAL_MS);
  }

  /** Somebody whom matching has found. */
  private bring(uid: number): void {
    try {
      this.join(uid);
    } catch (refusal) {
      if (!(refusal instanceof Refusal)) throw refusal;
      this.room.say({ msgContent: `${this.room.nameOf(uid)}没有加入对局：${refusal.message}` });
    }
  }

  protected override fillUp(): void {
    for (const uid of this.players) if (!this.canAfford(uid)) this.dismiss(uid, "金币不足，已退出对局");
    while (this.callBot(GAMER_COUNT));
    this.tellLobby();
  }

  override end(): void {
    for (const uid of this.players) this.room.world.part(Searches).leave(uid);
    super.end();
  }

  /** To take the game back from the stand-in, a player must be free for it. */
  override checkSit(uid: number): void {
    if (this.seatAtTable(uid)?.hasLeft) this.room.world.part(Places).checkFree([uid]);
  }

  /** A player who sits down again takes the game back from the stand-in. */
  override sat(uid: number): void {
    const [{ table }, seat] = [this, this.seatAtTable(uid)];
    if (table && seat?.hasLeft) {
      this.players.push(uid);
      table.admit(uid);
      table.step(() => (seat.hasLeft = seat.isAuto = false));
    }
    this.tellPresence();
  }

  /** Moving to another microphone is not leaving. */
  override stoodUp(uid: number): void {
    if (!this.room.seatOf(uid)) this.leave(uid);
  }

  /** Those who played to the end stay in the lobby. */
  protected resetLobby(): void {
    this.readied.clear();
    this.tellLobby();
  }

  private seatAtTable(uid: number) {
    return this.table?.state.seats.find((seat) => seat.uid === uid);
  }

  private isReady(uid: number): boolean {
    return uid === this.players[0] || isBot(uid) || this.readied.has(uid);
  }

  private canAfford(uid: number): boolean {
    return isBot(uid) || canPay(this.room.world, uid, goods.coins(GAME_RATE_COIN[betLevel]!));
  }

  private tellLobby(): void {
    this.markPlayers(this.players, (uid) => this.isReady(uid));
    this.room.push("tmproom.PushLCSyncGame", {});
  }

  private tellPresence(): void {
    this.markPlayers(this.players, (uid) => this.isReady(uid));
    if (this.table) this.room.push("tmproom.PushLCGameExtraUpdate", {});
  }
}
