import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import type { CardInfo } from "client/Scripts/Service/classicWire";
import { CardTitle, CardType } from "client/Scripts/Service/Constant";

export const EFFECT_TYPES = [
  CardType.Skip,
  CardType.Prediction,
  CardType.DefZado,
  CardType.Perspect,
  CardType.Reverse,
];

/** The emblem of a card that was just played, large in the middle of the table. */
@component("OtherCardEffect")
export class OtherCardEffect extends Component {
  cardSprite!: Sprite;
  title!: Label;
  /** In the order of `EFFECT_TYPES`. */
  cardEffectSpriteFrames: SpriteFrame[] = [];

  setData({ type }: CardInfo): void {
    this.cardSprite.frame =
      this.cardEffectSpriteFrames[EFFECT_TYPES.indexOf(type as CardType)] ?? this.cardSprite.frame;
    this.title.text = CardTitle[type] ?? "";
  }

  onAnimationCompleted(): void {
    this.node.destroy();
  }
}
