import { loaded, SpriteFrame, type Size } from "engine";

/** How much of a pixel is covered, 0 to 1. */
type Coverage = (x: number, y: number) => number;

/**
 * Pictures drawn in memory. The same one asked for again is the same frame; who shows a large one `hold`s it, so
 * that it goes with the last node that needs it.
 */
export class TextureGenerator {
  static createRect(color = 0xffffff, width = 1, height = width): SpriteFrame {
    return generate("rect", color, { width, height }, () => 1);
  }

  /** Can be stretched into a capsule. */
  static createCircle(radius: number, color = 0xffffff, antialias = true): SpriteFrame | null {
    if (!(radius > 0)) return null;
    const side = Math.ceil(2 * radius) + (antialias ? 2 : 0);
    const middle = Math.floor(side / 2);
    const frame = generate(`circle ${radius}`, color, { width: side, height: side }, (x, y) =>
      covered(Math.hypot(x + 0.5 - middle, y + 0.5 - middle) - radius, antialias),
    );
    frame.border = [middle, middle, middle, middle];
    return frame;
  }

  static createCircleRect(radius: number, color = 0xffffff, size: Size): SpriteFrame | null {
    const [width, height] = [Math.ceil(size.width), Math.ceil(size.height)];
    if (!(radius > 0 && width > 0 && height > 0)) return null;
    const r = Math.min(radius, Math.min(width, height) / 2);
    // The nearest point of the inner rectangle that the corners' centres span; 0 within its reach.
    const beyond = (at: number, length: number) => {
      if (at < r) return r - at - 0.5;
      return at >= length - r ? at + 0.5 - (length - r) : 0;
    };
    return generate(`round ${r}`, color, { width, height }, (x, y) => {
      const [across, up] = [beyond(x, width), beyond(y, height)];
      return across && up ? covered(Math.hypot(across, up) - r, true) : 1;
    });
  }

  /** One period of a dash and the gap after it, to be tiled. */
  static createDashedTexture(color = 0xffffff, length = 8, height = 2, gap = 4): SpriteFrame | null {
    if (!(length > 0 && height > 0)) return null;
    const dash = Math.ceil(length);
    const size = { width: dash + Math.max(0, Math.ceil(gap)), height: Math.ceil(height) };
    return generate(`dash ${dash}`, color, size, (x) => (x < dash ? 1 : 0));
  }
}

/** A pixel's coverage, 0 to 1, by its distance from the edge; outside is positive. */
function covered(distance: number, antialias: boolean): number {
  if (distance <= 0) return 1;
  return antialias ? Math.max(0, 1 - distance) : 0;
}

function generate(shape: string, color: number, { width, height }: Size, coverage: Coverage): SpriteFrame {
  const address = `generated ${shape} ${width}x${height} ${color.toString(16)}`;
  const present = loaded.get(address);
  if (present instanceof SpriteFrame) return present;
  const pixels = new Uint8Array(4 * width * height);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const alpha = Math.floor(255 * coverage(x, y));
      pixels.set([color >> 16, (color >> 8) & 255, color & 255, alpha], 4 * (y * width + x));
    }
  }
  const frame = SpriteFrame.fromPixels(address, pixels, { width, height });
  loaded.set(address, frame);
  return frame;
}
