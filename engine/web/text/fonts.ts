import type { FontStyle } from "../../host";
import { report } from "../../core/report";
import { glyphsArrived } from "../../draw/font";
import { cssFamily, measure, roundFace } from "../../paint/text/fonts";

/** The web host's `textWidth`. */
export function textWidth(text: string, font: FontStyle): number {
  if (font.family === "title") fetchGlyphs(text);
  return measure(text, font);
}

/** Letters that are there or on their way. */
const asked = new Set<string>();
/** The letters requested since the last moment when no font file was loading. */
const awaited: string[] = [];
let loading = 0;

/** The round typeface comes in a hundred pieces, each fetched when one of its letters is first wanted. */
async function fetchGlyphs(text: string): Promise<void> {
  const letters = [...text].filter((letter) => !asked.has(letter));
  if (!letters.length) return;
  for (const letter of letters) asked.add(letter);
  awaited.push(...letters);
  loading++;
  try {
    // The list of the pieces is long, and must not hold up the first picture.
    await import("./styles");
    const pieces = await document.fonts.load(`16px ${cssFamily("title")}`, letters.join(""));
    // The other letters of these pieces need no second layout when they are first shown.
    for (const { family, unicodeRange } of pieces)
      if (family.includes(roundFace.name)) for (const letter of lettersIn(unicodeRange)) asked.add(letter);
  } catch (error) {
    for (const letter of letters) asked.delete(letter);
    report(error, `typeface for "${letters.join("")}"`);
  }
  if (--loading === 0) glyphsArrived("title", awaited.splice(0));
}

/** Of ranges such as "U+4E00, U+4E07-4E0A". */
function* lettersIn(unicodeRange: string): Iterable<string> {
  for (const [, first, last = first] of unicodeRange.matchAll(/U\+(\w+)(?:-(\w+))?/g)) {
    for (let code = Number(`0x${first}`); code <= Number(`0x${last}`); code++)
      yield String.fromCodePoint(code);
  }
}
