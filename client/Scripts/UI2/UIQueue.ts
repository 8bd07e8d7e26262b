import type { Node } from "engine";
import { withResolvers, type Resolvers } from "client/Scripts/Utils/SyncPromise";

/** How long the others wait for a view that is still loading. */
const PATIENCE_MS = 3000;

/** Waits for the turn; false when the scene has ended meanwhile. */
type Wait = () => Promise<boolean>;

interface Turn {
  /** The popup that has it, once it is on screen. */
  popup?: Node;
  /** Only of a page that has cut in: settles when its turn is over. */
  call?: Resolvers<void>;
}

interface Queued {
  name: string;
  /** A page may stay for long, so its turn ends when it is on screen. */
  isPage: boolean;
  /** Calls `untilTurn` when the view is ready to be shown. That waits only if the turn has passed meanwhile. */
  open(untilTurn: Wait): Promise<Node | null>;
}

/**
 * The views of one scene that come one after another. A turn lasts as long as its popup can be seen: the next one comes
 * when it is gone or covered by a page, and does not wait for a view that takes long to load.
 */
export class UIQueue {
  private readonly waiting: { turn: Turn; start(isOn: boolean): void }[] = [];
  private current: Turn | null = null;

  /** Never fails: a view that does not open gives null, and the next one takes its turn. */
  async add({ name, isPage, open }: Queued): Promise<Node | null> {
    const turn: Turn = {};
    if (!(await this.wait(turn))) return null;
    const patience = setTimeout(() => this.end(turn), PATIENCE_MS);
    const node = await open(async () => {
      clearTimeout(patience);
      return this.current === turn || (await this.wait(turn));
    }).catch((error: unknown) => {
      console.error("[open UI] queue", name, error);
      return null;
    });
    clearTimeout(patience);
    console.log("open", name, !!node);
    this.hold(turn, isPage ? null : node);
    return node;
  }

  /** The others wait for this one first, and no longer than until `end`. */
  cutIn(popup: Node, end: Promise<unknown>): void {
    const turn: Turn = { call: withResolvers() };
    this.pass(turn);
    this.hold(turn, popup);
    void end.then(() => this.end(turn));
  }

  /** Waits while a page has cut in. */
  async callEnds(): Promise<void> {
    while (this.current?.call) await this.current.call.promise;
  }

  /** If it is the turn of `before`, the others go on waiting for the view that takes its place. */
  handOver(before: Node, after: Node): void {
    if (this.current?.popup === before) this.hold(this.current, after);
  }

  /** Which views can be seen has changed. */
  refresh(): void {
    const { current } = this;
    if (current?.popup && !current.popup.active) this.end(current);
  }

  /** The scene is over; those that still wait are not shown. */
  dismiss(): void {
    for (const { start } of this.waiting.splice(0)) start(false);
    this.pass(null);
  }

  private wait(turn: Turn): Promise<boolean> {
    return new Promise((start) => {
      this.waiting.push({ turn, start });
      if (!this.current) this.startNext();
    });
  }

  private hold(turn: Turn, popup: Node | null): void {
    if (!popup?.valid) return this.end(turn);
    turn.popup = popup;
    popup.whenGone(() => turn.popup === popup && this.end(turn));
    this.refresh();
  }

  private end(turn: Turn): void {
    // The promise that ends a call may outlive the page by a whole game.
    delete turn.popup;
    if (this.current === turn) this.startNext();
  }

  private startNext(): void {
    const next = this.waiting.shift();
    this.pass(next?.turn ?? null);
    next?.start(true);
  }

  private pass(turn: Turn | null): void {
    const before = this.current;
    this.current = turn;
    before?.call?.resolve();
  }
}
