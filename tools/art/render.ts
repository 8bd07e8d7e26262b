import { renderAsync } from "@resvg/resvg-js";
import { deflateRawSync, inflateRawSync } from "node:zlib";
import { deserialize, serialize } from "node:v8";
import { cached } from "../bundles/cache";
import { fontFor } from "./font";
import type { Picture } from "./picture";
import type { Pixels } from "./png";

/** A drawn picture without its transparent margins, and where it lay within them. */
export interface Drawn extends Pixels {
  trimX: number;
  trimY: number;
}

/** Draws a picture, or takes it from the cache when it was drawn before. */
export async function draw(picture: Picture): Promise<Drawn> {
  const { width, height, svg } = picture;
  const trim = !picture.border;
  const font = fontFor(svg);
  const bytes = await cached("pictures", [width, height, trim, svg, font.defaultFontFamily], async () => {
    const page = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${svg}</svg>`;
    const image = await renderAsync(page, { font: { loadSystemFonts: false, ...font } });
    const whole = { width: image.width, height: image.height, data: plainColors(image.pixels) };
    // A stretched picture keeps its margins, or its borders would be measured from the wrong place.
    const drawn = trim ? trimmed(whole) : { ...whole, trimX: 0, trimY: 0 };
    return deflateRawSync(serialize(drawn), { level: 1 });
  });
  return deserialize(inflateRawSync(bytes)) as Drawn;
}

/** The renderer gives colours multiplied by alpha; files hold them plain. */
function plainColors(pixels: Uint8Array): Uint8Array {
  const data = new Uint8Array(pixels);
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let c = i; c < i + 3; c++) data[c] = Math.min(255, Math.round((data[c]! * 255) / alpha));
  }
  return data;
}

export function trimmed({ width, height, data }: Pixels): Drawn {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (data[(y * width + x) * 4 + 3] === 0) continue;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = y + 1;
    }
  }
  if (right === 0) return { width: 1, height: 1, data: new Uint8Array(4), trimX: 0, trimY: 0 };
  const [inWidth, inHeight] = [right - left, bottom - top];
  const inside = new Uint8Array(inWidth * inHeight * 4);
  for (let y = 0; y < inHeight; y++) {
    const start = ((y + top) * width + left) * 4;
    inside.set(data.subarray(start, start + inWidth * 4), y * inWidth * 4);
  }
  return { width: inWidth, height: inHeight, data: inside, trimX: left, trimY: top };
}
