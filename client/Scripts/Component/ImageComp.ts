import { component, Component, Sprite, type SpriteFrame } from "engine";
import { FileType } from "client/Scripts/Service/Interface";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { getFileTypeByExt } from "client/Scripts/Utils/FileUtil";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { decodeVideo, removeVideo } from "./sharedVideos";

/** Pictures are loaded at twice the size they are laid out in. */
const DENSITY = 2;

/** Shows a picture or a looping video on its node's sprite. */
@component("ImageComp", { requires: [Sprite] })
export class ImageComp extends Component {
  /** The address of the picture or video that is shown. */
  url = "";
  private stopVideo: (() => void) | null = null;

  /** `video` is for a file whose address does not tell that it is one. */
  async render(
    source: string | SpriteFrame,
    { fallback, video = false }: { fallback?: string; video?: boolean } = {},
  ): Promise<void> {
    if (!this.node.valid) return;
    const isVideo = typeof source === "string" && (video || isVideoUrl(source));
    if (isVideo && source === this.url) return;
    this.clear();
    const sprite = this.node.need(Sprite);
    if (typeof source !== "string") {
      sprite.frame = source;
      return;
    }
    this.url = source;
    if (isVideo) {
      decodeVideo(source, sprite);
      this.stopVideo = () => removeVideo(source, sprite);
      this.node.whenGone(this.stopVideo);
      return;
    }
    const { width, height } = this.node;
    const scaleSize = { width: width * DENSITY, height: height * DENSITY };
    await ImageUtil.loadAvatar(sprite, source, { fallback, bindObject: this.node, scaleSize });
  }

  /** Stops a video, and drops a picture that is still loading. */
  clear(): void {
    this.url = "";
    AssetUtil.dropPicture(this.node);
    this.stopVideo?.();
    this.stopVideo = null;
  }
}

export function isVideoUrl(url: string): boolean {
  const type = getFileTypeByExt(url);
  return type === FileType.MP4 || type === FileType.M3U8;
}
