import type { World } from "server/world";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Refusal } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { membersOf, Teams } from "./teams";

const { UserState } = kmatch;

/** The code by which a client knows that the game it asks about is over. */
const GAME_OVER = 501;

const everyoneAlone = { sides: 5, players: 1 };
const pairs = { sides: 3, players: 2 };
const threes = { sides: 2, players: 3 };

/** How many sides a kind of match has, and how many play on each. */
export const tables: Readonly<Record<number, { sides: number; players: number }>> = {
  [MatchType.Single]: everyoneAlone,
  [MatchType.SingleChallenge]: everyoneAlone,
  [MatchType.SingleRoom]: everyoneAlone,
  [MatchType.Team]: pairs,
  [MatchType.TeamRoom]: pairs,
  [MatchType.Team3v3]: threes,
  [MatchType.Team3v3Challenge]: threes,
  [MatchType.Clan3v3]: threes,
};

export interface Game {
  rid: number;
  matchType: number;
  betLevel: number;
  startTime: number;
  /** The players of each side. */
  sides: number[][];
  /** Who of them is a person and has not left. */
  people: Set<number>;
}

/** Where people play now. */
export class Games {
  private readonly games = new Map<number, Game>();
  private nextId = 100_001;

  constructor(private readonly world: World) {}

  /** The teams sit down; each of them gets to know it by the push. */
  begin(
    teams: kmatch.TeamInfo[],
    sides: number[][],
    push: "kmatch.PushMatchSuccess" | "kmatch.PushStartGame",
  ): void {
    const { matchType, betLevel } = teams[0]!;
    const rid = this.nextId++;
    const people = new Set(teams.flatMap(membersOf));
    this.games.set(rid, { rid, matchType, betLevel, startTime: Date.now(), sides, people });
    for (const uid of people) {
      this.world.whereabouts(uid).game_info = { rid, game_type: GamePlayType.Diru };
      this.world.push(uid, push, { gameType: GamePlayType.Diru, rid });
    }
    for (const team of teams) this.world.part(Teams).mark(team, membersOf(team), UserState.UserGaming);
  }

  /** Friends among themselves, as soon as everybody is ready. */
  beginRoom(team: kmatch.TeamInfo): void {
    const { players } = tables[team.matchType]!;
    const sides: number[][] = [];
    for (const { uid, seatNum, state } of team.userArray) {
      if (!uid) continue;
      if (uid !== team.owner && state !== UserState.Ready) throw new Refusal(500, "还有玩家没有准备");
      (sides[Math.floor((seatNum - 1) / players)] ??= []).push(uid);
    }
    const taken = sides.filter(Boolean);
    if (taken.length < 2) throw new Refusal(500, players > 1 ? "至少需要两支队伍" : "人数不足，快邀请好友吧");
    this.begin([team], taken, "kmatch.PushStartGame");
  }

  /** Empty places go to the people who live on this server. */
  fill(sides: number[][], matchType: number): number[][] {
    const { sides: count, players } = tables[matchType]!;
    const { locals } = this.world.part(Friends);
    const first = this.nextId * players;
    let taken = 0;
    return Array.from({ length: count }, (_, side) =>
      Array.from(
        { length: players },
        (__, place) => sides[side]?.[place] ?? locals[(first + taken++) % locals.length]!,
      ),
    );
  }

  ofPlayer(uid: number): Game {
    const game = this.games.get(this.world.whereabouts(uid).game_info.rid);
    if (!game) throw new Refusal(GAME_OVER, "游戏已结束");
    return game;
  }

  /** Back to the team, which still stands. */
  leave(uid: number): void {
    const game = this.ofPlayer(uid);
    game.people.delete(uid);
    if (!game.people.size) this.games.delete(game.rid);
    const place = this.world.whereabouts(uid);
    place.game_info = { rid: 0, game_type: 0 };
    const teams = this.world.part(Teams);
    if (place.team_info.tid) teams.mark(teams.get(place.team_info.tid), [uid], UserState.Unready);
  }
}
