import type { FontStyle } from "../../host";
import { newPen } from "../canvases";

const plain =
  '-apple-system, "PingFang SC", "Hiragino Sans GB", "Microsoft YaHei", "Noto Sans SC", "Noto Sans CJK SC", sans-serif';

/** The round typeface of titles. A host that loads it from a file gives it a name of its own. */
export const roundFace = { name: "ZCOOL KuaiLe" };
/** Digits and Latin letters in titles: those of the round typeface are hard to read. */
export const figureFace = { name: "Lilita One" };

export function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, "0")}`;
}

export function cssFamily(family: string): string {
  return family === "title" ? `"${figureFace.name}", "${roundFace.name}", ${plain}` : plain;
}

export function cssFont({ family, size, bold, italic }: FontStyle): string {
  return `${italic ? "italic " : ""}${bold ? "bold " : ""}${size}px ${cssFamily(family)}`;
}

let ruler: CanvasRenderingContext2D | null = null;
let rulerFont = "";

export function measure(text: string, font: FontStyle): number {
  ruler ??= newPen({ width: 1, height: 1 });
  const css = cssFont(font);
  // Setting a font takes longer than measuring a letter.
  if (css !== rulerFont) ruler.font = rulerFont = css;
  return ruler.measureText(text).width;
}
