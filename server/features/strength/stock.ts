import { STRENGTH } from "client/Scripts/Service/strength";
import { Backpacks } from "server/economy/backpack";
import { PerPlayer } from "server/perPlayer";

/** When each player's strength was last refilled; the strength itself lies in the backpack. Everybody begins full. */
export class Refills extends PerPlayer<{ seconds: number }> {
  protected create = () => ({ seconds: 0 });

  /** Adds the strength that has refilled since the last call, and answers the stock. */
  catchUp(uid: number): number {
    const [last, backpack] = [this.of(uid), this.world.part(Backpacks).of(uid)];
    const now = this.world.calendar.seconds;
    const refills = Math.max(0, Math.floor((now - last.seconds) / STRENGTH.refillSeconds));
    backpack.strength = Math.min(STRENGTH.most, backpack.strength + refills);
    last.seconds =
      backpack.strength === STRENGTH.most ? now : last.seconds + refills * STRENGTH.refillSeconds;
    return backpack.strength;
  }
}
