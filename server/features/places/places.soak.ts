import { afterEach, beforeEach, expect, vi } from "vitest";
import { Command as CatCommand } from "client/games/Zoz/Scripts/net/wire";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Command } from "client/Scripts/Service/Enums";
import { MATCH_COST } from "client/Scripts/Service/GameConfig";
import { kmatch, tmproom, type Messages } from "client/Scripts/Service/protobuf";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { Chance } from "server/chance";
import { Refusal } from "server/feature";
import { features } from "server/features";
import { Games } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { Searches } from "server/features/party/searches";
import { World } from "server/world";
import { soak } from "testing/soak";
import { ask, type Request } from "./testing";

const PEOPLE = Array.from({ length: 7 }, (_, index) => 10_000_001 + index);
const STEPS = 400;
const { Diru, Angry } = GamePlayType;
const { Single, Team, Team3v3, SingleRoom, TeamRoom } = MatchType;
const { Chat, DiziVive, RodUro } = tmproom.RoomType;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Players who go anywhere at any moment, as several devices and a bad line would let them. */
class Crowd {
  readonly chance: Chance;
  readonly world: World;
  readonly trail: string[] = [];
  private readonly online = new Set(PEOPLE);
  /** The card games that have begun, and who was told of them. */
  readonly games = new Set<number>();
  /** Coins won and lost at the tables since the last look. */
  readonly winnings = new Map<number, number>();
  readonly heard = new Set<string>();

  constructor(seed: number) {
    this.chance = new Chance(seed);
    this.world = new World([
      ...features,
      { listeners: { played: ({ uid, coins }) => this.win(uid, coins) } },
    ]);
    this.world.chance = new Chance(seed);
    this.world.online = () => [...this.online];
    this.world.push = (_, action, message) => {
      this.heard.add(action);
      if (action === "kmatch.PushMatchSuccess" || action === "kmatch.PushStartGame")
        this.games.add((message as kmatch.PushMatchSuccess).rid);
    };
  }

  act(): void {
    const { world, chance } = this;
    const uid = chance.pick(PEOPLE);
    const place = world.whereabouts(uid);
    const rid = place.party_info.rid;
    const [own, other] = [place.team_info.tid, chance.pick(PEOPLE)];
    const tid = chance.happens(0.9) ? own : world.whereabouts(other).team_info.tid;
    const anyTeam = chance.pick([
      0,
      ...world
        .part(Teams)
        .all()
        .map((team) => team.tid),
    ]);
    const anyRoom = chance.pick([...world.part(Rooms).list(), ...world.part(Rooms).list().slice(0, 3)]).rid;
    const roomType = chance.pick([Chat, DiziVive, RodUro, RodUro]);
    const table = { rid: place.game_info.rid || world.whereabouts(other).game_info.rid };
    const isCat = (place.game_info.game_type || world.whereabouts(other).game_info.game_type) === Angry;
    const kind = {
      gameType: chance.pick([Diru, Angry]),
      matchType: chance.pick([Single, Team, Team, Team3v3, SingleRoom, TeamRoom]),
      betLevel: chance.between(0, 3),
    };
    const yes = chance.happens(0.8);
    const command = (classic: Command, cat: CatCommand) => () =>
      this.ask(
        uid,
        "cgame.GameActionReq",
        {
          data: DataSerializer.obj2Buffer({ command: isCat ? cat : classic, param: table }),
        },
        table.rid,
        isCat ? "angry_cat" : "quarrow",
      );

    const [inTeam, inRoom, atTable] = [own > 0, rid > 0, place.game_info.rid > 0];
    const leads = world.part(Teams).of(uid)?.owner === uid;
    const hasGame = [DiziVive, RodUro].includes(world.part(Rooms).of(uid)?.type ?? 0);
    const deeds: [weight: number, isLikely: boolean, deed: () => unknown][] = [
      [6, !inTeam, () => this.ask(uid, "kmatch.CreateTeamReq", kind)],
      [12, !inTeam, () => this.ask(uid, "kmatch.JoinTeamReq", { tid: anyTeam })],
      [
        8,
        true,
        () => this.ask(uid, "kmatch.AcceptInviteReq", { tid: anyTeam, fromUid: other, isAccept: yes }),
      ],
      [12, inTeam, () => this.ask(uid, "kmatch.ReadyReq", { tid, isReady: yes })],
      [10, leads, () => this.ask(uid, "kmatch.StartMatchReq", { tid })],
      [10, leads, () => this.ask(uid, "kmatch.StartGameReq", { tid })],
      [2, inTeam, () => this.ask(uid, "kmatch.CancelMatchReq", { tid })],
      [2, inTeam, () => this.ask(uid, "kmatch.ExitTeamReq", { tid })],
      [1, leads, () => this.ask(uid, "kmatch.KickUserReq", { tid, kickUid: other })],
      [2, leads, () => this.ask(uid, "kmatch.ChangeTeamTypeReq", { tid, matchType: kind.matchType })],
      [3, inTeam, () => this.ask(uid, "kmatch.SwitchSeatReq", { tid, seatNum: chance.between(1, 6) })],
      [2, inTeam, () => this.ask(uid, "kmatch.AcceptSwitchReq", { tid, fromUid: other, isAccept: yes })],

      [4, !inRoom, () => this.ask(uid, "tmproom.CreateRoomReq", { roomName: "房间", roomType })],
      [8, !inRoom, () => this.ask(uid, "tmproom.EnterRoomReq", {}, anyRoom)],
      [2, !inRoom, () => this.ask(uid, "tmproom.QuickEnterReq", { roomType })],
      [2, inRoom, () => this.ask(uid, "tmproom.ExitRoomReq", {}, rid)],
      [1, inRoom, () => this.ask(uid, "tmproom.KickUserReq", { uidList: [other] }, rid)],
      [20, hasGame && !place.party_info.in_game, () => this.ask(uid, "tmproom.JoinGameReq", {}, rid)],
      [2, !!place.party_info.in_game, () => this.ask(uid, "tmproom.LeaveGameReq", {}, rid)],
      [8, !!place.party_info.in_game, () => this.ask(uid, "tmproom.GameReadyReq", {}, rid)],
      [1, !!place.party_info.in_game, () => this.ask(uid, "tmproom.GameUnReadyReq", {}, rid)],
      [5, !!place.party_info.in_game, () => this.ask(uid, "tmproom.StartGameReq", {}, rid)],
      [
        10,
        !inRoom || !!place.party_info.in_game,
        () => this.ask(uid, "tmproom.StartMatchReq", { roomType: RodUro }, rid),
      ],
      [2, !!place.match_info, () => this.ask(uid, "tmproom.CancelMatchReq", {}, rid)],
      [3, inRoom, () => this.ask(uid, "tmproom.SitReq", { seatNum: chance.between(0, 8) }, rid)],
      [1, inRoom, () => this.ask(uid, "tmproom.UnSitReq", {}, rid)],

      [100, atTable, command(Command.EnterGame, CatCommand.EnterGame)],
      [4, table.rid > 0, command(Command.SyncGameState, CatCommand.Sync)],
      [4, atTable, command(Command.QuitGame, CatCommand.Quit)],
      [20, atTable && isCat, command(Command.SyncGameState, CatCommand.OneMoreGame)],

      [4, true, () => this.note(uid, this.online.delete(uid) ? "cut" : (this.online.add(uid), "back"))],
    ];
    const likely = chance.happens(0.1) ? deeds : deeds.filter(([, isLikely]) => isLikely);
    chance.weighted(likely, ([weight]) => weight)[2]();
  }

  private win(uid: number, coins: number): void {
    this.winnings.set(uid, (this.winnings.get(uid) ?? 0) + coins);
  }

  wait(seconds: number): void {
    this.trail.push(`${seconds} s`);
    vi.advanceTimersByTime(seconds * 1000);
  }

  vanish(): void {
    this.online.clear();
  }

  private ask<R extends Request>(
    uid: number,
    name: R,
    fields: Partial<Messages[R]>,
    rid = 0,
    service?: string,
  ): void {
    let outcome = "";
    try {
      ask(this.world, uid, name, fields, { rid, service });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      outcome = ` ✗ ${error.message}`;
    }
    const order = "data" in fields ? DataSerializer.buffer2Obj(fields.data as Uint8Array) : fields;
    this.note(uid, `${name} ${JSON.stringify(order)} ${rid || ""}${outcome}`);
  }

  private note(uid: number, what: string): void {
    this.trail.push(`${uid % 100}: ${what}`);
  }

  /** What the server knows of this player in its several places, which must agree. */
  faultsOf(uid: number): string[] {
    const { world } = this;
    const { team_info, game_info, party_info, match_info } = world.whereabouts(uid);
    const [games, rooms, searches] = [world.part(Games), world.part(Rooms).list(), world.part(Searches)];
    const teams = world
      .part(Teams)
      .all()
      .filter(({ userArray }) => userArray.some((seat) => seat.uid === uid));
    const tables = [...this.games].filter((rid) => games.find(rid)?.has(uid));
    const playing = [...this.games].filter((rid) => games.find(rid)?.isPlaying(uid)).length;
    const homes = rooms.filter(({ members }) => members.has(uid));
    const [team, room] = [teams[0], homes[0]];
    const seat = team?.userArray.find((one) => one.uid === uid);
    const isTeamSearching = team?.teamState === kmatch.TeamState.Matching;
    const claims: Record<string, boolean> = {
      "is in two games": playing + rooms.filter((one) => one.isPlaying(uid)).length > 1,
      "is in two searches": isTeamSearching && searches.has(uid),
      "plays and searches": (isTeamSearching || searches.has(uid)) && (playing > 0 || !!room?.isPlaying(uid)),
      "waits at a party game while the team searches": isTeamSearching && !!room?.seatOf(uid)?.isJoinGame,
      "waits at a party game while at a card table": playing > 0 && !!room?.seatOf(uid)?.isJoinGame,
      "has another team than is known": teams.length > 1 || (team?.tid ?? 0) !== team_info.tid,
      "has another table than is known": tables.length > 1 || (tables[0] ?? 0) !== game_info.rid,
      "has another room than is known": homes.length > 1 || (room?.rid ?? 0) !== party_info.rid,
      "plays otherwise than the team knows":
        !!seat && (seat.state === kmatch.UserState.UserGaming) !== game_info.rid > 0,
      "plays otherwise than the room knows": !!room?.seatOf(uid)?.isJoinGame !== !!party_info.in_game,
      "searches otherwise than is known":
        searches.has(uid) !== (!!match_info || (!!room?.startMatchTime && !!party_info.in_game)),
    };
    return Object.keys(claims)
      .filter((claim) => claims[claim])
      .map((claim) => `${uid % 100} ${claim}`);
  }

  /** Whether a search for this player may just have cost something, or a game that never began has given it back. */
  mayPay(uid: number): boolean {
    return this.world.whereabouts(uid).game_info.rid > 0;
  }
}

const GAMES = [
  "kmatch.PushMatchSuccess",
  "kmatch.PushStartGame",
  "tmproom.PushMatchSuccess",
  "tmproom.PushLCGameOver",
];

soak(
  "wherever players go, they have one game, and pay for no other",
  (seed, meta) => {
    const crowd = new Crowd(seed);
    const { world, trail, chance } = crowd;
    const errors = vi.spyOn(console, "error").mockImplementation(() => {});
    for (let step = 0; step < STEPS; step++) {
      const before = PEOPLE.map((uid) => ({ coin: world.players.get(uid).coin, mayPay: crowd.mayPay(uid) }));
      crowd.winnings.clear();
      if (chance.happens(0.3))
        crowd.wait(chance.weighted([1, 4, 10, 40, 200], (seconds) => 1 / Math.sqrt(seconds)));
      else crowd.act();
      const faults = PEOPLE.flatMap((uid) => crowd.faultsOf(uid));
      for (const [index, { coin, mayPay }] of before.entries()) {
        const uid = PEOPLE[index]!;
        const cost = Math.abs(world.players.get(uid).coin - coin - (crowd.winnings.get(uid) ?? 0));
        const isFair = Object.values(MATCH_COST).includes(cost) && (mayPay || crowd.mayPay(uid));
        if (cost && !isFair) faults.push(`${uid % 100} has ${cost} coins more or less for nothing`);
      }
      expect([faults, errors.mock.calls], trail.slice(-25).join("\n")).toEqual([[], []]);
    }
    meta.cases = { wanted: GAMES, met: GAMES.filter((push) => crowd.heard.has(push)) };

    crowd.vanish();
    vi.advanceTimersByTime(3_600_000);
    const lost = PEOPLE.filter((uid) => crowd.mayPay(uid) || world.whereabouts(uid).party_info.rid);
    expect([lost, vi.getTimerCount()], trail.join("\n")).toEqual([[], 0]);
  },
  { seeds: 400, known: [102] },
);
