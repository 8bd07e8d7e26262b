/*
 * Repeats a gift while a short countdown runs. init keeps the order, starts the ring and remembers
 * the current screen; a hit restarts the ring and sends the same order.
 */
import { component, Component, stopTweens, tween, type Graphics, type Node } from "engine";
import { sendGift, type GiftOrder } from "client/Common/Scripts/Gift/sendGift";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { noRepeat } from "client/Scripts/Utils/decorators";

const SECONDS = 3;
/**
 * With the prefab's line width of 10 the ring reaches 64, inside the node's half size of 70.
 */
const RADIUS = 59;
/** Twelve o'clock, in degrees. */
const TOP = 90;

/** The button that sends the last gift again, until its countdown ring runs out or the player leaves the screen. */
@component("GiftDoubleHit")
export class GiftDoubleHit extends Component {
  progressBar!: Graphics;
  private giftParams!: GiftOrder;
  private screen: Node | undefined;

  init(order: GiftOrder): void {
    this.giftParams = order;
    this.playCountDownAnim();
    const screen = uiManager.currentRoute?.node;
    this.screen = screen;
    // A later init may have moved the button to another screen; the old screen's callback then
    // finds a different one and leaves the button alone.
    screen?.whenGone(() => {
      if (this.screen !== screen) return;
      this.screen = undefined;
      if (this.valid) this.node.active = false;
    });
  }

  @noRepeat()
  async onHit(): Promise<void> {
    // The ring restarts before the sending, so it counts from the tap, not from the answer, and a
    // failed sending restarts it too.
    this.playCountDownAnim();
    const error = await sendGift(this.giftParams);
    if (error) uiManager.toast(error.getMessage());
  }

  private playCountDownAnim(): void {
    // Without this an earlier tween would go on and hide the button before the new ring has run
    // out.
    stopTweens(this.node);
    this.setProgress(0);
    tween(this.node)
      .to(SECONDS, {})
      .onStep((progress) => this.setProgress(progress))
      .set({ active: false })
      .start();
  }

  private setProgress(progress: number): void {
    this.progressBar.clear();
    // At progress 0.25 the arc runs from 90 to -180, three quarters of the circle. At 1 nothing is
    // drawn.
    if (progress < 1) this.progressBar.arc(0, 0, RADIUS, TOP, TOP - 360 * (1 - progress), true).stroke();
  }
}
