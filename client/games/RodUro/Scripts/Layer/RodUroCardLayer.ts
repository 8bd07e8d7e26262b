import { component, Component, tween, type Node, type Point } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { fadeIn, popIn, setShown } from "../Component/fades";
import type { RodUroCard } from "../Component/RodUroCard";
import { RodUroGameConst } from "../Define/RodUroEnum";
import { RodUroEmitter, showToast } from "../Global/RodUroEmitter";
import { RodUroPoolsMgr } from "../Global/RodUroLayerMgr";
import { RodUroMgr } from "../Global/RodUroMgr";
import { RodUroStateMgr } from "../Global/RodUroStateMgr";

const { DEAL_CARD_INTERVAL, MAX_SELECT_CARD_COUNT, PLAYER_CARD_SCALE } = RodUroGameConst;

type Card = tmproom.RodUroCardInfo;

/** The hand at the foot of the table. A card keeps its slot until it is played. */
@component("RodUroCardLayer")
export class RodUroCardLayer extends Component {
  tray!: Node;
  slots: Node[] = [];
  shadowLayout!: Node;
  labEmpty!: Node;
  labWait!: Node;
  labDie!: Node;
  cards: RodUroCard[] = [];

  override onLoad(): void {
    this.listen(RodUroEmitter, "LC_SelectCard", this.onSelectCard);
  }

  initLayer(): void {
    const game = RodUroMgr.ins;
    setShown(this.tray, !RodUroStateMgr.ins.isBeforeStart());
    this.initCard(game.watcherCards, game.getWatchGamer()?.cardCount);
  }

  /** Lays the hand out at once. Where `count` asks for more than is known, they lie face down. */
  initCard(cards: readonly Card[], count = cards.length): void {
    this.recycle(this.cards);
    this.cards = this.slots.slice(0, count).map((slot, index) => {
      const card = RodUroPoolsMgr.take("Card", slot);
      card.node.scale = PLAYER_CARD_SCALE;
      card.init(cards[index]);
      return card;
    });
    this.refreshOther();
  }

  /** Takes over the nodes of a deal: each flies to its slot and shows its face there, if that is known. */
  async addCard(cards: readonly Card[], dealt: RodUroCard[]): Promise<void> {
    this.recycle(this.cards);
    this.cards = [...dealt];
    this.shadowLayout.active = true;
    const flights = dealt.map((card, index) => {
      this.slots[index]!.adopt(card.node);
      return tween(card.node)
        .delay(DEAL_CARD_INTERVAL * index)
        .to(0.233, { x: 0, y: 0, angle: 0, scale: PLAYER_CARD_SCALE })
        .call(() => card.init(cards[index]))
        .promise();
    });
    await Promise.all(flights);
  }

  removeCardsByHoldCards(held: readonly Card[]): void {
    this.recycle(this.cards.filter(({ data }) => !held.some(({ cardId }) => cardId === data.cardId)));
    // The server's hand has cards that are not on show, so the hand is laid out anew.
    if (this.cards.length < held.length) this.initCard(held);
    this.cancelAllSelect();
    this.refreshOther();
  }

  cancelAllSelect(): void {
    for (const card of this.cards) card.selectEnable(false);
    RodUroMgr.ins.clearSelectCard();
  }

  clearLayerOfNextRound(): void {
    this.recycle(this.cards);
    this.shadowLayout.active = this.labEmpty.active = this.labWait.active = false;
  }

  clearLayerOfDie(): void {
    this.clearLayerOfNextRound();
    this.labDie.active = true;
  }

  playShowAnim(): void {
    this.clearLayerOfNextRound();
    this.labDie.active = false;
    fadeIn(this.tray);
    popIn(this.tray, 0.6, 0.167);
  }

  /** Where cards fly from and to, as a world position. */
  getCardAnimLocation(): Point {
    return this.tray.worldPosition;
  }

  private refreshOther(): void {
    const watched = RodUroMgr.ins.getWatchGamer();
    if (!watched) return;
    this.labDie.active = watched.isDie;
    this.shadowLayout.active = !watched.isDie && this.cards.length > 0;
    this.labEmpty.active = !watched.isDie && !this.cards.length;
    this.labWait.active = this.labEmpty.active && Account.isSelf(watched.uid);
  }

  private onSelectCard(tapped: Card): void {
    const game = RodUroMgr.ins;
    if (!game.isOwnTurn()) return;
    const others = game.selectCard.filter(({ cardId }) => cardId !== tapped.cardId);
    const isSelected = others.length === game.selectCard.length;
    if (others.length >= MAX_SELECT_CARD_COUNT) return showToast(`最多可选择${MAX_SELECT_CARD_COUNT}张牌`);
    game.selectCard = isSelected ? [...others, tapped] : others;
    this.cards.find(({ data }) => data === tapped)?.selectEnable(isSelected);
  }

  private recycle(gone: readonly RodUroCard[]): void {
    RodUroPoolsMgr.recycle("Card", ...gone);
    this.cards = this.cards.filter((card) => !gone.includes(card));
  }
}
