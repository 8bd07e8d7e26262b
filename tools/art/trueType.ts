/*
 * Reads and writes TrueType files as maps of tables, to unpack a WOFF file or cut a typeface down
 * to given letters. For the cut, the letters are looked up in the character map, the glyphs they
 * are composed of are added, and the outlines, their offsets and the map are built anew. Both ways
 * end in write, which lays out the directory, checksums and padding.
 */
import { inflateSync } from "node:zlib";

/** A TrueType file's tables, by their four letters. */
type Tables = Map<string, Buffer>;

/** Kept when most letters go: the rest orders and names glyphs that are no longer there. */
const NEEDED = ["OS/2", "cmap", "glyf", "head", "hhea", "hmtx", "loca", "maxp", "name", "post"];
/**
 * Version 3.0 of the post table, which has a header of 32 bytes and no names after it.
 */
const NO_GLYPH_NAMES = 0x00030000;

/** A WOFF file is a TrueType file with each table deflated. */
export function fromWoff(woff: Buffer): Buffer {
  return write(
    new Map(
      Array.from({ length: woff.readUInt16BE(12) }, (_, index) => {
        // The WOFF header takes 44 bytes and each directory entry 20: name, start, packed length,
        // full length, checksum.
        const entry = 44 + index * 20;
        const [start, packedLength, length] = [4, 8, 12].map((field) => woff.readUInt32BE(entry + field));
        const packed = woff.subarray(start!, start! + packedLength!);
        // A table that deflating did not shorten is stored as it is, with equal lengths, and must
        // not be inflated.
        return [nameAt(woff, entry), packedLength! < length! ? inflateSync(packed) : packed];
      }),
    ),
  );
}

/** The same typeface with these letters alone. Glyphs keep their numbers, since empty ones compress to nothing. */
export function withLetters(font: Buffer, letters: Iterable<string>): Buffer {
  const tables = read(font);
  // These are copies, because read gives views into the font and the writes below would otherwise
  // change the caller's buffer.
  const [head, hhea, hmtx, loca, glyf, post] = ["head", "hhea", "hmtx", "loca", "glyf", "post"].map((name) =>
    Buffer.from(tables.get(name)!),
  ) as [Buffer, Buffer, Buffer, Buffer, Buffer, Buffer];
  const glyphs = glyphsOf(tables.get("cmap")!, letters);
  const hasLongOffsets = head.readInt16BE(50) === 1;
  // Short offsets are stored halved, so a stored 50 means byte 100. The next glyph's offset marks
  // the end of an outline.
  const offsetOf = (glyph: number) =>
    hasLongOffsets ? loca.readUInt32BE(glyph * 4) : loca.readUInt16BE(glyph * 2) * 2;
  const outlineOf = (glyph: number) => glyf.subarray(offsetOf(glyph), offsetOf(glyph + 1));

  // Glyph 0 stands for what is missing. Parts of a composed glyph join the list while it is gone through.
  const kept = new Set([0, ...glyphs.values()]);
  // A Set's loop also visits what is added during it, so parts of parts are found too, and a glyph
  // already kept is not visited again.
  for (const glyph of kept) for (const part of partsOf(outlineOf(glyph))) kept.add(part);
  const outlines: Buffer[] = [];
  // One offset more than there are glyphs, since the last one marks the end; the first stays 0.
  const offsets = Buffer.alloc((tables.get("maxp")!.readUInt16BE(4) + 1) * 4);
  let end = 0;
  for (let glyph = 0; glyph * 4 + 4 < offsets.length; glyph++) {
    const outline = kept.has(glyph) ? padded(outlineOf(glyph)) : Buffer.alloc(0);
    outlines.push(outline);
    offsets.writeUInt32BE((end += outline.length), glyph * 4 + 4);
    // Only glyphs below the count in hhea have a full entry of 4 bytes, advance and side bearing.
    // Zeroing those of dropped glyphs keeps the table's length and helps it compress.
    if (!kept.has(glyph) && glyph < hhea.readUInt16BE(34)) hmtx.fill(0, glyph * 4, glyph * 4 + 4);
  }
  // Marks the offsets as long, as they were just written. The old format was read before, so
  // offsetOf was not misled.
  head.writeInt16BE(1, 50);
  post.writeUInt32BE(NO_GLYPH_NAMES, 0);
  const changed = { head, hmtx, loca: offsets, glyf: Buffer.concat(outlines), post: post.subarray(0, 32) };
  for (const [name, table] of Object.entries({ ...changed, cmap: characterMap(glyphs) }))
    tables.set(name, table);
  return write(new Map([...tables].filter(([name]) => NEEDED.includes(name))));
}

function read(font: Buffer): Tables {
  return new Map(
    Array.from({ length: font.readUInt16BE(4) }, (_, index) => {
      const entry = 12 + index * 16;
      const start = font.readUInt32BE(entry + 8);
      return [nameAt(font, entry), font.subarray(start, start + font.readUInt32BE(entry + 12))];
    }),
  );
}

/**
 * Expects at least one table. Directory entries are sorted by name, and the contents follow in the
 * same order.
 */
function write(tables: Tables): Buffer {
  const power = 2 ** Math.floor(Math.log2(tables.size));
  const directory = Buffer.alloc(12 + tables.size * 16);
  directory.writeUInt32BE(0x00010000);
  // Fields for a binary search of the directory: 10 tables give 10, 128, 3 and 32, as 8 is the
  // largest power of two within 10.
  [tables.size, power * 16, Math.log2(power), (tables.size - power) * 16].forEach((value, index) =>
    directory.writeUInt16BE(value, 4 + index * 2),
  );
  const parts = [directory];
  let entry = 12;
  let offset = directory.length;
  for (const [name, table] of [...tables].toSorted(([a], [b]) => (a < b ? -1 : 1))) {
    const content = padded(table);
    directory.write(name, entry, "latin1");
    // The checksum covers the padding, but the length is that of the table without it.
    [sumOf(content), offset, table.length].forEach((value, index) =>
      directory.writeUInt32BE(value, entry + 4 + index * 4),
    );
    parts.push(content);
    entry += 16;
    offset += content.length;
  }
  return Buffer.concat(parts);
}

const nameAt = (file: Buffer, at: number) => file.toString("latin1", at, at + 4);

/**
 * Fills up to a multiple of 4, which sumOf needs to read whole words: 10 bytes get 2 more, 12 get
 * none.
 */
const padded = (table: Buffer) => Buffer.concat([table, Buffer.alloc(-table.length & 3)]);

function sumOf(table: Buffer): number {
  let sum = 0;
  for (let at = 0; at < table.length; at += 4) sum = (sum + table.readUInt32BE(at)) >>> 0;
  return sum;
}

/** The glyph of each letter's code, in the order of the codes. Letters that the typeface lacks are left out. */
function glyphsOf(cmap: Buffer, letters: Iterable<string>): Map<number, number> {
  const starts = Array.from({ length: cmap.readUInt16BE(2) }, (_, index) => cmap.readUInt32BE(8 + index * 8));
  const start = starts.find((offset) => cmap.readUInt16BE(offset) === 4);
  if (start === undefined) throw new Error("The typeface has no character map of format 4");
  // Twice the number of segments, which is the length in bytes of each of the four columns: last
  // code, first code, shift and range.
  const twice = cmap.readUInt16BE(start + 6);
  // Two bytes of padding follow the first column, hence the extra 2 for the others. With 4
  // segments, column 1 begins at 14 + 8 + 2 = 24.
  const field = (column: number, segment: number) =>
    start + 14 + column * twice + (column && 2) + segment * 2;
  const glyphOf = (code: number) => {
    let segment = 0;
    // Segments are sorted by last code and the final one ends at 0xffff, so the search stops for
    // any code let through below.
    while (cmap.readUInt16BE(field(0, segment)) < code) segment++;
    const first = cmap.readUInt16BE(field(1, segment));
    if (code < first) return 0;
    const shift = cmap.readUInt16BE(field(2, segment));
    const range = cmap.readUInt16BE(field(3, segment));
    if (!range) return (code + shift) & 0xffff;
    // The range counts bytes from its own place in the table, not from the table's start. A glyph
    // of 0 means missing and takes no shift.
    const glyph = cmap.readUInt16BE(field(3, segment) + range + (code - first) * 2);
    return glyph && (glyph + shift) & 0xffff;
  };
  const codes = [...new Set([...letters].map((letter) => letter.codePointAt(0)!))];
  return new Map(
    codes
      .filter((code) => code < 0xffff)
      .toSorted((a, b) => a - b)
      .map((code): [number, number] => [code, glyphOf(code)])
      .filter(([, glyph]) => glyph),
  );
}

/** In format 4, with a segment for each letter and the one that ends the list. */
function characterMap(glyphs: Map<number, number>): Buffer {
  // Needs the glyphs in ascending order of code, as glyphsOf gives them, because readers search
  // the segments in order.
  const segments = [...glyphs, [0xffff, 0] as const];
  const count = segments.length;
  const power = 2 ** Math.floor(Math.log2(count));
  const codes = segments.map(([code]) => code);
  // The shift is added to the code modulo 65536: code 65 for glyph 5 stores 65476, and 65 + 65476
  // wraps to 5. The closing segment gets 1, which leads to glyph 0.
  const shifts = segments.map(([code, glyph]) => (glyph - code) & 0xffff);
  const search = [count * 2, power * 2, Math.log2(power), (count - power) * 2];
  // First the cmap header with one Unicode table for Windows, starting at byte 12, then that
  // table: lengths and search fields, last codes, padding, first codes, shifts and empty ranges.
  const words = [
    ...[0, 1, 3, 1, 0, 12],
    ...[4, 16 + count * 8, 0, ...search, ...codes, 0, ...codes, ...shifts, ...codes.map(() => 0)],
  ];
  const table = Buffer.alloc(words.length * 2);
  words.forEach((word, index) => table.writeUInt16BE(word, index * 2));
  return table;
}

/** The glyphs that a composed one is made of. */
function partsOf(outline: Buffer): number[] {
  const parts: number[] = [];
  // A negative contour count marks a composed glyph; an empty outline has no count to read.
  if (!outline.length || outline.readInt16BE(0) >= 0) return parts;
  for (let at = 10, flags = 0x20; flags & 0x20;) {
    flags = outline.readUInt16BE(at);
    parts.push(outline.readUInt16BE(at + 2));
    // Steps over a part's scale: one number, two, or a matrix of four, at 2 bytes each. Flag 0x01
    // doubles the offsets to 4 bytes, and 0x20 says that another part follows.
    const scale = flags & 0x08 ? 2 : flags & 0x40 ? 4 : flags & 0x80 ? 8 : 0;
    at += 4 + (flags & 0x01 ? 4 : 2) + scale;
  }
  return parts;
}
