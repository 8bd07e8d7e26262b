import { Component, Sprite, type SpriteFrame, type SpriteKind } from "engine";

/** Shows a picture that is drawn for it, on its node's sprite or on one that it adds. */
export abstract class GeneratedSprite extends Component {
  /** Of a sprite that is added. */
  protected abstract readonly kind: SpriteKind;
  private picture: SpriteFrame | null = null;

  protected abstract draw(): SpriteFrame | null;

  override onLoad(): void {
    if (!this.node.get(Sprite)) this.node.add(Sprite).kind = this.kind;
    this.refresh();
  }

  override onDestroy(): void {
    this.destroySpriteFrame();
  }

  /** A property has another value. The first picture waits until all of them are set. */
  protected refresh(): void {
    if (!this.loaded) return;
    const before = this.picture;
    // The same picture may be drawn again: it must not go in between.
    this.picture = this.draw()?.retain() ?? null;
    before?.release();
    this.node.get(Sprite)!.frame = this.picture;
  }

  destroySpriteFrame(): void {
    this.picture?.release();
    this.picture = null;
  }
}
