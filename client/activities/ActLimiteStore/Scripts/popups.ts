import { component, Label, type Node } from "engine";
import { playRewardSound } from "client/activities/Activity/Scripts/announce";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import type { List } from "client/Scripts/Component/List/List";
import type { ActScoreLog } from "client/Scripts/Service/ActRecords";
import type { ActReward, ShownReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { UIView } from "client/Scripts/UI2/UIView2";
import { trunk } from "client/Scripts/Utils/ArrayFns";
import { formatDate2 } from "client/Scripts/Utils/util/time";
import { ACT_ID } from "./record";

interface Result {
  rewardList: ActReward[];
  /** It comes from the shop. */
  isReturnReward?: boolean;
}

/** What a draw, a milestone or the shop has given. */
@component("ActLimiteStoreRewardPopup")
export class ActLimiteStoreRewardPopup extends UIView<Result> {
  /** For up to two rewards, with its one row; for a ten-draw, with its rows of four. */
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
  /** For a prize, and for goods of the shop. */
  item1!: ActRewardItem;
  item2!: ActRewardItem;

  override init({ reward, isReturnReward }: Preview): void {
    this.item1.node.active = !isReturnReward;
    this.item2.node.active = isReturnReward;
    (isReturnReward ? this.item2 : this.item1).render(reward, ActRewardItem.Mode.DETAIL);
  }
}

interface Details {
  detail_type: "lottery" | "return_coin";
  currentLotteryCount?: number;
  currentReturnCoin?: number;
}

/** The log of draws, or of return coins. */
@component("ActLimiteStoreDetailsPopup")
export class ActLimiteStoreDetailsPopup extends UIView<Details> {
  title!: Label;
  total!: Label;
  list!: List;
  empty!: Node;

  private entries: ActScoreLog[] = [];

  override async beforeEnter(): Promise<boolean> {
    const { detail_type, currentLotteryCount = 0, currentReturnCoin = 0 } = this.route.params;
    const isOfDraws = detail_type === "lottery";
    const [error, answer] = await (isOfDraws ? ApiAct.getActLotteryLog : ApiAct.getActScoreLog)({
      act_id: ACT_ID,
    });
    if (error) return false;
    this.entries = answer.log_list ?? [];
    this.title.text = isOfDraws ? "抽奖记录" : "返场币明细";
    this.total.text = isOfDraws ? `累计抽奖：${currentLotteryCount}` : `当前拥有：${currentReturnCoin}返场币`;
    return true;
  }

  override init(): void {
    this.list.numItems = this.entries.length;
    this.empty.active = !this.entries.length;
  }

  onListRender(row: Node, index: number): void {
    const { desc, update_time } = this.entries[index]!;
    const [what, when] = row.all(Label);
    what!.text = desc;
    when!.text = formatDate2(update_time);
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ActLimiteStoreRewardPopup: ActLimiteStoreRewardPopup;
    ActLimiteStorePreviewRewardPopup: ActLimiteStorePreviewRewardPopup;
    ActLimiteStoreDetailsPopup: ActLimiteStoreDetailsPopup;
  }
}
