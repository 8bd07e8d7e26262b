import type { SpriteFrame } from "../assets/pictures";
import type { FontStyle } from "../host";
import { Component } from "../core/component";
import { Mark } from "../core/marks";
import { stage } from "../core/stage";
import { noBand, type Band } from "./band";
import { drawn } from "./drawn";
import { fontEvents, glyphVersion, type FontFamily } from "./font";

export interface Outline {
  color: number;
  width: number;
}

export interface Shadow {
  color: number;
  x: number;
  y: number;
  blur: number;
}

/** Text in one style on one line. `x` and the baseline `y` count from the upper left of the node's box. */
export interface TextRun {
  text: string;
  x: number;
  y: number;
  width: number;
  font: FontStyle;
  color: number;
  underline: boolean;
  outline: Outline | null;
}

/** A picture within text, placed from the upper left of the node's box. */
export interface TextPicture {
  frame: SpriteFrame;
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface TextContent {
  runs: TextRun[];
  pictures: TextPicture[];
}

/** Whatever draws lines of text on its node. */
export abstract class TextBlock extends Component {
  abstract family: FontFamily;
  private laid: TextContent | null = null;
  private laidFor = { width: 0, height: 0, color: 0 };
  private glyphs = glyphVersion();

  /** Where everything stands within the node's present box, in its present colour. */
  get content(): TextContent {
    const { width, height, color } = this.node;
    const { laidFor } = this;
    if (laidFor.width !== width || laidFor.height !== height || laidFor.color !== color) this.laid = null;
    this.laidFor = { width, height, color };
    return (this.laid ??= this.lay());
  }

  /** The shadow behind the whole text. */
  get shade(): Shadow | null {
    return null;
  }

  /** Fills the letters in place of their colour. */
  get pattern(): SpriteFrame | null {
    return null;
  }

  get band(): Band {
    return noBand;
  }

  override onEnable(): void {
    shown.add(this);
    if (this.glyphs !== glyphVersion()) this.relayout();
    else if (this.node.sizer === this) stage.requestAlign(this);
  }

  override onDisable(): void {
    shown.delete(this);
  }

  /** Marks the layout as outdated. It runs later, once for all properties that are set together. */
  relayout(): void {
    this.laid = null;
    this.glyphs = glyphVersion();
    this.node.sizer = this;
    this.node.mark(Mark.content);
    if (this.running) stage.requestAlign(this);
  }

  arrange(): void {
    this.node.settle();
  }

  /** Gives the node the size that follows from the text, if any does. */
  abstract fit(): void;
  protected abstract lay(): TextContent;
}

const shown = new Set<TextBlock>();
fontEvents.on("glyphs", (family: FontFamily) => {
  for (const block of shown) if (block.family === family) block.relayout();
});

/** As `drawn`, for what the layout of the text depends on. */
export function styled<T extends TextBlock>(type: abstract new () => T, first: Partial<T>): void {
  drawn(type, first, (block) => block.relayout());
}

export type Align = "left" | "center" | "right";
export type VerticalAlign = "top" | "center" | "bottom";

/** The share of the free room that lies before the content. */
export const roomBefore = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 } as const;

/** How far the baseline lies below the middle of a line, for one unit of font size. */
const BASELINE = 0.37;

export function baseline(lineTop: number, lineHeight: number, fontSize: number): number {
  return lineTop + lineHeight / 2 + fontSize * BASELINE;
}

/** The line height that suits a font size. */
export function naturalLineHeight(fontSize: number): number {
  return Math.round(fontSize * 1.25);
}
