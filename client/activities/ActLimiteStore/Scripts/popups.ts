import { component, type Label, type Node } from "engine";
import { ActScoreLog } from "client/activities/Activity/Scripts/ActScoreLog";
import { playRewardSound } from "client/activities/Activity/Scripts/announce";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import type { ActReward, ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { UIView } from "client/Scripts/UI2/UIView2";
import { trunk } from "client/Scripts/Utils/ArrayFns";

interface Result {
  rewardList: ActReward[];
  /** True for goods of the shop. */
  isReturnReward?: boolean;
}

/** What a draw, a milestone or the shop has given. */
@component("ActLimiteStoreRewardPopup")
export class ActLimiteStoreRewardPopup extends UIView<Result> {
  /** The layout for up to two rewards with its row, then that for a ten-draw with its rows of four. */
  small!: Node;
  row!: ActRewardRow;
  large!: Node;
  rows: ActRewardRow[] = [];

  override init({ rewardList }: Result): void {
    const drawTen = rewardList.length > 2;
    playRewardSound();
    this.small.active = !drawTen;
    this.large.active = drawTen;
    if (!drawTen) this.row.show(rewardList);
    else for (const [at, line] of trunk(rewardList, 4).entries()) this.rows[at]?.show(line);
  }
}

interface Preview {
  reward: ShownReward;
  isReturnReward: boolean;
}

@component("ActLimiteStorePreviewRewardPopup")
export class ActLimiteStorePreviewRewardPopup extends UIView<Preview> {
  /** The cell for a prize, then the cell for goods of the shop. */
  item1!: ActRewardItem;
  item2!: ActRewardItem;

  override init({ reward, isReturnReward }: Preview): void {
    this.item1.node.active = !isReturnReward;
    this.item2.node.active = isReturnReward;
    (isReturnReward ? this.item2 : this.item1).render(reward, ActRewardItem.Mode.DETAIL);
  }
}

interface Details {
  act_id: number;
  detail_type: "lottery" | "return_coin";
  currentLotteryCount?: number;
  currentReturnCoin?: number;
}

/** The log of draws, or of return coins. */
@component("ActLimiteStoreDetailsPopup")
export class ActLimiteStoreDetailsPopup extends ActScoreLog<Details> {
  title!: Label;

  protected override showLog(): void {
    super.showLog();
    const { detail_type, currentLotteryCount = 0, currentReturnCoin = 0 } = this.route.params;
    const isOfDraws = detail_type === "lottery";
    this.title.text = isOfDraws ? "抽奖记录" : "返场币明细";
    this.summary!.text = isOfDraws
      ? `累计抽奖：${currentLotteryCount}`
      : `当前拥有：${currentReturnCoin}返场币`;
  }

  protected override fetchLog() {
    const { act_id, detail_type } = this.route.params;
    return detail_type === "lottery" ? ApiAct.getActLotteryLog({ act_id }) : super.fetchLog();
  }
}
