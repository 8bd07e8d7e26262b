import "@fontsource/zcool-kuaile/index.css";
import type { FontStyle } from "../../host";
import { report } from "../../core/report";
import { glyphsArrived } from "../../draw/font";

const plain =
  '-apple-system, "PingFang SC", "Hiragino Sans GB", "Microsoft YaHei", "Noto Sans SC", "Noto Sans CJK SC", sans-serif';
const round = '"ZCOOL KuaiLe"';

export function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, "0")}`;
}

export function cssFamily(family: string): string {
  return family === "title" ? `${round}, ${plain}` : plain;
}

export function cssFont({ family, size, bold, italic }: FontStyle): string {
  return `${italic ? "italic " : ""}${bold ? "bold " : ""}${size}px ${cssFamily(family)}`;
}

let ruler: CanvasRenderingContext2D | null = null;

/** The web host's `textWidth`. */
export function textWidth(text: string, font: FontStyle): number {
  if (font.family === "title") fetchGlyphs(text);
  ruler ??= document.createElement("canvas").getContext("2d")!;
  ruler.font = cssFont(font);
  return ruler.measureText(text).width;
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
    await document.fonts.load(`16px ${round}`, letters.join(""));
  } catch (error) {
    for (const letter of letters) asked.delete(letter);
    report(error, `typeface for "${letters.join("")}"`);
  }
  if (--loading === 0) glyphsArrived("title");
}
