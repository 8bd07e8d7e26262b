/*
 * Labels one row with the length and price of a plan from `CARDS`, and on a tap fires the row's
 * index and card type for listeners to act on. The row doesn't mark itself as chosen;
 * `MonthlyCardFace.select` switches `highlight`.
 */
import { component, Component, type Label, type Node } from "engine";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { CARDS, type CardType } from "./cards";

/** One of the lengths in which a monthly card is sold. */
@component("MonthlyCardListItem")
export class MonthlyCardListItem extends Component {
  monthlyCardType: CardType = "normal";
  index = 0;
  title!: Label;
  price!: Label;
  highlight!: Node;

  override onLoad(): void {
    // Read once on load, so `monthlyCardType` and `index` must be set by then. An index past the
    // plans on sale throws here.
    const { months, yuan } = CARDS[this.monthlyCardType].plans[this.index]!;
    this.title.text = `${months}个月`;
    this.price.text = `￥${yuan}`;
  }

  onSelect(): void {
    Emitter.fire(CustomMessage.UpdateMonthlyCardSelect, this.index, this.monthlyCardType);
  }
}
