import { Component, stage, tween, type Node, type Point, type Prefab } from "engine";
import type { CardInfo } from "client/Scripts/Service/classicWire";
import { CardType, SUPER_CARD_ID } from "client/Scripts/Service/Constant";
import { GameStore } from "client/Scripts/Store/GameStore";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { CardControl } from "./CardControl";
import { CardRow } from "./CardRow";
import { DiscardPile } from "./DiscardPile";
import { fieldsOf, logHand, turnFields, type HandSnapshot } from "./HandDiagnostics";

/** The draw pile, in the coordinates of the drag layer. */
export const DRAW_DESK_POS = { x: -120, y: 460 };
/** Seconds that a card takes into the hand or onto the pile. */
const FLIGHT = 0.2;
/** Seconds after a layout in which a further one is dropped. */
const LAYOUT_WINDOW = 0.5;

/** What pushes do to the hand: cards are dealt, come, go and change owners. `Card` adds the player's moves. */
export abstract class HandCards extends Component {
  CardPrefab!: Prefab<CardControl>;

  /** Above the hand and the seats, for cards that are dragged or fly away. */
  protected moveLayer!: Node;
  protected discardPile!: DiscardPile;
  protected row!: CardRow;
  /** Lies unseen on the draw pile, to be dragged off it. */
  protected cardInDrawDesk: CardControl | null = null;
  /** The card of a dragged draw, until its push says which card it is. */
  protected drawing: CardControl | null = null;
  protected hasInitHandCard = false;
  private layoutWindowEnd = 0;

  abstract getSyncDiagnosticState(): HandSnapshot;
  protected abstract setBtnState(): void;

  override onLoad(): void {
    const canvas = this.node.parent!;
    this.row = new CardRow(this.node);
    this.moveLayer = canvas.find("HandCardMoveLayer")!;
    this.discardPile = canvas.first(DiscardPile)!;
  }

  /** As shown, from left to right. */
  get cardList(): CardInfo[] {
    return this.row.cards.filter((card) => card !== this.drawing).map(({ cardInfo }) => cardInfo);
  }

  get isDrawTakeCard(): boolean {
    return !!this.drawing;
  }

  protected get isUpdateHandCardPos(): boolean {
    return stage.time < this.layoutWindowEnd;
  }

  /** Rebuilds a hand that has drifted from the model's. */
  syncHandCard(cards: CardInfo[]): void {
    const shown = this.row.cards;
    const isSame =
      cards.length === shown.length && cards.every(({ id }, index) => id === shown[index]!.cardId);
    if (!isSame && !GameStore.isWatcher) this.initHandCard(cards, true);
  }

  /** Deals the cards one by one from the draw pile, unless it is `instant`. */
  initHandCard(cards: CardInfo[], instant = false, clearCard = true, delay = 0): void {
    const before = this.drawing && this.getSyncDiagnosticState();
    if (clearCard) this.clearCard();
    this.row.add(...cards.map((card) => this.createCard(card)));
    if (instant) this.row.snap();
    else for (const card of this.row.cards) this.deal(card, delay + 0.1 * card.cardIndex);
    this.hasInitHandCard = true;
    this.setBtnState();
    if (before) logHand("rebuild_during_drag", { clearCard, before, after: this.getSyncDiagnosticState() });
  }

  /** A card flies in from a seat's world position, else from the draw pile. A bomb does not join the hand. */
  addHandCard(info: CardInfo, from: Point | null = null): void {
    const before = this.getSyncDiagnosticState();
    // Who was away as the push came has the card from the snapshot.
    if (info.id > 0 && before.handIds.includes(info.id)) {
      this.syncHandCard(GameStore.getHandCards());
      return logHand("duplicate_added", { ...fieldsOf(info), before, after: this.getSyncDiagnosticState() });
    }
    const card = this.createCard(info);
    if (!from) AudioUtil.playAudio(AudioName.TakeCard);
    if (info.type === CardType.Diru) return this.flashBomb(card);
    const isOdd = !this.row.cards.length || this.isUpdateHandCardPos;
    const log = (msg: string) =>
      this.logHandCardDiagnostic(msg, { ...fieldsOf(info), cardIndex: card.cardIndex });
    this.row.add(card);
    card.node.worldPosition = from ?? this.moveLayer.toWorld(DRAW_DESK_POS);
    card.node.opacity = 0;
    card.turnUpAfter(0.15);
    this.flyIn(card, FLIGHT);
    this.setBtnState();
    if (isOdd) log("hand_card_added");
    if (isOdd) card.after(0.15, () => log("hand_card_index_applied"));
  }

  /** The push of a play. Its answer removes the card too; whichever comes second finds nothing. */
  onAutoGiveCard(played: CardInfo, isWatcher: boolean): void {
    this.removeHandCard(isWatcher ? this.row.cards[0]?.initCard(played) : this.findCard(played.id));
  }

  /** Without a card, any of a watcher's hidden ones goes. */
  deleteCard(given: CardInfo | null | undefined): void {
    const card = given ? this.findCard(given.id) : this.row.cards.at(-1);
    if (!card) return;
    this.row.remove(card);
    card.node.destroy();
    this.updateHandCardPos();
  }

  /** The hand goes to a seat's world position, and the new one comes from there. */
  onExchange(seat: Point | null, cards: CardInfo[]): void {
    if (!seat) return;
    this.sendAway(seat);
    this.row.add(...cards.map((card) => this.createCard(card)));
    for (const { node } of this.row.cards) {
      node.worldPosition = seat;
      node.scale = 0.4;
      tween(node).to(0.5, { x: 0, y: 0, scale: 1 }, { easing: "expoOut" }).start();
    }
    this.after(0.6, () => this.row.tidy());
  }

  /** The hand goes back to the draw pile, and a new one is dealt. The super card stays. */
  onReplace(pile: Point, cards: CardInfo[]): void {
    const kept = this.cardList.filter(({ id, type }) => id === SUPER_CARD_ID && type);
    this.sendAway(pile);
    this.initHandCard([...kept, ...cards], false, false, 0.6);
  }

  /** Shows a card that was played before the table was built. */
  showOnPile(played: CardInfo): void {
    const { node } = this.createCard(played);
    this.discardPile.addCard(node);
    node.destroy();
  }

  clearCard(): void {
    this.emptyHand();
    this.discardPile.clear();
  }

  logHandCardDiagnostic(msg: string, extra: object = {}): void {
    const current = GameStore.getCurrentGamer();
    logHand(msg, { current, ...turnFields(), ...extra, snapshot: this.getSyncDiagnosticState() });
  }

  protected emptyHand(): void {
    this.row.remove(...this.row.cards);
    const cards = [...this.node.all(CardControl), ...this.moveLayer.all(CardControl)];
    for (const card of cards) if (card !== this.cardInDrawDesk) card.node.destroy();
  }

  protected createCard(info: CardInfo): CardControl {
    return this.CardPrefab.create().need(CardControl).initCard(info);
  }

  /** Moves a card to its place in the row; the others make room when it arrives. */
  protected flyIn(card: CardControl, seconds: number): void {
    card.settle(seconds, "quadOut").start();
    card.after(seconds, () => this.updateHandCardPos());
  }

  /** Sends a card of the hand onto the discard pile. */
  protected removeHandCard(card: CardControl | undefined): void {
    if (!card || !this.row.cards.includes(card)) return;
    this.moveLayer.adopt(card.node);
    this.row.remove(card);
    card.retire();
    const { x, y } = this.moveLayer.toLocal(this.discardPile.node.worldPosition);
    tween(card.node)
      .to(FLIGHT, { x, y, scale: 1, opacity: 255 }, { easing: "quadOut" })
      .call((node) => {
        this.discardPile.addCard(node);
        node.destroy();
        // After a bottom card the hand is laid out when the drawn card arrives.
        if (card.cardInfo.type !== CardType.BottomCard) this.updateHandCardPos();
      })
      .start();
  }

  protected updateHandCardPos(): void {
    if (!this.isUpdateHandCardPos) {
      this.layoutWindowEnd = stage.time + LAYOUT_WINDOW;
      this.row.tidy();
    } else if (this.row.cards.length === 1) this.logHandCardDiagnostic("hand_layout_skipped");
  }

  private findCard(id: number): CardControl | undefined {
    return this.row.cards.find(({ cardId }) => cardId === id);
  }

  private deal(card: CardControl, delay: number): void {
    card.node.worldPosition = this.moveLayer.toWorld(DRAW_DESK_POS);
    card.node.opacity = 0;
    card.turnUpAfter(delay + 0.15);
    tween(card.node)
      .delay(delay)
      .set({ opacity: 255 })
      .call(() => AudioUtil.playAudio(AudioName.TakeCard))
      .sequence(card.settle(0.5, "expoOut"))
      .start();
  }

  private flashBomb(card: CardControl): void {
    card.retire();
    card.node.place(DRAW_DESK_POS.x, DRAW_DESK_POS.y);
    this.moveLayer.append(card.node);
    tween(card.node).to(FLIGHT, { x: 0, y: 0 }).start();
    card.after(0.5, () => card.node.destroy());
    this.updateHandCardPos();
  }

  /** Gathers the cards in the middle, and sends them to a world position. */
  private sendAway(to: Point): void {
    const { x, y } = this.moveLayer.toLocal(to);
    const { cards } = this.row;
    for (const card of cards) {
      card.retire();
      this.moveLayer.adopt(card.node);
      tween(card.node)
        .to(0.1, { x: 0, y: 0, scale: 1 })
        .delay(0.1)
        .to(FLIGHT, { x, y, scale: 0.4 })
        .call((node) => node.destroy())
        .start();
    }
    this.row.remove(...cards);
  }
}
