import { services } from "client/FirstScene/scripts/services";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";

/** What waits for the player, as the server sees it. */
export interface HomeStatus {
  friend_apply_num?: number;
  unread_mail_num?: number;
  /** `in_point` while the next free card is still to come, at the second `time_point`. */
  card_status?: { in_point?: boolean; time_point?: number };
  today_check?: boolean;
  level_reward?: boolean;
  bounty_task_status?: boolean;
  charm_star?: { avatar: string };
}

/** Whether the Find page has something for the player. */
export function hasFinds(status: HomeStatus, invited: number): boolean {
  const { isPaymentPlatform, isAndroid } = services.platform;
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

/** Unread conversations, and whoever wants to be friends. */
export function friendNews(status: HomeStatus | null): number {
  const unread = "cvsStore" in services ? services.cvsStore.getReddotCount() : 0;
  return unread + (status?.friend_apply_num ?? 0);
}
