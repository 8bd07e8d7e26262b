import { component, type Label, type Node } from "engine";
import { announce } from "client/activities/Activity/Scripts/announce";
import { RebateView } from "client/activities/Rebate/Scripts/RebateView";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { drawConfig, getDrawRewardIndex } from "./drawConfig";

export interface SummerDraw {
  /** `rewards` is a list or an object; it has a value under the index of each prize that is drawn. */
  lottery_info: { remain_count: number; rewards?: Record<number, number> | null };
}

/** The rebate with a draw for every ten yuan. */
@component("ActRebateSummerView")
export class ActRebateSummerView extends RebateView<SummerDraw> {
  labDrawCount!: Label;
  btnDraw!: Node;
  /** Over the prizes, in the order of the slots. */
  masks: Node[] = [];

  protected override draw(record: this["actData"]): void {
    super.draw(record);
    const { remain_count, rewards } = record.pay_act.lottery_info;
    this.labDrawCount.text = `可抽奖次数：${remain_count}`;
    GrayUtil.changeGrayEffect(this.btnDraw, remain_count <= 0);
    for (const [slot, { index }] of drawConfig.entries()) this.masks[slot]!.active = !!rewards?.[index];
  }

  @noRepeat()
  async onTouchDraw(): Promise<void> {
    const {
      act_id,
      pay_act: { lottery_info: lottery },
    } = this.actData;
    if (lottery.remain_count <= 0) return uiManager.toast("暂无抽奖次数");
    const prize = (await this.send(ApiAct.doLottery(act_id)))?.reward_info;
    if (!prize) return;
    lottery.remain_count--;
    lottery.rewards = { ...lottery.rewards, [getDrawRewardIndex(prize)]: 1 };
    this.draw(this.actData);
    announce(this.rewardPopup, prize);
  }
}
