import { packs } from "client/activities/Carnival/Scripts/packs";
import { runningTrack } from "server/features/activities/mechanics";
import type { PaidGoods } from "server/features/orders/paid";

/** Of the packs that share a goods id, only that of the running track is sold, at its own price. */
export const paidGoods = Object.values(packs).map((pack): PaidGoods => ({
  id: pack.goodsId,
  yuan: pack.yuan,
  offer(buyer) {
    const track = runningTrack(buyer, pack.goodsId);
    if (track?.isUnlocked) return "礼包仅限购买一次";
    if (track?.pack !== pack) return "活动已结束";
    return () => void (track.isUnlocked = true);
  },
}));
