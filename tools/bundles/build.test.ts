/*
 * Runs the whole path from a bundle's folder to its manifest on small bundles written for each
 * test. A test writes files under a temporary client folder, and build finds the bundle there,
 * reads its contents and draws them. Checks look at the manifest and its faults, and for sound
 * also at the bytes on disk. Each test gets a fresh folder, which is removed afterwards.
 */
import { mkdir, mkdtemp, readFile, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { encodePng } from "../art/png";
import { buildBundle } from "./build";
import { contentsOf } from "./contents";
import { bundleFolder } from "./folders.mjs";

vi.setConfig({ testTimeout: 30_000 });

let client: string;

beforeEach(async () => {
  client = await mkdtemp(join(tmpdir(), "bundle-"));
});
afterEach(() => rm(client, { recursive: true }));

/**
 * Paths are relative to games/Test. Since "games" is a grouping folder, the bundle is called Test.
 * A second call overwrites only the files it is given, so a test can change one source and keep
 * the rest.
 */
async function write(files: Record<string, string | Buffer>): Promise<void> {
  for (const [path, content] of Object.entries(files)) {
    const file = join(client, "games/Test", path);
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, content);
  }
}

/**
 * Reads the folder anew on each call, so it sees what was written since the last one. A member's
 * name leads to its family's folder.
 */
const build = async (name = "Test") => buildBundle(await contentsOf(bundleFolder(name, client), name));

/**
 * A width given as a string goes into the code as it is, so "width" becomes the imported constant.
 * The path stands on the second line of the text, which the faults expected below count on.
 */
const art = (name: string, width: number | string) =>
  `export default {
    "Texture/${name}": { width: ${width}, height: 20, svg: '<rect width="9" height="9"/>', border: [2, 2, 2, 2] },
  };`;

test("a changed source draws only its own recipe file anew, and a picture file replaces its recipe", async () => {
  await write({
    "art.ts": `import { width } from "./sizes"; ${art("star", "width")}`,
    "sizes.ts": "export const width = 20;",
    "Sky/moon.art.ts": art("moon", 40),
  });
  const first = (await build()).manifest;
  expect(first.frames["Texture/star"]).toMatchObject({ rawWidth: 20, rawHeight: 20 });

  await write({ "sizes.ts": "export const width = 30;" });
  const second = (await build()).manifest;
  expect(second.frames["Texture/star"]!.rawWidth).toBe(30);
  // The star's sheets depend on sizes.ts and must be new. The one sheet that both builds share is
  // the moon's, as its recipe file does not import sizes.ts.
  expect(second.sheets.filter((sheet) => first.sheets.includes(sheet))).toEqual([
    second.sheets[second.frames["Texture/moon"]!.sheet],
  ]);

  const data = new Uint8Array(64 * 48 * 4).fill(200);
  // The PNG itself says nothing of a border: the expected one comes from the recipe it replaces.
  await write({ "Texture/star.png": await encodePng({ width: 64, height: 48, data }) });
  const third = (await build()).manifest;
  expect(third.frames["Texture/star"]).toMatchObject({ rawWidth: 64, rawHeight: 48, border: [2, 2, 2, 2] });
});

test.each([
  ["throws", `\n\nthrow new Error("no such colour");`, /bad\.art\.ts:3: no such colour/],
  ["does not parse", "export default {", /bad\.art\.ts:1: /],
  ["cannot be drawn", art("moon", 3), /bad\.art\.ts: picture "Texture\/moon"/],
  ["repeats a path", art("star", 20), /bad\.art\.ts:2: "Texture\/star" is also in .*\/art\.ts:2/],
])("a recipe file that %s is named, and the rest of the bundle stands", async (_, code, fault) => {
  await write({ "art.ts": art("star", 20), "bad.art.ts": code });
  const { manifest, faults } = await build();
  expect(faults).toEqual([expect.stringMatching(fault)]);
  expect(Object.keys(manifest.frames)).toEqual(["Texture/star"]);
});

test("the members of a family are made from the recipe files that export a function", async () => {
  await write({
    "bundle.json": `{ "members": { "Test_30": [], "Test_40": [] } }`,
    "art.ts": art("star", 20),
    "skin.art.ts": `export default (name) => ({ back: { width: +name.slice(5), height: 9, svg: "" } });`,
  });
  expect(Object.keys((await build()).manifest.frames)).toEqual(["Texture/star"]);
  // "Test_40".slice(5) is "40", hence the width. The star is absent because art.ts exports an
  // object, not a function.
  expect((await build("Test_40")).manifest.frames).toEqual({
    back: expect.objectContaining({ rawWidth: 40 }),
  });
});

test("sounds become MP3; blocks, scripts, tests and settings are no assets", async () => {
  const others = ["Blocks/row.tsx", "Scripts/rows.tsx", "Prefab/View.test.tsx", "Prefab/View.moments.tsx"];
  await write({
    ...Object.fromEntries([...others, "Prefab/View.tsx"].map((path) => [path, ""])),
    "bundle.json": "{}",
    "Data/table.json": "{}",
    "sounds.ts": `export default { "Sound/beep": { voices: [{ pitch: 440, length: 0.5 }] } };`,
  });
  const contents = await contentsOf(bundleFolder("Test", client), "Test");
  const { files, sounds } = (await buildBundle(contents)).manifest;
  expect([Object.keys(contents.prefabs), Object.keys(files)]).toEqual([["Prefab/View"], ["Data/table"]]);
  expect(sounds["Sound/beep"]!.seconds).toBe(0.5);
  const bytes = await readFile(sounds["Sound/beep"]!.url);
  // The shift drops the lower five of sixteen bits: 0xfffb, for example, gives 0x7ff.
  expect(bytes.readUInt16BE(0) >> 5, "the eleven set bits that begin a frame").toBe(0x7ff);
});
