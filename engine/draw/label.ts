import type { FontFamily } from "./font";
import type { PictureFont } from "./fontPictures";
import type { SpriteFrame } from "../assets/pictures";
import type { FontStyle } from "../host";
import { component } from "../core/registry";
import { noBand, type Band } from "./band";
import { drawn } from "./drawn";
import {
  baseline,
  naturalLineHeight,
  roomBefore,
  styled,
  TextBlock,
  type Align,
  type Outline,
  type Shadow,
  type TextContent,
  type VerticalAlign,
} from "./textBlock";
import { breakLines, withoutWidow, type Line, type Span } from "./textLayout";

/**
 * "none": the node takes the size of the text. "clamp": lines beyond the node's height are left out.
 * "shrink": the letters get smaller until all of them fit the node. "grow": the node keeps its width and
 * takes the height of the text.
 */
export type Overflow = "none" | "clamp" | "shrink" | "grow";

/** In a box one line high, letters shrink down to this scale before the line is broken. */
const LEGIBLE = 0.5;
/** A number shrinks as far as it must: on two lines it would read as two. */
const NUMBER = /^[x+-]?[\d.,/]+$/;

/** A centred last line below this share of the width looks lost. */
const STRAY = 0.25;

/** Text in one style. Its colour is the node's. */
@component("Label")
export class Label extends TextBlock implements Band {
  static override readonly copied = [
    ..."text fontSize lineHeight family digits bold italic underline".split(" "),
    ..."align verticalAlign outline shadow overflow fill bandAt bandWidth bandColor".split(" "),
  ];

  declare text: string;
  declare fontSize: number;
  /** 0 takes what suits the font size. */
  declare lineHeight: number;
  declare family: FontFamily;
  /** Draws the text with pictures instead of letters. */
  declare digits: PictureFont | null;
  declare bold: boolean;
  declare italic: boolean;
  declare underline: boolean;
  declare align: Align;
  declare verticalAlign: VerticalAlign;
  declare outline: Outline | null;
  declare shadow: Shadow | null;
  /** A picture, stretched over the node, that the letters show in place of the node's colour. */
  declare fill: SpriteFrame | null;
  declare bandAt: number;
  declare bandWidth: number;
  declare bandColor: number;
  private mode: Overflow = "none";

  get overflow(): Overflow {
    return this.mode;
  }
  set overflow(value: Overflow) {
    if (value === this.mode) return;
    this.mode = value;
    if (value === "grow") this.node.on("resized", this.relayout, this);
    else this.node.off("resized", this.relayout, this);
    this.relayout();
  }

  override get shade(): Shadow | null {
    return this.shadow;
  }

  override get pattern(): SpriteFrame | null {
    return this.fill;
  }

  override get band(): Band {
    return this;
  }

  fit(): void {
    if (this.mode === "none") {
      const lines = breakLines(this.spans);
      this.node.resize(Math.max(...lines.map((line) => line.width)), lines.length * this.step);
    } else if (this.mode === "grow") {
      this.node.height = breakLines(this.spans, this.node.width).length * this.step;
    }
  }

  /** The lines that a text would make in this style, no wider than that. */
  linesOf(text: string, maxWidth: number): string[] {
    const lines = breakLines([{ text, font: this.font }], maxWidth);
    return lines.map(({ parts }) => parts.map((part) => part.text).join(""));
  }

  protected lay(): TextContent {
    const { node, step, spans } = this;
    const { lines: broken, scale } = this.linesInBox(spans);
    const isWrapped = this.mode === "shrink" || this.mode === "grow";
    const lines = isWrapped ? this.evened(spans, broken, node.width / scale) : broken;
    const lineHeight = step * scale;
    const fontSize = this.fontSize * scale;
    const content: TextContent = { runs: [], pictures: [] };
    let top = (node.height - lines.length * lineHeight) * roomBefore[this.verticalAlign];
    for (const line of lines) {
      const left = (node.width - line.width * scale) * roomBefore[this.align];
      for (const part of line.parts) {
        const span = spans[part.span]!;
        const x = left + part.x * scale;
        const width = part.width * scale;
        if ("frame" in span) {
          const height = (width * span.frame.size.height) / span.frame.size.width;
          content.pictures.push({ frame: span.frame, x, y: top + (lineHeight - height) / 2, width, height });
        } else {
          const { text } = part;
          const { underline, outline } = this;
          const font = { ...span.font, size: fontSize };
          const y = baseline(top, lineHeight, fontSize);
          content.runs.push({ text, x, y, width, font, color: node.color, underline, outline });
        }
      }
      top += lineHeight;
    }
    return content;
  }

  private evened(spans: Span[], lines: Line[], width: number): Line[] {
    if (this.align === "center") return withoutStray(spans, lines, width);
    return withoutWidow(spans, lines, width, this.fontSize);
  }

  private get step(): number {
    return this.lineHeight || naturalLineHeight(this.fontSize);
  }

  private get font(): FontStyle {
    const { family, fontSize: size, bold, italic } = this;
    return { family, size, bold, italic };
  }

  private get spans() {
    const { text, digits } = this;
    if (!digits) return [{ text, font: this.font }];
    const scale = this.fontSize / digits.fontSize;
    return digits.framesFor(text).map((frame) => ({ frame, width: frame.size.width * scale }));
  }

  private linesInBox(spans: Span[]): { lines: Line[]; scale: number } {
    const { width, height } = this.node;
    if (this.mode === "none") return { lines: breakLines(spans), scale: 1 };
    const lines = breakLines(spans, width);
    if (this.mode === "grow" || this.fits(lines, 1)) return { lines, scale: 1 };
    if (this.mode === "clamp") {
      const room = Math.floor((height - this.fontSize) / this.step) + 1;
      return { lines: lines.slice(0, Math.max(room, 1)), scale: 1 };
    }
    const whole = breakLines(spans);
    const fitting = Math.min(width / whole[0]!.width, height / this.fontSize);
    const staysWhole = NUMBER.test(this.text) || (height < this.step * 1.5 && fitting > LEGIBLE);
    if (whole.length === 1 && staysWhole) {
      return { lines: whole, scale: fitting };
    }
    // Widths grow in step with the size: smaller letters are a wider box.
    let [small, large] = [1, this.fontSize];
    while (large - small > 0.5) {
      const size = (small + large) / 2;
      const scale = size / this.fontSize;
      if (this.fits(breakLines(spans, width / scale), scale)) small = size;
      else large = size;
    }
    const scale = small / this.fontSize;
    return { lines: breakLines(spans, width / scale), scale };
  }

  /** The last line needs room for its letters only. */
  private fits(lines: Line[], scale: number): boolean {
    return ((lines.length - 1) * this.step + this.fontSize) * scale <= this.node.height;
  }
}

/** Where only a few letters are left over for the last line, all lines become about as long. */
function withoutStray(spans: Span[], lines: Line[], width: number): Line[] {
  if (lines.length < 2 || lines.at(-1)!.width > width * STRAY) return lines;
  let [narrow, wide] = [width / 2, width];
  while (wide - narrow > 4) {
    const middle = (narrow + wide) / 2;
    if (breakLines(spans, middle).length > lines.length) narrow = middle;
    else wide = middle;
  }
  return breakLines(spans, wide);
}

styled(Label, {
  text: "",
  fontSize: 28,
  lineHeight: 0,
  family: "text",
  digits: null,
  bold: false,
  italic: false,
  underline: false,
  align: "center",
  verticalAlign: "center",
  outline: null,
  shadow: null,
  fill: null,
});
drawn<Label>(Label, noBand);
