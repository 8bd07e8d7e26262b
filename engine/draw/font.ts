import { Events } from "../core/events";
import { host, type FontStyle } from "../host";

/** "title" is the round typeface of headings and buttons, "text" the plain one for reading. */
export type FontFamily = "title" | "text";

/** "glyphs" tells that letters have arrived which were measured and drawn with a stand-in before. */
export const fontEvents = new Events<{ glyphs: [family: FontFamily, letters?: string[]] }>();

/** Widths grow in step with the size: one measurement at this size serves all of them. */
export const MEASURED_SIZE = 100;
const MOST_WIDTHS = 20_000;
let widths = new Map<string, Map<string, number>>();
let count = 0;
let version = 0;

/** The width of short pieces of text, quick when they come again. */
export function measurer(font: FontStyle): (text: string) => number {
  const key = `${font.family}${font.bold ? " bold" : ""}${font.italic ? " italic" : ""}`;
  let known = widths.get(key);
  if (!known) widths.set(key, (known = new Map()));
  const scale = font.size / MEASURED_SIZE;
  const widthOf = (text: string): number => {
    let width = known.get(text);
    if (width === undefined) {
      if (++count > MOST_WIDTHS) forgetWidths();
      width = host().textWidth(text, { ...font, size: MEASURED_SIZE });
      known.set(text, width);
    }
    return width;
  };
  return (text) => scale * (number.test(text) ? sumOf(text, widthOf) : widthOf(text));
}

/** Numbers rarely repeat, so they are measured digit by digit; digits have no kerning. */
const number = /^\d{2,}$/;

function sumOf(text: string, widthOf: (character: string) => number): number {
  let sum = 0;
  for (const character of text) sum += widthOf(character);
  return sum;
}

function forgetWidths(): void {
  widths = new Map();
  count = 0;
}

/** For the host: these letters of a typeface are ready, or all of it. */
export function glyphsArrived(family: FontFamily, letters?: string[]): void {
  if (!letters) forgetWidths();
  else {
    for (const known of widths.values())
      for (const text of known.keys())
        if (letters.some((letter) => text.includes(letter))) known.delete(text);
  }
  version++;
  fontEvents.emit("glyphs", family, letters);
}

/** Rises whenever glyphs arrive. Text measured under an older version may have a different width now. */
export function glyphVersion(): number {
  return version;
}

/** Metrics for hosts without a screen: a Chinese character is as wide as the font is high, others half. */
export function plainTextWidth(text: string, font: FontStyle): number {
  let halves = 0;
  for (const char of text) halves += char >= "\u2e80" ? 2 : 1;
  return (halves * font.size) / 2;
}
