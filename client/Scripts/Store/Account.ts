import { provide } from "client/FirstScene/scripts/services";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { LastWeekSource } from "client/Scripts/Service/groupRules";
import type { GroupRankEntry, WeekResult } from "client/Scripts/Service/routes/group";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Progress } from "./account/Progress";

export type { AuthInfo, UserSetting } from "./account/SignIn";
export type { BackpackInfo, Dress, OwnedCard, OwnedRing } from "./account/backpack";
export type { ChargeInfo, LevelRewardInfo, NewbieTaskInfo, TeamRecord } from "./account/Progress";

type PendingResult = WeekResult & { showTip: LastWeekSource.Push };

/**
 * The signed-in player. It is built in layers, each on the one before: sign-in and settings, the player's
 * record, money and levels, the backpack, tasks and packs; here, what screens hand to each other.
 */
class AccountStore extends Progress {
  /** A new player is being shown around. */
  isInNewbieGuide = false;
  private keyNum = 0;
  private isUserSubscribeMessage: boolean | null = null;
  private groupRankResult: PendingResult | null = null;
  private groupList: GroupRankEntry[] | null = null;

  /** The number of keys for treasure boxes. */
  getKeyNum(): number {
    return this.keyNum;
  }

  setKeyNum(count: number): void {
    this.keyNum = count;
    Emitter.fire(CustomMessage.KeyChanged);
  }

  getSubscribeMessageInfo(): boolean | null {
    return this.isUserSubscribeMessage;
  }

  setSubscribeMessageInfo(subscribed: boolean): void {
    this.isUserSubscribeMessage = subscribed;
  }

  /** Last week's group result; null once it has been shown. */
  getGroupRankResult(): PendingResult | null {
    return this.groupRankResult;
  }

  setGroupRankResult(result: PendingResult | null): void {
    this.groupRankResult = result;
  }

  getGroupList(): GroupRankEntry[] | null {
    return this.groupList;
  }

  setUserGroupListMap(list: GroupRankEntry[]): void {
    this.groupList = list;
  }

  /** The player's entry in the group, with the rank counted from 1. */
  getTargetGroupListInfo(uid: number): (GroupRankEntry & { rank: number }) | undefined {
    const index = this.groupList?.findIndex((entry) => entry.uid === uid) ?? -1;
    return index < 0 ? undefined : { ...this.groupList![index]!, rank: index + 1 };
  }
}

export const Account = new AccountStore();

declare module "client/FirstScene/scripts/services" {
  interface Services {
    account: AccountStore;
  }
}
provide("account", Account);
