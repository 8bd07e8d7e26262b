/*
 * Gathers the recipes of a bundle's art, lays their pictures out in rows with path and size below,
 * and stores the sheet as a PNG. The layout is a single SVG string, rendered only once it is
 * complete. Faults in the bundle are logged and do not stop the sheet.
 */
import { renderAsync } from "@resvg/resvg-js";
import { store } from "../bundles/cache";
import { contentsOf } from "../bundles/contents";
import { bundleFolder } from "../bundles/folders.mjs";
import { fontFor } from "./font";
import type { Art } from "./picture";

const pageWidth = 1500;
const largest = 320;

/** `wanted` is a bundle, or "Common/levels" for its recipe files with that word in their path. */
export async function writeContactSheet(wanted: string, out: string): Promise<void> {
  const [bundle = "", word = ""] = wanted.split("/");
  const folder = bundleFolder(bundle);
  const { art, faults } = await contentsOf(folder, bundle);
  for (const fault of faults) console.error(fault);
  // The folder is cut off first, so that its own name cannot match. Without a word, `includes("")`
  // keeps every file.
  const files = art.filter(({ file }) => file.slice(folder.length).includes(word));
  const svg = contactSheet(Object.fromEntries(files.flatMap(({ recipes }) => Object.entries(recipes))));
  const image = await renderAsync(svg, { font: { loadSystemFonts: false, ...fontFor(svg) } });
  await store(out, image.asPng());
}

/** Pictures in their true size, save for those larger than a cell. */
function contactSheet(art: Art): string {
  let [x, y, row] = [20, 20, 0];
  let body = "";
  for (const [path, { width, height, svg }] of Object.entries(art)) {
    // Shrinks but never enlarges: 640x320 is drawn at half size, 100x50 stays as it is.
    const scale = Math.min(1, largest / Math.max(width, height));
    // A long path can be wider than its picture, so the wider of the two sets the cell.
    const cell = Math.max(width * scale, path.length * 8.5) + 24;
    if (x + cell > pageWidth) [x, y, row] = [20, y + row, 0];
    const size = `${width}x${height}`;
    body += `<svg x="${x}" y="${y}" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">${svg}</svg>
<text x="${x}" y="${y + height * scale + 18}" font-size="15" fill="#333">${path}</text>
<text x="${x}" y="${y + height * scale + 33}" font-size="12" fill="#777">${size}</text>`;
    x += cell;
    // The tallest cell sets the row's height; 52 leaves room for both captions, the lower of which
    // sits at 33.
    row = Math.max(row, height * scale + 52);
  }
  const height = y + row;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${pageWidth}" height="${height}">
<rect width="${pageWidth}" height="${height}" fill="#cfe3ea"/>${body}</svg>`;
}
