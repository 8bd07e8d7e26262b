/*
 * Shows one position of a pack and opens the sheet for changing it. The card calls setData again
 * after a change, and the slot kept there tells a later tap which pack and position it concerns.
 */
import { component, Component, type Node } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { RewardOption } from "client/Scripts/Service/giftPacks";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { actGiftPackStore } from "./ActGiftPackStore";
import type { Kind } from "./kinds";

interface Slot {
  pack_id: number;
  /** 0 holds the fixed reward. */
  position: number;
  option: RewardOption | undefined;
}

/** One position of a pack. */
@component("ActGiftPackReward")
export class ActGiftPackReward extends Component {
  rewardItem!: ActRewardItem;
  emptyPlaceholder!: Node;
  btnChange!: Node;

  private slot!: Slot;
  private kind!: Kind;

  setData(slot: Slot, kind: Kind): void {
    const { option, position } = slot;
    this.slot = slot;
    this.kind = kind;
    this.emptyPlaceholder.active = !option;
    this.rewardItem.node.active = !!option;
    // Only a filled position above 0 shows the change mark; an empty one shows its placeholder
    // instead.
    this.btnChange.active = !!option && position > 0;
    if (option) this.rewardItem.render(option);
  }

  onChangeReward(): void {
    const { pack_id, position, option } = this.slot;
    // Position 0 is the fixed reward, so a tap on it does nothing.
    if (!position) return;
    const rewardOptions = actGiftPackStore.getPackRewardOptions(pack_id);
    uiManager.open(this.kind.options, {
      rewardOptions,
      pack_id,
      position,
      selected_unique_id: option?.uniqueId,
    });
  }
}
