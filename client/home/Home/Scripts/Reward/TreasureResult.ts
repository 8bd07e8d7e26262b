/*
 * Shows what a treasure box held. The backpack is refreshed first, then layOutRewards makes one
 * cell for each reward and TreasureResultItem fills it.
 */
import { component, type Node, type Prefab, type ScrollView } from "engine";
import type { TreasureReward } from "client/Scripts/Service/routes/treasure";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { layOutRewards } from "./rewardList";
import { TreasureResultItem } from "./TreasureResultItem";

/** What was in a treasure box. */
@component("TreasureResult")
export class TreasureResult extends UIView<{ reward?: TreasureReward[] }> {
  itemPrefab!: Prefab;
  alone!: Node;
  list!: ScrollView;

  override async init({ reward = [] }: { reward?: TreasureReward[] } = {}): Promise<void> {
    // The items tell how many fragments the player now has.
    await Account.refreshBackpack();
    // The view may have gone while the backpack was loading, and its nodes must not be filled
    // then.
    if (!this.valid) return;
    // A single reward keeps its full name; from two on, names are clamped.
    layOutRewards(reward, this.itemPrefab, this, (node, item) =>
      node.need(TreasureResultItem).setWorldItemMessage(item, reward.length > 1),
    );
  }
}
