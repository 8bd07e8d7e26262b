/*
 * Builds a table skin from the Common bundle or from a scene's archive in the player's files. For
 * a scene, obtain reuses the unpacked folder if it is complete and came from the same address,
 * else it lets unpackInto fill it again; read then turns the files into pictures, fonts and look.
 * Both ways end in lookOf, so missing settings get the same defaults. A custom skin that cannot be
 * had rejects, and the caller chooses what to show instead.
 */
import {
  JsonAsset,
  PictureFont,
  readColor,
  SpriteFrame,
  storage,
  type GlyphTable,
  type Shadow,
} from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { SceneConfig } from "client/Scripts/Store/ConfigStore";
import { AssetsHandler } from "./AssetsHandler";
import { unpackInto } from "./unpackInto";

/** The files of a skin, by their names without ending. */
export const GameSceneAssetKey = {
  FontLeftCard: "font_left_card",
  FontPlayerCard: "font_player_card",
  Background: "bg",
  Direction: "direction",
  Back: "back",
  BackRid: "back_rid",
  AvatarBg: "avatar_bg",
  Nickname: "nickname",
  CardNum: "card_num",
  PlayArea: "play_area",
  CardBack: "card_back",
  DrawArea: "draw_area",
  PlayBtn: "play_btn",
  DrawBtn: "draw_btn",
  MicArea: "mic_area",
  MicBtnOn: "mic_btn_on",
  MicBtnOff: "mic_btn_off",
  SpeakerBtnOn: "speaker_btn_on",
  SpeakerBtnOff: "speaker_btn_off",
  GiftBtn: "gift_btn",
  MsgBtn: "msg_btn",
  Config: "config",
} as const;
export type GameSceneAssetKey = (typeof GameSceneAssetKey)[keyof typeof GameSceneAssetKey];

const { FontLeftCard, FontPlayerCard, Config } = GameSceneAssetKey;
const fontKeys = [FontLeftCard, FontPlayerCard];
/**
 * The font keys stay in, since a font is a picture with a glyph table beside it.
 */
const pictureKeys = Object.values(GameSceneAssetKey).filter((key) => key !== Config);
/**
 * What a folder must hold to be used again: 21 pictures, 2 glyph tables and the config.
 */
const files = [
  ...pictureKeys.map((key) => `${key}.png`),
  ...fontKeys.map((key) => `${key}.json`),
  "config.json",
];

export const DEFAULT_SKIN = "default";
const ROOT_DIR_NAME = "game_scene";
/** Becomes a folder's name, so it must not lead anywhere else. */
const PLAIN_NAME = /^\w[\w .-]*$/;

/** What a table looks like. */
export interface TableSkin {
  name: string;
  /**
   * By asset key, with the sheets of the fonts among them.
   */
  frames: Map<string, SpriteFrame>;
  fonts: Map<string, PictureFont>;
  /**
   * As 0xRRGGBB; white when the config names no readable color.
   */
  nicknameColor: number;
  /**
   * Null when the config has no shadow.
   */
  nickNameShadow: Shadow | null;
  /** Degrees that the arrow turns in a second. */
  directionRotateSpeed: number;
}

/**
 * The content of config.json. Anything may be absent; lookOf fills it in.
 */
interface SkinConfig {
  nickname_color?: string;
  nickname_shadow?: { color?: string; offsetX?: number; offsetY?: number; blur?: number };
  direction_rotate_rate?: number;
}

/** Pictures and fonts that fail to load are left out. */
export async function loadDefaultSkin(): Promise<TableSkin> {
  const frames = new Map<string, SpriteFrame>();
  const fonts = new Map<string, PictureFont>();
  await Promise.all(
    pictureKeys.map(async (key) => {
      const frame = await AssetsHandler.loadAssets("Common", `Texture/DefaultScene/${key}`, SpriteFrame);
      // Loaded without a holder, so the use must be counted here. In read, loadRemoteSpriteFrame
      // already does that.
      if (frame) frames.set(key, frame.retain());
    }),
  );
  // Must follow the pictures, because a font is cut from its sheet in `frames`.
  for (const key of fontKeys) {
    const table = await AssetsHandler.loadAssets("Common", `Data/tableSkin/${key}`, JsonAsset);
    const sheet = frames.get(key);
    if (table && sheet)
      fonts.set(key, PictureFont.fromSheet(sheet.address, sheet, table.content as GlyphTable));
  }
  return { name: DEFAULT_SKIN, frames, fonts, ...lookOf({}) };
}

/**
 * Loads in progress, by skin name. Callers share one, since two at once would empty and fill the
 * same folder. An entry goes when its load ends, even by failing, so that the skin can be tried
 * again.
 */
const underway = new Map<string, Promise<TableSkin>>();

/** Reads the skin from the player's files, and downloads it first if needed. Rejects when that fails. */
export function loadCustomSkin(record: SceneConfig): Promise<TableSkin> {
  const name = record.name_en;
  let skin = underway.get(name);
  // `finally` runs its callback later, so the entry is set before it is deleted, even if obtain
  // fails at once.
  if (!skin) underway.set(name, (skin = obtain(record).finally(() => underway.delete(name))));
  return skin;
}

async function obtain({ name_en: name, zip }: SceneConfig): Promise<TableSkin> {
  // Has to come before the folder is touched, since unpackInto deletes what is there. "beach"
  // passes; ".." and "../messages" fail at their first character.
  if (!PLAIN_NAME.test(name)) throw new Error(`"${name}" is no name for a folder`);
  const root = `${platform.getUserDataPath()}/${ROOT_DIR_NAME}`;
  const folder = `${root}/${name}`;
  /** Holds the address of the archive that filled the folder. */
  const storageKey = `game_scene_url_${name}`;
  // The stored address alone is not enough: dropDownloads removes the folders but leaves the
  // address in storage.
  if (storage.get(storageKey) === zip && files.every((file) => platform.access(`${folder}/${file}`))) {
    console.log("本地已存在场景资源，不再重复下载");
    return read(name, folder);
  }
  console.log("本地不存在场景资源或已失效，开始下载");
  if ((await unpackInto(root, folder, zip)) !== "unpacked") throw new Error("下载场景失败");
  const skin = await read(name, folder);
  // Stored last, so that an archive that cannot be unpacked or read is not taken for a good one
  // next time.
  storage.set(storageKey, zip);
  return skin;
}

/**
 * Leaves out pictures and fonts that fail, but rejects when the config cannot be parsed.
 */
async function read(name: string, folder: string): Promise<TableSkin> {
  const frames = new Map<string, SpriteFrame>();
  const fonts = new Map<string, PictureFont>();
  // Not every host can list a folder.
  await Promise.all(
    pictureKeys.map(async (key) => {
      const path = `${folder}/${key}.png`;
      // After a fresh download nothing has checked yet that the archive held every file.
      if (!platform.access(path)) return;
      const address = (await platform.getFileBlobUrl?.(path)) ?? path;
      // Without this catch one bad picture would reject the whole skin.
      const frame = await AssetsHandler.loadRemoteSpriteFrame(address).catch(() => null);
      if (frame) frames.set(key, frame);
    }),
  );
  for (const key of fontKeys) {
    const table = platform.readFile(`${folder}/${key}.json`);
    const sheet = frames.get(key);
    // A broken glyph table costs only its own font; the sheet stays among the pictures.
    try {
      if (table && sheet) fonts.set(key, PictureFont.fromSheet(sheet.address, sheet, JSON.parse(table)));
    } catch (error) {
      console.warn(`${key}.json of the table skin ${name} cannot be read:`, error);
    }
  }
  const config = JSON.parse(platform.readFile(`${folder}/config.json`)) as SkinConfig;
  return { name, frames, fonts, ...lookOf(config) };
}

/**
 * Turns a config into the look of a skin. A shadow of { color: "#102030", offsetX: 3 } becomes
 * color 0x102030, x 3, y 0 and blur 0; an unreadable shadow color becomes black.
 */
function lookOf({ nickname_color, nickname_shadow: shadow, direction_rotate_rate = 90 }: SkinConfig) {
  const { color, offsetX: x = 0, offsetY: y = 0, blur = 0 } = shadow ?? {};
  return {
    nicknameColor: readColor(nickname_color) ?? 0xffffff,
    nickNameShadow: shadow ? { color: readColor(color) ?? 0, x, y, blur } : null,
    directionRotateSpeed: direction_rotate_rate,
  };
}
