/*
 * Runs the page from the server's record in actData. draw() writes the record into the labels and
 * rows, and the cells report taps as events that the page handles at its root. Drawing, exchanging
 * and collecting all send a request first; only when an answer comes does showGain() queue the
 * reward popup and refresh the record. The balance is never changed locally, so the checks on
 * user_score go by the last record loaded.
 */
import { component, type Label, type Node, type NodeEvent, type ScrollView } from "engine";
import { PairView } from "client/activities/TeamUp/Scripts/PairView";
import type { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { ActShare } from "client/Scripts/PlatformShare/PlatformShare";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward, ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { DRAW_PRICE, getTaskScore } from "./ActPlayPairsRewardConfig";
import { ActPlayPairsGoods, ActPlayPairsMilestone, ActPlayPairsTaskRow } from "./cells";
import type { Milestone, PlayPairsRecord, PointsGoods } from "./record";

const POINTS = { name: "积分", img: "ActPlayPairs|Texture/icon_integral" };
/**
 * The position of the tasks in the page's switch, counted from 0.
 */
const TASK_TAB = 1;
/**
 * The id of the task that is done by sharing, so it opens the share dialog and not a page.
 */
const SHARE_TASK = 4;
/** Where the tasks are done, by their ids. */
const PLACES: Record<number, "Mode" | "VEzevMatch"> = {
  2: "VEzevMatch",
  3: "Mode",
  7: "VEzevMatch",
  8: "Mode",
};

/** Points from tasks and invitations, a fifth more for couples, to spend on draws and in a shop. */
@component("ActPlayPairsView")
export class ActPlayPairsView extends PairView<PlayPairsRecord> {
  tabs!: PosterTabs;
  scrollView!: ScrollView;
  prizes!: ActRewardRow;
  /** The first child of each is the cell that the others are copied from. */
  shop!: Node;
  tasks!: Node;
  milestones!: Node;
  labInvite!: Label;

  /**
   * The cells dispatch on their own nodes and the page listens at its root, so rows added later by
   * showRows need no wiring of their own.
   */
  override onLoad(): void {
    super.onLoad();
    this.listen(this.node, "PlayPairsTaskTapped", this.onTask);
    this.listen(this.node, "PlayPairsMilestoneTapped", this.onMilestone);
    this.listen(this.node, "PlayPairsGoodsTapped", this.onTouchBuy);
  }

  /**
   * Tasks and milestones also get their index. For a task it only gives the number shown, but a
   * milestone's points are looked up by it, so the order of invite_info matters: the first entry
   * is worth 20 points and the fifth 40.
   */
  protected draw({ special_act: record }: this["actData"]): void {
    this.pair.show(record.cp_uid, record.user_score);
    this.labInvite.text = `你已邀请：${record.invite_count}个`;
    this.prizes.show(record.lottery_info.map(({ reward }) => reward));
    showRows(this.shop, ActPlayPairsGoods, record.shop_info, (cell, goods) => cell.show(goods));
    showRows(this.tasks, ActPlayPairsTaskRow, record.task_info, (cell, item, index) =>
      cell.show(item, index),
    );
    showRows(this.milestones, ActPlayPairsMilestone, record.invite_info, (cell, item, index) =>
      cell.show(item, index),
    );
  }

  /**
   * The tab must change first, and the scroll is put off with after(0), so that it reaches the end
   * of the tasks column and not of the one being hidden. The invitations are at that end.
   */
  onTouchMoreScore(): void {
    this.tabs.show(TASK_TAB);
    this.after(0, () => this.scrollView.scrollToBottom());
  }

  onTouchShare(): void {
    ActShare.share(this.actData.act_id);
  }

  onTouchInvited(): void {
    uiManager.open(UI.ActPlayPairsInvitePopup, { actId: this.actData.act_id });
  }

  /**
   * A balance of exactly 20 is enough; 19 only brings the toast and sends nothing. The prize is
   * known only from the answer, and without an answer there is neither a popup nor a refresh.
   */
  @noRepeat()
  async onTouchDraw(): Promise<void> {
    if (this.actData.special_act.user_score < DRAW_PRICE) return uiManager.toast("积分不足");
    const answer = await this.send(ApiAct.doLottery(this.actData.act_id));
    if (answer) await this.showGain(answer.reward_info);
  }

  /**
   * The points are checked before the limit, so a player who fails both is told about the points.
   * A max_count of 0 or none skips the limit check; with a limit of 3, two earlier exchanges still
   * open the popup and three don't. Nothing is spent until the popup calls back.
   */
  private onTouchBuy({ data: goods }: NodeEvent<PointsGoods>): void {
    if (this.actData.special_act.user_score < goods.price) uiManager.toast("积分不足");
    else if (goods.max_count && goods.exchange_count >= goods.max_count) uiManager.toast("已达最大兑换次数");
    else
      uiManager.open(UI.ActPlayPairsExchangePopup, { config: goods, onExchange: () => this.exchange(goods) });
  }

  /**
   * The answer only tells whether the exchange went through; the reward shown is the one in the
   * goods' own record.
   */
  @noRepeat()
  private async exchange({ id, reward_info }: PointsGoods): Promise<void> {
    if (await this.send(ApiAct.shopExchange(this.actData.act_id, id))) await this.showGain(reward_info);
  }

  /**
   * A finished task is collected whatever its id, so this check must come first. A claimed row has
   * no button showing, which leaves the other branches to unfinished tasks. Tasks 5 and 6 have no
   * entry in PLACES, and their rows disable the button.
   */
  private onTask({ data: { task_id: id, state } }: NodeEvent<TaskItem>): void {
    if (state === TaskState.FINISHED) this.collect(id, getTaskScore(id));
    else if (id === SHARE_TASK) this.onTouchShare();
    else if (PLACES[id]) uiManager.open(PLACES[id]);
  }

  /**
   * The state isn't checked here, because the cell accepts taps only while its milestone is
   * finished.
   */
  private onMilestone({ data }: NodeEvent<{ milestone: Milestone; points: number }>): void {
    this.collect(data.milestone.task_id, data.points, data.milestone.reward_info);
  }

  /**
   * Tasks and milestones share this request, told apart only by their ids. A task passes no
   * reward, so its popup shows points alone: task 5 gives 100. A milestone shows its points and
   * then its reward.
   */
  @noRepeat()
  private async collect(taskId: number, points: number, reward?: ActReward): Promise<void> {
    if (await this.send(ApiAct.receiveActReward(this.actData.act_id, taskId)))
      await this.showGain(reward, points);
  }

  /** The new points come from the server, so no bonus or price is ever counted twice. */
  private showGain(reward: ActReward | undefined, points = 0): Promise<void> {
    // Draws and exchanges leave points at 0, so no points entry is added for them. The refresh is
    // returned so that callers wait until it ends.
    const gains: ShownReward[] = points > 0 ? [{ ...POINTS, num: points }] : [];
    uiManager.openInQueue(UI.ActPlayPairsRewardPopup, reward ? [...gains, reward] : gains);
    return this.refresh();
  }
}
