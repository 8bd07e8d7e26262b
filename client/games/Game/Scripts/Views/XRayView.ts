import { ClipPlayer, component, Component, Sprite, type Label } from "engine";
import type { CardInfo } from "client/Scripts/Service/classicWire";
import { GameStore } from "client/Scripts/Store/GameStore";
import { NewbieGuide } from "../Guide/NewbieGuide";
import { CardImageGetter } from "../Manager/CardImageGetter";
import { enterSkin, PEEK_SECONDS } from "./peekSkin";

/** The step of the tutorial that follows the x-ray. */
const GUIDE_STEP = 7;

/** The top three cards of the draw pile. */
@component("XRayView")
export class XRayView extends Component {
  /** Each lies in a node of its own, which is its slot. */
  cards: Sprite[] = [];
  /** Which card from the top each slot shows. */
  captions: Label[] = [];

  init(cards: CardInfo[], seconds = PEEK_SECONDS): void {
    const [first, second] = cards;
    const bySlot = cards.length > 2 ? cards : second ? [first, undefined, second] : [undefined, first];
    for (const [slot, sprite] of this.cards.entries()) {
      const card = bySlot[slot];
      sprite.node.parent!.active = !!card;
      if (!card?.type) continue;
      CardImageGetter.setCardImage(card.type, sprite, GameStore.getUid());
      if (this.captions[slot]) this.captions[slot].text = `第${cards.indexOf(card) + 1}张`;
    }
    if (!NewbieGuide.isInGuide()) this.after(seconds, () => this.hide());
  }

  onEnterAnimationCompleted(): void {
    this.node.need(ClipPlayer).play("xray02");
  }

  hide(): void {
    if (this.valid && NewbieGuide.isInGuide()) NewbieGuide.showGuideStep(GUIDE_STEP);
    this.node.destroy();
  }
}

/** The same on the prefab of a skin, whose parts it finds by their names. */
@component("XRaySkinView")
export class XRaySkinView extends XRayView {
  override async onLoad(): Promise<void> {
    this.cards = ["card01", "card02", "card03"].flatMap(
      (slot) => this.node.find(`${slot}/spr_card`)?.get(Sprite) ?? [],
    );
    enterSkin(this.node, { mask: 0.08, button: { delay: 0.06, seconds: 0.1, above: 30 } }, () => this.hide());
    const clips = this.node.get(ClipPlayer);
    if (await clips?.play("TouShi_01_anim")) clips?.play("TouShi_02_anim");
  }
}
