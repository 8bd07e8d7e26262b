import type { Rect } from "../../core/geometry";

/** A part of the skeleton's picture, in pixels from the upper left. */
export interface Region extends Rect {
  /** Lies in the picture turned by 90 degrees clockwise. */
  turned: boolean;
}

const line = /^(.+?)\s*=\s*(\d+) (\d+) (\d+) (\d+)( turned)?$/;

/**
 * One region a line, as it lies in the picture: `head = 0 0 120 90`, `tail = 120 0 40 200 turned` (x, y, width,
 * height). Empty lines and those that begin with # say nothing.
 */
export function readAtlas(text: string): Map<string, Region> {
  const regions = new Map<string, Region>();
  for (const [index, raw] of text.split(/\r?\n/).entries()) {
    const content = raw.trim();
    if (!content || content.startsWith("#")) continue;
    const found = line.exec(content);
    if (!found) throw new Error(`atlas line ${index + 1} is no region: ${content}`);
    const [x, y, width, height] = found.slice(2, 6).map(Number) as [number, number, number, number];
    regions.set(found[1]!, { x, y, width, height, turned: !!found[6] });
  }
  return regions;
}

export function writeAtlas(regions: Iterable<readonly [name: string, region: Region]>): string {
  return [...regions]
    .map(([name, { x, y, width, height, turned }]) => {
      return `${name} = ${x} ${y} ${width} ${height}${turned ? " turned" : ""}\n`;
    })
    .join("");
}
