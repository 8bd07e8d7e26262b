/*
 * Runs the activity's page: it paints the wheel, the milestones and the shop from the record, and
 * carries out the draws. Painting waits until the coins have been bound for a player who can
 * choose nothing else. A draw asks the server first, then spins the wheel, refreshes the backpack
 * and opens the popup with the rewards. The record in actData is the state that these steps share,
 * and the popups for choosing and for the logs get their input from it.
 */
import {
  component,
  markup,
  type Label,
  type Node,
  type NodeEvent,
  type ProgressBar,
  type RichText,
} from "engine";
import { ActGoodsItem } from "client/activities/Activity/Scripts/ActGoodsItem";
import { ActView, untilText } from "client/activities/Activity/Scripts/ActView";
import { bringIntoView } from "client/activities/Activity/Scripts/bringIntoView";
import { showTasks } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { hasAllAvatars } from "./ActLimiteStoreChooseRewardPopup";
import { swirl } from "./cells";
import { ACT_ID, COINS_A_DRAW, NEW_PRIZE, type ReturnStore, type StoreItem } from "./record";

const MILESTONE_STATES = ["", "Common|Texture/dot", "Activity|Texture/tick"];

/** Frames of earlier days come back: draws that lead up to one of them, and a shop for the coins that draws pay. */
@component("ActLimiteStoreView")
export class ActLimiteStoreView extends ActView<StoreItem> {
  actTimeLabel!: Label;
  wheel!: Node;
  /** In a ring around their parent's origin. */
  prizes: ActRewardItem[] = [];
  btnBindLottery!: Node;
  btnChangeLottery!: Node;
  bindedReward!: ActRewardItem;
  remainCountBeforeGetAvatarBox!: RichText;
  totalLotteryCountLabel!: Label;
  lotteryMilestoneParent!: Node;
  lotteryProgressBar!: ProgressBar;
  resellCoinNum!: Label;
  resellGoodsParent!: Node;

  /**
   * Reads through actData on each use, so a newly fetched record needs no second copy to be kept
   * in step.
   */
  private get store(): ReturnStore {
    return this.actData.special_act;
  }

  override onLoad(): void {
    // Makes a handler that remembers which kind of cell it serves. The shop lies inside the page's
    // node, so the event is stopped there; otherwise a tap on goods would go on to the page and
    // open a second preview as a prize.
    const preview = (isReturnReward: boolean) => (event: NodeEvent<ShownReward>) => {
      event.stop();
      uiManager.open(UI.ActLimiteStorePreviewRewardPopup, { reward: event.data, isReturnReward });
    };
    this.listen(this.node, "RewardClick", preview(false));
    this.listen(this.resellGoodsParent, "RewardClick", preview(true));
  }

  protected async draw(record: StoreItem): Promise<void> {
    this.actTimeLabel.text = untilText(record, "YYYY年MM月DD日");
    // Comes before the painting, because it may set cur_choose_reward, which drawPool reads.
    await this.adaptHasAllAvatar();
    // The page may have been closed during the wait, and its nodes must not be touched then.
    if (!this.valid) return;
    this.drawPool();
    this.drawMilestones();
    this.drawShop();
  }

  onBindReward(): void {
    uiManager.open(UI.ActLimiteStoreChooseRewardPopup, { actConfig: this.actData });
  }

  onOpenLotteryLog(): void {
    const currentLotteryCount = this.store.total_lottery_count;
    uiManager.open(UI.ActLimiteStoreDetailsPopup, {
      act_id: ACT_ID,
      detail_type: "lottery",
      currentLotteryCount,
    });
  }

  onOpenCoinLog(): void {
    // Handed over with the request, because the popup prints the balance in its summary line.
    const currentReturnCoin = this.store.resell_coin;
    uiManager.open(UI.ActLimiteStoreDetailsPopup, {
      act_id: ACT_ID,
      detail_type: "return_coin",
      currentReturnCoin,
    });
  }

  /** Both buttons share the lock: a second swirl would start from where the first has the cells. */
  @noRepeat()
  async onLottery(_touch: unknown, times: string): Promise<void> {
    // The button's data arrives as text, "1" or "10".
    const count = Number(times);
    const answer = await this.send(ApiAct.doLotteryLimiteStore(this.actData.act_id, count));
    // Without an answer there is nothing to show, so the wheel stays still, for example when no
    // reward has been chosen yet.
    if (!answer) return;
    // The draw buttons sit in the footer, so the wheel may be scrolled out of sight when one is
    // tapped.
    bringIntoView(this.wheel);
    // All cells spin at once, and the popup waits for the last of them.
    await Promise.all(this.prizes.map((prize) => swirl(prize)));
    // The prizes are the player's even where the backpack cannot be read.
    await Account.refreshBackpack();
    // The coins are added here as a reward of their own, which ReturnRewardItem recognises by the
    // type. Ten draws give 10 * 10 = 100 coins, and together with ten prizes that makes eleven
    // entries, enough for the popup's large layout.
    const coins = { type: RewardType.UNDEFINED, id: 0, num: count * COINS_A_DRAW };
    await uiManager.openInQueue(UI.ActLimiteStoreRewardPopup, {
      rewardList: [...(answer.reward_array ?? []), coins],
    });
  }

  /** Binds the coins for a player who owns both frames, since nothing else is left to choose. */
  private async adaptHasAllAvatar(): Promise<void> {
    // Keeps hold of the record from before the wait, so the bound option is written to the record
    // that was checked.
    const { store } = this;
    const coins = store.choose_rewards.find(({ type }) => type === RewardType.UNDEFINED);
    // An id of 0 counts as nothing bound. Frames owned for a limited time do not lead to the
    // coins, since they can still be won for good.
    if (store.cur_choose_reward?.id || !coins || !hasAllAvatars()) return;
    const [error] = await ApiAct.setLotteryReward(this.actData.act_id, coins.uniqueId);
    // Written into the record at once, so the page paints the coins as bound without fetching
    // again. After an error the record stays unbound, and the next draw of the page tries again.
    if (!error) store.cur_choose_reward = coins;
  }

  private drawPool(): void {
    const { lottery_rewards, cur_choose_reward: bound, remain_get_avatar_count: left } = this.store;
    // Goes through the cells and not the prizes, so a cell without a prize is made transparent
    // instead of keeping an old picture.
    for (const [at, cell] of this.prizes.entries()) {
      const prize = lottery_rewards[at];
      cell.node.opacity = prize ? 255 : 0;
      if (prize) cell.render({ ...prize, new: prize.id === NEW_PRIZE });
    }
    // Either this button or the next one is active, never both, as the two conditions are
    // opposites.
    this.btnBindLottery.active = !bound?.id;
    this.btnChangeLottery.active = !!bound?.id;
    this.bindedReward.node.active = !!bound?.id && bound.id !== NEW_PRIZE;
    if (bound?.id) this.bindedReward.render(bound);
    this.remainCountBeforeGetAvatarBox.text = markup`<color=FEF4CC>再抽取<color=FFFFFF><b>${left}次</b></c>必得<color=FFFFFF><b>永久头像框</b></color>`;
  }

  private drawMilestones(): void {
    const { total_lottery_count, lottery_task_array: milestones } = this.store;
    // Counts claimed milestones too, since just the unfinished ones are left out. The count serves
    // as a position on the bar, so the list has to run from the fewest draws to the most. With 2
    // of 5 reached the bar stands at (2 - 0.5) / 5 = 0.3, and with none reached the lower limit
    // turns -0.1 into 0. An empty list gives a full bar and so avoids a division by zero.
    const reached = milestones.filter(({ state }) => state !== TaskState.UNFINISHED).length;
    // Copies each milestone, so the added pictures do not end up in the record.
    const shown = milestones.map((milestone) => ({ ...milestone, state_img_array: MILESTONE_STATES }));
    this.totalLotteryCountLabel.text = `累计抽奖: ${total_lottery_count}次`;
    showTasks(this.lotteryMilestoneParent, shown, this.actData);
    // The bar ends under the middle of the last one reached.
    this.lotteryProgressBar.progress =
      reached === milestones.length ? 1 : Math.max(0, reached - 0.5) / milestones.length;
  }

  private drawShop(): void {
    const { resell_coin, resell_shop_array: goods } = this.store;
    this.resellCoinNum.text = String(resell_coin);
    // The label's opacity is set in both cases, so a cell that comes to show another article is
    // not left with a hidden label.
    showRows(this.resellGoodsParent, ActGoodsItem, goods, (cell, article, at) => {
      cell.render(article, this.actData);
      // The first article is the standing offer, whose stock is never shown.
      cell.remainBuyCountLabel.node.opacity = at ? 255 : 0;
    });
  }
}
