import type { FontStyle } from "../host";
import { measurer } from "./font";
import { phrases } from "./phrases";

export interface TextSpan {
  text: string;
  font: FontStyle;
}

/** An inline box, such as a picture, that is laid out like one letter of this width. */
export interface BoxSpan {
  width: number;
}

export type Span = TextSpan | BoxSpan;

/** A stretch of one span on one line. */
export interface LinePart {
  span: number;
  text: string;
  x: number;
  width: number;
}

export interface Line {
  parts: LinePart[];
  width: number;
  /** The last of a paragraph that takes several lines. */
  isTail: boolean;
}

/** A piece of text that no line break may split. */
interface Atom extends Omit<LinePart, "x"> {
  kind: "word" | "phrase" | "sign" | "blank" | "break";
}

const letters = String.raw`[!-~\u00a1-\u1fff]`;
// Ranges, since not every host knows Unicode properties in a pattern.
const pictograph = String.raw`[\u2190-\u2bff\u{1f000}-\u{1f1e5}\u{1f200}-\u{1faff}]`;
const emoji = String.raw`${pictograph}[\ufe0f\u20e3\u{1f3fb}-\u{1f3ff}]*`;
const flag = String.raw`[\u{1f1e6}-\u{1f1ff}]{2}`;
const accent = String.raw`[\u0300-\u036f\u1ab0-\u1aff\u1dc0-\u1dff\u20d0-\u20ff\u302a-\u302f\u3099\u309a\ufe00-\ufe0f\ufe20-\ufe2f]`;
const phrase = phrases.toSorted((a, b) => b.length - a.length).join("|");
const atomPattern = new RegExp(
  String.raw`\r?\n|[ \t]+|\d+月\d+日|${letters}+(?:\u2019${letters}+)*|${phrase}|${flag}|${emoji}(?:\u200d${emoji})*|.${accent}*`,
  "gsu",
);
const wordStart = new RegExp(`^${letters}`);
const phraseStart = /^[\u4e00-\u9fff]{2}/;
const numberEnd = /\d$/;
const unitStart = /^[\u4e00-\u9fff]/;
const neverFirst = /^[!%),.:;>?\]}¢°·’”†‡›℃∶、。〃々〆〉》」』】〕〗〞ー﹐-﹒﹔-﹗！％），．：；？］｝～…—]/u;
const neverLast = /[$([{£¥‘“〈《「『【〔〖〝﹙﹛﹝＄（［｛￡￥]$/u;

/** Breaks text, with what stands in it, into lines no wider than `maxWidth` where a reader expects it. */
export function breakLines(spans: readonly Span[], maxWidth = Infinity): Line[] {
  const lines = new LineBreaker(spans, maxWidth);
  let group: Atom[] = [];
  for (const atom of atomsOf(spans)) {
    const before = group.at(-1);
    if (before && !sticksTo(before, atom)) {
      lines.place(group);
      group = [];
    }
    group.push(atom);
  }
  lines.place(group);
  return lines.done;
}

/** Tries narrower lines, but not more of them, where a letter or two would stand alone at a paragraph's end. */
export function withoutWidow(spans: readonly Span[], lines: Line[], width: number, letter: number): Line[] {
  const isWidow = (line: Line) => line.isTail && line.width < letter * 2.5;
  if (!lines.some(isWidow)) return lines;
  for (const letters of [1, 2, 3]) {
    const tried = breakLines(spans, width - letters * letter);
    if (tried.length > lines.length) break;
    if (!tried.some(isWidow)) return tried;
  }
  return lines;
}

function sticksTo(before: Atom, atom: Atom): boolean {
  if (atom.kind === "blank" || atom.kind === "break") return false;
  if (before.kind === "blank" || before.kind === "break") return false;
  if (before.kind === "word" && atom.kind === "word") return true;
  if (numberEnd.test(before.text) && unitStart.test(atom.text)) return true;
  return neverFirst.test(atom.text) || neverLast.test(before.text);
}

function atomsOf(spans: readonly Span[]): Atom[] {
  const atoms: Atom[] = [];
  for (const [span, content] of spans.entries()) {
    if (!("text" in content)) {
      atoms.push({ span, text: "", width: content.width, kind: "sign" });
      continue;
    }
    const measure = measurer(content.font);
    for (const text of content.text.match(atomPattern) ?? []) {
      const kind = kindOf(text);
      atoms.push({ span, text, width: kind === "break" ? 0 : measure(text), kind });
    }
  }
  return atoms;
}

function kindOf(text: string): Atom["kind"] {
  if (text.endsWith("\n")) return "break";
  if (text.startsWith(" ") || text.startsWith("\t")) return "blank";
  if (wordStart.test(text)) return "word";
  return phraseStart.test(text) ? "phrase" : "sign";
}

/** Sums of widths must not break a line by their rounding. */
const SLACK = 0.01;

class LineBreaker {
  readonly done: Line[] = [];
  private line!: Line;
  private lastBlank: Atom | null = null;
  private full = false;

  constructor(
    private readonly spans: readonly Span[],
    private readonly maxWidth: number,
  ) {
    this.next(false);
  }

  place(group: Atom[]): void {
    const [first] = group;
    if (!first) return;
    if (first.kind === "break") return this.next(false);
    const width = group.reduce((sum, atom) => sum + atom.width, 0);
    if (!this.fits(width) && this.line.parts.length) {
      // A blank that finds no room ends the line and is not carried over.
      if (first.kind === "blank") {
        this.full = true;
        return;
      }
      this.dropLastBlank();
      this.next();
    }
    if (this.fits(width)) for (const atom of group) this.add(atom);
    else for (const atom of group) this.addSplit(atom);
  }

  private fits(width: number): boolean {
    return !this.full && this.line.width + width <= this.maxWidth + SLACK;
  }

  /** Part of something wider than a whole line, which breaks between any two characters. */
  private addSplit(atom: Atom): void {
    const span = this.spans[atom.span]!;
    if (atom.kind === "sign" || !("text" in span)) return this.addOrWrap(atom);
    const measure = measurer(span.font);
    for (const text of atom.text) this.addOrWrap({ ...atom, text, width: measure(text) });
  }

  private addOrWrap(atom: Atom): void {
    if (!this.fits(atom.width) && this.line.parts.length) this.next();
    this.add(atom);
  }

  private add(atom: Atom): void {
    const { span, text, width } = atom;
    const last = this.line.parts.at(-1);
    if (last?.span === span) {
      last.text += text;
      last.width += width;
    } else {
      this.line.parts.push({ span, text, x: this.line.width, width });
    }
    this.line.width += width;
    this.lastBlank = atom.kind === "blank" ? atom : null;
  }

  /** `wraps` when the paragraph goes on. */
  private next(wraps = true): void {
    if (wraps) this.line.isTail = false;
    this.line = { parts: [], width: 0, isTail: wraps };
    this.done.push(this.line);
    this.lastBlank = null;
    this.full = false;
  }

  private dropLastBlank(): void {
    const last = this.line.parts.at(-1);
    if (!last || !this.lastBlank) return;
    last.text = last.text.slice(0, -this.lastBlank.text.length);
    last.width -= this.lastBlank.width;
    this.line.width -= this.lastBlank.width;
  }
}
