import { SpecialGiftGoodsId as Pack } from "client/Scripts/Service/Constant";
import { packOnSale } from "server/features/activities/mechanics";

export const paidGoods = [
  packOnSale(Pack.CarnivalGift, 30),
  packOnSale(Pack.LoveCarnivalGift2025, 8),
  packOnSale(Pack.NationalCarnivalGift2025, 8),
  packOnSale(Pack.HalloweenCarnivalGift2025, 8),
];
