/*
 * Shows the card picture for a round's subject and remembers its type, so that a tap can open the
 * guide popup for that same card. showLayer must run before a tap means anything, and hideLayer
 * only switches the node off.
 */
import { component, Component, type Node, type Point, type Sprite, type SpriteFrame } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { fadeIn, popIn } from "../Component/fades";

/** The round's subject card, in the corner of the table. A tap explains it. */
@component("RodUroThemeLayer")
export class RodUroThemeLayer extends Component {
  sprCard!: Sprite;
  iconYuan!: Node;
  iconTip!: Node;
  decsNode!: Node;
  /** The card pictures by card type. */
  frames: SpriteFrame[] = [];
  themeCardType = 0;

  showLayer(cardType: number): void {
    this.themeCardType = cardType;
    // A card type without a picture gives null, and the next line then hides the whole layer.
    this.sprCard.frame = this.frames[cardType] ?? null;
    this.node.active = !!this.sprCard.frame;
    popIn(this.iconYuan, 0, 0.168);
    fadeIn(this.iconTip);
    fadeIn(this.decsNode);
  }

  hideLayer(): void {
    this.node.active = false;
  }

  getCardWorldPosition(): Point {
    return this.sprCard.node.worldPosition;
  }

  onTouch(): void {
    uiManager.open(UI.RodUroGuidePopup, { showPageIndex: 1, cardType: this.themeCardType });
  }
}
