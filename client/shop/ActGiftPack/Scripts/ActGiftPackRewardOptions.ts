/*
 * Lets the buyer choose the reward for one position of a pack. init shows the options and marks
 * the current one; onSave sends the checked one to the server, then updates the store, tells the
 * cards and closes. Rows, toggles and rewardOptions share one order, so an index from one is valid
 * in the others.
 */
import { component, type Node, type ToggleGroup } from "engine";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { ApiError } from "client/Scripts/Service/ApiError";
import type { RewardOption } from "client/Scripts/Service/giftPacks";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { ActGiftPackEventBus, ActGiftPackEventType } from "./ActGiftPackEventBus";
import { actGiftPackStore } from "./ActGiftPackStore";

interface Choice {
  rewardOptions: RewardOption[];
  pack_id: number;
  position: number;
  selected_unique_id: number | undefined;
}

/** Picks the reward for one position. The card shows it once the server has it. */
@component("ActGiftPackRewardOptions")
export class ActGiftPackRewardOptions extends UIView<Choice> {
  /** Its first child is the toggle that the others are copied from. */
  rewardListNode!: Node;
  toggleGroup!: ToggleGroup;

  override init({ rewardOptions, selected_unique_id }: Choice): void {
    showRows(this.rewardListNode, ActRewardItem, rewardOptions, (cell, option) => cell.render(option));
    // The rows must exist before one can be checked. With no earlier choice findIndex gives -1,
    // and setSelected then finds no toggle and checks none.
    this.setSelected(rewardOptions.findIndex(({ uniqueId }) => uniqueId === selected_unique_id));
  }

  setSelected(index: number): void {
    this.toggleGroup.toggles[index]?.check(true);
  }

  /** -1 for none. */
  getSelected(): number {
    return this.toggleGroup.toggles.findIndex(({ checked }) => checked);
  }

  @noRepeat()
  async onSave(): Promise<void> {
    const { rewardOptions, pack_id, position } = this.route.params;
    // With nothing checked the index is -1 and the reward undefined, which leads to the toast.
    const rewardData = rewardOptions[this.getSelected()];
    if (!rewardData) return uiManager.toast("请选择奖励");
    const { uniqueId } = rewardData;
    // Looks the choice up in the store by uniqueId, for carriedOut to ask.
    const isDone = () => actGiftPackStore.hasChosen(pack_id, position, uniqueId);
    const tell = (error: ApiError) => uiManager.toast(error.getMessage() || "选择奖励失败");
    const request = ApiAct.selectGiftPackReward({ pack_id, position, unique_id: uniqueId });
    // Without success the sheet stays open and the store untouched, so the buyer can try again.
    if (!(await carriedOut(request, { isDone, tell }))) return;
    // The store comes before the event, because the card redraws from the pack's choices and not
    // from the event's rewardData.
    actGiftPackStore.updatePackSelectReward(pack_id, position, uniqueId);
    ActGiftPackEventBus.emit(ActGiftPackEventType.CHANGE_REWARD, { pack_id, position, rewardData });
    this.close();
  }
}
