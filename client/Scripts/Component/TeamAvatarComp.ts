/*
 * Shows an emblem made of separate pictures for ground, icon and level. `init` keeps the info,
 * from which a later tap takes the team to open, and hands each part to `show`, which sets or
 * empties its sprite.
 */
import { component, Component, type Sprite } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

interface TeamEmblem {
  tid?: number;
  /** Numbers of the background and of the icon, as "3-7". */
  icon?: string;
  level?: number;
}

/** A clan's emblem and level; a tap opens its page. */
@component("TeamAvatarComp")
export class TeamAvatarComp extends Component {
  bgSprite: Sprite | null = null;
  iconSprite: Sprite | null = null;
  levelSprite: Sprite | null = null;
  private info: TeamEmblem = {};

  init(info: TeamEmblem): void {
    if (!this.valid) return;
    this.info = info;
    // "3-7" gives "3" and "7"; without an icon both are undefined and their sprites are emptied.
    const [ground, icon] = info.icon?.split("-") ?? [];
    show(this.bgSprite, "bg", ground);
    show(this.iconSprite, "icon", icon);
    show(this.levelSprite, "level", info.level);
  }

  onClickTeamInfo(): void {
    const { tid } = this.info;
    // A `tid` of 0 counts as missing, too.
    if (tid) uiManager.open(UI.Team, { tid });
    else console.error("TeamAvatarComp tid is null", this.info);
  }
}

/**
 * Undefined, an empty text and the number 0 empty the sprite, so a reused emblem keeps nothing of
 * its former team. Level 4 loads team_level_4.
 */
function show(sprite: Sprite | null, part: string, number: string | number | undefined): void {
  if (number) {
    AssetUtil.setSpriteFrame(sprite, `Texture/Team/team_${part}_${number}`, "Common");
  } else if (sprite) {
    AssetUtil.dropPicture(sprite);
    sprite.frame = null;
  }
}
