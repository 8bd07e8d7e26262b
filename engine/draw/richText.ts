/*
 * Turns tagged text into runs of letters and pictures, and passes taps on them to other components
 * of the same node. `fit` parses the content into spans, breaks these into lines and sizes the
 * node; `lay` then places the stored lines and records where taps count. So `fit` has to run
 * before `lay`, and a touch is looked up in the areas of the latest layout.
 */
import type { FontStyle } from "../host";
import type { TouchEvent } from "../touch/touch";
import type { FontFamily } from "./font";
import type { RichContent } from "./markup";
import { loaded } from "../assets/asset";
import { SpriteFrame } from "../assets/pictures";
import { Component } from "../core/component";
import { contains, type Rect } from "../core/geometry";
import { component } from "../core/registry";
import { guarded, reportOnce } from "../core/report";
import { parseMarkup, type MarkupPicture, type MarkupText, type TapTarget } from "./richTextMarkup";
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
} from "./textBlock";
import { breakLines, withoutWidow, type Line } from "./textLayout";

interface StyledSpan extends MarkupText {
  font: FontStyle;
}

interface PictureSpan extends Omit<MarkupPicture, "picture"> {
  frame: SpriteFrame;
  width: number;
  height: number;
}

/**
 * `"frame" in span` tells the two kinds apart, so a text span must never get a `frame`.
 */
type RichSpan = StyledSpan | PictureSpan;

/**
 * Text with tags: <color=#ff0000>, <b>, <i>, <u>, <size=30>, <outline color=#000000 width=2>, <br/>,
 * <img src='bell' height=32 align=center offset=-2/> and <on click='method' param='x'>; any tag takes
 * `click` and `param`. Tags count only in a `markup` template; a string shows as it is.
 */
@component("RichText")
export class RichText extends TextBlock {
  static override readonly copied =
    "text fontSize lineHeight maxWidth family align images outline shadow".split(" ");

  declare text: RichContent;
  declare fontSize: number;
  /** 0 takes what suits the font size. Taller content makes its own line higher. */
  declare lineHeight: number;
  /** The node's width, at which lines break; 0 takes the width of the text. */
  declare maxWidth: number;
  declare family: FontFamily;
  declare align: Align;
  /** Pictures that tags name by the last part of their address. */
  declare images: readonly SpriteFrame[];
  /** For the letters that no <outline> tag encloses. */
  declare outline: Outline | null;
  declare shadow: Shadow | null;

  /**
   * The parts in `lines` point into this array by index, so both must be replaced together.
   */
  private spans: RichSpan[] = [];
  private lines: Line[] = [];
  /**
   * Areas are measured from the node's upper left corner with y downwards, unlike the node's own
   * coordinates.
   */
  private taps: { area: Rect; target: TapTarget }[] = [];

  /** The widths of the pieces on all lines, as they follow each other. */
  get pieceWidths(): number[] {
    this.node.settle();
    return this.lines.flatMap((line) => line.parts.map((part) => part.width));
  }

  override get shade(): Shadow | null {
    return this.shadow;
  }

  fit(): void {
    this.spans = parseMarkup(this.text).flatMap((part) => this.span(part));
    this.lines = breakLines(this.spans, this.maxWidth || Infinity);
    if (this.maxWidth) this.lines = withoutWidow(this.spans, this.lines, this.maxWidth, this.fontSize);
    const width = this.maxWidth || Math.max(...this.lines.map((line) => line.width));
    this.node.resize(
      width,
      this.lines.reduce((sum, line) => sum + this.heightOf(line), 0),
    );
    if (this.spans.some((span) => span.tap)) this.node.on("touch-end", this.onTap, this);
    else this.node.off("touch-end", this.onTap, this);
  }

  protected lay(): TextContent {
    const content: TextContent = { runs: [], pictures: [] };
    this.taps = [];
    let top = 0;
    for (const line of this.lines) {
      const left = (this.node.width - line.width) * roomBefore[this.align];
      const height = this.heightOf(line);
      // The largest letters set one baseline for the whole line, so mixed sizes stand level. A
      // line without letters yields 0 and falls back to `fontSize`.
      const base = baseline(top, height, Math.max(...this.fontSizes(line), 0) || this.fontSize);
      for (const part of line.parts) {
        const span = this.spans[part.span]!;
        const x = left + part.x;
        const { width } = part;
        // The area is as high as the line, so small letters beside a tall picture can be tapped
        // over the full height.
        if (span.tap) this.taps.push({ area: { x, y: top, width, height }, target: span.tap });
        if ("frame" in span) {
          const y = top + (height - span.height) * roomBefore[span.align] - span.offset;
          content.pictures.push({ frame: span.frame, x, y, width, height: span.height });
        } else {
          const { font, color = this.node.color, underline = false, outline = this.outline } = span;
          content.runs.push({ text: part.text, x, y: base, width, font, color, underline, outline });
        }
      }
      top += height;
    }
    return content;
  }

  private span(part: MarkupText | MarkupPicture): RichSpan | [] {
    if ("text" in part) {
      const { size = this.fontSize, bold = false, italic = false } = part;
      return { ...part, font: { family: this.family, size, bold, italic } };
    }
    const { picture } = part;
    // The slash keeps `bell` from matching an address that ends in `doorbell`. Own images win over
    // loaded assets, which are looked up by the name as written.
    const frame = this.images.find(({ address }) => address.endsWith(`/${picture}`)) ?? loaded.get(picture);
    if (!(frame instanceof SpriteFrame)) {
      reportOnce(new Error(`Picture not loaded: ${picture}`), "rich text");
      // `flatMap` in `fit` drops the empty array, so the rest of the text still shows.
      return [];
    }
    const ratio = frame.size.width / frame.size.height;
    // For a picture of 64 by 32 the ratio is 2: a width of 20 alone gives a height of 10, a height
    // of 16 alone gives a width of 32. With both given, the picture is stretched.
    const height = part.height ?? (part.width ? part.width / ratio : frame.size.height);
    return { ...part, frame, height, width: part.width ?? height * ratio };
  }

  /**
   * `fit` sums these heights and `lay` steps down by them; both must use this method, or the lines
   * no longer fill the node's height exactly.
   */
  private heightOf(line: Line): number {
    const pictures = line.parts.map(({ span }) => (this.spans[span] as PictureSpan).height ?? 0);
    const least = this.lineHeight || naturalLineHeight(this.fontSize);
    return Math.max(least, ...pictures, ...this.fontSizes(line));
  }

  private fontSizes(line: Line): number[] {
    return line.parts.map(({ span }) => (this.spans[span] as StyledSpan).font?.size ?? 0);
  }

  private onTap(event: TouchEvent): void {
    const { x, y } = this.node.toLocal(event.position);
    const { box } = this.node;
    // Converts to the system of `taps`: with a box from y -50 and 100 high, a local y of 30
    // becomes 20 below the top.
    const point = { x: x - box.x, y: box.y + box.height - y };
    // The areas come with the layout, which may still be due.
    void this.content;
    const target = this.taps.find((tap) => contains(tap.area, point))?.target;
    if (target) this.call(event, target);
  }

  private call(event: TouchEvent, { method, param }: TapTarget): void {
    for (const component of this.node.components) {
      const handler = (component as unknown as Record<string, unknown>)[method];
      // Text must not reach what every component has, like `destroy`.
      if (method in Component.prototype || typeof handler !== "function") continue;
      guarded(
        () => `${component.className}.${method} of ${this.node.path}`,
        () => handler.call(component, event, param) as unknown,
      );
      // Only the first component with a suitable method gets the tap.
      return;
    }
    reportOnce(new Error(`${this.node.path} has no method ${method} to call`), "rich text");
  }
}

styled(RichText, {
  text: "",
  fontSize: 28,
  lineHeight: 0,
  maxWidth: 0,
  family: "text",
  align: "left",
  images: [],
  outline: null,
  shadow: null,
});
