/*
 * Draws a card whose face shows an amount with a pile of up to three currency icons, and animates
 * it by turning it over or sliding it along x. A caller fills the face with show, tints it with
 * paint and can await turn and slideTo, whose promises come from their tweens. Which side is up is
 * held in the face node's active flag, which turn both reads and writes.
 */
import {
  component,
  Component,
  tween,
  type Label,
  type Node,
  type Particles,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { CurrencyType } from "client/Scripts/Service/Enums";
import type { Money } from "client/Scripts/Service/freeRewards";

export const CARD_SPACING = 240;

const HALF_TURN_SECONDS = 0.14;
const paints = { light: { face: 0xffffff, edge: 0xdf7218 }, dark: { face: 0x999999, edge: 0x91531f } };
/** Where the icons of a pile of one, two or three lie. */
const piles = [
  [[0, 0]],
  [
    [-24, 10],
    [24, -10],
  ],
  [
    [0, 26],
    [-30, -20],
    [30, -20],
  ],
] as const;

/** One of the three cards, with a prize on its face. */
@component("PrizeCard")
export class PrizeCard extends Component {
  face!: Node;
  back!: Sprite;
  amount!: Label;
  pile: Sprite[] = [];
  sparks!: Particles;
  coin!: SpriteFrame;
  diamond!: SpriteFrame;

  show({ amount, currency_type }: Money, icons: number): void {
    const isCoin = currency_type === CurrencyType.Coin;
    this.amount.text = `x${amount}`;
    for (const [index, icon] of this.pile.entries()) {
      // The count starts at 1, so 2 picks the second list. An icon with no place in that list is
      // hidden, and a count of 0 finds no list and hides them all.
      const place = piles[icons - 1]?.[index];
      icon.node.active = !!place;
      icon.frame = isCoin ? this.coin : this.diamond;
      if (place) icon.node.place(place[0], place[1]);
    }
  }

  paint(shade: keyof typeof paints): void {
    const { face, edge } = paints[shade];
    for (const node of [this.face, this.amount.node, ...this.pile.map((icon) => icon.node)])
      node.color = face;
    this.amount.outline = { color: edge, width: 4 };
  }

  async turn(isFaceUp: boolean, scale = 1): Promise<void> {
    if (this.face.active === isFaceUp) return;
    // The sides swap while scaleX is 0, when the card has no width and the change can't be seen.
    // The whole turn takes 0.28 seconds.
    await tween(this.node)
      .to(HALF_TURN_SECONDS, { scaleX: 0 })
      .call(() => {
        this.face.active = isFaceUp;
        this.back.node.active = !isFaceUp;
      })
      .to(HALF_TURN_SECONDS, { scaleX: scale, scaleY: scale })
      .promise();
  }

  slideTo(x: number): Promise<void> {
    return tween(this.node).to(0.25, { x }, { easing: "sineInOut" }).promise();
  }
}
