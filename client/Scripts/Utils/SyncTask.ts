/**
 * Shares one run of a task: run and promise start it when needed and return the same promise.
 * Callbacks added before its end wait in a queue, which perform works off in order before that
 * promise resolves.
 */
type Callback = () => unknown;

/** Runs its task once, then the callbacks that were added meanwhile. */
export class SyncTask<T = unknown> {
  isComplete = false;
  error: unknown = null;

  private running: Promise<T | undefined> | null = null;
  private queue: { callback: Callback; context: unknown }[] = [];

  constructor(private readonly task?: () => Promise<T> | T) {}

  run(): Promise<T | undefined> {
    // A failed run is kept as well: later callers get the same rejection until reset.
    return (this.running ??= this.perform());
  }

  get promise(): Promise<T | undefined> {
    return this.run();
  }

  /**
   * Once the task has ended, a callback's failure reaches the caller. For a queued one it is only
   * logged, and add resolves before it has run.
   */
  async add(callback: Callback, context?: unknown): Promise<void> {
    if (this.isComplete) await Reflect.apply(callback, context, []);
    else this.queue.push({ callback, context });
  }

  reset(): void {
    this.isComplete = false;
    this.error = null;
    this.running = null;
    this.queue = [];
  }

  private async perform(): Promise<T | undefined> {
    let result: T | undefined;
    try {
      result = await this.task?.();
    } catch (error) {
      this.error = error;
      throw error;
    } finally {
      this.isComplete = true;
    }
    const waiting = this.queue;
    this.queue = [];
    for (const { callback, context } of waiting) {
      try {
        await Reflect.apply(callback, context, []);
      } catch (error) {
        console.error("SyncTask callback error:", error);
      }
    }
    return result;
  }
}
