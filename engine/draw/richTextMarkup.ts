import type { Outline } from "./textBlock";
import { sourceOf, unescape, type RichContent } from "./markup";

/** A method of a component beside the rich text, called with this text when the span is tapped. */
export interface TapTarget {
  method: string;
  param: string;
}

export interface MarkupStyle {
  color?: number;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  outline?: Outline;
  tap?: TapTarget | undefined;
}

export interface MarkupText extends MarkupStyle {
  text: string;
}

export interface MarkupPicture {
  picture: string;
  /** Given alone, one side keeps the picture's proportions. */
  width?: number | undefined;
  height?: number | undefined;
  align: "top" | "center" | "bottom";
  /** Upwards. */
  offset: number;
  tap?: TapTarget | undefined;
}

export type MarkupPart = MarkupText | MarkupPicture;

type Attributes = Record<string, string>;

const tagPattern = /<(\/?)([a-z]+)((?:[^<>'"]|'[^']*'|"[^"]*")*)>/g;

/** Splits marked-up text into parts of one style. What is no proper tag is text. */
export function parseMarkup(content: RichContent): MarkupPart[] {
  const source = sourceOf(content);
  const parts: MarkupPart[] = [];
  const open: MarkupStyle[] = [{}];
  let end = 0;
  const addText = (text: string) => {
    if (text) parts.push({ ...open.at(-1), text: unescape(text) });
  };
  for (const match of source.matchAll(tagPattern)) {
    const [tag, slash = "", name = "", rest = ""] = match;
    const values = readAttributes(name + rest);
    const part = slash ? null : readPart(name, values);
    const style = slash ? null : readStyle(name, values);
    // A closing tag ends the innermost open one, whatever it is called: </c> does for </color>.
    const closes = slash && open.length > 1 && closing.has(name);
    if (!part && !style && !closes) continue;
    addText(source.slice(end, match.index));
    end = match.index + tag.length;
    const tap = readTap(values) ?? open.at(-1)!.tap;
    if (part) parts.push({ ...part, tap });
    else if (style) open.push({ ...open.at(-1), ...style, tap });
    else open.pop();
  }
  addText(source.slice(end));
  return parts;
}

const closing = new Set(["c", "color", "b", "i", "u", "size", "outline", "on"]);

/** The first attribute may be the tag's name itself, as in <size=30>. */
function readAttributes(tag: string): Attributes {
  const pairs = tag.replace(/\/$/, "").matchAll(/([a-z]+)\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s'"]+))/g);
  return Object.fromEntries(
    Array.from(pairs, ([, key, single, double, bare]) => [key, unescape(single ?? double ?? bare ?? "")]),
  );
}

function readTap(values: Attributes): TapTarget | undefined {
  return values["click"] ? { method: values["click"], param: values["param"] ?? "" } : undefined;
}

function readStyle(name: string, values: Attributes): MarkupStyle | null {
  const color = readColor(values["color"]);
  const size = readLength(values["size"]);
  switch (name) {
    case "b":
      return { bold: true };
    case "i":
      return { italic: true };
    case "u":
      return { underline: true };
    case "on":
      return values["click"] ? {} : null;
    case "color":
      return color === undefined ? null : { color };
    case "size":
      return size ? { size } : null;
    case "outline":
      return { outline: { color: color ?? 0, width: readLength(values["width"]) ?? 1 } };
    default:
      return null;
  }
}

function readPart(name: string, values: Attributes): MarkupPart | null {
  if (name === "br") return { text: "\n" };
  const { src: picture, align, offset } = values;
  if (name !== "img" || !picture) return null;
  return {
    picture,
    width: readLength(values["width"]),
    height: readLength(values["height"]),
    align: align === "top" || align === "bottom" ? align : "center",
    offset: Number(offset) || 0,
  };
}

function readLength(text: string | undefined): number | undefined {
  const length = Number(text);
  return length > 0 ? length : undefined;
}

/** "#ff8800" or "ff8800"; "#f80" for short. A last digit that is missing repeats the one before. */
export function readColor(text = ""): number | undefined {
  const digits = /^#?([0-9a-f]{3,8})$/i.exec(text)?.[1];
  if (!digits) return undefined;
  const six =
    digits.length === 3 ? digits.replace(/./g, "$&$&") : digits.slice(0, 6).padEnd(6, digits.at(-1));
  return Number.parseInt(six, 16);
}
