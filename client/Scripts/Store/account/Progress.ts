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

/** Notes what a request has brought. A failed one leaves what was known. */
async function noted<T>(request: Promise<Result<T>>, note: (answer: T) => unknown): Promise<Result<T>> {
  const result = await request;
  if (!result[0]) note(result[1]);
  return result;
}

/** What the server says about the player's tasks, cards and packs. */
export class Progress extends Wardrobe {
  private userChargeInfo: ChargeInfo | null = null;
  private userTeamInfo: TeamRecord | null = null;
  private userNoviceTaskInfo: { sub_status?: NoviceTaskStatus[] } | null = null;
  private userLevelRewardInfo: LevelRewardInfo | null = null;
  private userWeeklyGiftInfo = { gift_array: [] as number[], send_count: 0, double_count: 0 };
  private newbieTaskInfo: NewbieTaskInfo | null = null;
  private firstChargePackStatus = GiftPackStatus.CanNotBuy;
  private isTodayTiktokShare = false;

  updateUserChargeInfo() {
    return noted(Api.getUserChargeState(), (state) => (this.userChargeInfo = state));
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

  updateUserTeamInfo() {
    return noted(Api.getTeamStatus(), ({ team_info = null }) => {
      this.userTeamInfo = team_info;
      this.setTeamId(team_info?.tid ?? 0);
      Emitter.fire(CustomMessage.UpdateFriendTabTeamInfo);
    });
  }

  getUserTeamInfo(): TeamRecord | null {
    return this.userTeamInfo;
  }

  updateUserNoviceTaskInfo() {
    return noted(Api.getNoviceTaskStatus(), (status) => (this.userNoviceTaskInfo = status));
  }

  getUserNoviceTaskInfo() {
    return this.userNoviceTaskInfo;
  }

  /** The entry shows until the last of the seven tasks has been claimed. */
  isShowNoviceTaskEntry(): boolean {
    const states = this.userNoviceTaskInfo?.sub_status;
    return !!states && states[6] !== NoviceTaskStatus.Receive;
  }

  updateUserLevelRewardInfo() {
    return noted(Api.getLevelRewardStatus(), (status) => (this.userLevelRewardInfo = status));
  }

  getUserLevelRewardInfo(): LevelRewardInfo | null {
    return this.userLevelRewardInfo;
  }

  isFinishLevelReward(): boolean {
    return !!this.userLevelRewardInfo?.all_completed;
  }

  updateUserWeeklyGiftInfo() {
    return noted(Api.getUserWeeklyGift(), (record) => (this.userWeeklyGiftInfo = record));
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

  updateFirstChargePackStatus() {
    return noted(Api.getFirstChargePackStatus(), ({ fwg_state }) => (this.firstChargePackStatus = fwg_state));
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
    return await noted(Api.getTiktokShareState(), ({ shared }) => (this.isTodayTiktokShare = shared));
  }

  getTiktokShareState(): boolean {
    return this.isTodayTiktokShare;
  }
}
