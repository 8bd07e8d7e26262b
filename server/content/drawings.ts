import { renderAsync } from "@resvg/resvg-js";
import { fontFor } from "tools/art/font";
import type { Picture } from "tools/art/kit";

/** What a feature's `served.ts` exports as `pictures`: recipes of the art kit, by their paths below "/files/". */
export type ServedPictures = Record<string, Picture>;

const recipes = new Map<string, Picture>();
const drawn = new Map<string, Promise<Uint8Array>>();

const files = import.meta.glob<{ pictures?: ServedPictures }>("../features/*/**/served.ts", { eager: true });
for (const [path, picture] of Object.values(files).flatMap(({ pictures = {} }) => Object.entries(pictures))) {
  if (recipes.has(path)) throw new Error(`Two features serve the picture ${path}`);
  recipes.set(path, picture);
}

/** A picture of a feature's own, drawn when first asked for. */
export function drawingAt(path: string): Promise<Uint8Array> | null {
  const recipe = recipes.get(path);
  if (!recipe) return null;
  let picture = drawn.get(path);
  if (!picture) drawn.set(path, (picture = png(recipe)));
  return picture;
}

export async function png({ width, height, svg }: Picture): Promise<Uint8Array> {
  const page = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${withFigures(svg)}</svg>`;
  const { fontFiles, defaultFontFamily } = fontFor(svg);
  if (page.includes("<tspan")) fontFiles.push(...figures().fontFiles);
  const image = await renderAsync(page, { font: { loadSystemFonts: false, fontFiles, defaultFontFamily } });
  return image.asPng();
}

const figures = () => fontFor("<text>0</text>");

/** Digits and Latin letters get their own typeface among Chinese words too, as on screen. */
function withFigures(svg: string): string {
  return svg.replace(/(?<=<text[^>]*>)[^<]+/g, (words) =>
    words.replace(/[!-~]+/g, (run) => `<tspan font-family="${figures().defaultFontFamily}">${run}</tspan>`),
  );
}
