import { SpecialGiftGoodsId as Goods } from "client/Scripts/Service/Constant";

/** What unlocks the paid side of a track. */
export interface TrackPack {
  goodsId: number;
  yuan: number;
  /** The pack's name on the bill. */
  name: string;
}

const pack = (goodsId: number, yuan: number, name: string): TrackPack => ({ goodsId, yuan, name });

/**
 * The button's label, the host's payment and the local server all take the price from here. Four festivals share one
 * goods id at different prices, so the tables by goods id cannot tell it.
 */
export const packs = {
  may: pack(Goods.SignInGift, 6, "签到礼包"),
  summer: pack(Goods.CarnivalGift, 30, "夏日狂欢豪华礼包"),
  qixi: pack(Goods.LoveCarnivalGift2025, 8, "甜蜜七夕豪华礼包"),
  national: pack(Goods.NationalCarnivalGift2025, 8, "国庆豪华礼包"),
  halloween: pack(Goods.HalloweenCarnivalGift2025, 6, "万圣鬼混礼包"),
  winter: pack(Goods.HalloweenCarnivalGift2025, 8, "暖冬豪华礼包"),
  newYear: pack(Goods.HalloweenCarnivalGift2025, 8, "跨年豪华礼包"),
  lunarYear: pack(Goods.HalloweenCarnivalGift2025, 12, "新春豪华礼包"),
};
