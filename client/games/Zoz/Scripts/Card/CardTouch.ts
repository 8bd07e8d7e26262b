/*
 * Turns touches on a card of the viewer's hand into a tap, a drag or a play. Only one card can be
 * held at a time: a touch start claims the static CardCtrl.isDragingID, and later events count
 * only for the same touch id while the card is still held. The end of the touch releases the claim
 * and then decides whether the card is played, put back or tapped. A play locks the card until the
 * request is answered, and a refusal unlocks it and puts it back.
 */
import { component, Component, deviceNow, distance, type Point, type TouchEvent } from "engine";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { reasonOf } from "client/Scripts/ZozAdaptor/SocketError";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { UIManger } from "../common/UIManager_DUMP";
import { CardTips } from "../constants";
import { reqPlayCard } from "../net/requests";
import { GameState } from "../net/wire";
import { CardCtrl } from "./CardCtrl";

/** A card that is let go above this height of the hand is played. */
const PLAY_LINE = 100;
/** A card that has moved no further was tapped. */
const TAP_DISTANCE = 5;
const LONG_PRESS_MS = 1000;

/** A tap raises a card of the hand, and a drag plays it. */
@component("CardTouch", { requires: [CardCtrl] })
export class CardTouch extends Component {
  private touchId = -1;
  private clickTime = 0;
  private startPos: Point = { x: 0, y: 0 };
  private readonly answer = new Latest(this);

  private get ctrl(): CardCtrl {
    return this.node.need(CardCtrl);
  }

  override onLoad(): void {
    this.listen(this.node, "touch-start", this.onTouchStart);
    this.listen(this.node, "touch-move", this.onTouchMove);
    this.listen(this.node, "touch-end", this.onTouchEnd);
    // A cancelled touch must release isDragingID too, because onTouchStart refuses every card
    // while it is set.
    this.listen(this.node, "touch-cancel", this.onTouchEnd);
  }

  /** Back in the pool, the node will stand for another card. */
  override onDisable(): void {
    this.answer.drop();
  }

  private onTouchStart({ id }: TouchEvent): void {
    const { ctrl } = this;
    if (app.staticData.isWatcher || !ctrl.canTouch || CardCtrl.isDragingID) return;
    this.touchId = id;
    this.clickTime = deviceNow();
    this.startPos = { x: this.node.x, y: this.node.y };
    if (app.gameData.isMyTurn) ctrl.effectNode.active = true;
    CardCtrl.isDragingID = ctrl.card.id;
  }

  private onTouchMove({ id, delta }: TouchEvent): void {
    if (id !== this.touchId || !this.ctrl.isHeld || !this.ctrl.canTouch || !app.gameData.isMyTurn) return;
    const { x, y } = this.node.worldPosition;
    // Straightens the card, which rests in its slot at a tilt of up to 9 degrees.
    this.node.angle = 0;
    this.node.worldPosition = { x: x + delta.x, y: y + delta.y };
  }

  private onTouchEnd({ id }: TouchEvent): void {
    const { ctrl, node } = this;
    const { gameData } = app;
    if (id !== this.touchId || !ctrl.isHeld) return;
    // Released before the next check, so that a card that became untouchable during the drag does
    // not block the others.
    CardCtrl.isDragingID = 0;
    if (!ctrl.canTouch || !node.live) return;
    // Let go at y 130 in the viewer's turn, the card is played; if the turn has passed meanwhile,
    // it is put back for having moved more than 5. Let go at y 60, it is tapped after moving 3 and
    // put back after moving 20.
    const isAbove = node.y > PLAY_LINE;
    if (app.platform.isDebugUrl && !isAbove && deviceNow() - this.clickTime > LONG_PRESS_MS) {
      UIManger.instance?.showUpdateCard(ctrl.card.id);
      ctrl.putBack();
    } else if (isAbove && gameData.state === GameState.Play && gameData.isMyTurn) this.play();
    else if (distance(node, this.startPos) > TAP_DISTANCE || !gameData.isPlaying) ctrl.putBack();
    else this.tap();
  }

  private tap(): void {
    const { id, type } = this.ctrl.card;
    ZozEmitter.emit("UpdateClickCard", id, CardCtrl.clickUID);
    const tip = CardTips[type];
    if (tip && !app.gameData.isMyTurn) ZozEmitter.emit("GameToast", tip);
  }

  /** The push may overtake the answer; then the card is on its way already. */
  private async play(): Promise<void> {
    const { ctrl } = this;
    // Locked before the request goes out, so that a second touch cannot send the same card again.
    ctrl.canTouch = false;
    ctrl.isOffered = true;
    try {
      const answer = await this.answer.of(reqPlayCard(ctrl.card.id));
      if (answer !== GONE && ctrl.isOffered) ctrl.playCardEffect(true);
    } catch (error) {
      // Once isOffered has been cleared elsewhere, the card is no longer this request's to put
      // back, and the error is dropped.
      if (!ctrl.isOffered) return;
      ctrl.isOffered = false;
      ctrl.canTouch = true;
      ctrl.putBack();
      ZozEmitter.emit("GameToast", reasonOf(error));
    }
  }
}
