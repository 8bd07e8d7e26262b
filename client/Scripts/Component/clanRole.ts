import type { Sprite } from "engine";
import { TeamRoleType } from "client/Scripts/Service/Constant";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

const MARKS: Readonly<Record<number, string>> = {
  [TeamRoleType.Captain]: "captain",
  [TeamRoleType.SubCaptain]: "subCaptain",
  [TeamRoleType.Elite]: "elite",
};

/** The mark of a member's role; plain members and strangers have none. */
export function showClanRole(sprite: Sprite, role = 0): void {
  const mark = MARKS[role];
  sprite.node.active = !!mark;
  if (mark) AssetUtil.setSpriteFrame(sprite, `Texture/${mark}`, "Common");
}
