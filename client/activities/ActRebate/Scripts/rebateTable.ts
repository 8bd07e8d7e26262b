import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

const card = (id: number): ActReward => ({ type: RewardType.GiftCard, id, num: 0, days: 0 });
const title = (id: number, days: number): ActReward => ({ type: RewardType.Title, id, num: 0, days });

/** `mark` is where the tier stands along the bar, in sixths. */
export const rebateTable = [
  { yuan: 128, mark: 1, rewards: [card(2073)] },
  { yuan: 328, mark: 2, rewards: [title(10024, 7), card(2073)] },
  { yuan: 648, mark: 4, rewards: [title(10025, 15), card(2074)] },
  { yuan: 1280, mark: 6, rewards: [title(10037, 25), card(2074)] },
];

/** How many gift cards there are is only known at the claim. */
export function getReward(position: number, count = 0): ActReward[] {
  const rewards = rebateTable[position]?.rewards ?? [];
  return rewards.map((reward) => (reward.type === RewardType.GiftCard ? { ...reward, num: count } : reward));
}

/** The bar stands on a tier's mark at its exact sum, and between two marks where there is room. */
export function barFill(yuan: number): number {
  const at = rebateTable.findLastIndex((tier) => yuan >= tier.yuan);
  const [reached, next] = [rebateTable[at], rebateTable[at + 1]];
  if (!reached) return 0;
  return (next && yuan > reached.yuan ? next.mark - 1 : reached.mark) / 6;
}
