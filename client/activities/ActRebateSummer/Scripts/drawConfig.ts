import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

const { Coin, Diamond, Prop, Title, AvatarBox } = RewardType;

function prize(type: RewardType, id: number, num: number, days: number, index: number) {
  return { reward: { type, id, num, days }, index };
}

/** In the order of the slots. The server tells by `index` which ones are drawn. */
export const drawConfig = [
  prize(Coin, 1, 300, 0, 4),
  prize(Diamond, 1, 5, 0, 5),
  prize(Coin, 1, 100, 0, 2),
  prize(Diamond, 1, 10, 0, 6),
  prize(Prop, 1202, 1, 0, 7),
  prize(Prop, 1203, 1, 0, 8),
  prize(Coin, 1, 50, 0, 1),
  prize(Title, 10043, 0, 1, 9),
  prize(Coin, 1, 200, 0, 3),
  prize(AvatarBox, 3128, 0, 1, 10),
];

/** 0 for a prize that the table does not have. */
export function getDrawRewardIndex({ type, id, num = 0 }: ActReward): number {
  return (
    drawConfig.find(({ reward }) => reward.type === type && reward.id === id && reward.num === num)?.index ??
    0
  );
}
