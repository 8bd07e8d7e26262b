import type { GiftConfig } from "client/Scripts/Store/config/ConfigInfo";
import { PropAccess } from "./Constant";

const RATE = 0.4;
/** In diamonds. */
const LEAST_WORTH = 10;

/** The diamonds that the receiver gets out of so many gifts. */
export function giftRebate(gift: GiftConfig, num: number): number {
  const { access, price, charm = 0, rand_reward, rand_grt_reward } = gift;
  if (access !== PropAccess.Diamond || charm < 0 || rand_reward || rand_grt_reward) return 0;
  return price * num < LEAST_WORTH ? 0 : Math.floor(RATE * price * num);
}
