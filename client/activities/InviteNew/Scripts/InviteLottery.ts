/*
 * Runs the tab with the lucky bags, the treasure boxes, the suggested friends and the week's rank.
 * One request brings the data for all of them: `info` fetches it, `show` stores the tasks by id
 * and hands the rest to the suggestions and the rank. Opening a bag or box claims it on the
 * server, then changes the stored task and draws the tasks again without another fetch. A reported
 * share does fetch again, since it can move the progress.
 */
import {
  component,
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { StandingRow } from "client/Common/Scripts/Ranking/StandingRow";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { DailyShare } from "client/Scripts/PlatformShare/PlatformShare";
import { RewardType } from "client/Scripts/Service/ActReward";
import { ApiInviteNew } from "client/Scripts/Service/ApiInviteNew";
import {
  RewardState,
  TaskType,
  WEEKLY_INVITES,
  WEEKLY_SHARES,
  type InviteActInfo,
  type InviteRankRow,
  type InviteTask,
} from "client/Scripts/Service/inviteRecords";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { receiveInviteReward } from "./InviteRewardPreview";
import type { RecommendInvitees } from "./RecommendInvitees";
import { onShareReported } from "./sharing";

const { DAILY_SHARE, WEEKLY_SHARE, DAILY_INVITE, WEEKLY_INVITE } = TaskType;

/**
 * Only kind and id, without amounts, because these entries show what may be won and not what was
 * won.
 */
const [coin, diamond] = [
  { type: RewardType.Coin, id: 1 },
  { type: RewardType.Diamond, id: 2 },
];
const shield = { type: RewardType.Prop, id: 1203 };
/** What the small and the big one may hold, in this order. */
const luckeyBagRewardConfig = [coin, diamond, coin, diamond, shield];
/**
 * The order is that of the icons in the row, so coins and diamonds come up once for the small box
 * and diamonds again for the big one.
 */
const treasureBoxRewardConfig = [
  coin,
  diamond,
  { type: RewardType.AvatarBox, id: 3123 },
  diamond,
  shield,
  { type: RewardType.Title, id: 10040 },
];

/**
 * Shown when a locked bag or box is tapped. Every task that can be tapped needs an entry here.
 */
const lockedTips: Record<number, string> = {
  [DAILY_SHARE]: "请先分享",
  [WEEKLY_SHARE]: "请先分享达5次才可领取",
  [DAILY_INVITE]: "邀请好友后可开启",
  [WEEKLY_INVITE]: "邀请好友后可开启",
};

/** Lucky bags for sharing, treasure boxes for inviting, and the week's rank. */
@component("InviteLottery")
export class InviteLottery extends Component {
  /** Below the bags and boxes, in the order of `TaskType`. */
  states: Sprite[] = [];
  /** Locked, unlocked, claimed. */
  stateFrames: SpriteFrame[] = [];
  luckyBagOpenTip!: Node;
  luckyBagRewards!: ActRewardRow;
  luckyBagProgress!: ProgressBar;
  luckyBagProgressLabel!: Label;
  sTreasureBoxCount!: Label;
  treasureBoxRewards!: ActRewardRow;
  treasureBoxProgress!: ProgressBar;
  treasureBoxProgressLabel!: Label;
  recommended!: RecommendInvitees;
  rankList!: Node;
  selfRankComp!: StandingRow;

  /**
   * By task id. Empty until the first answer, and replaced as a whole by each later one.
   */
  private tasks = new Map<number, InviteTask>();
  private readonly info = new Need(this, () => ApiInviteNew.getInviteInfo(), this.show, { tells: true });

  override onLoad(): void {
    StorageUtil.setItem(StorageType.InviteNewFlagShowed, true);
    // The possible rewards are fixed, so they are shown at once and don't wait for the server.
    this.luckyBagRewards.show(luckeyBagRewardConfig);
    this.treasureBoxRewards.show(treasureBoxRewardConfig);
    onShareReported(this, () => this.updateData());
  }

  updateData(): Promise<void> {
    return this.info.ask();
  }

  private show(info: InviteActInfo): void {
    // Tasks are looked up by id, so the order in which the server sends them doesn't matter.
    this.tasks = new Map(info.weekly_task_array.map((task) => [task.task_id, task]));
    this.renderTasks();
    this.recommended.offer(info.invite_friends);
    this.showRanking(info);
  }

  private renderTasks(): void {
    // Sprites are in the order of task ids, which start at 1, hence `index + 1`. States also count
    // from 1, hence the `- 1` for the frame. A state without a frame of its own gets the locked
    // one.
    for (const [index, sprite] of this.states.entries())
      sprite.frame = this.stateFrames[this.stateOf(index + 1) - 1] ?? this.stateFrames[0]!;
    // The tip tells when the big bag can be opened, for a player who has shared enough but must
    // still wait.
    this.luckyBagOpenTip.active = this.stateOf(WEEKLY_SHARE) === RewardState.UNOPEN;

    // A task that the server left out counts as no progress. With 3 of 5 shares the bar stands at
    // 0.6.
    const shares = this.tasks.get(WEEKLY_SHARE)?.progress ?? 0;
    this.luckyBagProgress.progress = shares / WEEKLY_SHARES;
    this.luckyBagProgressLabel.text = `开启大福袋进度：${shares}/${WEEKLY_SHARES}`;

    const invites = this.tasks.get(WEEKLY_INVITE)?.progress ?? 0;
    this.treasureBoxProgress.progress = invites / WEEKLY_INVITES;
    this.treasureBoxProgressLabel.text = `开启大宝箱进度：${invites}/${WEEKLY_INVITES}`;

    const boxes = this.tasks.get(DAILY_INVITE)?.reward_count ?? 0;
    // The label's parent is hidden with it, so that no empty frame remains at 0.
    this.sTreasureBoxCount.node.parent!.active = boxes > 0;
    this.sTreasureBoxCount.text = `获得宝箱数量：${boxes}`;
  }

  /** The small box can be opened while its count is above 0, whatever its state says. */
  private stateOf(id: TaskType): RewardState {
    const task = this.tasks.get(id);
    // A missing or zero count means locked, so this box never becomes claimed and can be opened
    // again after the next invitation.
    if (id === DAILY_INVITE) return task?.reward_count ? RewardState.UNLOCKED : RewardState.LOCKED;
    return task?.state ?? RewardState.LOCKED;
  }

  private showRanking({ rank_array, self_rank }: InviteActInfo): void {
    // Used for the rows of the list and for the player's own line, so both look alike. Someone
    // without a rank is passed on as 0.
    const show = (line: StandingRow, { uid, rank = 0, invite_count }: InviteRankRow) => {
      line.node.active = true;
      line.show({ rank, user: { uid }, isOwn: Account.isSelf(uid), score: `${invite_count}人` });
    };
    showRows(this.rankList, StandingRow, rank_array, show);
    show(this.selfRankComp, self_rank);
  }

  /** `data` is the task of the tapped bag or box. */
  @noRepeat()
  async onOpen(_touch: unknown, data: string): Promise<void> {
    // Before the first answer every task would look locked, and the player would get a misleading
    // hint.
    if (!this.info.answer) return;
    const id = Number(data);
    const [task, state] = [this.tasks.get(id), this.stateOf(id)];
    // A missing task counts as locked as well, so the hint comes before the check for `task`.
    if (state === RewardState.LOCKED) uiManager.toast(lockedTips[id]!);
    // The conditions run from left to right, so the server is asked only for an unlocked task. A
    // big bag that waits for its days ends here without a hint.
    if (!task || state !== RewardState.UNLOCKED || !(await receiveInviteReward(id))) return;
    // With 2 small boxes the count falls to 1 and the box stays unlocked; the next one takes it to
    // 0 and locks it. Other tasks can be claimed once.
    if (id === DAILY_INVITE) task.reward_count = (task.reward_count ?? 1) - 1;
    else task.state = RewardState.CLAIMED;
    // The page may have been closed while the claim was under way.
    if (this.valid) this.renderTasks();
  }

  onShare(): void {
    DailyShare.share();
  }

  onOpenInviteRecords(): void {
    // Lists this week's invitees only, while the officer's tab opens the same list for all time.
    uiManager.open(UI.InviteeList, { isWeekly: true });
  }

  onOpenTopInviterRewards(): void {
    uiManager.open(UI.InviteRankRewards);
  }
}
