interface Timer {
  due: number;
  every: number | null;
  call(): void;
}

/** The page's time, in milliseconds. It moves only when told to, and waits for whatever is being loaded. */
export class Clock {
  private passed = 0;
  private lastId = 0;
  private readonly timers = new Map<number, Timer>();
  private readonly loading = new Set<Promise<unknown>>();
  private readonly channel = new MessageChannel();

  /** Takes the place of the page's timers and calendar, which from now on counts from `start`. */
  install(start: number): void {
    const RealDate = Date;
    const now = () => start + this.passed;
    const since = Math.round(performance.now());
    const clear = (id: number) => void this.timers.delete(id);
    const set =
      (repeats: boolean) =>
      (handler: (...args: unknown[]) => void, ms = 0, ...args: unknown[]) => {
        const wait = Math.max(Math.floor(ms) || 0, 1);
        const timer = { due: this.passed + wait, every: repeats ? wait : null, call: () => handler(...args) };
        this.timers.set(++this.lastId, timer);
        return this.lastId;
      };
    performance.now = () => since + this.passed;
    Object.assign(globalThis, {
      setTimeout: set(false),
      setInterval: set(true),
      clearTimeout: clear,
      clearInterval: clear,
      Date: new Proxy(RealDate, {
        construct: (type, args, made) => Reflect.construct(type, args.length ? args : [now()], made),
        get: (type, key) => (key === "now" ? now : Reflect.get(type, key)),
      }),
    });
  }

  /** No time passes until this has arrived or failed. */
  waitFor<T>(work: Promise<T>): Promise<T> {
    const over = () => this.loading.delete(work);
    this.loading.add(work);
    work.then(over, over);
    return work;
  }

  /** Runs the timers that fall due, each after all that the one before has set off. */
  async pass(ms: number): Promise<void> {
    const end = this.passed + ms;
    await this.rest();
    for (let next = this.firstDue(end); next; next = this.firstDue(end)) {
      const [id, timer] = next;
      this.passed = timer.due;
      if (timer.every === null) this.timers.delete(id);
      else timer.due += timer.every;
      try {
        timer.call();
      } catch (error) {
        reportError(error);
      }
      await this.rest();
    }
    this.passed = end;
  }

  /** Until all promises have run that need no time, and nothing is being loaded. */
  async rest(): Promise<void> {
    do {
      await Promise.allSettled(this.loading);
      await new Promise((resolve) => {
        this.channel.port1.onmessage = resolve;
        this.channel.port2.postMessage(null);
      });
    } while (this.loading.size);
  }

  private firstDue(end: number): [number, Timer] | null {
    let first: [number, Timer] | null = null;
    for (const entry of this.timers)
      if (entry[1].due <= end && entry[1].due < (first?.[1].due ?? Infinity)) first = entry;
    return first;
  }
}
