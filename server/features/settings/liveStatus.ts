import { PerPlayer } from "server/perPlayer";

/** Whether friends may see what a player is doing. */
export class LiveStatus extends PerPlayer<{ isHidden: boolean }> {
  protected create() {
    return { isHidden: false };
  }
}
