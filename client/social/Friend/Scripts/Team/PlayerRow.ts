/*
 * Draws the part of a row that is common to several kinds of player list: avatar, name with VIP
 * level, charm and medal. A subclass calls `showPlayer` from its own `init` and adds the rest.
 */
import { Component, type Label, type Sprite } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import type { Person } from "client/Scripts/Service/routes/friend";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { Util } from "client/Scripts/Utils/Util";

/** What members and applicants both show. */
export abstract class PlayerRow extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  charm: Sprite | null = null;
  medal: Sprite | null = null;

  protected showPlayer(player: Person): void {
    const { nickname, vip_level, charm, group_mmr } = player;
    this.avatar.init(player);
    VipNickName.of(this.nickname).setNickName(Util.strClamp(nickname, 5), vip_level);
    AssetUtil.setSpriteFrame(this.charm, `Texture/Level/charm_${Util.getCharmLevel(charm)}`, "Common");
    // A player without a group rating gets the picture `medal_0`.
    AssetUtil.setSpriteFrame(this.medal, `Texture/Level/medal_${group_mmr?.mmr ?? 0}`, "Common");
  }
}
