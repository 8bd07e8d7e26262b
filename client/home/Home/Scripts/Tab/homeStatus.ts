import { CVSStore } from "client/Scripts/BundleScripts/IM/ConversationStore";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";

/** Whether the Find page has something for the player. */
export function hasFinds(status: HomeStatus, invited: number): boolean {
  const { isPaymentPlatform, isAndroid } = platform;
  return (
    (isPaymentPlatform && !status.card_status?.in_point) ||
    (!isAndroid && (!StorageStore.isTodayShare() || invited > 0)) ||
    !status.today_check ||
    !Account.isUserMonthlyCardCheckedIn() ||
    !StorageStore.isTodayClickMoneyTask() ||
    !!status.level_reward ||
    !!status.bounty_task_status
  );
}

/** The Friend tab's count: unread messages plus open friend requests. */
export function friendNews(status: HomeStatus | null): number {
  return CVSStore.getReddotCount() + (status?.friend_apply_num ?? 0);
}
