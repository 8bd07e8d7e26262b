import { component, Component, Sprite, type Node, type SpriteFrame } from "engine";

/**
 * Turns a card over by an angle that its caller drives.
 *
 * The card keeps the size and scale that its node has: the sprite draws the turn itself, so nothing is doubled
 * for the flip and nothing has to be halved or restored after it.
 *
 *     const flip = CardFlipHelper.of(node).init({ sprFront, sprBack });
 *     tween(flip).to(0.3, { angle: 180 }).start();
 */
@component("CardFlipHelper", { requires: [Sprite] })
export class CardFlipHelper extends Component {
  static of(node: Node): CardFlipHelper {
    return node.get(CardFlipHelper) ?? node.add(CardFlipHelper);
  }

  /** Shows the back. */
  init({ sprFront, sprBack }: { sprFront: SpriteFrame; sprBack: SpriteFrame }): this {
    Object.assign(this.sprite, { frame: sprBack, face: sprFront, turn: 0 });
    return this;
  }

  /** Degrees: 0 shows the back, 180 the face, 360 the back again. */
  get angle(): number {
    return this.sprite.turn;
  }
  set angle(degrees: number) {
    this.setAngle(degrees);
  }

  /** Takes any angle, also negative or above 360. */
  setAngle(degrees: number): void {
    if (this.valid && this.sprite.face) this.sprite.turn = Math.abs(degrees) % 360;
  }

  /** Leaves a plain sprite that shows the back. */
  remove(): void {
    if (!this.valid) return;
    Object.assign(this.sprite, { face: null, turn: 0 });
    this.destroy();
  }

  private get sprite(): Sprite {
    return this.node.need(Sprite);
  }
}
