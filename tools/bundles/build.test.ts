import { mkdir, mkdtemp, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, expect, test } from "vitest";
import { encodePng } from "../art/png";
import { buildBundle } from "./build";

let folder: string;

beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), "bundle-"));
  await mkdir(join(folder, "Texture"));
});
afterEach(() => rm(folder, { recursive: true }));

const recipe = (width: number) =>
  `export default {
    "Texture/star": { width: ${width}, height: 20, svg: '<rect width="9" height="9"/>', border: [2, 2, 2, 2] },
  };`;

test("a picture file takes the place of its recipe, and a changed source is seen by the next build", async () => {
  await writeFile(join(folder, "art.ts"), recipe(20));
  await writeFile(join(folder, "Texture", "data.json"), "{}");
  const first = (await buildBundle(folder, "Test")).manifest;
  expect(first.frames["Texture/star"]).toMatchObject({ rawWidth: 20, rawHeight: 20 });
  expect(first.files["Texture/data"]).toEqual({ url: join(folder, "Texture", "data.json"), type: "json" });
  expect((await buildBundle(folder, "Test")).manifest).toEqual(first);

  await writeFile(join(folder, "art.ts"), recipe(300));
  const second = (await buildBundle(folder, "Test")).manifest;
  expect(second.frames["Texture/star"]!.rawWidth).toBe(300);

  const png = await encodePng({ width: 64, height: 48, data: new Uint8Array(64 * 48 * 4).fill(200) });
  await writeFile(join(folder, "Texture", "star.png"), png);
  const third = (await buildBundle(folder, "Test")).manifest;
  expect(third.frames["Texture/star"]).toMatchObject({ rawWidth: 64, rawHeight: 48, border: [2, 2, 2, 2] });
});

test("a broken recipe is reported with its file and line", async () => {
  await writeFile(join(folder, "art.ts"), `\n\nthrow new Error("no such colour");`);
  await expect(buildBundle(folder, "Test")).rejects.toThrow(/art\.ts:\d+: no such colour/);
  await writeFile(join(folder, "art.ts"), recipe(3));
  await expect(buildBundle(folder, "Test")).rejects.toThrow(/art\.ts:2: picture "Texture\/star"/);
});
