import "@fontsource/lilita-one/latin.css";
import "@fontsource/zcool-kuaile/index.css";
import type { FontStyle } from "../../host";
import { report } from "../../core/report";
import { glyphsArrived } from "../../draw/font";
import { cssFamily, measure } from "../../paint/text/fonts";

/** The web host's `textWidth`. */
export function textWidth(text: string, font: FontStyle): number {
  if (font.family === "title") fetchGlyphs(text);
  return measure(text, font);
}

const asked = new Set<string>();
let loading = 0;

/** The round typeface comes in a hundred pieces, each fetched when one of its letters is first wanted. */
async function fetchGlyphs(text: string): Promise<void> {
  const letters = [...text].filter((letter) => !asked.has(letter));
  if (!letters.length) return;
  for (const letter of letters) asked.add(letter);
  loading++;
  try {
    await document.fonts.load(`16px ${cssFamily("title")}`, letters.join(""));
  } catch (error) {
    for (const letter of letters) asked.delete(letter);
    report(error, `typeface for "${letters.join("")}"`);
  }
  if (--loading === 0) glyphsArrived("title");
}
