/*
 * Moves one card of the partner's open hand as it is dealt, drawn, played or swapped. TeamHand
 * takes it from a pool, puts it in a slot or on the exchange root and calls one of these methods,
 * which mostly set the face with initCard and then start a tween through move(), cutting off any
 * earlier one. A played card stays a child of its slot during its flight, so discardFlag tells
 * TeamHand to treat that slot as free.
 */
import { component, easeInOut, type Node } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { BACK } from "../constants";
import type { ZozCard } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { ORIGIN, type Curve } from "../ZozUtils";
import { HandCard, SMALL } from "./HandCard";

/** A card of the partner's open hand. It rests at the origin of its slot. */
@component("CardTeamCtrl")
export class CardTeamCtrl extends HandCard {
  /** It is being played, and no longer belongs to its slot. */
  discardFlag = false;

  override onEnable(): void {
    this.whileEnabled.listen(ZozEmitter, "UpdateRound", this.onUpdateRound);
    // The pooled node may have been played before. The flag must be cleared before onUpdateRound
    // reads it, or the mask would stay off.
    this.discardFlag = false;
    this.node.scale = SMALL;
    this.onUpdateRound();
  }

  dealMine(card: ZozCard, delay: number): void {
    this.initCard(card);
    this.node.opacity = 0;
    this.move()
      .delay(paced(delay))
      .set({ opacity: 255 })
      .to(paced(0.23), ORIGIN, { easing: easeInOut(2) })
      .start();
  }

  takeCard(card: ZozCard): void {
    this.initCard(card);
    this.maskNode.active = false;
    Object.assign(this.node, { angle: -25, opacity: 0 });
    audioUtils.playSound("takeCard");
    this.move()
      .to(paced(0.4), { ...ORIGIN, angle: 0, opacity: 255 })
      .start();
  }

  /** Moves the card from where it is to its slot. */
  settle(card: ZozCard): void {
    this.initCard(card);
    this.move().to(paced(0.2), ORIGIN).start();
  }

  playCardEffectInHand(card: ZozCard): void {
    this.initCard(card, true);
    this.discardFlag = true;
    // The anger is known already, so it is set before the flight; takeEffect would leave the card
    // lying at the centre if it were null.
    this.angerAfter = app.gameData.currScore;
    this.playToCentre(360);
  }

  protected retire(): void {
    ZozEmitter.emit("destroyTeamCard", this.node);
  }

  exchangeEffectToOther(curve: Curve, done: () => void): void {
    this.move()
      .to(paced(0.2), curve[0])
      .call(() => this.initCard(BACK))
      .delay(paced(0.1))
      .bezier(paced(0.5), ...curve)
      .delay(paced(0.1))
      .to(paced(0.1), { opacity: 0 })
      .call(done)
      .start();
  }

  exchangeEffectToMine(slot: number, curve: Curve, slotNode: Node, card: ZozCard): void {
    this.initCard(BACK);
    this.node.opacity = 0;
    this.move()
      .delay(paced(0.3))
      .to(paced(0.1), { opacity: 255 })
      .bezier(paced(0.5), ...curve)
      .delay(paced(0.05 * slot))
      .call(() => {
        // ORIGIN means the slot's own origin only once the node is the slot's child, so adopting
        // comes before settling.
        slotNode.adopt(this.node);
        this.settle(card);
      })
      .start();
  }

  private onUpdateRound(): void {
    const { gameData } = app;
    this.maskNode.active = !this.discardFlag && gameData.currentGamer !== gameData.getMyTeamGamer()?.uid;
  }
}
