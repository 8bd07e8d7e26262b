import { mollocCountFunc } from "./util/control";

export type Next = (result?: unknown) => void;
export type TaskFunction = (next: Next, params: unknown, previous: unknown) => void;

export interface Task {
  uuid: number;
  callbacks: TaskFunction[];
  params: unknown;
  priority: number;
}

/**
 * Runs one task at a time, highest priority first. A task ends when it calls the `next` it was given; the
 * result it passes reaches the task after it, or `complete` when there is none.
 */
export class AsyncQueue {
  /** While off, no queue goes on to its next task. */
  static globalEnable = true;

  private static uuid_count = 1;
  private static readonly taskPool: Task[] = [];
  private static readonly POOL_SIZE = 10;

  complete: ((result: unknown) => void) | null = null;

  private waiting: Task[] = [];
  private running: Task | null = null;
  private runningId = 0;
  private enabled = true;
  private pause: ReturnType<typeof setTimeout> | undefined;

  push(task: TaskFunction, params: unknown = null, priority = 0): number {
    return this.enqueue([task], params, priority);
  }

  /** One task of several functions, which start together; it ends when all have called their `next`. */
  pushMulti(params: unknown, ...tasks: TaskFunction[]): number {
    return this.enqueue(tasks, params, 0);
  }

  play(previous: unknown = null): void {
    if (this.isProcessing || !this.enabled) return;
    const task = this.waiting.shift();
    if (!task) {
      this.running = null;
      this.complete?.(previous);
      return;
    }
    const { uuid, params } = task;
    this.running = task;
    this.runningId = uuid;
    const next: Next = (result = null) => this.next(uuid, result);
    if (task.callbacks.length === 1) {
      task.callbacks[0]!(next, params, previous);
      return;
    }
    const results: unknown[] = [];
    const count = task.callbacks.length;
    for (const callback of [...task.callbacks]) {
      const done: Next = (result = null) => {
        results.push(result || null);
        if (results.length === count) next(results);
      };
      callback(done, params, previous);
    }
  }

  next(id: number, result: unknown = null): void {
    if (!AsyncQueue.globalEnable) return;
    if (id !== this.runningId) {
      // A stale call: its task ended before, or the queue was cleared.
      if (this.running) console.log("AsyncQueue: a finished task called next again", this.running.params);
      return;
    }
    if (this.running) AsyncQueue.freeTask(this.running);
    this.running = null;
    this.runningId = 0;
    this.play(result);
  }

  /** Ends the running task from outside. */
  step(): void {
    if (this.isProcessing) this.next(this.runningId);
  }

  remove(id: number): void {
    if (id === this.runningId && this.isProcessing) {
      console.warn("正在执行的任务不可以移除");
      return;
    }
    const index = this.waiting.findIndex((task) => task.uuid === id);
    if (index >= 0) AsyncQueue.freeTask(this.waiting.splice(index, 1)[0]!);
  }

  clear(): void {
    for (const task of this.waiting) AsyncQueue.freeTask(task);
    this.waiting = [];
    this.running = null;
    this.runningId = 0;
    clearTimeout(this.pause);
    this.complete = null;
  }

  /** A pause of `ms` between two tasks; it hands the result before it on to the task after it. */
  yieldTime(ms: number, callback: (() => void) | null = null): void {
    this.push(
      (next, _params, previous) => {
        if (ms < 0) return next(previous);
        clearTimeout(this.pause);
        this.pause = setTimeout(() => {
          try {
            callback?.();
          } catch (error) {
            console.error("yieldTime callback error:", error);
          }
          next(previous);
        }, ms);
      },
      { des: `AsyncQueue.yieldTime ${ms}` },
    );
  }

  get enable(): boolean {
    return this.enabled;
  }

  set enable(value: boolean) {
    if (value === this.enabled) return;
    this.enabled = value;
    if (value && this.waiting.length) this.play();
  }

  get queues(): readonly Task[] {
    return this.waiting;
  }

  get size(): number {
    return this.waiting.length;
  }

  get isProcessing(): boolean {
    return this.runningId > 0;
  }

  get isStop(): boolean {
    return !this.waiting.length && !this.isProcessing;
  }

  get runningParams(): unknown {
    return this.running?.params ?? null;
  }

  logprint(): { running: string; queues: string[] } {
    const describe = (params: unknown) => (params as { des?: string } | null)?.des ?? "";
    return {
      running: describe(this.runningParams),
      queues: this.waiting.map((task) => describe(task.params)),
    };
  }

  private enqueue(callbacks: TaskFunction[], params: unknown, priority: number): number {
    const task = AsyncQueue.allocTask(params, priority);
    task.callbacks.push(...callbacks);
    this.waiting.push(task);
    this.waiting.sort((a, b) => b.priority - a.priority);
    return task.uuid;
  }

  static allocTask(params: unknown, priority: number): Task {
    const task = this.taskPool.pop() ?? { uuid: 0, callbacks: [], params: null, priority: 0 };
    return Object.assign(task, { uuid: this.uuid_count++, params, priority });
  }

  static freeTask(task: Task): void {
    Object.assign(task, { callbacks: [], params: null, priority: 0 });
    if (this.taskPool.length < this.POOL_SIZE) this.taskPool.push(task);
  }

  /** Gives a function that calls `callback` on its `count`-th call. */
  static excuteTimes(count: number, callback: (() => void) | null = null): () => void {
    return mollocCountFunc(count, () => callback?.());
  }

  /** Runs the functions one after another, each with what the one before passed on. Consumes the list. */
  static simpleQueue(
    functions: ((next: Next, arg: unknown) => void)[],
    arg: unknown,
    done: (result: boolean) => void,
  ): void {
    const first = functions.shift();
    if (!first) return done(true);
    let called = false;
    first((result) => {
      if (called) return;
      called = true;
      this.simpleQueue(functions, result, done);
    }, arg);
  }
}
