import type { Label, PictureFont, Shadow, Sprite, SpriteFrame } from "engine";
import { provide } from "client/FirstScene/scripts/services";
import { ConfigStore, type SceneConfig } from "client/Scripts/Store/ConfigStore";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { DEFAULT_SKIN, loadCustomSkin, loadDefaultSkin, type TableSkin } from "./TableSkin";

export { GameSceneAssetKey } from "./TableSkin";

/** The table skin in use. The games' views take from it what they show. */
export class TableSkins {
  /** The name of the skin in use or on its way; "" before the first one. */
  private currentScene = "";
  private ready: Promise<void> = Promise.resolve();
  private readonly latest = new Latest({ valid: true });
  private readonly frames = new Map<string, SpriteFrame>();
  private readonly fonts = new Map<string, PictureFont>();
  private look: Pick<TableSkin, "nicknameColor" | "nickNameShadow" | "directionRotateSpeed"> = {
    nicknameColor: 0xffffff,
    nickNameShadow: null,
    directionRotateSpeed: 90,
  };

  get isDefaultScene(): boolean {
    return this.currentScene === DEFAULT_SKIN;
  }

  get nicknameColor(): number {
    return this.look.nicknameColor;
  }

  get nickNameShadow(): Shadow | null {
    return this.look.nickNameShadow;
  }

  /** The speed of the direction arrow, in degrees a second. */
  get directionRotateSpeed(): number {
    return this.look.directionRotateSpeed;
  }

  getSpriteFrame(key: string): SpriteFrame | undefined {
    return this.frames.get(key);
  }

  /** Gives a sprite the skin's picture. Without one it keeps its own. */
  dress(sprite: Sprite, key: string): void {
    sprite.frame = this.getSpriteFrame(key) ?? sprite.frame;
  }

  dressLabel(label: Label, key: string): void {
    label.digits = this.getFont(key) ?? null;
  }

  getFont(key: string): PictureFont | undefined {
    return this.fonts.get(key);
  }

  /**
   * 0 is the default skin, which also stands in for one that cannot be had. An unknown one changes nothing.
   * Resolves once the skin asked for last is in use.
   */
  async load(sceneId = 0): Promise<void> {
    const record = ConfigStore.getSceneInfo(sceneId);
    const isUnknown = !!sceneId && !record;
    const name = record?.name_en ?? DEFAULT_SKIN;
    if (!(isUnknown && this.currentScene) && name !== this.currentScene) {
      this.currentScene = name;
      this.ready = this.change(record);
    }
    let awaited: Promise<void>;
    do await (awaited = this.ready);
    while (awaited !== this.ready);
  }

  private async change(record: SceneConfig | undefined): Promise<void> {
    const skin = await this.latest.of(record ? customOrDefault(record) : loadDefaultSkin());
    if (skin === GONE) return;
    this.currentScene = skin.name;
    this.look = skin;
    // A picture or font that the new skin lacks stays that of the skin before.
    for (const [key, frame] of skin.frames) this.frames.set(key, frame);
    for (const [key, font] of skin.fonts) this.fonts.set(key, font);
  }
}

async function customOrDefault(record: SceneConfig): Promise<TableSkin> {
  try {
    return await loadCustomSkin(record);
  } catch (error) {
    console.error("初始化场景资源失败切换默认场景", error);
    return loadDefaultSkin();
  }
}

export const GameSceneUtil = new TableSkins();

declare module "client/FirstScene/scripts/services" {
  interface Services {
    gameSceneUtil: TableSkins;
  }
}
provide("gameSceneUtil", GameSceneUtil);
