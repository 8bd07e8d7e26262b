import type { Point } from "engine";
import type { Peek, Push } from "client/Scripts/Service/classicWire";
import type { Command } from "client/Scripts/Service/Enums";

/** A whole classic game as the mock socket plays it, and the lessons that go with it. */
export interface Script {
  pushMsgs(player: { uid: number }): Push[];
  responseMsgs(): Response[];
  /** By step number. */
  stepConfig(): GuideStep[];
}

/** What the script does when the player plays that card, or sends that command. */
export type Response =
  | { card_id: number; command_id?: never; data?: Peek; next?: boolean }
  | { command_id: Command; card_id?: never; data?: never; next?: boolean };

/** Points count from the middle of the screen. */
export interface GuideStep {
  /** Dims the table. */
  mask: boolean;
  /** Otherwise only the highlighted controls take touches. */
  allowTouch: boolean;
  tipsPosition: Point;
  /** Of the fingertip. */
  handPosition: Point;
  /** Where set, the hand strokes there over and over. */
  targetPosition: Point | null;
  /** Paths from the stage's root. These nodes are copied above the mask. */
  highlightNodes: string[];
  clickToNext: boolean;
  mainText: string;
  /** The prompt under the lesson. */
  tipsText: string;
  /** The newbie task that is done when the step shows. */
  task_id?: number;
}
