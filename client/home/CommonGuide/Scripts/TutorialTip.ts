/*
 * Writes what a card does into the tip's label, chosen by the card's type alone; a type without a
 * text leaves the label empty.
 */
import { component, Component, type Label } from "engine";
import type { CardType } from "client/Scripts/Service/Constant";
import { Util } from "client/Scripts/Utils/Util";

export interface Card {
  id: number;
  type: CardType;
  skin: number;
}

/** Says what a card does. */
@component("TutorialTip")
export class TutorialTip extends Component {
  cardTipLabel!: Label;

  initCardTip({ type }: Card): void {
    this.node.opacity = 255;
    this.cardTipLabel.text = Util.getCardTip(type) ?? "";
  }
}
