/*
 * Shows a skill card and reports touches on it. The card does not select itself: a touch sends its
 * data as an event, and selectEnable is called from outside. setData must come first, since the
 * event carries that data.
 */
import { component, Component, stopTweens, type Node, type Sprite, type Stop } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinCustomEvents } from "../Define/VEzevEnum";
import { BCResMgr } from "../Global/BCResMgr";

/** Pixels by which a selected card is raised. */
const LIFT = 16;

/** A skill card, in the hand or on its way to the middle. */
@component("VEzevCard")
export class VEzevCard extends Component {
  sprCard!: Sprite;
  iconSelect!: Node;
  data!: tmproom.BCCardInfo;
  /**
   * Ends the current touch listener; null until one is registered.
   */
  private stopListening: Stop | null = null;

  setData(data: tmproom.BCCardInfo): void {
    this.data = data;
    this.sprCard.frame = BCResMgr.getCardIcon(data.skillType);
    // A reused card may still be raised, so new data also lowers it.
    this.selectEnable(false);
  }

  /**
   * Moves the face and not the card's node, which leaves the node's own position to layout and
   * tweens.
   */
  selectEnable(isSelected: boolean): void {
    this.iconSelect.active = isSelected;
    this.sprCard.node.y = isSelected ? LIFT : 0;
  }

  /**
   * Call it once for each use of the card; a second call replaces the stored stop function, and
   * the first listener could no longer be ended here.
   */
  rejisterTouchEvent(): void {
    this.stopListening = this.listen(this.node, "touch-start", this.onTouch);
  }

  /**
   * Does nothing if no listener was ever registered.
   */
  stopTouchEvent(): void {
    this.stopListening?.();
  }

  unuse(): void {
    stopTweens(this.node);
    this.stopTouchEvent();
  }

  private onTouch(): void {
    ZozEmitter.emit(EBCoinCustomEvents.SelectCard, this.data);
  }
}
