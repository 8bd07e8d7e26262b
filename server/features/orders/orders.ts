import { Refusal } from "server/feature";
import type { Buyer, Delivery, PaidGoods } from "./paid";

const lists = import.meta.glob<PaidGoods[]>("../*/**/paidGoods.ts", { eager: true, import: "paidGoods" });

/** One purchase: what was on sale when its payment began. */
export class Order {
  isDelivered = false;

  constructor(
    readonly goods: PaidGoods,
    private readonly delivery: Delivery,
  ) {}

  deliver(): void {
    this.delivery();
    this.isDelivered = true;
  }
}

/** Refuses what this buyer cannot have now. */
export function openOrder(goodsId: number, buyer: Buyer): Order {
  let refusal = "商品不存在";
  for (const goods of Object.values(lists).flat()) {
    if (goods.id !== goodsId) continue;
    const offer = goods.offer(buyer);
    if (typeof offer !== "string") return new Order(goods, offer);
    refusal = offer;
  }
  throw new Refusal(500, refusal);
}
