import { component, Component, stopTweens, tween, type Node, type Sprite, type SpriteFrame } from "engine";
import { CardFlipHelper } from "client/Scripts/Component/CardFlipHelper";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { RodUroEmitter } from "../Global/RodUroEmitter";
import { FACE_DOWN } from "../Global/RodUroMgr";
import { popIn } from "./fades";

const RAISED = 30;

/** One card from the pool: in the hand, in the deal or on the table. */
@component("RodUroCard")
export class RodUroCard extends Component {
  sprCard!: Sprite;
  iconSelect!: Node;
  /** Stamped on a card that a challenge has turned up. */
  iconTrue!: Node;
  iconLie!: Node;
  /** The card pictures by card type; 0 is the back. */
  frames: SpriteFrame[] = [];
  data = FACE_DOWN;

  override onLoad(): void {
    this.listen(this.node, "touch-end", this.onTouch);
  }

  init(card = FACE_DOWN): void {
    this.data = card;
    this.sprCard.frame = this.frames[card.cardType] ?? null;
  }

  selectEnable(isSelected: boolean): void {
    this.iconSelect.active = isSelected;
    this.node.y = isSelected ? RAISED : 0;
  }

  /** A tween, not yet started, that turns the card to this face. The card stays unselectable. */
  turnUp({ cardType }: tmproom.RodUroCardInfo, delay: number, seconds: number) {
    const sprBack = this.frames[0]!;
    const flip = CardFlipHelper.of(this.sprCard.node).init({
      sprFront: this.frames[cardType] ?? sprBack,
      sprBack,
    });
    return tween(flip).delay(delay).to(seconds, { angle: 180 });
  }

  stamp(isTrue: boolean): void {
    popIn(isTrue ? this.iconTrue : this.iconLie, 2.2);
  }

  unuse(): void {
    stopTweens(this.node);
    this.sprCard.node.get(CardFlipHelper)?.remove();
    Object.assign(this.node, { x: 0, y: 0, scale: 1, angle: 0, active: true });
    this.iconSelect.active = this.iconTrue.active = this.iconLie.active = false;
    this.init();
  }

  private onTouch(): void {
    if (this.data.cardType) RodUroEmitter.emit("LC_SelectCard", this.data);
  }
}
