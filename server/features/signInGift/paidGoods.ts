/*
 * Puts one pack on sale, under the sign-in gift's goods id.
 */
import { SpecialGiftGoodsId } from "client/Scripts/Service/Constant";
import { packOnSale } from "server/features/activities/mechanics";

export const paidGoods = [packOnSale(SpecialGiftGoodsId.SignInGift, 6)];
