/*
 * Credits people's winnings at tables with a bet level to their weekly group. A loss adds 0 but
 * still makes them join.
 */
import type { TableHooks } from "server/table/hooks";
import { League } from "./league";

export const tableHooks: TableHooks = {
  ended(world, { betLevel, seats, outcomes }) {
    if (!betLevel) return;
    for (const { uid, coin } of outcomes) {
      if (seats.some((seat) => seat.uid === uid && !seat.isBot))
        world.part(League).win(uid, Math.max(0, coin));
    }
  },
};
