import { Command as CatCommand } from "client/games/Zoz/Scripts/net/wire";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Command } from "client/Scripts/Service/Enums";
import { tmproom, type kmatch, type Messages } from "client/Scripts/Service/protobuf";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { Chance } from "server/chance";
import { Refusal } from "server/feature";
import { features } from "server/features";
import { Games } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { World } from "server/world";
import { ask, type Request } from "./testing";

const { Diru, Angry } = GamePlayType;
const { Single, Team, Team3v3, SingleRoom, TeamRoom } = MatchType;
const { Chat, DiziVive, RodUro } = tmproom.RoomType;

type Order<R extends Request> = [name: R, fields: Partial<Messages[R]>, rid?: number];
type AnyOrder = { [R in Request]: Order<R> }[Request];
/** How often it is asked for, compared with the others, and whether the player's screen offers it now. */
type Wish = [weight: number, isOffered: boolean, ...order: AnyOrder];

/** People who go anywhere at any moment, as several devices, quick fingers and a bad line would let them. */
export class Crowd {
  readonly people = Array.from({ length: 7 }, (_, index) => 10_000_001 + index);
  readonly chance: Chance;
  readonly world: World;
  /** What they did, for whoever reads a failure. */
  readonly trail: string[] = [];
  /** The card games that have begun. */
  readonly games = new Set<number>();
  /** The names of the pushes that somebody got. */
  readonly heard = new Set<string>();
  /** Coins won and lost at the tables since this was last cleared. */
  readonly winnings = new Map<number, number>();
  private readonly online = new Set(this.people);

  constructor(seed: number) {
    this.chance = new Chance(seed);
    const win = (uid: number, coins: number) =>
      void this.winnings.set(uid, (this.winnings.get(uid) ?? 0) + coins);
    this.world = new World([...features, { listeners: { played: ({ uid, coins }) => win(uid, coins) } }]);
    this.world.chance = new Chance(seed);
    this.world.online = () => [...this.online];
    this.world.isCutOff = (uid) => this.people.includes(uid) && !this.online.has(uid);
    this.world.push = (_, name, message) => {
      this.heard.add(name);
      if (name === "kmatch.PushMatchSuccess" || name === "kmatch.PushStartGame")
        this.games.add((message as kmatch.PushStartGame).rid);
    };
  }

  /** One of them asks for something, nine times out of ten for what the screen offers. */
  act(): void {
    // Whoever is called to a table, or sees its results, is quicker than the others.
    const games = this.world.part(Games);
    const called = this.people.filter((one) => games.tableOf(one)?.state.clock === null);
    const uid = this.chance.pick(called.length && this.chance.happens(0.6) ? called : this.people);
    if (this.chance.happens(0.02)) return this.toggle(uid);
    const wishes = this.wishesOf(uid);
    const likely = this.chance.happens(0.1) ? wishes : wishes.filter(([, isOffered]) => isOffered);
    const [, , name, fields, rid] = this.chance.weighted(likely, ([weight]) => weight);
    this.ask(uid, name, fields, rid ?? this.world.whereabouts(uid).party_info.rid);
  }

  /** Everybody's line is cut for good. */
  vanish(): void {
    this.online.clear();
  }

  private wishesOf(uid: number): Wish[] {
    const { world, chance } = this;
    const { team_info, party_info, game_info, match_info } = world.whereabouts(uid);
    const [teams, rooms, other] = [world.part(Teams), world.part(Rooms), chance.pick(this.people)];
    const [isIn, leads] = [team_info.tid > 0, teams.of(uid)?.owner === uid];
    const room = rooms.of(uid);
    const [isAtGame, hasGame] = [!!party_info.in_game, !!room && room.type !== Chat];

    const tid = chance.happens(0.9) ? team_info.tid : world.whereabouts(other).team_info.tid;
    const anyTeam = chance.pick([0, ...teams.all().map((team) => team.tid)]);
    const anyRoom = chance.pick(rooms.list()).rid;
    const roomType = chance.pick([Chat, DiziVive, RodUro, RodUro]);
    const matchType = chance.pick([Single, Team, Team, Team3v3, SingleRoom, TeamRoom]);
    const team = { gameType: chance.pick([Diru, Angry]), matchType, betLevel: chance.between(0, 3) };
    const [isYes, seatNum] = [chance.happens(0.8), chance.between(0, 8)];

    const game = world.part(Games).tableOf(uid)?.state;
    // Who has no table looks at somebody else's.
    const table = game_info.rid ? game_info : world.whereabouts(other).game_info;
    const isCat = table.game_type === Angry;
    const play = (classic: Command, cat: CatCommand): Order<"cgame.GameActionReq"> => {
      const order = { command: isCat ? cat : classic, param: { rid: table.rid } };
      return ["cgame.GameActionReq", { data: DataSerializer.obj2Buffer(order) }];
    };

    return [
      [6, !isIn, "kmatch.CreateTeamReq", team],
      [12, !isIn, "kmatch.JoinTeamReq", { tid: anyTeam }],
      [8, true, "kmatch.AcceptInviteReq", { tid: anyTeam, fromUid: other, isAccept: isYes }],
      [12, isIn, "kmatch.ReadyReq", { tid, isReady: isYes }],
      [10, leads, "kmatch.StartMatchReq", { tid }],
      [10, leads, "kmatch.StartGameReq", { tid }],
      [2, isIn, "kmatch.CancelMatchReq", { tid }],
      [2, isIn, "kmatch.ExitTeamReq", { tid }],
      [1, leads, "kmatch.KickUserReq", { tid, kickUid: other }],
      [2, leads, "kmatch.ChangeTeamTypeReq", { tid, matchType }],
      [3, isIn, "kmatch.SwitchSeatReq", { tid, seatNum }],
      [2, isIn, "kmatch.AcceptSwitchReq", { tid, fromUid: other, isAccept: isYes }],

      [4, !room, "tmproom.CreateRoomReq", { roomName: "周末茶话会", roomType }],
      [8, !room, "tmproom.EnterRoomReq", {}, anyRoom],
      [2, !room, "tmproom.QuickEnterReq", { roomType }],
      [2, !!room, "tmproom.ExitRoomReq", {}],
      [1, !!room, "tmproom.KickUserReq", { uidList: [other] }],
      [3, !!room, "tmproom.SitReq", { seatNum }],
      [1, !!room, "tmproom.UnSitReq", {}],
      [20, hasGame && !isAtGame, "tmproom.JoinGameReq", {}],
      [2, isAtGame, "tmproom.LeaveGameReq", {}],
      [8, isAtGame, "tmproom.GameReadyReq", {}],
      [1, isAtGame, "tmproom.GameUnReadyReq", {}],
      [5, isAtGame, "tmproom.StartGameReq", {}],
      [10, !room || isAtGame, "tmproom.StartMatchReq", { roomType: RodUro }],
      [2, !!match_info, "tmproom.CancelMatchReq", {}],

      [100, !!game && !game.clock && !game.isOver, ...play(Command.EnterGame, CatCommand.EnterGame)],
      [4, table.rid > 0, ...play(Command.SyncGameState, CatCommand.Sync)],
      [1, !!game, ...play(Command.QuitGame, CatCommand.Quit)],
      [40, !!game?.isOver && isCat, ...play(Command.SyncGameState, CatCommand.OneMoreGame)],
    ];
  }

  private ask(uid: number, name: Request, fields: object, rid: number): void {
    const order = "data" in fields ? DataSerializer.buffer2Obj(fields.data as Uint8Array) : fields;
    const service = typeof (order as { command?: unknown }).command === "string" ? "angry_cat" : undefined;
    let outcome = "";
    try {
      ask(this.world, uid, name, fields, { rid, service });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      outcome = `✗ ${error.message}`;
    }
    this.trail.push([uid % 100, name, JSON.stringify(order), rid || "", outcome].join(" "));
  }

  private toggle(uid: number): void {
    const wasOnline = this.online.delete(uid);
    if (!wasOnline) this.online.add(uid);
    this.trail.push(`${uid % 100} ${wasOnline ? "is cut off" : "is back"}`);
  }
}
