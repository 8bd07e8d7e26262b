import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import { cacheFolder } from "../bundles/cache";
import { fromWoff } from "./trueType";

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
    fromWoff(readFileSync(require.resolve(`@fontsource/${file}-400-normal.woff`)));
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
    writeFileSync(draft, fromWoff(woff));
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
