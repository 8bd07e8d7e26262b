import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import { inflateSync } from "node:zlib";
import { cacheFolder } from "../bundles/cache";

export const family = "ZCOOL KuaiLe";

const require = createRequire(import.meta.url);
const folder = join(cacheFolder, "font");
let parts: { name: string; ranges: [number, number][] }[] | undefined;

/**
 * Digits and Latin letters get their own typeface, as on screen. The round one comes in some hundred parts by
 * character; the renderer gets those that the picture's texts need, and falls back on them for what the first lacks.
 */
export function fontFor(svg: string): { fontFiles: string[]; defaultFontFamily: string } {
  const words = [...svg.matchAll(/<text[^>]*>([^<]*)</g)].map(([, text]) => text).join("");
  const filesFor = (text: string) => [...new Set([...text].map(fileWith))];
  if (!/[!-~]/.test(words)) return { fontFiles: filesFor(words), defaultFontFamily: family };
  return {
    fontFiles: [trueType("lilita-one", "latin"), ...filesFor(words.replace(/[ -~]/g, ""))],
    defaultFontFamily: "Lilita One",
  };
}

/** Each typeface of titles as one TrueType file, for hosts that take no parts. */
export function wholeFonts(): { round: Buffer; figures: Buffer } {
  const whole = (file: string) =>
    unpacked(readFileSync(require.resolve(`@fontsource/${file}-400-normal.woff`)));
  return {
    round: whole("zcool-kuaile/files/zcool-kuaile-chinese-simplified"),
    figures: whole("lilita-one/files/lilita-one-latin"),
  };
}

function fileWith(char: string): string {
  parts ??= readParts();
  const code = char.codePointAt(0)!;
  const part = parts.find(({ ranges }) => ranges.some(([from, to]) => code >= from && code <= to));
  if (!part) throw new Error(`The picture font has no character ${JSON.stringify(char)}`);
  return trueType("zcool-kuaile", part.name);
}

function trueType(face: string, part: string): string {
  const file = join(folder, `${face}-${part}.ttf`);
  if (!existsSync(file)) {
    mkdirSync(folder, { recursive: true });
    const woff = readFileSync(require.resolve(`@fontsource/${face}/files/${face}-${part}-400-normal.woff`));
    const draft = `${file}.${process.pid}`;
    writeFileSync(draft, unpacked(woff));
    renameSync(draft, file);
  }
  return file;
}

function readParts() {
  const file = require.resolve("@fontsource/zcool-kuaile/unicode.json");
  const ranges = JSON.parse(readFileSync(file, "utf8")) as Record<string, string>;
  return Object.entries(ranges).map(([name, list]) => ({
    name: name.replace(/[[\]]/g, ""),
    ranges: list.split(",").map((range): [number, number] => {
      const [from, to] = range.trim().slice(2).split("-");
      return [parseInt(from!, 16), parseInt(to ?? from!, 16)];
    }),
  }));
}

/** A WOFF file is a TrueType file with each table deflated. */
function unpacked(woff: Buffer): Buffer {
  const count = woff.readUInt16BE(12);
  const head = Buffer.alloc(12 + count * 16);
  head.writeUInt32BE(woff.readUInt32BE(4), 0);
  head.writeUInt16BE(count, 4);
  const power = 2 ** Math.floor(Math.log2(count));
  head.writeUInt16BE(power * 16, 6);
  head.writeUInt16BE(Math.log2(power), 8);
  head.writeUInt16BE((count - power) * 16, 10);
  const tables: Buffer[] = [head];
  let offset = head.length;
  for (let i = 0; i < count; i++) {
    const entry = 44 + i * 20;
    const start = woff.readUInt32BE(entry + 4);
    const packedLength = woff.readUInt32BE(entry + 8);
    const length = woff.readUInt32BE(entry + 12);
    const packed = woff.subarray(start, start + packedLength);
    const table = packedLength < length ? inflateSync(packed) : packed;
    const at = 12 + i * 16;
    woff.copy(head, at, entry, entry + 4);
    head.writeUInt32BE(woff.readUInt32BE(entry + 16), at + 4);
    head.writeUInt32BE(offset, at + 8);
    head.writeUInt32BE(length, at + 12);
    const padded = Buffer.alloc((length + 3) & ~3);
    table.copy(padded);
    tables.push(padded);
    offset += padded.length;
  }
  return Buffer.concat(tables);
}
