import type { Label, Sprite, SpriteFrame } from "engine";

/** Shows a place in a ranking: its medal where it has one, and `text` otherwise. */
export function showPlace(
  sprite: Sprite | null,
  label: Label | null,
  medal: SpriteFrame | undefined,
  text: string,
): void {
  if (sprite) sprite.frame = medal ?? null;
  if (label) label.text = medal ? "" : text;
}
