/*
 * Gathers the `paidGoods` of the features at load time and finds what an id offers a buyer.
 */
import { Refusal } from "server/feature";
import type { Buyer, Delivery, PaidGoods } from "./paid";

const lists = import.meta.glob<PaidGoods[]>("../*/**/paidGoods.ts", { eager: true, import: "paidGoods" });

interface Offer extends PaidGoods {
  deliver: Delivery;
}

/** Refuses what this buyer cannot have now. */
export function offerOf(goodsId: number, buyer: Buyer): Offer {
  // Stays for an unknown id; otherwise the last goods that refuse give the reason.
  let refusal = "商品不存在";
  for (const goods of Object.values(lists).flat()) {
    if (goods.id !== goodsId) continue;
    const deliver = goods.offer(buyer);
    if (typeof deliver !== "string") return { ...goods, deliver };
    refusal = deliver;
  }
  throw new Refusal(500, refusal);
}
