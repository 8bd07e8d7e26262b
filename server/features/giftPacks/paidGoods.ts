/*
 * Describes what can be bought for money: the first-charge pack and the packs of the shelf.
 * `offer` returns either a text that says why not, or a function that records the purchase and
 * grants the goods. Nothing changes until that function runs.
 */
import { choicesOf, contentOf, GIFT_PACK_ID } from "client/Scripts/Service/giftPacks";
import { goods, grant } from "server/economy";
import type { PaidGoods } from "server/features/orders/paid";
import { FirstBuyers, limitedPacks, packOnSale, weeklyPacks } from "./shelf";

const firstCharge: PaidGoods = {
  id: GIFT_PACK_ID,
  yuan: 6,
  offer({ world, uid }) {
    const { uids } = world.part(FirstBuyers);
    if (uids.has(uid)) return "礼包已购买";
    return () => {
      uids.add(uid);
      grant(world, uid, goods.coins(2000), goods.giftCard(2001, 99), goods.gameCard(14009));
    };
  },
};

const packs = [...weeklyPacks, ...limitedPacks].map(({ pack_id, goods_id, price }): PaidGoods => ({
  id: goods_id,
  yuan: price,
  offer({ world, uid }) {
    // This is the entry on the player's own shelf, so lowering `remain_count` below is what uses
    // up the purchase.
    const pack = packOnSale(world, uid, pack_id);
    if (!pack) return "礼包已下架";
    if (pack.remain_count <= 0) return "礼包已购买";
    // The player has to fill the places through the select route before buying.
    if (!choicesOf(pack).every(Boolean)) return "请选择所有奖励";
    return () => {
      pack.remain_count--;
      grant(world, uid, ...contentOf(pack));
    };
  },
}));

export const paidGoods = [firstCharge, ...packs];
