import { component, type Node } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { UIView } from "client/Scripts/UI2/UIView2";
import { playRewardSound } from "./announce";

export type Rewards = ShownReward | readonly ShownReward[] | undefined;

/** The row's greatest width inside the popup's frame, in design units. */
const ROOM = 540;

/** An activity's own popup for what was won. A subclass with other parameters overrides `init` and calls `show`. */
@component("ActRewardPopup")
export class ActRewardPopup<Params = Rewards> extends UIView<Params> {
  row!: ActRewardRow;
  /** The scale of a row of three or more. It shrinks further where it would not fit. */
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

/** Its sound plays when the player pockets the rewards, not when it opens. */
@component("PocketedRewardPopup")
export class PocketedRewardPopup extends ActRewardPopup {
  override close(): void {
    playRewardSound();
    super.close();
  }
}

interface Triggered {
  rewardList: Rewards;
  /** The rewards were won away from the activity's page, by a like or a blessing. */
  tiggerAct?: boolean;
}

/** Its banner names the activity when the player is somewhere else. */
@component("TriggeredRewardPopup")
export class TriggeredRewardPopup extends ActRewardPopup<Triggered> {
  banner!: Node;

  override init({ rewardList, tiggerAct = false }: Triggered): void {
    this.banner.active = tiggerAct;
    this.show(rewardList);
  }
}
