import type { World } from "./world";

/** One record for each player, made when first asked for. */
export abstract class PerPlayer<Entry> {
  /** Where set, everybody gets a fresh record with each new day, week or month. */
  protected readonly lasts?: "today" | "week" | "month";
  private readonly entries = new Map<number, Entry>();
  private period = 0;

  constructor(protected readonly world: World) {}

  protected abstract create(uid: number): Entry;

  of(uid: number): Entry {
    const entries = this.current();
    let entry = entries.get(uid);
    if (!entry) entries.set(uid, (entry = this.create(uid)));
    return entry;
  }

  /** The records that have been created so far. */
  all(): [uid: number, entry: Entry][] {
    return [...this.current()];
  }

  private current(): Map<number, Entry> {
    const period = this.lasts ? this.world.calendar[this.lasts] : 0;
    if (period !== this.period) this.entries.clear();
    this.period = period;
    return this.entries;
  }
}
