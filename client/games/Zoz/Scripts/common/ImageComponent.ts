import { component, Component, host, Sprite, type Size } from "engine";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { processAvatarUrl } from "../support/avatarUrl";
import { fittedSize, ScaleMode } from "../support/scaleMode";
import { setSpriteLocalUrl } from "../ZozUtils";

/** A player's bare picture, without frame or tap. */
@component("ImageComponent", { requires: [Sprite] })
export class ImageComponent extends Component {
  scaleMode = ScaleMode.Cover;

  private url: string | null = null;
  /** The box that pictures are fitted to. Unless it is set, it is the node's size before the first picture. */
  private defaultSize: Size | null = null;

  setNodeDefaultSize(width: number, height: number): void {
    this.defaultSize = { width, height };
  }

  async setUrl(avatarUrl: string): Promise<void> {
    if (avatarUrl === this.url) return;
    this.url = avatarUrl;
    const sprite = this.node.need(Sprite);
    const [small] = processAvatarUrl(avatarUrl, host().userAgent);
    if (small) await AssetUtil.setRemoteSpriteFrame(sprite, small);
    else await setSpriteLocalUrl(sprite, "ui/game/pic_avatar_default");
    if (this.valid && sprite.frame && sprite.sizeMode === "fixed") this.fit(sprite.frame.size);
  }

  private fit(picture: Size): void {
    this.defaultSize ??= { width: this.node.width, height: this.node.height };
    const { width, height } = fittedSize(this.scaleMode, picture, this.defaultSize);
    this.node.resize(width, height);
  }
}
