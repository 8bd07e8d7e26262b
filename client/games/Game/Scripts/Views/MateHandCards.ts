import { component, Component, Node, Sprite, type Label, type Layout } from "engine";
import type { CardType } from "client/Scripts/Service/Constant";
import { CardImageGetter } from "../Manager/CardImageGetter";
import { nameOf } from "../Seats/names";

const [CARD_WIDTH, CARD_HEIGHT] = [187, 248];
/** From the first card to the last. A longer row closes up to stay on its plate. */
const WIDEST_ROW = 680;

/** A look into the hand of a mate. */
@component("MateHandCards")
export class MateHandCards extends Component {
  cardList!: Layout;
  title!: Label;
  emptyPlaceHolder!: Node;

  init({ uid, handCards }: { uid: number; handCards: CardType[] }): void {
    const row = this.cardList.node;
    const name = nameOf(uid);
    const isFull = handCards.length > 7;
    this.emptyPlaceHolder.active = !handCards.length;
    if (name && handCards.length) this.title.text = `${name}的手牌`;
    this.cardList.gapX = isFull ? Math.min(-126, WIDEST_ROW / (handCards.length - 1) - CARD_WIDTH) : -104;
    row.scale = isFull ? 0.8 : 1;
    row.destroyChildren();
    for (const type of handCards) {
      const card = new Node("card");
      card.resize(CARD_WIDTH, CARD_HEIGHT);
      CardImageGetter.setCardImage(type, card.add(Sprite), uid);
      row.append(card);
    }
  }

  close(): void {
    this.node.destroy();
  }
}
