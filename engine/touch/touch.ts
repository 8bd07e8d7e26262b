import type { Point } from "../core/geometry";
import type { Node } from "../core/node";
import { NodeEvent } from "../core/nodeEvent";

export type TouchPhase = "touch-start" | "touch-move" | "touch-end" | "touch-cancel";

/** A finger on the screen, or the mouse while its button is down. Places are the world's. */
export interface Finger {
  readonly id: number;
  readonly position: Point;
  readonly startPosition: Point;
  /** Since this finger's previous event. */
  readonly delta: Point;
}

/** From the node that holds a touch up to the root, as it was when the node took it. */
type Way = Node[];

let steps = 0;

/** What is known of a finger from its start to its end, and who holds it. */
export class Touch implements Finger {
  readonly startPosition: Point;
  delta: Point = { x: 0, y: 0 };
  claimedBy: Node | null = null;
  /** More than one where a node lets touches through to what lies beneath. */
  ways: Way[] = [];
  /** A serial number that changes with every action of the finger. */
  step = ++steps;

  constructor(
    readonly id: number,
    public position: Point,
    /** All fingers that are down. */
    readonly all: ReadonlyMap<number, Touch>,
  ) {
    this.startPosition = position;
  }

  moveTo(position: Point): void {
    this.delta = { x: position.x - this.position.x, y: position.y - this.position.y };
    this.position = position;
    this.step = ++steps;
  }

  take(node: Node): void {
    this.ways.push(wayUp(node));
  }

  /** Whoever holds the touch below `node` is told that it is over; from now on `node` holds it. */
  claim(node: Node): void {
    this.claimedBy = node;
    const passing = this.ways.filter((way) => way.includes(node));
    this.ways = this.ways.filter((way) => !passing.includes(way));
    this.take(node);
    for (const below of new Set(passing.flatMap((way) => way.slice(0, way.indexOf(node)))))
      this.cancelAt(below);
  }

  /** A holder that left the scene or was switched off loses the touch to the next node above it. */
  settle(): void {
    for (const way of this.ways) {
      while (way[0] && !(way[0].valid && way[0].live)) this.cancelAt(way.shift()!);
    }
    this.ways = this.ways.filter((way) => way.length);
  }

  private cancelAt(node: Node): void {
    if (!node.valid) return;
    const event = new TouchEvent("touch-cancel", this);
    event.target = event.current = node;
    node.emit("touch-cancel", event);
  }
}

function wayUp(node: Node): Way {
  const way: Way = [];
  for (let at: Node | null = node; at; at = at.parent) way.push(at);
  return way;
}

export class TouchEvent extends NodeEvent<undefined> implements Finger {
  readonly id: number;
  readonly position: Point;
  readonly startPosition: Point;
  readonly delta: Point;
  /** An ancestor of two holders hears each of them; both events then carry the same step. */
  readonly step: number;
  /**
   * The player lifted the finger. A "touch-cancel" has it when that happened outside the node, and lacks it when
   * the touch was taken away: by the system, by a list that scrolls, or because the node left.
   */
  readonly released: boolean;

  constructor(
    type: TouchPhase,
    private readonly touch: Touch,
    released = false,
  ) {
    super(type, undefined);
    this.id = touch.id;
    this.position = touch.position;
    this.startPosition = touch.startPosition;
    this.delta = touch.delta;
    this.step = touch.step;
    this.released = released;
  }

  /** All that are down on the node whose listeners are being called, or on something in it. */
  get fingers(): Finger[] {
    return [...this.touch.all.values()].filter((touch) =>
      touch.ways.some((way) => way.includes(this.current)),
    );
  }

  get claimedBy(): Node | null {
    return this.touch.claimedBy;
  }

  /** Takes the touch away from the nodes below `node`, for good: a list that begins to scroll. */
  claim(node: Node): void {
    this.touch.claim(node);
  }
}

/** The mouse wheel over a node; +1 for a notch away from the player. */
export class WheelEvent extends NodeEvent<undefined> {
  constructor(
    readonly position: Point,
    readonly notches: number,
  ) {
    super("wheel", undefined);
  }
}
