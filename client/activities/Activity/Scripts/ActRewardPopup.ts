import { component } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { UIView } from "client/Scripts/UI2/UIView2";

export type Rewards = ShownReward | readonly ShownReward[] | undefined;

/** Of the row, inside the popup's frame. */
const ROOM = 540;

/** An activity's own word on what was won. A subclass with other parameters overrides `init` and calls `show`. */
@component("ActRewardPopup")
export class ActRewardPopup<Params = Rewards> extends UIView<Params> {
  row!: ActRewardRow;
  /** Of a row of three or more. It shrinks further where it would not fit. */
  crowdedScale = 1;

  override init(rewards: Params): void {
    this.show(rewards as Rewards);
  }

  protected show(rewards: Rewards = []): void {
    const list = [rewards].flat();
    const width = list.length * (this.row.node.children[0]!.width + 20) - 20;
    this.row.show(list);
    this.row.node.scale = list.length < 3 ? 1 : Math.min(this.crowdedScale, ROOM / width);
  }
}
