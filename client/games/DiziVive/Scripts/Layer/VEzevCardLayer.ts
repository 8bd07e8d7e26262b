import { component, Component, type Label, type Node, type Point } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { VEzevCard } from "../Board/VEzevCard";
import { getCardPosition } from "../Define/geometry";
import { CARD_MAX } from "../Define/rules";
import { EBCoinCustomEvents as Events } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { VEzevPools } from "../Global/BCLayerMgr";
import { showCardDes } from "../Global/BCResMgr";

export const HAND_SCALE = 0.6;

/** The signed-in player's hand. A card keeps its place: the hand does not close up. */
@component("VEzevCardLayer")
export class VEzevCardLayer extends Component {
  cardRoot!: Node;
  /** Holds the description. */
  desPanel!: Node;
  labCardDes!: Label;
  private slots: (VEzevCard | null)[] = [];

  override onEnable(): void {
    this.whileEnabled.listen(ZozEmitter, Events.SelectCard, this.onSelectCard);
    this.whileEnabled.listen(
      ZozEmitter,
      Events.CurGamerChange,
      (uid) => BCGameMgr.ins.isSelf(uid) && this.select(null),
    );
  }

  get cards(): VEzevCard[] {
    return this.slots.filter((card) => !!card);
  }

  initLayer(): void {
    const game = BCGameMgr.ins;
    this.showLayer(game.isGamer() && !game.isPendingState());
    if (this.node.active) for (const card of game.getGamerByUid()!.cards) this.addCard(card);
  }

  /** Shows or hides the layer, and empties the hand. */
  showLayer(isShown: boolean): void {
    VEzevPools.recycle("VEzevCard", ...this.cards);
    this.slots = Array.from({ length: CARD_MAX }, () => null);
    this.node.active = isShown;
    this.setCardDes(null);
  }

  /** Puts the card into the first free place. A full hand ignores it. */
  addCard(data: tmproom.BCCardInfo): void {
    const index = this.slots.indexOf(null);
    if (index < 0) return;
    const card = (this.slots[index] = VEzevPools.take("VEzevCard", this.cardRoot));
    const { x, y } = getCardPosition(index);
    card.node.place(x, y);
    card.node.scale = HAND_SCALE;
    card.setData(data);
    card.rejisterTouchEvent();
  }

  /** Where dealt cards fly to, in board coordinates. */
  getSelfAnimEndPos(): Point {
    return { x: this.cardRoot.x, y: this.cardRoot.y + 50 };
  }

  removeCard(uid: number, data: tmproom.BCCardInfo | null): void {
    VEzevPools.recycle("VEzevCard", this.takeCard(uid, data));
  }

  /** Takes a card out of the hand for the caller to recycle; null where the hand does not hold it. */
  takeCard(uid: number, data: tmproom.BCCardInfo | null): VEzevCard | null {
    const card = Account.isSelf(uid) && this.cards.find((one) => one.data.cardId === data?.cardId);
    if (!card) return null;
    this.select(null);
    this.slots[this.slots.indexOf(card)] = null;
    card.stopTouchEvent();
    return card;
  }

  setCardDes(card: tmproom.BCCardInfo | null): void {
    this.desPanel.active = !!card;
    if (card) showCardDes(this.labCardDes, card.skillType);
  }

  /** Touching the selected card again lets it go. */
  private onSelectCard(card: tmproom.BCCardInfo | null): void {
    this.select(card?.cardId === BCGameMgr.ins.selectCard?.cardId ? null : card);
  }

  private select(card: tmproom.BCCardInfo | null): void {
    BCGameMgr.ins.selectCard = card;
    for (const one of this.cards) one.selectEnable(one.data.cardId === card?.cardId);
    ZozEmitter.emit(Events.ChangeCardPreview);
  }
}
