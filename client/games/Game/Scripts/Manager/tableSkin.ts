import type { Label, Sprite } from "engine";
import { GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";

/** Gives a sprite the table skin's picture. Without one it keeps its own. */
export function dress(sprite: Sprite, key: string): void {
  sprite.frame = GameSceneUtil.getSpriteFrame(key) ?? sprite.frame;
}

export function dressLabel(label: Label, key: string): void {
  label.digits = GameSceneUtil.getFont(key) ?? null;
}
