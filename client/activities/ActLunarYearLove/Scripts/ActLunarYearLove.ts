import { component, type ScrollView, type Toggle } from "engine";
import { scoreLogText } from "client/activities/Activity/Scripts/ActScoreLog";
import type { PairRank } from "client/activities/TeamUp/Scripts/PairRank";
import type { PairTask } from "client/activities/TeamUp/Scripts/PairTask";
import { PairView, type ScoredPair } from "client/activities/TeamUp/Scripts/PairView";
import { withPoints } from "client/activities/TeamUp/Scripts/points";
import { ActCustomRewardItem } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { RingTaskRewardConfig } from "./ActLunarYearLoveConfig";
import type { TierBlock } from "./TierBlock";

export interface LunarLoveRecord extends ScoredPair {
  /** The two ring tasks. */
  task_array_1: TaskItem[];
  /** Two for each tier, and the final one. */
  task_array_2: TaskItem[];
}

const HEARTS = { name: "心动值", img: "ActLunarYearLove|Texture/icon_heart" };
const ringRewards = RingTaskRewardConfig.map((rewards) => withPoints(HEARTS, rewards));

/** A couple's heart value opens boxes and lights five marks. */
@component("ActLunarYearLove")
export class ActLunarYearLove extends PairView<LunarLoveRecord> {
  scrollView!: ScrollView;
  tiers!: TierBlock;
  ringTaskNodeList: PairTask[] = [];
  rank!: PairRank;

  override onEnable(): void {
    ActCustomRewardItem.rewardPreviewer = UI.ActLunarYearLoveRewardPreview;
  }

  override onDisable(): void {
    ActCustomRewardItem.rewardPreviewer = UI.ActRewardPreviewer;
  }

  protected draw(record: this["actData"]): void {
    const { cp_uid, score, task_array_1: rings } = record.special_act;
    this.pair.show(cp_uid, score);
    this.tiers.render(record);
    for (const [at, row] of this.ringTaskNodeList.entries()) row.show(rings[at], ringRewards[at]);
    this.rank.refresh();
  }

  override onTouchSwitchView(toggle: Toggle): void {
    super.onTouchSwitchView(toggle);
    this.scrollView.scrollToTop();
  }

  onOpenLoverHome(): void {
    uiManager.open(UI.LoverHome, { uid: Account.getUid(), stage: LoverStage.ChooseCandidate });
  }

  @noRepeat()
  async onOpenScoreLog(): Promise<void> {
    const answer = await this.send(ApiAct.getActScoreLog({ act_id: this.actData.act_id }));
    if (answer) uiManager.open(UI.ActLunarYearLoveScoreLog, { scoreLog: scoreLogText(answer.log_list) });
  }

  protected override onClaimed(_answer: unknown, task: TaskItem): void {
    const at = this.actData.special_act.task_array_1.findIndex(({ task_id }) => task_id === task.task_id);
    const preview = { rewardArray: ringRewards[at], taskState: TaskState.FINISHED };
    uiManager.openInQueue(UI.ActLunarYearLoveRewardPreview, preview);
  }
}
