/*
 * Fills the popup's reward rows from `rankTiers`, matching row and tier by index.
 */
import { component } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { rankTiers } from "client/Scripts/Service/inviteRecords";
import { UIView } from "client/Scripts/UI2/UIView2";

@component("InviteRankRewards")
export class InviteRankRewards extends UIView {
  /** One for each tier. */
  rows: ActRewardRow[] = [];

  override onLoad(): void {
    // Only kind and id are passed on, so the amounts stay out of the row's data.
    for (const [index, row] of this.rows.entries())
      row.show(rankTiers[index]!.rewards.map(({ type, id }) => ({ type, id })));
  }
}
