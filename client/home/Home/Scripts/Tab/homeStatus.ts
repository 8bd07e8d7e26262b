import { CVSStore } from "client/Scripts/BundleScripts/IM/ConversationStore";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import type { Answer } from "client/Scripts/Utils/need";

/** What the server says of the home page's dots. */
export interface News {
  status: HomeStatus;
  /** The number of invited players who bring a reward. */
  invited: number;
}

export async function fetchStatus(): Promise<Answer<News>> {
  const [error, status] = await Api.getHomeStatus();
  if (error) return [error, null];
  const [lack, dots] = await Api.getUserRedDot();
  const news = { status, invited: dots?.invite_red_dot ?? 0 };
  return lack ? [lack, news] : [null, news];
}

/** The flip cards rest, maybe until a moment that has passed since the server said so. */
export function isFlipCooling({ card_status }: HomeStatus): boolean {
  return !!card_status?.in_point && (card_status.time_point ?? Infinity) * 1000 > serverNow();
}

/** Whether the Find page has something for the player. */
export function hasFinds(status: HomeStatus, invited: number): boolean {
  const { isPaymentPlatform, canShare, isAndroid } = platform;
  return (
    (isPaymentPlatform && !isFlipCooling(status)) ||
    (canShare && !isAndroid && (!StorageStore.isTodayShare() || invited > 0)) ||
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
