import type { World } from "server/world";
import type { Cancel } from "server/timers";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Games, lineupOf } from "./games";
import { membersOf, Teams } from "./teams";
import { together } from "./together";

/** Brings teams together that want to play the same game. */
export class Matching {
  /** Milliseconds for which a team waits for others; bots then fill the table. */
  patience = 6000;
  /** The teams in their order of arrival. One that has cancelled stays listed until its timer ends. */
  private readonly waiting = new Map<kmatch.TeamInfo, Cancel>();

  constructor(private readonly world: World) {}

  /** Starts a team's matching, and answers its longest duration in seconds. */
  start(team: kmatch.TeamInfo): number {
    this.world.part(Teams).setMatching(team, true);
    this.forget(team);
    this.waiting.set(
      team,
      this.world.timers.after(this.patience, () =>
        isWaiting(team) ? this.play(this.tableOf(team)) : this.forget(team),
      ),
    );
    const table = this.tableOf(team);
    if (table.flatMap(sidesOf).length === lineupOf(team).sides) this.play(table);
    return this.patience / 1000;
  }

  private forget(team: kmatch.TeamInfo): void {
    this.waiting.get(team)?.();
    this.waiting.delete(team);
  }

  private tableOf(team: kmatch.TeamInfo): kmatch.TeamInfo[] {
    const others = [...this.waiting.keys()].filter((other) => isWaiting(other) && isSameGame(team, other));
    return together(team, others, lineupOf(team).sides, (one) => sidesOf(one).length);
  }

  private play(teams: kmatch.TeamInfo[]): void {
    for (const team of teams) this.forget(team);
    this.world.part(Games).beginMatch(teams, teams.flatMap(sidesOf));
  }
}

function isWaiting(team: kmatch.TeamInfo): boolean {
  return team.teamState === kmatch.TeamState.Matching;
}

function isSameGame(one: kmatch.TeamInfo, other: kmatch.TeamInfo): boolean {
  return (
    one.gameType === other.gameType && one.matchType === other.matchType && one.betLevel === other.betLevel
  );
}

/** Friends who enter a game of single players together play against each other too. */
function sidesOf(team: kmatch.TeamInfo): number[][] {
  const members = membersOf(team);
  return lineupOf(team).players === 1 ? members.map((uid) => [uid]) : [members];
}
