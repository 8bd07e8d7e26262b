/*
 * Holds the popups of the walk: a list of token tasks, a reward popup and a token log for the
 * pair. The list hands its tasks to `showTasks`. The reward popup serves both as a preview and as
 * the announcement of a win, and `taskState` decides which. The log reads both totals from its
 * `extra_info` and shows them beside the two faces.
 */
import { component, type Node, type NodeEvent, type Sprite } from "engine";
import { ActRewardPopup } from "client/activities/Activity/Scripts/ActRewardPopup";
import { playRewardSound } from "client/activities/Activity/Scripts/announce";
import { showTasks } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import type { PlayerFace } from "client/activities/TeamUp/Scripts/PlayerFace";
import { PairScoreLog } from "client/activities/TeamUp/Scripts/Popups/PairScoreLog";
import { previewReward } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { events } from "./ActLoveWalkConfig";

/**
 * The activity's config goes with the tasks because `showTasks` needs both.
 */
type TokenTasks = { taskList: TaskItem[]; actConfig: ActivityItem };

@component("ActLoveWalkTaskList")
export class ActLoveWalkTaskList extends UIView<TokenTasks> {
  taskNodeContainer!: Node;

  override init({ taskList, actConfig }: TokenTasks): void {
    showTasks(this.taskNodeContainer, taskList, actConfig);
  }
}

interface Preview {
  rewardArray: ShownReward[];
  taskState: TaskState;
  /** An event's gives the title; 0 is a gift. */
  taskId: number;
  /**
   * When set, taps on the rewards are not listened for, so they open no further preview.
   */
  noTap?: boolean;
}

/** What an event or a task gives, or has just given. */
@component("ActLoveWalkRewardPreview")
export class ActLoveWalkRewardPreview extends ActRewardPopup<Preview> {
  title!: Sprite;
  /** The button and the rays. */
  whenReceived: Node[] = [];
  /** Of the row, while no button stands under it. */
  previewY = 0;

  override init({ rewardArray, taskState, taskId, noTap }: Preview): void {
    // FINISHED here means "just received"; any other state gives the preview form.
    const isReceived = taskState === TaskState.FINISHED;
    const fallback = isReceived ? "default_get" : "default_unget";
    // With seven events, ids 0 to 7 have title pictures of their own. Task 8 lies past the end and
    // falls back to `default_get` or `default_unget`.
    const title = taskId >= 0 && taskId <= events.length ? taskId : fallback;
    AssetUtil.setSpriteFrame(this.title, `Texture/reward_title_${title}`, "ActLoveWalk");
    this.show(rewardArray);
    // The button and rays belong to a win. A preview hides them and moves the row to `previewY` to
    // use the freed space.
    for (const node of this.whenReceived) node.active = isReceived;
    if (isReceived) playRewardSound();
    else this.row.node.y = this.previewY;
    if (!noTap)
      this.listen(this.node, "RewardClick", ({ data }: NodeEvent<ShownReward>) => previewReward(data));
  }
}

/** The log of tokens, under what each of the two has collected. */
@component("ActLoveWalkRewardRecords")
export class ActLoveWalkRewardRecords extends PairScoreLog {
  countRow!: Node;
  selfGotCount!: PlayerFace;
  cpGotCount!: PlayerFace;

  /**
   * The base `init` must run first, since the lines below read the log and the state of
   * `emptyNode`.
   */
  override init(): void {
    super.init();
    const { self_score = 0, cp_score = 0 } = this.log.extra_info ?? {};
    // The counts are hidden when the log is empty, so the row and the empty notice do not show
    // together.
    this.countRow.active = !this.emptyNode.active;
    showCount(this.selfGotCount, Account.getUid(), self_score);
    showCount(this.cpGotCount, Account.getCpUid(), cp_score);
  }
}

/**
 * A player without a partner may have no partner uid; the face is then shown for uid 0.
 */
function showCount(face: PlayerFace, uid: number | undefined, count: number): void {
  face.caption = `#: ${count}个`;
  face.show(uid ?? 0);
}

/**
 * Registers the popups' types under their names, which lets code that opens a view by name be
 * checked against its parameters.
 */
declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ActLoveWalkTaskList: ActLoveWalkTaskList;
    ActLoveWalkRewardPreview: ActLoveWalkRewardPreview;
  }
}
