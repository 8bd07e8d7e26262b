import { setImmediate as turn } from "node:timers/promises";

declare global {
  /** Modules that load now belong to it: see `plugin.ts`. */
  var currentTab: Tab | undefined;
}

const never = new Promise<never>(() => {});

/** One run of the client, from its start to a reload or the end of the test: its timers and what it loads. */
export class Tab {
  closed = false;
  /** Scripts whose path matches fail to load. */
  broken: RegExp | null = null;
  /** Milliseconds of the fake clock that each script takes to come. */
  scriptTime = 0;
  /** Of a phone whose clock is not the server's. */
  phoneDate: DateConstructor | undefined;
  /** While the phone sleeps, no timer runs, and `performance` stands still. */
  private asleepSince: number | null = null;
  private slept = 0;
  readonly performance = { now: () => (this.asleepSince ?? performance.now()) - this.slept };
  /** Timers that fell due meanwhile. They begin anew. */
  private readonly overslept: NodeJS.Timeout[] = [];
  /** By number: the timer itself would keep all that its callback knows, also after it was cleared. */
  private readonly timers = new Set<number>();
  private last: Promise<unknown> = Promise.resolve();
  private pending = 0;

  get Date(): DateConstructor {
    return this.phoneDate ?? globalThis.Date;
  }

  async sleepWhile(pass: () => Promise<void>): Promise<void> {
    const since = (this.asleepSince = performance.now());
    await pass();
    this.slept += performance.now() - since;
    this.asleepSince = null;
    for (const timer of this.overslept.splice(0)) timer.refresh();
  }

  setTimeout(callback: (...args: unknown[]) => void, ms?: number, ...args: unknown[]): NodeJS.Timeout {
    const timer = setTimeout(() => {
      if (this.asleepSince !== null) return void this.overslept.push(timer);
      this.timers.delete(Number(timer));
      callback(...args);
    }, ms);
    return this.keep(timer);
  }

  setInterval(callback: () => void, ms?: number): NodeJS.Timeout {
    return this.keep(setInterval(() => this.asleepSince ?? callback(), ms));
  }

  async script<T>(path: string, load: () => Promise<T>): Promise<T> {
    if (this.scriptTime) await new Promise((resolve) => this.setTimeout(resolve, this.scriptTime));
    return this.work(async () => {
      if (this.broken?.test(path)) throw new TypeError(`Failed to fetch the script ${path}`);
      return load();
    });
  }

  /**
   * For what takes real time. It is done one thing after another while the fake clock stands still, so that a run
   * goes the same way on a busy machine.
   */
  work<T>(job: () => Promise<T>): Promise<T> {
    this.pending++;
    const result = this.last.then(() => turn()).then(() => (this.closed ? undefined : job()));
    const done = () => this.pending--;
    this.last = result.then(done, done);
    return this.last.then(() => (this.closed ? never : (result as Promise<T>)));
  }

  /** Work that is asked for while the clock moves starts when it has stopped: else a quick job would end mid-step. */
  async whileClockMoves(move: () => Promise<unknown>): Promise<void> {
    if (this.pending) await this.idle();
    const moving = move();
    this.last = Promise.allSettled([this.last, moving]);
    await moving;
  }

  /** Until nothing more can happen without time passing. */
  async idle(): Promise<void> {
    do {
      await this.last;
      await turn();
    } while (this.pending);
  }

  /** The outcome of something outside, unless the tab is closed by then. */
  hears<T>(outcome: Promise<T>): Promise<T> {
    return outcome.finally(() => (this.closed ? never : undefined));
  }

  async close(): Promise<void> {
    this.closed = true;
    for (const timer of this.timers) clearTimeout(timer);
    await this.idle();
  }

  private keep(timer: NodeJS.Timeout): NodeJS.Timeout {
    if (this.closed) clearTimeout(timer);
    else this.timers.add(Number(timer));
    return timer;
  }
}
