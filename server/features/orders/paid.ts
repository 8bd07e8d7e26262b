import type { World } from "server/world";

export interface Buyer {
  world: World;
  uid: number;
}

/**
 * Something sold for real money. A feature lists its own in a `paidGoods.ts`, exported as `paidGoods`. Where several
 * share an id, the first that does not refuse is sold.
 */
export interface PaidGoods {
  id: number;
  yuan: number;
  /** Why this player cannot have it now. It is asked before any money is. */
  refusal?(buyer: Buyer): string | undefined;
  deliver(buyer: Buyer): void;
}
