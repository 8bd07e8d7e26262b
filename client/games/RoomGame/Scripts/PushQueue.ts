import { report } from "engine";
import type { MessageName, Messages } from "client/Scripts/Service/protobuf";
import { MicroQueue } from "./MicroQueue";

/** With so many pushes waiting, the queue gives up and the whole game is fetched. */
export const MAX_ASYNC_QUEUE_COUNT = 5;

export interface OperationHandler<Body> {
  /** Runs on receipt, while earlier pushes may still be playing. `handle` waits until it has ended. */
  immediatelyHandle?(push: Body, steps: MicroQueue): unknown;
  /** The push's turn. The next one begins when this has ended. */
  handle?(push: Body, steps: MicroQueue): unknown;
}

/** Every push of a game. One with an empty entry passes without effect. */
export type OperationRegistry = { [Name in MessageName]?: OperationHandler<Messages[Name]> };

interface PushRecord<Info> {
  msgType: MessageName;
  body: { gameInfo?: Info | null };
  handler: OperationHandler<object>;
  /** The end of its immediate part. */
  received: Promise<unknown>;
}

export interface PushQueueOptions {
  handlers: OperationRegistry;
  /** Pushes that do not count towards the limit of waiting ones. */
  exempt: readonly MessageName[];
  /** Once it is destroyed, nothing is played any more. */
  owner?: { readonly valid: boolean };
  onOverflow(): void;
}

/** Plays a game's pushes one at a time, in the order in which they came. It begins stopped. */
export class PushQueue<Info> {
  private mode: "stopped" | "holding" | "playing" = "stopped";
  private waiting: PushRecord<Info>[] = [];
  private running: PushRecord<Info> | null = null;
  private steps: MicroQueue;
  private lastReceived: Promise<unknown> = Promise.resolve();

  constructor(private readonly options: PushQueueOptions) {
    this.steps = new MicroQueue(options.owner);
  }

  /** The game that is being shown: that of the running push, or else the adopted one. */
  getRunningGameInfo(adopted: Info | null): Info | null {
    return this.running?.body.gameInfo ?? adopted;
  }

  /** The newest game that has been pushed, although it may still wait for its turn. */
  getLastGameInfo(adopted: Info | null): Info | null {
    const newest = this.waiting.findLast(({ body }) => body.gameInfo);
    return newest?.body.gameInfo ?? this.getRunningGameInfo(adopted);
  }

  get isIdle(): boolean {
    return this.mode === "playing" && !this.running;
  }

  push(msgType: MessageName, body: object): void {
    if (this.mode === "stopped") return;
    const handler = (this.options.handlers[msgType] ?? {}) as OperationHandler<object>;
    const { steps } = this;
    const received = (this.lastReceived = steps
      .step(this.lastReceived)
      .then(() => handler.immediatelyHandle?.(body, steps))
      .catch((error: unknown) => report(error, msgType)));
    this.waiting.push({ msgType, body, handler, received });
    if (this.checkMaxQueue()) this.options.onOverflow();
    else this.play();
  }

  /** Drops what waits, what is being played, and all that comes from now on. */
  stop(): void {
    this.mode = "stopped";
    this.steps.drop();
    this.steps = new MicroQueue(this.options.owner);
    this.lastReceived = Promise.resolve();
    this.waiting = [];
    this.running = null;
  }

  /** Keeps what comes from now on, until `resume`. */
  hold(): void {
    this.mode = "holding";
  }

  resume(): void {
    this.mode = "playing";
    this.play();
  }

  private async play(): Promise<void> {
    if (this.mode !== "playing" || this.running) return;
    const { steps } = this;
    while ((this.running = this.waiting.shift() ?? null)) {
      const { msgType, body, handler, received } = this.running;
      const turn = steps.step(received).then(() => handler.handle?.(body, steps));
      // A presentation that fails must not hold up the game.
      await steps.step(turn.catch((error: unknown) => report(error, msgType)));
    }
  }

  private checkMaxQueue(): boolean {
    const { length } = this.waiting.filter(({ msgType }) => !this.options.exempt.includes(msgType));
    if (length < MAX_ASYNC_QUEUE_COUNT) return false;
    console.log(`达到最大异步队列数：${MAX_ASYNC_QUEUE_COUNT}，当前队列个数：${length}`);
    return true;
  }
}
