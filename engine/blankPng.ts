import type { Size } from "./core/geometry";

/** A transparent PNG file: what a host without pixels exports. Needs Node. */
export async function blankPng({ width, height }: Size): Promise<Uint8Array<ArrayBuffer>> {
  const { crc32, deflateSync } = await import("node:zlib");
  const word = (value: number) => Buffer.from([value >>> 24, value >>> 16, value >>> 8, value]);
  const chunk = (name: string, ...data: Buffer[]) => {
    const body = Buffer.concat([Buffer.from(name), ...data]);
    return [word(body.length - name.length), body, word(crc32(body))];
  };
  // 8-bit RGBA; each row begins with the byte that names its filter.
  const file = Buffer.concat([
    Buffer.from("\x89PNG\r\n\x1a\n", "latin1"),
    ...chunk("IHDR", word(width), word(height), Buffer.from([8, 6, 0, 0, 0])),
    ...chunk("IDAT", deflateSync(Buffer.alloc((width * 4 + 1) * height))),
    ...chunk("IEND"),
  ]);
  return new Uint8Array(file);
}
