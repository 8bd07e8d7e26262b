import type { Button } from "../controls/button";
import type { PageView } from "../controls/pageView";
import type { ScrollContent } from "../controls/scrollContent";
import type { ScrollView } from "../controls/scrollView";
import type { Slider } from "../controls/slider";
import type { Toggle } from "../controls/toggle";
import type { EditBox } from "../draw/editBox";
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

  click: [Button];
  toggle: [Toggle];
  slide: [Slider];

  scrolling: [ScrollContent];
  "scroll-began": [ScrollView];
  "scroll-ended": [ScrollView];
  "bounce-top": [ScrollView];
  "bounce-bottom": [ScrollView];
  "bounce-left": [ScrollView];
  "bounce-right": [ScrollView];
  "page-turning": [PageView];
  "page-turned": [PageView];

  "editing-did-began": [EditBox];
  "editing-did-ended": [EditBox];
  "editing-return": [EditBox];
  "text-changed": [EditBox];

  "clip-finished": [clip: string];
  "particles-finished": [];
  "animation-complete": [animation: string, track: number];
  "animation-event": [event: string, data: unknown, animation: string];

  /** Of a video. */
  "ready-to-play": [];
  completed: [];
  failed: [];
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
  editing: [EditBox | null];
}

export interface GameEvents {
  /** A mini-game host tells by which link the player has come back. */
  show: [launch?: { scene: number; query: Record<string, string | number | undefined> }];
  hide: [];
}

// oxlint-disable-next-line typescript/no-empty-interface
export interface SystemEvents {}
