import { MONTH_DAYS, MonthlyCards, MonthlyCardType } from "client/Scripts/Service/Constant";
import type { ChargeInfo } from "client/Scripts/Store/account/Progress";
import { DateUtil } from "client/Scripts/Utils/DateUtil";

export type CardType = "normal" | "supreme";

function card(id: MonthlyCardType, plansOnSale: number) {
  const { daily, plans } = MonthlyCards[id];
  return { id, daily, plans: plans.slice(0, plansOnSale) };
}

export const CARDS = { normal: card(MonthlyCardType.Normal, 2), supreme: card(MonthlyCardType.Supreme, 1) };

/** `end` is in seconds, and 0 for a card that is not held. */
export function cardState(type: CardType, state: ChargeInfo | null) {
  return { type, end: state?.[`${type}_time`] ?? 0, isClaimed: !!state?.[`${type}_check`] };
}

/** A card ends at midnight, so its last day is that of the second before. */
export function validUntil(end: number): string {
  return DateUtil.formatDate(end - 1, "有效期至YYYY-MM-DD");
}

export function rewardText(type: CardType, days = 1): string {
  const { coin, diamond, keys } = CARDS[type].daily;
  return `${coin * days}金币+${diamond * days}钻石${keys ? `+${keys * days}钥匙` : ""}`;
}

export function planText(type: CardType, months: number): string {
  const days = MONTH_DAYS * months;
  return `即日起${days}天，每天可领${rewardText(type)}\n    (共${rewardText(type, days)})`;
}
