import {
  component,
  easeInOut,
  isTweening,
  tween,
  type Node,
  type Point,
  type Skeleton,
  type Sprite,
} from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { BACK } from "../constants";
import type { ZozCard } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { playOnce, putAway, type Curve } from "../ZozUtils";
import { HandCard, SMALL } from "./HandCard";

/** Where a card rests in the hand; `angle` is its tilt. */
export interface Place extends Point {
  angle: number;
}

const RESTING = 0.8;
/** How far a tapped card comes out of the hand. */
const RAISE = 100;

/** A card of the viewer's hand, and all its movements. `CardTouch` beside it hears the finger. */
@component("CardCtrl")
export class CardCtrl extends HandCard {
  /** The ids of the card under a finger and of the raised card; 0 for none. */
  static isDragingID = 0;
  static clickUID = 0;

  /** The highlight. */
  effectNode!: Node;
  /** Turns the card over, with its face and its back on two bones. */
  spine!: Skeleton;
  spineSrc!: Sprite;
  spineDown!: Sprite;

  /** True only while the card is at rest. */
  canTouch = true;
  /** It is being played. */
  discardFlag = false;
  /** The player has dragged it out, and the service has not answered yet. */
  isOffered = false;
  /** It is on its way into the hand, or to another player. */
  private effectFlag = false;
  private place: Place = { x: 0, y: 0, angle: 0 };

  override onEnable(): void {
    this.whileEnabled.listen(ZozEmitter, "UpdateRound", this.onUpdateRound);
    this.whileEnabled.listen(ZozEmitter, "UpdateClickCard", this.onSelection);
    this.whileEnabled.listen(ZozEmitter, "PlayCard", this.onPlayPushed);
    this.whileEnabled.listen(
      ZozEmitter,
      "updateCardTest",
      (card) => card.id === this.card.id && this.initCard(card),
    );
    putAway(this.spine);
    this.srcSprite.node.active = this.canTouch = true;
    this.effectNode.active = this.maskNode.active = false;
    this.discardFlag = this.effectFlag = this.isOffered = false;
    this.angerAfter = null;
    this.node.scale = RESTING;
  }

  get isRaised(): boolean {
    return this.card.id !== 0 && this.card.id === CardCtrl.clickUID;
  }

  get isHeld(): boolean {
    return this.card.id !== 0 && this.card.id === CardCtrl.isDragingID;
  }

  /** Puts the card in its place without an animation. */
  lay(place: Place, card: ZozCard): void {
    this.place = place;
    this.initCard(card);
    this.putBack();
    this.onUpdateRound();
  }

  putBack(): void {
    Object.assign(this.node, this.place);
    this.release();
  }

  dealMine(place: Place, card: ZozCard, delay: number): void {
    this.comeIn(place)
      .delay(paced(delay))
      .set({ opacity: 255 })
      .to(paced(0.23), { ...place }, { easing: easeInOut(2) })
      .call(() => this.turnOver(card, true))
      .start();
  }

  takeCard(place: Place, card: ZozCard): void {
    audioUtils.playSound("takeCard");
    this.comeIn(place)
      .set({ angle: -25, scale: 0.32 })
      .to(paced(0.4), { ...place, scale: RESTING, opacity: 255 })
      .call(() => this.turnOver(card, false))
      .start();
  }

  /** The four cards turn face down one after the other, gather where the curve begins, and leave together. */
  exchangeEffectToOther(slot: number, curve: Curve, done: () => void): void {
    this.canTouch = this.maskNode.active = false;
    this.effectFlag = true;
    this.release();
    this.move()
      .delay(paced(0.05 * slot))
      .to(paced(0.05), { scaleX: 0 })
      .call(() => this.initCard(BACK))
      .to(paced(0.05), { scaleX: RESTING })
      .to(paced(0.2), { ...curve[0], angle: 0 })
      .delay(paced(0.05 * (4 - slot)))
      .parallel(
        tween(this.node).bezier(paced(0.5), ...curve),
        tween(this.node).to(paced(0.5), { scale: SMALL }),
      )
      .delay(paced(0.1))
      .to(paced(0.1), { opacity: 0 })
      .call(done)
      .start();
  }

  exchangeEffectToMine(slot: number, curve: Curve, place: Place, card: ZozCard): void {
    this.comeIn(place)
      .set({ scale: SMALL })
      .delay(paced(0.3))
      .to(paced(0.1), { opacity: 255 })
      .parallel(
        tween(this.node).bezier(paced(0.5), ...curve),
        tween(this.node).to(paced(0.5), { scale: RESTING }),
      )
      .delay(paced(0.05 * slot))
      .to(paced(0.2), { ...place })
      .call(() => this.turnOver(card, true))
      .start();
  }

  /** A dragged card is upright already; any other makes a full turn on its way. */
  playCardEffect(wasDragged: boolean): void {
    ZozEmitter.emit("UpdateHandCardState", this.card.id);
    this.canTouch = this.isOffered = false;
    this.discardFlag = true;
    this.release();
    this.playToCentre(wasDragged ? 0 : 360 + this.node.angle);
  }

  protected retire(): void {
    ZozEmitter.emit("DestroyCard", this.node);
  }

  private onPlayPushed(card: ZozCard): void {
    if (card.id !== this.card.id) return;
    this.angerAfter = app.gameData.currScore;
    // If the answer came before the push, the card is flying already, or waits at the centre.
    if (this.discardFlag) return void (isTweening(this.node) || this.takeEffect());
    const wasDragged = this.isOffered;
    this.initCard(card, true);
    this.playCardEffect(wasDragged);
    if (!wasDragged) ZozEmitter.emit("AutoPlayCard");
  }

  private onUpdateRound(): void {
    if (this.discardFlag || this.effectFlag) return;
    const { isMyTurn, viewer } = app.gameData;
    this.maskNode.active = !isMyTurn;
    if (isMyTurn) {
      if (this.isRaised) this.effectNode.active = true;
      // A press from before the turn does not become a drag; the drag of a second card goes on.
      if (app.gameData.getNeedDiscardNum(viewer) !== 1) CardCtrl.isDragingID = 0;
    } else if (this.isRaised) this.moveBack();
    else if (this.isHeld) this.putBack();
    else this.effectNode.active = false;
  }

  private onSelection(tappedId: number, raisedId: number): void {
    const { id } = this.card;
    if (this.effectFlag || this.discardFlag || this.isOffered) return;
    if (id === raisedId) this.moveBack();
    else if (id === tappedId) this.raise();
  }

  private raise(): void {
    const { x, y, angle } = this.place;
    const radians = (angle * Math.PI) / 180;
    audioUtils.playSound("selectCard");
    CardCtrl.clickUID = this.card.id;
    this.slide(0.2, { x: x - Math.sin(radians) * RAISE, y: y + Math.cos(radians) * RAISE });
  }

  private moveBack(): void {
    this.release();
    this.slide(paced(0.2), this.place);
  }

  private slide(seconds: number, { x, y }: Point): void {
    this.canTouch = false;
    this.node.angle = this.place.angle;
    this.move()
      .to(seconds, { x, y })
      .call(() => (this.canTouch = true))
      .start();
  }

  /** It is neither raised nor held any more. */
  private release(): void {
    this.effectNode.active = false;
    if (this.isRaised) CardCtrl.clickUID = 0;
    if (this.isHeld) CardCtrl.isDragingID = 0;
  }

  /** Begins a flight into the hand, face down and unseen. */
  private comeIn(place: Place) {
    this.place = place;
    this.canTouch = false;
    this.effectFlag = true;
    this.node.opacity = 0;
    this.initCard(BACK);
    return this.move();
  }

  /** A drawn card stays bright until the next turn; a whole new hand is greyed at once. */
  private async turnOver(card: ZozCard, isNewHand: boolean): Promise<void> {
    const { gameData, staticData } = app;
    this.srcSprite.node.active = this.maskNode.active = false;
    this.initCard(card);
    this.draw(this.spineSrc, card);
    this.draw(this.spineDown, BACK);
    if (!(await playOnce(this.spine, "Anim_TurnOver", gameData.getSpineSpeed()))) return;
    this.srcSprite.node.active = true;
    if (this.discardFlag) return;
    this.canTouch = true;
    this.effectFlag = false;
    this.maskNode.active = staticData.isWatcher || !gameData.isPlaying || (isNewHand && !gameData.isMyTurn);
  }
}
