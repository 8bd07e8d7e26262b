/*
 * Runs the tab of milestones, where each reward is claimed once enough players have been brought
 * along. `InviteOfficer` fetches the player's tasks, joins them with the fixed list of milestones
 * and gives one record to each cell, then tells the winding line how far to go. Each
 * `InviteOfficerReward` draws its record and handles its own claim, so a claim changes that one
 * cell and needs no new fetch.
 */
import { component, Component, type Node, type Sprite, type SpriteFrame } from "engine";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { DailyShare } from "client/Scripts/PlatformShare/PlatformShare";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { ApiInviteNew } from "client/Scripts/Service/ApiInviteNew";
import { milestones, RewardState, type InviteActInfo } from "client/Scripts/Service/inviteRecords";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { mergeArraysById } from "client/Scripts/Utils/ArrayFns";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import type { InviteOfficerProgress } from "./InviteOfficerProgress";
import { formatRewardNum, receiveInviteReward } from "./InviteRewardPreview";

/**
 * The fixed reward together with the server's state for it. A record without a state is drawn as
 * locked.
 */
type Milestone = ActReward & { task_id: number; state?: RewardState };

/** Ten rewards for the first ten players that one brings along. */
@component("InviteOfficer")
export class InviteOfficer extends Component {
  progress!: InviteOfficerProgress;
  rewardList: InviteOfficerReward[] = [];

  protected readonly info = new Need(this, () => ApiInviteNew.getInviteInfo(), this.show, { tells: true });

  private show(info: InviteActInfo): void {
    // Joined by `task_id`, so the server's order is of no importance. The cells follow the joined
    // list by index.
    const records = mergeArraysById(milestones, info.pm_task_array, "task_id");
    // Each cell gets a copy, so it doesn't share its record with the list.
    for (const [index, cell] of this.rewardList.entries()) cell.show({ ...records[index]! });
    // Unlocked and claimed both count as reached: 3 claimed and 1 unlocked give 4. The line only
    // takes a number, so milestones have to be reached in order.
    this.progress.setProgress(info.pm_task_array.filter(({ state }) => state !== RewardState.LOCKED).length);
  }

  onShare(): void {
    DailyShare.share();
  }

  onOpenInviteRecords(): void {
    uiManager.open(UI.InviteeList, { isWeekly: false });
  }
}

/**
 * One milestone's reward with its background, its state and its claim. It takes the drawing of the
 * reward from `ActRewardItem` and replaces the text and the tap.
 */
@component("InviteOfficerReward")
export class InviteOfficerReward extends ActRewardItem {
  receivedIcon!: Node;
  rewardBg!: Sprite;
  /** The reward's backgrounds: normal, then claimable. */
  rewardBgSfList: SpriteFrame[] = [];
  btnState!: Sprite;
  /** Locked, unlocked, claimed. */
  stateFrames: SpriteFrame[] = [];

  /** Missing until the server has told how far the player is. */
  private milestone: Milestone | undefined;

  show(milestone: Milestone): void {
    const { state = RewardState.LOCKED } = milestone;
    // Kept for the tap, which needs the task's id and state.
    this.milestone = milestone;
    this.render(milestone);
    this.receivedIcon.active = state === RewardState.CLAIMED;
    this.rewardBg.frame = this.rewardBgSfList[state === RewardState.UNLOCKED ? 1 : 0]!;
    // States count from 1 and frames from 0. A state without a frame leaves the present one.
    this.btnState.frame = this.stateFrames[state - 1] ?? this.btnState.frame;
  }

  override formatRewardNum(reward: ActReward): string {
    return formatRewardNum(reward);
  }

  @noRepeat()
  override async onRewardClick(): Promise<void> {
    // Held in a constant, so that the claim and the redraw after it use the same record even if
    // `show` runs in between.
    const { milestone } = this;
    if (milestone?.state === RewardState.LOCKED) uiManager.toast("未达到领取条件");
    if (milestone?.state !== RewardState.UNLOCKED) return;
    // The milestone itself is passed on to be announced, in place of the reward in the answer. A
    // refusal leaves the cell unlocked, so it can be tapped again.
    if ((await receiveInviteReward(milestone.task_id, milestone)) && this.valid)
      this.show({ ...milestone, state: RewardState.CLAIMED });
  }
}
