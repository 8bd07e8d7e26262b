import { packs } from "client/activities/Carnival/Scripts/packs";
import { runningTrack } from "server/features/activities/mechanics";
import type { PaidGoods } from "server/features/orders/paid";

/** Of the packs that share a goods id, only that of the running track is sold, at its own price. */
export const paidGoods = Object.values(packs).map((pack): PaidGoods => ({
  id: pack.goodsId,
  yuan: pack.yuan,
  refusal(buyer) {
    const track = runningTrack(buyer, pack.goodsId);
    if (track?.isUnlocked) return "礼包仅限购买一次";
    return track?.pack === pack ? undefined : "活动已结束";
  },
  deliver: (buyer) => void (runningTrack(buyer, pack.goodsId)!.isUnlocked = true),
}));
