import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { Api } from "client/Scripts/Service/Api";
import { NoviceTaskStatus, TaskState } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { Result } from "client/Scripts/Service/http";
import { GiftPackStatus } from "client/Scripts/Service/Interface";
import { firstOf } from "client/Scripts/Service/serverTime";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Wardrobe } from "./Wardrobe";

/** Monthly cards by the second they end, and whether today's check-in is done. */
export interface ChargeInfo {
  normal_time?: number;
  normal_check?: boolean;
  supreme_time?: number;
  supreme_check?: boolean;
  /** The banner of the first recharge shows. */
  first_recharge?: boolean;
  vip_level?: number;
  /** A running rebate on recharges: its rate, how often it was and may be used. */
  extra_rate?: number;
  cur_rebate_count?: number;
  max_rebate_count?: number;
}

/** When the first of the cards that are held ends. */
export function endOfCards({ normal_time, supreme_time }: ChargeInfo): number {
  return firstOf([normal_time, supreme_time]);
}

/** The player's clan. */
export interface TeamRecord {
  tid: number;
  name: string;
  icon: string;
  level: number;
  role: number;
  week_power?: number;
}

export interface LevelRewardInfo {
  received_level: number[];
  all_completed: boolean;
  complete_rank: number;
}

export interface NewbieTask {
  task_id: number;
  state: TaskState;
  desc?: string;
  reward_array?: ActReward[];
}

export interface NewbieTaskInfo {
  /** The question at the first visit has been answered. */
  have_pop_window?: boolean;
  have_task?: boolean;
  /** The player has answered that they have played before. */
  is_old_user?: boolean;
  new_user_task_array?: NewbieTask[];
  invite_task_array?: NewbieTask[];
}

/** What the server says about the player's tasks, cards and packs. A failed request leaves what was known. */
export class Progress extends Wardrobe {
  private userChargeInfo: ChargeInfo | null = null;
  private userTeamInfo: TeamRecord | null = null;
  private userNoviceTaskInfo: { sub_status?: NoviceTaskStatus[] } | null = null;
  private userLevelRewardInfo: LevelRewardInfo | null = null;
  private userWeeklyGiftInfo = { gift_array: [] as number[], send_count: 0, double_count: 0 };
  private newbieTaskInfo: NewbieTaskInfo | null = null;
  private firstChargePackStatus = GiftPackStatus.CanNotBuy;
  private isTodayTiktokShare = false;

  async updateUserChargeInfo() {
    const result = await Api.getUserChargeState();
    const [error, state] = result;
    if (!error) this.userChargeInfo = state;
    return result;
  }

  getUserChargeInfo(): ChargeInfo | null {
    return this.userChargeInfo;
  }

  setUserChargeInfo(state: ChargeInfo): void {
    this.userChargeInfo = state;
  }

  /** Whether today's monthly-card rewards are claimed; also true without a card. */
  isUserMonthlyCardCheckedIn(): boolean {
    const { supreme_time, supreme_check, normal_time, normal_check } = this.userChargeInfo ?? {};
    return (!supreme_time || !!supreme_check) && (!normal_time || !!normal_check);
  }

  async updateUserTeamInfo() {
    const result = await Api.getTeamStatus();
    const [error, answer] = result;
    if (error) return result;
    this.userTeamInfo = answer.team_info ?? null;
    this.setTeamId(this.userTeamInfo?.tid ?? 0);
    Emitter.fire(CustomMessage.UpdateFriendTabTeamInfo);
    return result;
  }

  getUserTeamInfo(): TeamRecord | null {
    return this.userTeamInfo;
  }

  async updateUserNoviceTaskInfo() {
    const result = await Api.getNoviceTaskStatus();
    const [error, status] = result;
    if (!error) this.userNoviceTaskInfo = status;
    return result;
  }

  getUserNoviceTaskInfo() {
    return this.userNoviceTaskInfo;
  }

  /** The entry shows until the last of the seven tasks has been claimed. */
  isShowNoviceTaskEntry(): boolean {
    const states = this.userNoviceTaskInfo?.sub_status;
    return !!states && states[6] !== NoviceTaskStatus.Receive;
  }

  async updateUserLevelRewardInfo() {
    const result = await Api.getLevelRewardStatus();
    const [error, status] = result;
    if (!error) this.userLevelRewardInfo = status;
    return result;
  }

  getUserLevelRewardInfo(): LevelRewardInfo | null {
    return this.userLevelRewardInfo;
  }

  isFinishLevelReward(): boolean {
    return !!this.userLevelRewardInfo?.all_completed;
  }

  async updateUserWeeklyGiftInfo() {
    const result = await Api.getUserWeeklyGift();
    if (!result[0]) this.userWeeklyGiftInfo = result[1];
    return result;
  }

  /** The week's gift shop. The server counts, the limits are fixed. */
  getUserWeeklyGiftInfo() {
    const { double_count, send_count, gift_array } = this.userWeeklyGiftInfo;
    const [hitCountMax, sendCountMax] = [10, 50];
    return {
      hitCount: double_count,
      hitCountMax,
      sendCount: send_count,
      sendCountMax,
      giftList: gift_array ?? [],
    };
  }

  getNewbieTaskInfo(): NewbieTaskInfo | null {
    return this.newbieTaskInfo;
  }

  setNewbieTaskInfo(changes: NewbieTaskInfo): void {
    this.newbieTaskInfo = { ...this.newbieTaskInfo, ...changes };
  }

  isShowNewbieTaskEntry(): boolean {
    const { have_pop_window, have_task, new_user_task_array = [] } = this.newbieTaskInfo ?? {};
    return (
      !!have_pop_window && !!have_task && new_user_task_array.some(({ state }) => state !== TaskState.CLAIMED)
    );
  }

  isOldUser(): boolean {
    return !!this.newbieTaskInfo?.is_old_user;
  }

  async updateFirstChargePackStatus() {
    const result = await Api.getFirstChargePackStatus();
    const [error, pack] = result;
    if (!error) this.firstChargePackStatus = pack.fwg_state;
    return result;
  }

  getFirstChargePackStatus(): GiftPackStatus {
    return this.firstChargePackStatus;
  }

  isFirstChargePackBought(): boolean {
    return this.firstChargePackStatus === GiftPackStatus.Bought;
  }

  /** Only ByteDance rewards a daily share; on other hosts nothing is fetched. */
  async updateTiktokShareState(): Promise<Result> {
    if (!platform.isByteDance) return [null, null];
    const result = await Api.getTiktokShareState();
    if (!result[0]) this.isTodayTiktokShare = result[1].shared;
    return result;
  }

  getTiktokShareState(): boolean {
    return this.isTodayTiktokShare;
  }
}
