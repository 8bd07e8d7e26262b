import { component, Component, host, Sprite } from "engine";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { processAvatarUrl } from "../support/avatarUrl";
import { setSpriteLocalUrl } from "../ZozUtils";

/** A player's bare picture, without frame or tap. */
@component("ImageComponent", { requires: [Sprite] })
export class ImageComponent extends Component {
  private url: string | null = null;

  setUrl(avatarUrl: string): void {
    if (avatarUrl === this.url) return;
    this.url = avatarUrl;
    const sprite = this.node.get(Sprite)!;
    if (avatarUrl) AssetUtil.setRemoteSpriteFrame(sprite, processAvatarUrl(avatarUrl, host().userAgent)[0]);
    else setSpriteLocalUrl(sprite, "ui/game/pic_avatar_default");
  }
}
