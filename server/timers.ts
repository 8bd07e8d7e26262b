export type Cancel = () => void;

/** The server's timers, in milliseconds. They all end when it closes. */
export class Timers {
  private readonly running = new Set<ReturnType<typeof setTimeout>>();
  private closed = false;

  after(delay: number, action: () => void): Cancel {
    if (this.closed) return () => {};
    const timer = setTimeout(() => {
      this.running.delete(timer);
      try {
        action();
      } catch (error) {
        // One table that fails must not take the server with it.
        console.error("[timer]", error);
      }
    }, delay);
    this.running.add(timer);
    return () => {
      clearTimeout(timer);
      this.running.delete(timer);
    };
  }

  every(interval: number, action: () => void): Cancel {
    const tick = () => {
      cancel = this.after(interval, tick);
      action();
    };
    let cancel = this.after(interval, tick);
    return () => cancel();
  }

  close(): void {
    this.closed = true;
    for (const timer of this.running) clearTimeout(timer);
    this.running.clear();
  }
}
