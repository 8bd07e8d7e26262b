import { SpriteFrame, Texture } from "../assets/pictures";
import { Component } from "../core/component";
import { component } from "../core/registry";
import { stage } from "../core/stage";
import { host, type SharedCanvas } from "../host";
import { Sprite } from "./sprite";

/**
 * Shows what the host's open-data context draws. That is a second script, which may read the player's friends and
 * can hand nothing to the game but this picture. The host has one such canvas, so one view is enabled at a time.
 * Elsewhere the node stays empty.
 */
@component("SharedView", { requires: [Sprite] })
export class SharedView extends Component {
  private canvas: SharedCanvas | null = null;
  private frame: SpriteFrame | null = null;

  override onEnable(): void {
    if (host().openSharedCanvas) this.whileEnabled.listen(stage.events, "frame-end", () => this.show());
  }

  override onDisable(): void {
    this.close();
  }

  /** No event says when the other script has drawn, so the picture is refreshed in every frame. */
  private show(): void {
    const sprite = this.node.need(Sprite);
    const [width, height] = [Math.round(this.node.width), Math.round(this.node.height)];
    if (this.canvas?.image.width !== width || this.canvas.image.height !== height) {
      this.close();
      this.canvas = host().openSharedCanvas!({ width, height });
      const texture = new Texture("shared canvas", this.canvas.image, { width, height });
      sprite.frame = this.frame = SpriteFrame.whole(texture.address, texture).retain();
    }
    this.canvas.place(this.node.worldBox);
    this.canvas.refresh();
    sprite.redraw();
  }

  private close(): void {
    const sprite = this.node.get(Sprite);
    if (sprite) sprite.frame = null;
    this.canvas?.close();
    this.frame?.release();
    this.canvas = this.frame = null;
  }
}
