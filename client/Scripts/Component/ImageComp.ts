import { component, Component, Sprite, VideoPlayer, type SpriteFrame } from "engine";
import { FileType } from "client/Scripts/Service/Interface";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { getFileTypeByExt } from "client/Scripts/Utils/FileUtil";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";

/** Pictures are loaded at twice the size they are laid out in. */
const DENSITY = 2;

/** A picture on its node's sprite that may as well be a video, which repeats. */
@component("ImageComp", { requires: [Sprite] })
export class ImageComp extends Component {
  /** What is shown. */
  url = "";

  override onLoad(): void {
    this.listen(this.node, "completed", this.replay);
  }

  /** `video` is for a file whose address does not tell that it is one. */
  async render(
    source: string | SpriteFrame,
    { fallback, video = false }: { fallback?: string; video?: boolean } = {},
  ): Promise<void> {
    if (!this.node.valid) return;
    const isVideo = typeof source === "string" && (video || isVideoUrl(source));
    if (isVideo && source === this.url) return;
    this.clear();
    const sprite = this.node.get(Sprite)!;
    if (typeof source !== "string") {
      sprite.frame = source;
      return;
    }
    this.url = source;
    if (isVideo) {
      const player = this.node.add(VideoPlayer);
      player.url = source;
      player.play();
      return;
    }
    const { width, height } = this.node;
    const scaleSize = { width: width * DENSITY, height: height * DENSITY };
    await ImageUtil.loadAvatar(sprite, source, { fallback, bindObject: this.node, scaleSize });
  }

  /** Ends a video, and whatever is on its way. */
  clear(): void {
    this.url = "";
    AssetUtil.dropPicture(this.node);
    this.node.get(VideoPlayer)?.destroy();
  }

  private replay(): void {
    this.node.get(VideoPlayer)?.play();
  }
}

export function isVideoUrl(url: string): boolean {
  const type = getFileTypeByExt(url);
  return type === FileType.MP4 || type === FileType.M3U8;
}
