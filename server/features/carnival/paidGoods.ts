import { packs } from "client/activities/Carnival/Scripts/packs";
import { runningTrack } from "server/features/activities/mechanics";
import { tellHandedOut, type PaidGoods } from "server/features/orders/paid";

/** Of the packs that share a goods id, only that of the running track is sold, at its own price. */
export const paidGoods = Object.values(packs).map((pack): PaidGoods => ({
  id: pack.goodsId,
  yuan: pack.yuan,
  offer(buyer) {
    const track = runningTrack(buyer, pack.goodsId);
    if (track?.isUnlocked) return "礼包仅限购买一次";
    if (track?.pack !== pack) return "活动已结束";
    return () => {
      track.isUnlocked = true;
      if (track === runningTrack(buyer, pack.goodsId)) return;
      track.free.claimAll();
      track.paid.claimAll();
      tellHandedOut(buyer, pack.name);
    };
  },
}));
