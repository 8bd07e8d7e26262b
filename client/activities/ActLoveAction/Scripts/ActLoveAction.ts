/*
 * Fills the activity's page from the player's record and opens the sheets that belong to it. The
 * base class supplies the record: draw receives it to set the texts, the dot, the rewards and the
 * task rows, and the tap handler for passing a leaf reads the same data from actData. A link into
 * the page comes through anchorTo, which either scrolls or opens the list of leaves.
 */
import { component, type Label, type Node, type ScrollView } from "engine";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import { showTasks } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { mergeArraysById } from "client/Scripts/Utils/ArrayFns";
import { formatDate3 } from "client/Scripts/Utils/util/time";
import { A_DAY, type BlessRecord } from "./records";

/**
 * Where a task's row leads. The entries are joined to the server's tasks by task_id, so an id must
 * match the server's.
 */
const jumps = [
  { task_id: 7, jump_url: "quarrow" },
  { task_id: 8, jump_url: UI.VEzevMatch },
  { task_id: 9, jump_url: UI.ActLoveActionBlessRecords },
];

/** The pixels left free above the action that an anchor leads to, for the back button and the host's menu. */
const HEADER_ROOM = 170;

/** Three actions: bless couples' nests, pass a leaf with a blessing to a stranger, and play. */
@component("ActLoveAction")
export class ActLoveAction extends ActView<BlessRecord> {
  labTime!: Label;
  scrollView!: ScrollView;
  blessRewardGotCount!: Label;
  blessRewards!: ActRewardRow;
  action1Status!: Label;
  action2!: Node;
  matchReddot!: Node;
  taskList!: Node;

  protected draw(record: BlessRecord): void {
    // match_info may be absent, and the empty default then keeps the dot dark. With 2 rewards the
    // counter reads 2/3 and the action is unfinished; with 3 it reads 3/3 and is done.
    const { bless_reward_count, bless_reward, match_info = [], task_array } = record.special_act!;
    this.labTime.text = `活动上线至${formatDate3(record.end_time_sec)}24时`;
    this.blessRewardGotCount.text = `今日已获得奖励：${bless_reward_count}/${A_DAY}`;
    this.action1Status.text = bless_reward_count < A_DAY ? "未完成" : "已完成";
    this.matchReddot.active = match_info.some(({ state }) => state === TaskState.FINISHED);
    this.blessRewards.show(bless_reward);
    showTasks(
      this.taskList,
      mergeArraysById(task_array, jumps, "task_id"),
      record,
      UI.ActLoveActionRewardPreview,
    );
  }

  /**
   * The scroll target is a function, so the panel's place is read when the scroll asks for it.
   * With the panel's centre at y -900 and a height of 460, its top lies 670 down, and less the 170
   * of HEADER_ROOM the scroll goes to 500. An anchor other than these two does nothing.
   */
  override anchorTo({ anchor }: { anchor: string }): void {
    const { action2 } = this;
    if (anchor === "行动2")
      this.scrollView.scrollTo(() => ({ y: -action2.y - action2.height / 2 - HEADER_ROOM }), 0.3);
    if (anchor === "匹配成功") this.onOpenActLoveActionBlessRecords();
  }

  onOpenActLoveActionBlessTransfer(): void {
    // The sheet gets the words and the count already at hand, so it can draw itself at once.
    const { bless_words: blessWordList, remain_match_count } = this.actData.special_act!;
    uiManager.open(UI.ActLoveActionBlessTransfer, { blessWordList, remain_match_count });
  }

  onOpenActLoveActionBlessRecords(): void {
    uiManager.open(UI.ActLoveActionBlessRecords);
  }
}
