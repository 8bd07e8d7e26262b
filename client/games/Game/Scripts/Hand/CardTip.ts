import { component, Component, stopTweens, tween, type Label } from "engine";
import type { CardInfo } from "client/Scripts/Service/classicWire";
import { getCardTip } from "client/Scripts/Utils/util/text";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { NewbieGuide } from "../Guide/NewbieGuide";

const SECONDS = 2.5;
/** The step of the tutorial that asks the player to read a tip. */
const GUIDE_STEP = 12;

/** Says for a moment what a card does. */
@component("CardTip")
export class CardTip extends Component {
  cardTipLabel!: Label;

  initCardTip({ type }: CardInfo): void {
    this.cardTipLabel.text = (type && getCardTip(type)) || "";
    this.node.active = true;
    this.node.opacity = 255;
    stopTweens(this.node);
    tween(this.node).delay(SECONDS).to(0.2, { opacity: 0 }).set({ active: false }).start();
    if (!NewbieGuide.isInGuide() || NewbieGuide.step !== GUIDE_STEP) return;
    NewbieGuide.hideGuideStep();
    this.after(SECONDS, () => zozSocket.nextMessage());
  }
}
