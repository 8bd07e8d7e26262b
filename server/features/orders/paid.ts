import type { World } from "server/world";

export interface Buyer {
  world: World;
  uid: number;
}

/** Something sold for real money. A feature lists its own in a `paidGoods.ts`, exported as `paidGoods`. */
export interface PaidGoods {
  id: number;
  yuan: number;
  /**
   * How the goods are delivered, or why this player cannot have them now. Where several share an id, the first that does
   * not refuse is sold.
   */
  offer(buyer: Buyer): Delivery | string;
}

export type Delivery = () => void;
