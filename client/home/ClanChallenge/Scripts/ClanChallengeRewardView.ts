/*
 * Fetches the reward groups before the page is entered and refuses entry when that fails. The init
 * method then hands them to the wired rows by index, so both lists have to be in the same order.
 */
import { component } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { ApiClanChallenge } from "client/Scripts/Service/ApiClanChallenge";
import { UIView } from "client/Scripts/UI2/UIView2";

/** What the ranks of the clans' contest bring. */
@component("ClanChallengeRewardView")
export class ClanChallengeRewardView extends UIView {
  /** By group; each one's parent is its panel. */
  rows: ActRewardRow[] = [];

  private rewardArray: ActReward[][] = [];

  override async beforeEnter(): Promise<boolean> {
    const [error, answer] = await ApiClanChallenge.getClanRankReward();
    if (!error) this.rewardArray = answer.reward_array;
    return !error;
  }

  override init(): void {
    for (const [index, row] of this.rows.entries()) {
      // With three groups in the answer, the fourth panel is hidden and its row is given
      // undefined.
      row.node.parent!.active = index < this.rewardArray.length;
      row.show(this.rewardArray[index]);
    }
  }
}
