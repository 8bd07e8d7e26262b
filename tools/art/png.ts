import { promisify } from "node:util";
import { crc32, deflate } from "node:zlib";

/** 8-bit RGBA, rows from the top; colours not multiplied by alpha. */
export interface Pixels {
  width: number;
  height: number;
  data: Uint8Array;
}

export async function encodePng({ width, height, data }: Pixels): Promise<Buffer> {
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, 6, 0, 0, 0], 8); // 8 bits, RGBA, no interlace
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  // Flat drawings mostly pack best as they are, soft ones as differences.
  const rows = [filtered(width * 4, height, data, [0]), filtered(width * 4, height, data, [0, 1, 2])];
  const bodies = await Promise.all(rows.map((bytes) => promisify(deflate)(bytes, { level: 9, memLevel: 9 })));
  const body = bodies.reduce((best, other) => (other.length < best.length ? other : best));
  return Buffer.concat([signature, chunk("IHDR", head), chunk("IDAT", body), chunk("IEND", Buffer.alloc(0))]);
}

function chunk(type: string, body: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(type, "latin1"), body]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(body.length);
  const check = Buffer.alloc(4);
  check.writeUInt32BE(crc32(named));
  return Buffer.concat([length, named, check]);
}

/** Each row as it is (0), or as the difference from the pixel before (1) or the row above (2): whichever packs best. */
function filtered(stride: number, height: number, data: Uint8Array, filters: number[]): Uint8Array {
  const out = new Uint8Array((stride + 1) * height);
  const tries = filters.map((filter) => ({ filter, row: new Uint8Array(stride) }));
  for (let y = 0; y < height; y++) {
    const start = y * stride;
    let best = tries[0]!;
    let least = Infinity;
    for (const attempt of tries) {
      const { filter, row } = attempt;
      let sum = 0;
      for (let i = 0; i < stride; i++) {
        let before = 0;
        if (filter === 1 && i >= 4) before = data[start + i - 4]!;
        else if (filter === 2 && y > 0) before = data[start + i - stride]!;
        const value = (data[start + i]! - before) & 255;
        row[i] = value;
        sum += value < 128 ? value : 256 - value;
      }
      if (sum < least) {
        least = sum;
        best = attempt;
      }
    }
    out[y * (stride + 1)] = best.filter;
    out.set(best.row, y * (stride + 1) + 1);
  }
  return out;
}
