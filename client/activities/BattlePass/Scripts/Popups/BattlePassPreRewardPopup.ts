/*
 * Passes the opener's pass data through headlineRewards and shows the result in the row. It asks
 * the server for nothing, so the prizes are those the page held when it queued the popup.
 */
import { component } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import type { BattlePassInfo } from "client/Scripts/BundleScripts/BattlePass/record";
import { UIView } from "client/Scripts/UI2/UIView2";
import { headlineRewards } from "./offers";

/** Greets a new season with its prizes. */
@component("BattlePassPreRewardPopup")
export class BattlePassPreRewardPopup extends UIView<{ data: BattlePassInfo }> {
  layout!: ActRewardRow;

  override init({ data }: { data: BattlePassInfo }): void {
    this.layout.show(headlineRewards(data));
  }
}
