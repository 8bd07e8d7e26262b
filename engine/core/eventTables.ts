import type { TouchEvent, WheelEvent } from "../touch/touch";
import type { Size } from "./geometry";
import type { Node } from "./node";
import type { NodeEvent } from "./nodeEvent";

/**
 * What nodes tell, name → arguments. An event whose one argument is a `NodeEvent` travels up the tree.
 * Whoever sends an event of their own adds it from their own file, to this table as to the others:
 *
 *     declare module "engine" {
 *       interface NodeEvents { picked: [row: number]; "seat-click": [NodeEvent<number>] }
 *     }
 */
export interface NodeEvents {
  moved: [Node];
  resized: [Node];
  scaled: [Node];
  "parent-changed": [Node];
  "child-added": [child: Node];
  "child-removed": [child: Node];
  /** A child's size, order or active state has changed, which may move its neighbours. */
  "child-changed": [child: Node];

  "touch-start": [TouchEvent];
  "touch-move": [TouchEvent];
  "touch-end": [TouchEvent];
  "touch-cancel": [TouchEvent];
  wheel: [WheelEvent];
}

/** The names of the node events that travel up the tree. */
export type Bubbling = {
  [Name in keyof NodeEvents]: NodeEvents[Name] extends [NodeEvent] ? Name : never;
}[keyof NodeEvents];

/** What such an event carries, as the arguments of `dispatch`. */
export type Carried<Name extends Bubbling> = NodeEvents[Name] extends [NodeEvent<infer Data>]
  ? undefined extends Data
    ? [data?: Data]
    : [data: Data]
  : never;

export interface StageEvents {
  "before-scene": [leaving: Node | null];
  scene: [Node];
  persist: [Node];
  "frame-end": [];
  resized: [Size];
}

export interface GameEvents {
  /** A mini-game host tells by which link the player has come back. */
  show: [launch?: { scene: number; query: Record<string, string | number | undefined> }];
  hide: [];
}

// oxlint-disable-next-line typescript/no-empty-interface
export interface SystemEvents {}
