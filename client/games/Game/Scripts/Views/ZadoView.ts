import {
  ClipPlayer,
  component,
  Component,
  type Button,
  type Label,
  type Node,
  type TouchEvent,
} from "engine";
import { BombPlace, CardType } from "client/Scripts/Service/Constant";
import { GameStore } from "client/Scripts/Store/GameStore";
import { NewbieGuide } from "../Guide/NewbieGuide";
import { hideOtherView } from "../Manager/overlays";
import { reqPlay } from "../zado_req";

/** The data of the button for the bottom. That for a random place carries `BombPlace.Anywhere`, the others 1 to 5. */
export const BOTTOM = 0;
/** The step of the tutorial that explains putting a bomb back. */
const GUIDE_STEP = 4;

/** The viewer or a mate has drawn a bomb: it is defused, and put back at a place of the player's choice. */
@component("ZadoView")
export class ZadoView extends Component {
  title!: Label;
  /** The buttons of the places 1 to 5. */
  orderCards: Node[] = [];
  orderSelector!: Node;
  disarmNode!: Node;
  disarmBtn!: Button;
  noDefuseTips!: Node;
  mateGetZadoTips!: Node;
  mateGetZadoGiveUpBtn!: Node;
  /** In a replay any tap closes the view. */
  blockInputNode!: Node;

  /** Cards in the draw pile. */
  private cardNum = -1;

  setData(mayDefuse: boolean, cardNum: number, forMate = false): void {
    hideOtherView();
    GameStore.hasPlacedZado = false;
    this.cardNum = cardNum;
    this.blockInputNode.active = GameStore.isRecording;
    this.title.text = forMate ? "队友有危险！" : "摸到炸弹啦！";
    this.mateGetZadoTips.active = this.mateGetZadoGiveUpBtn.active = forMate;
    this.disarmBtn.interactable = mayDefuse;
    this.noDefuseTips.active = !mayDefuse;
    for (const [index, button] of this.orderCards.entries()) button.active = index < cardNum;
  }

  /** The tutorial waits for the player. */
  setDuration(seconds: number): void {
    if (!NewbieGuide.isInGuide()) this.after(seconds, () => this.hide());
  }

  onEnterAnimationCompleted(): void {
    this.node.need(ClipPlayer).play("zado_cx");
  }

  onDisarmZado(): void {
    this.title.text = "把炸弹放回哪里？";
    this.orderSelector.active = true;
    this.disarmNode.active = false;
    if (NewbieGuide.isInGuide()) NewbieGuide.showGuideStep(GUIDE_STEP);
  }

  async onSelectOrder(_: TouchEvent, datum: string): Promise<void> {
    const order = Number(datum) === BOTTOM ? this.cardNum + 1 : Number(datum);
    const isKnown = order !== BombPlace.Anywhere && GameStore.hasDefZadoCard();
    GameStore.hasPlacedZado = isKnown;
    if (isKnown) GameStore.addZadoIndex(order, true);
    if ((await this.defuse(order)) || !isKnown) return;
    GameStore.hasPlacedZado = false;
    GameStore.removeZadoIndex(order);
  }

  onGiveUpSaveMate(): void {
    this.defuse(BombPlace.GiveUp);
  }

  hide(): void {
    this.node.destroy();
  }

  /** The view hides at once. If the server refuses, it comes back for the time that is left. */
  private async defuse(order: number): Promise<boolean> {
    const card = GameStore.getHandCards().find(({ type }) => type === CardType.DefZado);
    // An inactive node would pause the view's timers.
    this.node.scale = 0;
    try {
      if (card) await reqPlay(card.id, 0, { order });
      this.hide();
      return true;
    } catch {
      this.node.scale = 1;
      return false;
    }
  }
}
