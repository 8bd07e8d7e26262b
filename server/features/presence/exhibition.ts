import { BetLevel, MatchType } from "client/Scripts/Service/Constant";
import { EXHIBITORS } from "server/bots";
import { ClassicTables, openTable } from "server/features/classic/table";
import { seatsOf } from "server/table/rules";
import type { World } from "server/world";

/** A game among bots for a lone player to watch. It begins when the first watcher comes. */
export class Exhibition {
  private current = 900_000;
  private isWaiting = false;

  constructor(private readonly world: World) {}

  /** A game that is over is followed by the next. */
  get rid(): number {
    const tables = this.world.part(ClassicTables);
    if (!this.isWaiting && (tables.find(this.current)?.state.isOver ?? true)) {
      this.isWaiting = true;
      tables.reserve(++this.current, () => this.begin());
    }
    return this.current;
  }

  private begin(): void {
    const rid = this.current;
    const seats = seatsOf(
      EXHIBITORS.map((uid) => [uid]),
      [],
    );
    const terms = { mode: "classic", matchType: MatchType.Single, betLevel: BetLevel.Level1 } as const;
    this.isWaiting = false;
    openTable(this.world, { ...terms, rid, seats, companies: [] });
    this.world.part(ClassicTables).get(rid).start();
  }
}
