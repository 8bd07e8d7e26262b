/*
 * Runs the page of a festival's card grid and leaves what differs between festivals to the
 * subclass. `draw` paints the whole page from the server's record and starts a one-second
 * countdown, which switches the page over at the finale's moment. Between draws, a flip or a
 * claimed task changes the counts in that record by hand and repaints only what it touches. When
 * `send` gives nothing back, the record and the page stay as they were.
 */
import {
  stopTweens,
  tween,
  type Label,
  type Node,
  type NodeEvent,
  type ProgressBar,
  type ScrollView,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import { bringIntoView } from "client/activities/Activity/Scripts/bringIntoView";
import { whileSeen } from "client/activities/Activity/Scripts/whileSeen";
import { showTasks } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import type { RewardPreview } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { CardFlipHelper } from "client/Scripts/Component/CardFlipHelper";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { serverNow } from "client/Scripts/Service/serverTime";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { mergeArraysById } from "client/Scripts/Utils/ArrayFns";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showReceived } from "client/Scripts/Utils/showReceived";
import { calcProgress, formatTimeDelta } from "./countdown";
import { playFinaleVideo } from "./finaleVideo";
import type { Flip, GridItem, GridRecord } from "./record";
import { chancesOf, type GridLine, type TaskConfig } from "./rows";

/** What one festival's grid says and opens. */
export interface GridConfig {
  /** The texts in front of the two counts and the time left. */
  words: { chances: string; owned: string; countdown: string };
  /** The days of the month that lead up to the finale. */
  days: readonly number[];
  tasks: readonly TaskConfig[];
  previewer: UINameFor<RewardPreview>;
  video: string;
  /** What analytics calls a tap on the finale's button. */
  tap: { screen_name: string; btn_name: string };
}

const FLIP_SECONDS = 0.3;
/**
 * The centre of three rows of three. A flip brings this card into view, whichever card turns.
 */
const MIDDLE_CARD = 4;
const LINE_STATES = ["Common|Texture/lock", "", "Activity|Texture/tick"];

/** Nine cards to flip, a reward for each full line, and a finale at a fixed moment. The server decides them all. */
export abstract class GridView extends ActView<GridItem> {
  labelLotteryCount!: Label;
  labelChipCount!: Label;
  labelCountDown!: Label;
  /**
   * In the order of `grid_array`: `draw` and a flip both pick a card by its cell's position there,
   * not by the `grid_id` itself.
   */
  cards: Sprite[] = [];
  lines: GridLine[] = [];
  taskWrap!: Node;
  banner!: Sprite;
  progressBar!: ProgressBar;
  /** The first shows until the finale's moment, the second from then on. */
  waitArea!: Node;
  enjoyArea!: Node;
  enjoyBtn!: Node;
  enjoyedNode!: Node;
  scrollView!: ScrollView;
  cardBack!: SpriteFrame;
  /** By chip id, from 1. */
  cardFronts: SpriteFrame[] = [];
  /** The banner's pictures before the finale and from then on. */
  banners: SpriteFrame[] = [];

  protected abstract readonly config: GridConfig;
  /** The chip that a flipped card shows, and what the player is told of. */
  protected abstract outcomeOf(flip: Flip): { chipId: number; rewards: ShownReward[] };
  /**
   * Gets true when the open cells are as many as the grid has. Both false and null leave the
   * finale untaken.
   */
  protected abstract confirmFinale(hasAll: boolean): Promise<boolean | null>;

  protected get grid(): GridRecord {
    return this.actData.special_act;
  }

  override onLoad(): void {
    this.listen(this.taskWrap, "ActTaskClaimed", this.onTaskClaimed);
  }

  protected draw(record: GridItem): void {
    const { grid_array, task_array_1, task_array_2, have_enjoy_moon } = record.special_act;
    // Closed cells are skipped, so their cards keep the picture they have. Chip ids start at 1:
    // chip 3 takes `cardFronts[2]`.
    for (const [at, { is_open, chip_id }] of grid_array.entries())
      if (is_open) this.cards[at]!.frame = this.cardFronts[chip_id - 1]!;
    this.renderCounts();
    this.renderRewards(task_array_2);
    showTasks(this.taskWrap, mergeArraysById(task_array_1, this.config.tasks, "task_id"), record);
    this.showEnjoyed(have_enjoy_moon);
    // A redraw must not leave two timers running, so the old one goes first. The direct call fills
    // the texts without a second's wait, and it comes after `every` because it stops the timer
    // itself once the moment has passed.
    this.stopTimer(this.countDownCallback);
    this.every(1, this.countDownCallback);
    this.countDownCallback();
  }

  override anchorTo({ anchor }: { anchor: string }): void {
    if (anchor === "翻牌任务") this.scrollView.scrollToBottom();
  }

  onAnchorClick(_touch: unknown, anchor: string): void {
    this.anchorTo({ anchor });
  }

  /**
   * The server's answer names the cell, so a tap need not say which card it means. The counts are
   * adjusted here without another request: 2 chances and 5 open cells become 1 and 6. The rewards
   * wait for the card's turn, which is awaited.
   */
  @noRepeat()
  async onTurnOverCard(): Promise<void> {
    const { grid } = this;
    const flip = await this.send(ApiAct.turnOverCard());
    if (!flip) return;
    grid.lottery_count--;
    grid.chip_num++;
    this.renderCounts();
    this.renderRewards(flip.task_array);
    bringIntoView(this.cards[MIDDLE_CARD]!.node);
    const { chipId, rewards } = this.outcomeOf(flip);
    // An unknown `grid_id` gives index -1 and so no card; the turn is then skipped, but the
    // rewards are still shown.
    const card = this.cards[grid.grid_array.findIndex(({ grid_id }) => grid_id === flip.grid_id)];
    if (card) await this.playCardFlipAnimation(card, this.cardFronts[chipId - 1]!);
    await this.showWon(rewards);
  }

  /**
   * The tap is tracked before the question, so declined ones count too.
   */
  @noRepeat()
  async onEnjoyMoon(): Promise<void> {
    const { chip_num, grid_array } = this.grid;
    thinkingDataUtil.track(TDEvent.AppClick, { ...this.config.tap, chip_value: chip_num });
    if (!(await this.confirmFinale(chip_num === grid_array.length))) return;
    const answer = await this.send(ApiAct.enjoyMoon());
    if (!answer) return;
    // Comes before the video, so that the button is already gone while it plays. The video is not
    // awaited: its promise leads on to the rewards once it has faded.
    this.showEnjoyed(true);
    playFinaleVideo(this.config.video).then(() => this.showWon(answer.reward_info));
  }

  protected showEnjoyed(isEnjoyed: boolean): void {
    this.enjoyBtn.active = !isEnjoyed;
    this.enjoyedNode.active = isEnjoyed;
  }

  /**
   * An arrow field, so that `every` and `stopTimer` get the same function with `this` bound. The
   * record's moment is in seconds and is brought to milliseconds to compare with `serverNow`.
   */
  private readonly countDownCallback = (): void => {
    const [now, moment] = [serverNow(), this.grid.enjoy_moon_start_time * 1000];
    const isReached = now >= moment;
    this.labelCountDown.text = this.config.words.countdown + formatTimeDelta(now, moment);
    this.progressBar.progress = calcProgress(now, moment, this.config.days);
    this.banner.frame = this.banners[Number(isReached)]!;
    this.waitArea.active = !isReached;
    this.enjoyArea.active = isReached;
    if (isReached) this.stopTimer(this.countDownCallback);
  };

  /**
   * The words must bring their own separator, since the numbers follow them directly.
   */
  private renderCounts(): void {
    const { chances, owned } = this.config.words;
    this.labelLotteryCount.text = chances + this.grid.lottery_count;
    this.labelChipCount.text = owned + this.grid.chip_num;
  }

  private renderRewards(lines: readonly TaskItem[]): void {
    for (const [at, line] of lines.entries())
      this.lines[at]?.render({ ...line, state_img_array: LINE_STATES }, this.actData, this.config.previewer);
  }

  /**
   * Raises the count by what the task gives, or by one if it names no `reward_value`: 0 chances
   * and a task worth 2 make 2.
   */
  private onTaskClaimed({ data: { task } }: NodeEvent<{ task: TaskItem }>): void {
    const chances = chancesOf(task);
    this.grid.lottery_count += chances;
    uiManager.toast(`翻牌机会+${chances}`);
    this.renderCounts();
  }

  private async playCardFlipAnimation(card: Sprite, sprFront: SpriteFrame): Promise<void> {
    const flip = CardFlipHelper.of(card.node).init({ sprFront, sprBack: this.cardBack });
    await whileSeen(this, tween(flip).to(FLIP_SECONDS, { angle: 180 }, { easing: "quadOut" }).promise());
    // The page may be gone when the wait ends, and a destroyed card must not be touched. Otherwise
    // the helper is removed and the front goes on the card's own sprite, where it stays.
    if (!card.valid) return;
    stopTweens(flip);
    flip.remove();
    card.frame = sprFront;
  }

  private async showWon(rewardArray: ShownReward[]): Promise<void> {
    await showReceived(rewardArray, this.config.previewer);
  }
}
