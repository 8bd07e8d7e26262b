/*
 * Draws a task and takes it from a tap to its reward. `render` has to come first, since it stores
 * the task, the record and the previewer that the taps and the claim read. A tap goes by the
 * task's state to `claim`, to `jump` or to a toast. `claim` sends the request through
 * `takeTaskReward`, shows the reward, redraws the button and only then tells the nodes above.
 */
import { component, Component, type Label, type Node, type NodeEvent, type Sprite } from "engine";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { RewardPreview } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import type { ClaimAnswer } from "client/Scripts/Service/routes/activityTable";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showReceived } from "client/Scripts/Utils/showReceived";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { EventType } from "../events";
import { jumpTo } from "./jumpTo";
import { statePictures } from "./stateButton";

/** One task: a tap leads to where it is done, or claims it. */
@component("ActTaskItem")
export class ActTaskItem extends Component {
  static readonly EventType = EventType;

  title: Label | null = null;
  currentStateSprite: Sprite | null = null;
  bgSprite: Sprite | null = null;
  /** Its first child is the reward cell that the others are copied from. */
  rewardListNode: Node | null = null;

  taskData!: TaskItem;
  actData!: ActivityItem;
  rewardPreviewer: UINameFor<RewardPreview> = UI.ActRewardPreviewer;

  override onLoad(): void {
    this.listen(this.node, "RewardClick", this.onRewardClick);
  }

  render(
    task: TaskItem,
    record: ActivityItem,
    previewer: UINameFor<RewardPreview> = UI.ActRewardPreviewer,
  ): void {
    this.taskData = task;
    this.actData = record;
    this.rewardPreviewer = previewer;
    if (this.title) this.title.text = task.desc;
    // A task without `bg_img` leaves the sprite as it is, so a row used again keeps its former
    // background.
    if (task.bg_img) AssetUtil.setRemoteSpriteFrame(this.bgSprite, task.bg_img);
    this.setTaskState(task.state);
    this.renderReward(task.reward_array);
  }

  renderReward(rewards: readonly ShownReward[] = []): void {
    const list = this.rewardListNode;
    if (list) showRows(list, ActRewardItem, rewards, (cell, reward) => cell.render(reward));
  }

  setTaskState(state: TaskState): void {
    const { taskData, currentStateSprite: sprite } = this;
    // Written into the caller's own task object, so whoever shares that object sees the new state
    // too.
    taskData.state = state;
    if (!sprite) return;
    // States count from 1: state 2 reads index 1, which is "claim" in the default set. A task's
    // own `state_img_array` replaces the whole set, and an entry missing there empties the sprite
    // instead of falling back.
    const picture = (taskData.state_img_array ?? statePictures(!!taskData.jump_url))[state - 1];
    if (picture) AssetUtil.setSpriteFrameByUrl(sprite, picture);
    else {
      AssetUtil.dropPicture(sprite);
      sprite.frame = null;
    }
  }

  /** After a claim "ActTaskClaimed" travels up, for the activity that has more to do. */
  @noRepeat()
  async onTaskClick(): Promise<void> {
    const { state, jump_url, jump_params } = this.taskData;
    if (state === TaskState.FINISHED) await this.claim();
    else if (state === TaskState.CLAIMED) uiManager.toast("您已领取奖励");
    else if (state !== TaskState.UNFINISHED) return;
    else if (jump_url) await this.jump(jump_url, jump_params);
    else uiManager.toast("您还未完成任务");
  }

  onRewardClick(event: NodeEvent<ShownReward>): void {
    // Keeps the cell's event from going further up, where another listener could open a second
    // preview.
    event.stop();
    // The preview gets the one tapped reward, and UNFINISHED whatever the task's real state is.
    uiManager.open(this.rewardPreviewer, { rewardArray: [event.data], taskState: TaskState.UNFINISHED });
  }

  /** `key` is a word of its own, such as "party_room", or a view's name. */
  @noRepeat()
  async jump(key: string, params?: unknown): Promise<void> {
    // Sent before the jump, so that a popup around the row, such as `TaskListPopup`, closes before
    // the next view opens.
    this.node.dispatch("ActTaskLeads");
    await jumpTo({ jump_url: key, jump_params: params }, this.actData.act_id);
  }

  /** Only the request; a refusal is toasted. */
  async takeTaskReward() {
    // The answer is a pair with the error first. Callers still have to check it, because the toast
    // doesn't stop them.
    const result = await ApiAct.receiveActTaskReward(this.actData.act_id, this.taskData.task_id);
    if (result[0]) uiManager.toast(result[0].getMessage());
    return result;
  }

  protected async claim(): Promise<void> {
    // Held here because `render` may give the row another task while the request is under way.
    const task = this.taskData;
    const [error, answer] = await this.takeTaskReward();
    if (error) return;
    const { reward_array: rewardArray, reward_msg } = task;
    // Comes before the check of `valid`: the reward is won even if the row is gone by now.
    if (rewardArray?.length) showReceived(rewardArray, this.rewardPreviewer);
    else if (reward_msg) uiManager.toast(reward_msg);
    if (!this.valid) return;
    // Compared by id, since a refresh may have put a new object for the same task into the row. If
    // the row shows another task by now, that one keeps its state.
    if (this.taskData.task_id === task.task_id) this.setTaskState(TaskState.CLAIMED);
    this.node.dispatch("ActTaskClaimed", { task, answer });
  }
}

/** One row for each task, copied from the first child of `list`. */
export function showTasks(
  list: Node,
  tasks: readonly TaskItem[],
  record: ActivityItem,
  previewer?: UINameFor<RewardPreview>,
): void {
  // An undefined `previewer` lets the default of `render` apply.
  showRows(list, ActTaskItem, tasks, (row, task) => row.render(task, record, previewer));
}

declare module "engine" {
  interface NodeEvents {
    /** A row is about to lead to where its task is done. */
    ActTaskLeads: [NodeEvent<undefined>];
    ActTaskClaimed: [NodeEvent<{ task: TaskItem; answer: ClaimAnswer }>];
  }
}
