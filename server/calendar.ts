const DAY_MS = 86_400_000;
export const DAY_SECONDS = 86_400;

/** Days are counted from Thursday, 1 January 1970; weeks begin on Monday. */
const DAYS_SINCE_MONDAY = 3;

/** The server's date, in local time. It runs with the clock, but a season or a test can move it. */
export class Calendar {
  private shift = 0;
  /** The first day for which `ended.day` has not been called yet. */
  private openDay = this.today;

  constructor(private readonly ended: { day(day: number): void; week(week: number): void }) {}

  /** Milliseconds since the epoch. */
  get now(): number {
    return Date.now() + this.shift;
  }

  /** Whole seconds since the epoch, as most records carry them. */
  get seconds(): number {
    return Math.floor(this.now / 1000);
  }

  /** By the machine's clock, which no season moves: for ids that must still rise after a restart. */
  get realSeconds(): number {
    return Math.floor(Date.now() / 1000);
  }

  /** A running number: yesterday is `today - 1`. */
  get today(): number {
    const date = new Date(this.now);
    return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS;
  }

  /** A running number, like `today`. */
  get week(): number {
    return weekOf(this.today);
  }

  /** A running number too: twelve for each year, and January is a multiple of twelve. */
  get month(): number {
    const date = new Date(this.now);
    return date.getFullYear() * 12 + date.getMonth();
  }

  /** 0 is Monday. */
  get weekday(): number {
    return (this.today + DAYS_SINCE_MONDAY) % 7;
  }

  /** The second at which a day begins: `startOf(today + 1)` is the coming midnight. */
  startOf(day: number): number {
    return new Date(1970, 0, 1 + day).getTime() / 1000;
  }

  startOfMonth(month: number): number {
    return new Date(Math.floor(month / 12), month % 12).getTime() / 1000;
  }

  /** Jumps to the date without reporting the end of the days in between. */
  setDate(date: Date | string | number): void {
    this.shift = new Date(date).getTime() - Date.now();
    this.openDay = this.today;
  }

  /** Moves on to the coming midnight. */
  endDay(): void {
    this.moveTo(this.today + 1);
  }

  /** Moves on to the start of Monday, ending each day on the way. */
  endWeek(): void {
    this.moveTo(this.today + 7 - this.weekday);
  }

  /** Ends the days that have passed. The server calls it before each request, heartbeats included. */
  catchUp(): void {
    while (this.openDay < this.today) {
      const day = this.openDay++;
      this.ended.day(day);
      if (weekOf(day + 1) > weekOf(day)) this.ended.week(weekOf(day));
    }
  }

  private moveTo(day: number): void {
    this.shift = this.startOf(day) * 1000 - Date.now();
    this.catchUp();
  }
}

export function weekOf(day: number): number {
  return Math.floor((day + DAYS_SINCE_MONDAY) / 7);
}
