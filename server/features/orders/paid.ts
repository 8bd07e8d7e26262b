import { sendMail } from "server/features/mail/mailboxes";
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
   * Asked before any money is: how the goods are delivered, or why this player cannot have them now. What is on sale at
   * that moment is what the player gets, though a day, a month or a festival may end before the money is there. Where
   * several share an id, the first that does not refuse is sold.
   */
  offer(buyer: Buyer): Delivery | string;
}

export type Delivery = () => void;

/** For goods whose page was gone when the money came: what could have been claimed there has been granted. */
export function tellHandedOut({ world, uid }: Buyer, name: string): void {
  const content = `您购买「${name}」时活动正好结束，已达成的奖励都已放入背包。`;
  sendMail(world, uid, { title: "礼包奖励已发放", content });
}
