import { component, Component, distance, isTweening, overlaps, stage, stopTweens, tween } from "engine";
import type { Easing, Node, Point, Sprite, TouchEvent } from "engine";
import type { CardInfo } from "client/Scripts/Service/classicWire";
import { CardPutArea, CardType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { GameState } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { NewbieGuide } from "../Guide/NewbieGuide";
import { CardImageGetter } from "../Manager/CardImageGetter";
import { sceneCanvas } from "../Manager/overlays";
import { checkGivable, checkPlayable, giveCard } from "./cardRules";
import { logDragEnd } from "./HandDiagnostics";

export const HIDDEN_CARD: CardInfo = { id: -1, type: 0, skin: 0 };

const RAISED = { y: 44, scale: 1.2 };
const [GREY, WHITE] = [0xb4b4b4, 0xffffff];
/** A finger that has moved less is a tap. */
const DRAG_FROM = 5;
/** Seconds after a raise or a lowering in which the card ignores touches. */
const LOCK = 0.5;
const DRAGGED_Z = 99;

/** A card that can be touched: in the hand, in the give-a-card view, or lying unseen on the draw pile. */
@component("CardControl")
export class CardControl extends Component {
  cardSprite!: Sprite;

  cardInfo = HIDDEN_CARD;
  /** In its row, and its drawing order there. The card on the draw pile has -1. */
  cardIndex = -1;
  isInAskForView = false;
  canTouch = true;
  cardIsShowUp = false;
  cardIsDrawMove = false;
  /** Where it rests in its parent, which its owner decides. */
  home: Point = { x: 0, y: 0 };

  /** The parent that a drag took it from. */
  private liftedFrom: Node | null = null;
  private lockedUntil = 0;
  private isGray = false;

  override onLoad(): void {
    if (GameStore.isRecording) return;
    this.listen(this.node, "touch-move", this.onTouchMove);
    this.listen(this.node, "touch-end", this.onTouchEnd);
    this.listen(this.node, "touch-cancel", this.onTouchEnd);
  }

  get cardId(): number {
    return this.cardInfo.id;
  }

  get isCardScale(): boolean {
    return stage.time < this.lockedUntil;
  }

  /** From the start of a drag until the card is back or gone. */
  get isLifted(): boolean {
    return !!this.liftedFrom;
  }

  /** With its face up, unless it is a hidden one. */
  initCard(card: CardInfo): this {
    this.cardInfo = card;
    if (!card.type) this.showCardBack();
    else CardImageGetter.setCardImage(card.type, this.cardSprite, GameStore.watchUid || GameStore.getUid());
    return this;
  }

  showCardBack(): void {
    CardImageGetter.setCardImage(GameStore.isWatcher ? CardType.WatcherBack : CardType.Back, this.cardSprite);
  }

  /** Shows its back for so many seconds, and then turns over. */
  turnUpAfter(seconds: number): void {
    this.showCardBack();
    tween(this.cardSprite.node)
      .delay(seconds - 0.07)
      .to(0.07, { scaleX: 0 })
      .call(() => this.initCard(this.cardInfo))
      .to(0.07, { scaleX: 1 })
      .start();
  }

  updateCardIndex(index: number): void {
    this.cardIndex = index;
    if (!this.isLifted) this.node.zIndex = index;
  }

  /** Raises or lowers it with the next `settle`. */
  chooseCard(isRaised: boolean): void {
    this.cardIsShowUp = isRaised;
    this.lockedUntil = stage.time + LOCK;
  }

  /** Moves to its home, in place of whatever it was doing. */
  settle(seconds = 0.1, easing?: Easing) {
    const { y, scale } = this.cardIsShowUp ? RAISED : { y: 0, scale: 1 };
    const opacity = this.cardIndex < 0 ? 0 : 255;
    stopTweens(this.node);
    return tween(this.node).to(seconds, { x: this.home.x, y: this.home.y + y, scale, opacity }, { easing });
  }

  /** Grey while it cannot be played. */
  updateCardState(isPlayable: boolean): void {
    const isWanted = !NewbieGuide.isInGuide() || this.cardInfo.type === NewbieGuide.allowCardType;
    const isGray = !(isPlayable && isWanted);
    if (GameStore.isWatcher || isGray === this.isGray) return;
    this.isGray = isGray;
    this.tint(0.2, 0.2);
  }

  /** For a card that leaves its row: it keeps its colours and takes no more touches. */
  retire(): void {
    this.canTouch = this.cardIsDrawMove = this.cardIsShowUp = this.isGray = false;
    this.liftedFrom = null;
    this.tint(0, 0.1);
    stopTweens(this.node);
  }

  /** Ends a drag: the card goes back to where it came from. */
  moveCardBack(seconds = 0.2): void {
    if (!this.valid || !this.liftedFrom) return;
    this.putInto(this.liftedFrom);
    this.settle(seconds).start();
  }

  /** Ends a drag by giving the card a new parent, at the same place on the screen. */
  putInto(parent: Node): void {
    this.cardIsDrawMove = false;
    this.liftedFrom = null;
    parent.adopt(this.node);
    this.node.zIndex = this.cardIndex;
  }

  resetCard(): void {
    if (this.cardIsDrawMove) this.moveCardBack(0);
  }

  /** The pool calls it with a card that it takes back. The card becomes a blank one that shows its back. */
  unuse(): void {
    this.retire();
    this.initCard(HIDDEN_CARD);
    this.cardIndex = -1;
    this.isInAskForView = false;
    this.lockedUntil = 0;
    Object.assign(this.node, { x: 0, y: 0, scale: 1, opacity: 255, zIndex: 0 });
  }

  private tint(delay: number, seconds: number): void {
    const { node } = this.cardSprite;
    stopTweens(node, "tint");
    tween(node, "tint")
      .delay(delay)
      .to(seconds, { color: this.isGray ? GREY : WHITE })
      .start();
  }

  private get takesTouches(): boolean {
    return this.canTouch && !this.isCardScale && !GameStore.isWatcher;
  }

  private get mayBeDragged(): boolean {
    if (!this.takesTouches || this.isLifted || isTweening(this.node)) return false;
    if (this.isInAskForView) return true;
    const { type } = this.cardInfo;
    const isMyMove = GameStore.getIsSelfRound() && GameStore.getState() !== GameState.ReplaceHandCard;
    return isMyMove && type !== CardType.DefZado && !NewbieGuide.forbids(type);
  }

  private onTouchMove({ position, startPosition, delta }: TouchEvent): void {
    if (!this.cardIsDrawMove) {
      if (distance(position, startPosition) < DRAG_FROM || !this.mayBeDragged) return;
      this.cardIsDrawMove = true;
      this.liftedFrom = this.node.parent;
      if (!this.isInAskForView) sceneCanvas().find("HandCardMoveLayer")!.adopt(this.node);
      this.node.opacity = 255;
      this.node.zIndex = DRAGGED_Z;
    }
    const { x, y } = this.node.worldPosition;
    this.node.worldPosition = { x: x + delta.x, y: y + delta.y };
  }

  private onTouchEnd({ released }: TouchEvent): void {
    if (this.cardIsDrawMove) {
      this.cardIsDrawMove = false;
      // A touch that the system takes away plays nothing.
      if (released) this.onDropped();
      else this.moveCardBack();
    } else if (released && this.takesTouches) this.onClickedCard();
  }

  private onClickedCard(): void {
    if (this.isInAskForView) Emitter.fire(CustomMessage.ChooseCardInAskForView, this.cardIndex);
    else if (!NewbieGuide.forbids(this.cardInfo.type)) Emitter.fire(CustomMessage.ChooseCard, this.cardIndex);
  }

  private async onDropped(): Promise<void> {
    const isOnPile = overlaps(this.node.worldBox, sceneCanvas().find("Desk/DiscardPile")!.worldBox);
    if (this.isInAskForView) {
      if (!isOnPile || !checkGivable(this.cardId)) return this.moveCardBack();
      if (!(await giveCard(this.cardId))) this.moveCardBack();
      if (this.valid) Emitter.fire(CustomMessage.HideAskForView);
    } else if (this.cardIndex < 0) {
      if (isOnPile) this.moveCardBack();
      else Emitter.fire(CustomMessage.DrawGetCard, this);
    } else {
      logDragEnd(this, isOnPile ? CardPutArea.DisCardPile : CardPutArea.HandCard);
      if (isOnPile && checkPlayable(this.cardInfo.type))
        Emitter.fire(CustomMessage.RemoveHandCard, this.cardIndex);
      else this.moveCardBack();
    }
  }
}
