import type { ActReward } from "client/Scripts/Service/ActReward";
import { goods } from "server/economy/rewards";

const COIN_BONUS_CARD = 1202;

const contents = (frame: number, ring: number): { reward: ActReward; weight: number }[] => [
  { reward: goods.diamonds(10), weight: 40 },
  { reward: goods.diamonds(20), weight: 25 },
  { reward: goods.propCard(COIN_BONUS_CARD), weight: 20 },
  { reward: goods.avatarBox(frame, 1), weight: 12 },
  { reward: goods.ring(ring), weight: 3 },
];

/** By gift id: whoever is sent such a box finds one of these in it. */
export const giftBoxes: Record<number, ReturnType<typeof contents>> = {
  2091: contents(3266, 7),
  2092: contents(3267, 8),
  2250: contents(3268, 9),
  2251: contents(3269, 10),
};
