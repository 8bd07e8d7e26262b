import type { FrameData } from "engine/assets/manifest";
import type { Art, Picture } from "./picture";
import type { Pixels } from "./png";
import { draw, type Drawn } from "./render";

const largest = 2048;
/** Keeps neighbours from bleeding into each other when a picture is drawn between pixels. */
const gap = 2;
/** Pictures above this area get a sheet of their own, so that backgrounds load apart from small things. */
const alone = 600 * 600;

export interface Sheets {
  sheets: Pixels[];
  frames: Record<string, FrameData>;
}

/** A picture that cannot be drawn, or not as its recipe says. */
export class PictureError extends Error {
  constructor(
    readonly path: string,
    message: string,
  ) {
    super(`picture "${path}": ${message}`);
  }
}

interface Entry {
  path: string;
  drawn: Drawn;
}

/** Draws all pictures of a bundle and lays them out on as few sheets as they need. */
export async function layOut(art: Art): Promise<Sheets> {
  const entries = await Promise.all(Object.entries(art).map(([path, picture]) => entryOf(path, picture)));
  const small: Entry[] = [];
  const pages: Entry[][] = [];
  for (const entry of entries) {
    const { width, height } = entry.drawn;
    if (width * height > alone) pages.push([entry]);
    else small.push(entry);
  }
  small.sort((a, b) => b.drawn.height - a.drawn.height || b.drawn.width - a.drawn.width);
  if (small.length > 0) pages.unshift(small);

  const result: Sheets = { sheets: [], frames: {} };
  for (const page of pages) {
    for (const { sheet, places } of shelves(page)) {
      const index = result.sheets.push(sheet) - 1;
      for (const { entry, x, y } of places) {
        const { width, height, trimX, trimY } = entry.drawn;
        const picture = art[entry.path]!;
        const frame: FrameData = {
          ...{ sheet: index, density: 1, x, y, width, height, trimX, trimY },
          ...{ rawWidth: picture.width, rawHeight: picture.height },
        };
        if (picture.border) frame.border = picture.border;
        result.frames[entry.path] = frame;
      }
    }
  }
  return result;
}

async function entryOf(path: string, picture: Picture): Promise<Entry> {
  const { width, height, border: [left, top, right, bottom] = [0, 0, 0, 0] } = picture;
  if (width > largest || height > largest) throw new PictureError(path, `larger than ${largest}`);
  if (left + right >= width || top + bottom >= height)
    throw new PictureError(path, "borders leave nothing to stretch");
  const drawn = await draw(picture).catch((error: Error) => {
    throw new PictureError(path, error.message);
  });
  return { path, drawn };
}

interface Place {
  entry: Entry;
  x: number;
  y: number;
}

/** Rows of pictures sorted by height waste little, and stay easy to look at. */
function shelves(entries: Entry[]): { sheet: Pixels; places: Place[] }[] {
  const area = entries.reduce((sum, { drawn }) => sum + (drawn.width + gap) * (drawn.height + gap), 0);
  const widest = Math.max(...entries.map(({ drawn }) => drawn.width));
  const square = entries.length > 1 ? Math.ceil(Math.sqrt(area * 1.1)) : 0;
  const width = Math.min(largest, Math.max(widest, square));
  const pages: Place[][] = [[]];
  let [x, y, row] = [0, 0, 0];
  for (const entry of entries) {
    const { drawn } = entry;
    if (x + drawn.width > width) [x, y, row] = [0, y + row + gap, 0];
    if (y + drawn.height > largest) {
      pages.push([]);
      [x, y, row] = [0, 0, 0];
    }
    pages.at(-1)!.push({ entry, x, y });
    x += drawn.width + gap;
    row = Math.max(row, drawn.height);
  }
  return pages.map((places) => ({ sheet: painted(width, places), places }));
}

function painted(width: number, places: Place[]): Pixels {
  const height = Math.max(...places.map(({ entry, y }) => y + entry.drawn.height));
  const data = new Uint8Array(width * height * 4);
  for (const { entry, x, y } of places) {
    const { drawn } = entry;
    const stride = drawn.width * 4;
    for (let line = 0; line < drawn.height; line++) {
      data.set(drawn.data.subarray(line * stride, (line + 1) * stride), ((y + line) * width + x) * 4);
    }
  }
  return { width, height, data };
}
