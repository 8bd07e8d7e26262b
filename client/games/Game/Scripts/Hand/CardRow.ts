import { deviceNow, type Node } from "engine";
import type { CardControl } from "./CardControl";
import { CARD_SIZE, fitRow, getSelectedCardPanelParam } from "./CardPosConvert";

/** By how much the neighbours of a raised card make room. */
const GAP = 30;
const CLICK_INTERVAL_MS = 100;

/** Overlapping cards of which one can be raised: the hand, and the cards that a demand takes one from. */
export class CardRow {
  /** From left to right. Each knows its index and its home at all times. */
  cards: CardControl[] = [];
  selected: CardControl | null = null;
  private lastClick = -Infinity;

  constructor(readonly node: Node) {}

  /** The cards join at the right end. Nothing moves yet. */
  add(...cards: CardControl[]): void {
    this.cards.push(...cards);
    this.assignHomes();
    for (const card of cards) card.putInto(this.node);
  }

  /** The cards' nodes are the caller's. Nothing moves yet. */
  remove(...cards: CardControl[]): void {
    this.cards = this.cards.filter((card) => !cards.includes(card));
    if (this.selected && cards.includes(this.selected)) this.selected = null;
    this.assignHomes();
  }

  /** A tap raises a card, or lowers the raised one. Answers the card that it raised. */
  choose(index: number): CardControl | null {
    const card = this.cards[index];
    if (!card || card.isLifted || deviceNow() - this.lastClick < CLICK_INTERVAL_MS) return null;
    this.lastClick = deviceNow();
    this.selected?.chooseCard(false);
    this.selected = card === this.selected ? null : card;
    this.selected?.chooseCard(true);
    this.spread();
    return this.selected;
  }

  /** Lowers the raised card, and moves every card home. */
  tidy(): void {
    if (this.selected) this.selected.cardIsShowUp = false;
    this.selected = null;
    this.spread();
  }

  /** Puts every card at its home, without a movement. */
  snap(): void {
    for (const card of this.cards) card.node.place(card.home.x, card.home.y);
  }

  private spread(): void {
    this.assignHomes();
    for (const card of this.cards) if (!card.isLifted) card.settle().start();
  }

  private assignHomes(): void {
    const { cards, selected } = this;
    const [raised, gap] = selected ? [cards.indexOf(selected), GAP] : [0, 0];
    const { middle, scale } = fitRow(CARD_SIZE[0], cards.length, GAP);
    for (const [index, card] of cards.entries()) {
      const { xPos } = getSelectedCardPanelParam(index, CARD_SIZE[0], cards.length, raised, gap);
      card.updateCardIndex(index);
      card.home = { x: xPos - middle, y: 0 };
    }
    this.node.scale = scale;
  }
}
