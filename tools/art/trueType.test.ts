/*
 * Renders the same text with a whole font and with its reduced copy and compares the pixels, so a
 * wrong outline, width or letter mapping shows up as a difference.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { renderAsync } from "@resvg/resvg-js";
import { expect, onTestFinished, test } from "vitest";
import { family, wholeFonts } from "./font";
import { withLetters } from "./trueType";

test("a typeface of some letters draws them as the whole one does, and no others", async () => {
  const folder = mkdtempSync(join(tmpdir(), "font-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const { round } = wholeFonts();
  // Each font gets its own file and system fonts stay off, so no installed typeface can fill in
  // for a missing letter.
  const drawer = (name: string, font: Buffer) => {
    writeFileSync(join(folder, name), font);
    const fonts = { loadSystemFonts: false, fontFiles: [join(folder, name)], defaultFontFamily: family };
    return async (text: string) => {
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="50"><text y="40" font-size="40">${text}</text></svg>`;
      return Buffer.from((await renderAsync(svg, { font: fonts })).pixels);
    };
  };
  const few = withLetters(round, "闪电狐，开始，é");
  const [drawWhole, drawFew] = [drawer("whole.ttf", round), drawer("few.ttf", few)];
  expect(few.length).toBeLessThan(round.length / 10);
  expect((await drawFew("狐电闪，始é")).equals(await drawWhole("狐电闪，始é"))).toBe(true);
  // Neither letter was kept, so both fall back to the same glyph 0 and look alike.
  expect((await drawFew("猫")).equals(await drawFew("狗"))).toBe(true);
});
