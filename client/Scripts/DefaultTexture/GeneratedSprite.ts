import { Component, Sprite, type SpriteFrame, type SpriteKind } from "engine";

/** Shows a picture that is drawn for it, on its node's sprite or on one that it adds. */
export abstract class GeneratedSprite extends Component {
  /** The kind given to the sprite if this component has to add one. */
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

  /** Redraws after a property has changed. The first picture is drawn on load, when all properties are set. */
  protected refresh(): void {
    if (!this.loaded) return;
    const before = this.picture;
    // The new picture may be the cached old one, so it is retained before the old one is released.
    this.picture = this.draw()?.retain() ?? null;
    before?.release();
    this.node.need(Sprite).frame = this.picture;
  }

  destroySpriteFrame(): void {
    this.picture?.release();
    this.picture = null;
  }
}
