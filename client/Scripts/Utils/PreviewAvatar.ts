import { Node, Sprite, stage, tween, type SpriteFrame } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { ImageComp, isVideoUrl } from "client/Scripts/Component/ImageComp";
import { uiManager } from "client/Scripts/UI2/UIManager2";

const SECONDS = 0.3;

/** Shows a player's picture as wide as the window. */
export class PreviewAvatar {
  private static sprFrame: { url: string; frame: SpriteFrame } | null = null;

  static isTexture(url: string): boolean {
    return !isVideoUrl(url);
  }

  /** Loads the picture ahead, so that the preview opens at once. */
  static async preload(url: string, holder: Node): Promise<void> {
    this.sprFrame = null;
    if (!this.isTexture(url)) return;
    // The loader reports a failure; the preview then does not open.
    const frame = await AssetsHandler.loadRemoteSpriteFrame(url, holder).catch(() => null);
    this.sprFrame = frame && { url, frame };
  }

  /** Grows out of the avatar and, when tapped, shrinks back into it. */
  static async preview(url: string, avatarNode: Node | null): Promise<void> {
    if (!avatarNode?.valid) return;
    const isTexture = this.isTexture(url);
    if (isTexture && !(this.sprFrame?.url === url && this.sprFrame.frame.valid)) {
      await this.preload(url, avatarNode);
    }
    const frame = isTexture && this.sprFrame?.url === url ? this.sprFrame.frame : null;
    const layer = uiManager.getUILayer("PopupLayer");
    if (!avatarNode.valid || !layer || (isTexture && !frame)) return;

    const picture = new Node("PreviewAvatar");
    const sprite = picture.add(Sprite);
    if (frame) sprite.frame = frame;
    else picture.add(ImageComp).render(url);
    const small = { ...layer.toLocal(avatarNode.worldPosition), ...avatarNode.size };
    picture.place(small.x, small.y);
    picture.resize(small.width, small.height);

    const modal = uiManager.createModalNode(255);
    layer.append(modal);
    layer.append(picture);
    const { width } = stage.size;
    const shape = frame?.size ?? avatarNode.size;
    const large = { x: 0, y: 0, width, height: (shape.height / shape.width) * width };
    tween(picture).to(SECONDS, large, { easing: "smooth" }).start();
    modal.once("touch-end", async () => {
      await tween(picture).to(SECONDS, small).promise();
      picture.destroy();
      modal.destroy();
    });
  }
}
