/*
 * Runs TableSkins with the real loading and unpacking code on a platform put together here: files
 * lie in a UserFiles, and downloads come from `online`. A test puts archives there, names them as
 * scenes with `offer`, loads a skin and looks at what is worn, what was fetched and what is
 * stored. Storage, files and the list of fetched addresses start afresh for each test; `online`
 * does not, so each test sets the entries it needs.
 */
import { strToU8, zipSync, type Zippable } from "fflate";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { installBundles, storage } from "engine";
import "engine/testing";
import { aliLogger } from "client/FirstScene/scripts/AliLogger";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { UserFiles } from "client/Scripts/MiniPlatform/web/UserFiles";
import { ConfigStore, type ConfigInfo } from "client/Scripts/Store/ConfigStore";
import { standIn } from "client/standIn";
import { GameSceneAssetKey, TableSkins } from "./GameSceneUtil";

/**
 * A font with one glyph: "7" at x 10 and y 0 of the sheet, 20 wide and 40 high.
 */
const glyphs = strToU8(JSON.stringify({ fontSize: 30, glyphs: { 7: [10, 0, 20, 40] } }));

/**
 * Zips one file for each asset key; a picture holds only its key as text. Null leaves the config
 * out. Entries in `more` replace the font tables, but the pictures and a given config are written
 * later and win over it.
 */
function archive(config: object | null, more: Zippable = {}): Uint8Array<ArrayBuffer> {
  const entries: Zippable = { "font_left_card.json": glyphs, "font_player_card.json": glyphs, ...more };
  for (const key of Object.values(GameSceneAssetKey)) {
    if (key !== "config") entries[`${key}.png`] = strToU8(key);
    else if (config) entries["config.json"] = strToU8(JSON.stringify(config));
  }
  return zipSync(entries) as Uint8Array<ArrayBuffer>;
}

/** What lies on the content server, and how long it takes to come. */
const online: Record<string, { content: Uint8Array<ArrayBuffer>; ms?: number }> = {};
/**
 * Addresses in the order they were asked for, including those that are not found.
 */
let fetched: string[] = [];
let files: UserFiles;

/**
 * A second call within a test plays a changed configuration.
 */
function offer(scenes: Record<number, { name_en: string; zip: string }>): void {
  ConfigStore.init({ scenes } as unknown as Partial<ConfigInfo>);
}

beforeEach(() => {
  storage.clear();
  fetched = [];
  files = new UserFiles(() => "player");
  // The bundle is empty, so the default skin has its name and look but no pictures, and each
  // missing one is reported to the muted logger.
  const manifest = async () => ({ name: "Common", sheets: [], frames: {}, sounds: {}, files: {} });
  installBundles({ Common: { manifest, prefabs: {} } });
  vi.spyOn(aliLogger, "log").mockReturnValue();
  standIn(platform, {
    getUserDataPath: () => "/user-data",
    getFileNameFromPath: (path) => path.split("/").at(-1)!,
    access: (path) => files.exists(path),
    makeDir: (path) => files.makeFolder(path),
    readDir: (path) => files.list(path),
    rmdirSync: (path) => void files.remove(path),
    readFile: (path) => files.readText(path),
    unzip: (from, to) => files.unzip(from, to),
    async downloadFile(url) {
      fetched.push(url);
      const found = online[url];
      if (!found) return null;
      // Even 0 ms goes through a timer, so under fake timers nothing arrives until they are
      // advanced.
      await new Promise((resolve) => setTimeout(resolve, found.ms ?? 0));
      const tempFilePath = `/user-data/temp_download/${url}`;
      files.write(tempFilePath, found.content);
      return { statusCode: 200, tempFilePath };
    },
  });
});

test("a skin is downloaded once, and again when its address changes or a file is lost", async () => {
  // Both addresses hold the same archive, so only the address can cause the last download.
  online["1.zip"] = online["2.zip"] = {
    content: archive({ nickname_color: "#ff8800", nickname_shadow: { color: "#102030", offsetX: 3 } }),
  };
  offer({ 4002: { name_en: "beach", zip: "1.zip" } });
  const skins = new TableSkins();
  await skins.load(4002);
  await skins.load(4002);
  expect(skins.getSpriteFrame(GameSceneAssetKey.Background)).toBeDefined();
  const seven = skins.getFont(GameSceneAssetKey.FontLeftCard)?.frames.get("7");
  expect(seven?.data).toMatchObject({ x: 10, y: 0, width: 20, height: 40 });
  expect([skins.nicknameColor, skins.nickNameShadow, skins.directionRotateSpeed]).toEqual([
    0xff8800,
    { color: 0x102030, x: 3, y: 0, blur: 0 },
    90,
  ]);

  // A new TableSkins has no current scene and must go to the files. They are complete and the
  // stored address matches, so nothing is fetched.
  await new TableSkins().load(4002);
  expect(fetched).toEqual(["1.zip"]);
  // One lost picture is enough to fetch the whole archive again.
  files.remove("/user-data/game_scene/beach/back.png");
  await new TableSkins().load(4002);
  offer({ 4002: { name_en: "beach", zip: "2.zip" } });
  await new TableSkins().load(4002);
  expect(fetched).toEqual(["1.zip", "1.zip", "2.zip"]);
});

test("whatever is wrong with a skin, the default one stands in and nothing else is touched", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(console, "warn").mockReturnValue();
  online["bare.zip"] = { content: archive(null) };
  // Seen from /user-data/game_scene/beach, this entry would land on /user-data/messages/1.json,
  // the file written below.
  online["slip.zip"] = { content: archive({}, { "../../messages/1.json": strToU8("!") }) };
  online["good.zip"] = { content: archive({}) };
  files.write("/user-data/messages/1.json", "mine");
  const bad = {
    missing: { name_en: "beach", zip: "404.zip" },
    "without its config": { name_en: "beach", zip: "bare.zip" },
    "reaching out of its folder": { name_en: "beach", zip: "slip.zip" },
    "named like another folder": { name_en: "../messages", zip: "good.zip" },
    "named like its parent": { name_en: "..", zip: "good.zip" },
  };
  // The address is stored only after a skin has been read, so it stays null in every case. The
  // last two names are refused before any folder is emptied; otherwise "../messages" would lead to
  // the player's messages.
  for (const [what, record] of Object.entries(bad)) {
    offer({ 4002: record });
    const skins = new TableSkins();
    await skins.load(4002);
    expect(skins.isDefaultScene, what).toBe(true);
    expect(storage.get(`game_scene_url_${record.name_en}`), what).toBeNull();
    expect(files.readText("/user-data/messages/1.json"), what).toBe("mine");
  }
});

// The first text is no JSON; the second is, but has no glyphs. Both errors are caught for that
// font alone.
test.each(["{", '{ "fontSize": 30, "chars": [] }'])(
  "a skin whose font says %s loses only that font",
  async (text) => {
    vi.spyOn(console, "warn").mockReturnValue();
    online["1.zip"] = { content: archive({}, { "font_left_card.json": strToU8(text) }) };
    offer({ 4002: { name_en: "beach", zip: "1.zip" } });
    const skins = new TableSkins();
    await skins.load(4002);
    const { Background, FontLeftCard, FontPlayerCard } = GameSceneAssetKey;
    expect([
      skins.isDefaultScene,
      !!skins.getSpriteFrame(Background),
      !!skins.getFont(FontLeftCard),
      !!skins.getFont(FontPlayerCard),
    ]).toEqual([false, true, false, true]);
  },
);

test("of two skins asked for, the later one is worn, and both callers wait for it", async () => {
  online["slow.zip"] = { content: archive({ direction_rotate_rate: 10 }), ms: 60 };
  online["fast.zip"] = { content: archive({ direction_rotate_rate: 20 }), ms: 20 };
  offer({ 4001: { name_en: "night", zip: "slow.zip" }, 4002: { name_en: "beach", zip: "fast.zip" } });
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const skins = new TableSkins();
  // Neither load is awaited yet, so that both are under way at once.
  const slow = skins.load(4001);
  const fast = skins.load(4002);
  await vi.advanceTimersByTimeAsync(20);
  await fast;
  expect(skins.directionRotateSpeed).toBe(20);
  // The slow archive comes at 60 ms, within the 80 that have passed by now. Its skin is dropped,
  // and its caller goes on to wait for the later one.
  await vi.advanceTimersByTimeAsync(60);
  await slow;
  expect(skins.directionRotateSpeed).toBe(20);
  // No scene has this number, so the skin in use stays.
  await skins.load(4999);
  expect(skins.directionRotateSpeed).toBe(20);
  await skins.load(0);
  expect([skins.isDefaultScene, skins.directionRotateSpeed]).toEqual([true, 90]);
});
