/*
 * Plays a three-second celebration for the two uids in the push, then closes itself. `init` puts
 * the users into their seats; `start` plays the sound, sets the closing timer and starts the
 * tweens.
 */
import { component, tween, type Node } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import type { PartySeat } from "../Seat/PartySeat";

const SHOWN_MS = 3000;

/** Shows the whole room two new mates: they fly together, and a heart beats between them. */
@component("FindMateSuccess")
export class FindMateSuccess extends UIView<tmproom.PushFmGameOver> {
  guestSeat!: PartySeat;
  selectSeat!: PartySeat;
  heart!: Node;
  rays!: Node;

  override init({ guestUid, selectUid }: tmproom.PushFmGameOver): void {
    this.guestSeat.setUid(guestUid);
    this.selectSeat.setUid(selectUid);
  }

  override start(): void {
    AudioUtil.playAudio(AudioName.FindMateSuccess);
    this.timeout(SHOWN_MS, this.close);
    for (const { node } of [this.guestSeat, this.selectSeat]) {
      // The flight ends where the seat was laid out and starts three times as far from x = 0: a
      // seat at -100 comes in from -300.
      const { x } = node;
      tween(node)
        .set({ x: 3 * x })
        .to(0.5, { x }, { easing: "backOut" })
        .start();
    }
    const beat = tween(this.heart).to(0.3, { scale: 1.15 }).to(0.3, { scale: 1 }).repeat(4);
    tween(this.heart).delay(0.3).to(0.3, { scale: 1 }, { easing: "backOut" }).sequence(beat).start();
    // Tweens count in seconds: 3000 / 1000 gives 3, so the rays turn for as long as the view is
    // up.
    tween(this.rays)
      .by(SHOWN_MS / 1000, { angle: -60 })
      .start();
  }
}
