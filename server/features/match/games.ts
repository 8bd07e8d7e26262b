import { kmatch } from "client/Scripts/Service/protobuf";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { BOTS, EXHIBITORS } from "server/bots";
import { Refusal } from "server/feature";
import { tellMissedResult } from "server/features/news/missedResults";
import { Rooms } from "server/features/party/rooms";
import { hooks } from "server/table/hooks";
import type { Lineup, MatchGame } from "server/table/matchGame";
import { seatsOf, type Outcome } from "server/table/rules";
import type { AnyTable } from "server/table/tables";
import type { World } from "server/world";
import { charge } from "./stakes";
import { membersOf, Teams } from "./teams";

const { UserState } = kmatch;

const offered = Object.values(
  import.meta.glob<MatchGame>("../*/matchGame.ts", { eager: true, import: "matchGame" }),
);

type Kind = Pick<kmatch.TeamInfo, "gameType" | "matchType">;

function gameOf({ gameType, matchType }: Kind): MatchGame {
  const game = offered.find((other) => other.gameType === gameType);
  if (!game?.lineups[matchType]) throw new Refusal(500, "这个玩法还没有开放");
  return game;
}

export function lineupOf(kind: Kind): Lineup {
  return gameOf(kind).lineups[kind.matchType]!;
}

/** Takes teams to a table, and back to their lobby when they leave it. */
export class Games {
  private nextId = 100_001;

  constructor(private readonly world: World) {}

  /** Of whichever card game. */
  find(rid: number): AnyTable | undefined {
    for (const { tables } of offered) {
      const table = this.world.part(tables).find(rid);
      if (table) return table;
    }
  }

  /** The table that this player has not left yet; its game may be over. */
  tableOf(uid: number): AnyTable | undefined {
    return this.find(this.world.whereabouts(uid).game_info.rid);
  }

  /** Refuses a team that cannot play what it wants to. */
  admit(team: kmatch.TeamInfo): void {
    if (TeamHelper.isRoom(team.matchType)) throw new Refusal(500, "房间不能匹配");
    gameOf(team);
    for (const hook of hooks) hook.admit?.(this.world, team);
  }

  /** Starts a matched game and charges its players the matching cost. Answers the room id. */
  beginMatch(teams: kmatch.TeamInfo[], sides: number[][]): number {
    const { betLevel } = teams[0]!;
    const refunds = teams.flatMap(membersOf).map((uid) => charge(this.world, uid, betLevel));
    return this.begin(teams, this.fill(sides, teams[0]!), "kmatch.PushMatchSuccess", () => {
      for (const refund of refunds) refund();
    });
  }

  /** Starts a custom room's game; refuses unless every member is ready. Answers the room id. */
  beginRoom(team: kmatch.TeamInfo): number {
    if (!TeamHelper.isRoom(team.matchType)) throw new Refusal(500, "请先开始匹配");
    if (team.teamState === kmatch.TeamState.Gaming) throw new Refusal(500, "队友还在游戏中");
    const { players } = lineupOf(team);
    const sides: number[][] = [];
    for (const { uid, seatNum, state } of team.userArray) {
      if (!uid) continue;
      if (uid !== team.owner && state !== UserState.Ready) throw new Refusal(500, "还有玩家没有准备");
      (sides[Math.floor((seatNum - 1) / players)] ??= []).push(uid);
    }
    const taken = sides.filter(Boolean);
    if (taken.length < 2) throw new Refusal(500, players > 1 ? "至少需要两支队伍" : "人数不足，快邀请好友吧");
    if (taken.some((side) => side.length < players)) throw new Refusal(500, "还有队伍没有坐满");
    return this.begin([team], taken, "kmatch.PushStartGame");
  }

  /** A new room id. Games that have no table take theirs from here too. */
  newRoomId(): number {
    return this.nextId++;
  }

  private begin(
    teams: kmatch.TeamInfo[],
    sides: number[][],
    push: "kmatch.PushMatchSuccess" | "kmatch.PushStartGame",
    onCalledOff = () => {},
  ): number {
    const { world } = this;
    const { gameType, matchType, betLevel } = teams[0]!;
    const game = gameOf(teams[0]!);
    const rid = this.newRoomId();
    const companies = teams.map(membersOf);
    const seats = seatsOf(sides, companies.flat());
    const onReleased = (uid: number) => this.release(uid, rid);
    const onMissed = (outcome: Outcome) => tellMissedResult(world, outcome.uid, game.mode, outcome);
    game.open(world, {
      rid,
      mode: game.mode,
      matchType,
      betLevel,
      seats,
      companies,
      onReleased,
      onMissed,
      onCalledOff,
    });
    for (const uid of sides.flat()) world.whereabouts(uid).game_info = { rid, game_type: gameType };
    for (const uid of companies.flat()) world.push(uid, push, { gameType, rid });
    for (const team of teams) world.part(Teams).mark(team, membersOf(team), UserState.UserGaming);
    return rid;
  }

  /** Fills the empty seats with bots, by preference with those who are nowhere else. */
  private fill(sides: number[][], kind: Kind): number[][] {
    const { sides: count, players } = lineupOf(kind);
    const rooms = this.world.part(Rooms);
    const isElsewhere = (uid: number) =>
      Number(EXHIBITORS.includes(uid) || !!rooms.of(uid) || !!this.tableOf(uid));
    const free = this.world.chance.shuffled(BOTS).filter((uid) => !sides.flat().includes(uid));
    const bots = free.toSorted((a, b) => isElsewhere(b) - isElsewhere(a));
    return Array.from({ length: count }, (_, side) =>
      Array.from({ length: players }, (__, place) => sides[side]?.[place] ?? bots.pop()!),
    );
  }

  /** Returns a player from the game to the team's lobby. */
  private release(uid: number, rid: number): void {
    const place = this.world.whereabouts(uid);
    const table = this.find(rid);
    if (table?.missedBy.has(uid) && this.world.isCutOff(uid))
      tellMissedResult(this.world, uid, table.seating.mode, table.outcomes.get(uid)!);
    if (place.game_info.rid !== rid) return;
    place.game_info = { rid: 0, game_type: 0 };
    const teams = this.world.part(Teams);
    const team = teams.of(uid);
    if (team) teams.mark(team, [uid], UserState.Unready);
  }
}
