import { ActivityType, type ActivityItem } from "client/Scripts/Service/ActRecords";
import { DAY_SECONDS } from "server/calendar";
import { Refusal } from "server/feature";
import type { World } from "server/world";
import type { Activity, Entrant } from "./entrant";
import { seasons, type Season, type SeasonName } from "./seasons";

// oxlint-disable-next-line typescript/no-explicit-any
type EntrantClass<T> = abstract new (...args: any[]) => T;

/** The season that runs, its activities, and everybody's part in them. */
export class Programme {
  season: SeasonName | null = null;
  activities: readonly Activity[] = [];
  /** Running numbers of the calendar; both days belong to the season. */
  firstDay = 0;
  lastDay = -1;
  private readonly entrants = new Map<number, Entrant[]>();

  constructor(private readonly world: World) {}

  begin(name: SeasonName, activities: readonly Activity[]): void {
    const { calendar } = this.world;
    const { days, dates }: Season = seasons[name];
    const passed = dates ? (calendar.now - Date.parse(dates.first)) / 1000 / DAY_SECONDS : 0;
    this.season = name;
    this.activities = activities;
    this.firstDay = calendar.today - Math.floor(passed);
    this.lastDay = this.firstDay + days - 1;
    for (const activity of activities) activity.begin?.(this.world);
  }

  get isRunning(): boolean {
    return this.world.calendar.today <= this.lastDay;
  }

  /** The season's day, from 1. */
  get day(): number {
    return this.world.calendar.today - this.firstDay + 1;
  }

  get period(): { start_time_sec: number; end_time_sec: number } {
    const { calendar } = this.world;
    return {
      start_time_sec: calendar.startOf(this.firstDay),
      end_time_sec: calendar.startOf(this.lastDay + 1) - 1,
    };
  }

  /** The player's part in each activity, in the order of the tabs. */
  of(uid: number): Entrant[] {
    const { world } = this;
    let all = this.entrants.get(uid);
    if (!all) {
      all = this.activities.map((activity) => activity.join({ world, uid, activity }));
      if (this.season) this.entrants.set(uid, all);
    }
    return all;
  }

  /** In the running activity of that id or class. */
  find<T extends Entrant = Entrant>(uid: number, wanted: number | EntrantClass<T>): T | undefined {
    if (!this.isRunning) return undefined;
    return this.of(uid).find((one): one is T =>
      typeof wanted === "number" ? one.activity.id === wanted : one instanceof wanted,
    );
  }

  /** Everybody who has come to that activity so far. */
  allIn<T extends Entrant>(like: T): T[] {
    return [...this.entrants.values()].flat().filter((one): one is T => one.activity === like.activity);
  }

  recordOf(entrant: Entrant): ActivityItem {
    const { id, name, type = ActivityType.SPECIAL_ACT, rules = "" } = entrant.activity;
    const common = { act_id: id, name, act_type: type, ui_config: { desc: rules }, ...this.period };
    return { ...common, red_dot_num: this.isRunning ? entrant.dots : 0, ...entrant.record() };
  }
}

/** For routes: `entrantOf(call, Lanterns)`, or by the activity's id. Refuses outside its season. */
export function entrantOf<T extends Entrant = Entrant>(
  { world, uid }: { world: World; uid: number },
  wanted: number | EntrantClass<T>,
): T {
  const entrant = world.part(Programme).find(uid, wanted);
  if (!entrant) throw new Refusal(500, "活动已结束");
  return entrant;
}
