import { MonthlyCardType } from "client/Scripts/Service/Constant";
import { PerPlayer } from "server/perPlayer";
import type { World } from "server/world";

interface MonthlyCard {
  /** The first day on which it no longer holds. */
  endDay: number;
  lastCheckIn: number;
}

/** What a player has bought with real money. */
class Customer {
  yuanPaid = 0;
  /** Yuan that lie at the host. */
  credit = 0;
  /** Recharges that the running rebate has counted. */
  rebatesUsed = 0;
  readonly cards: Record<MonthlyCardType, MonthlyCard> = {
    [MonthlyCardType.Normal]: { endDay: 0, lastCheckIn: 0 },
    [MonthlyCardType.Supreme]: { endDay: 0, lastCheckIn: 0 },
  };
}

export class Customers extends PerPlayer<Customer> {
  protected create(): Customer {
    return new Customer();
  }
}

/** An activity's extra diamonds on each player's first `times` recharges. */
export class Rebate {
  rate = 0;
  times = 0;
}

/** The card, while it holds. */
export function heldCard(world: World, uid: number, type: MonthlyCardType): MonthlyCard | undefined {
  const card = world.part(Customers).of(uid).cards[type];
  return card?.endDay > world.calendar.today ? card : undefined;
}

export function chargeState(world: World, uid: number) {
  const { yuanPaid, rebatesUsed } = world.part(Customers).of(uid);
  const { rate, times } = world.part(Rebate);
  const { calendar } = world;
  const [normal, supreme] = [
    heldCard(world, uid, MonthlyCardType.Normal),
    heldCard(world, uid, MonthlyCardType.Supreme),
  ];
  return {
    first_recharge: yuanPaid === 0,
    vip_level: world.players.get(uid).vip_level,
    extra_rate: rate,
    cur_rebate_count: rebatesUsed,
    max_rebate_count: times,
    normal_time: normal ? calendar.startOf(normal.endDay) : 0,
    normal_check: normal?.lastCheckIn === calendar.today,
    supreme_time: supreme ? calendar.startOf(supreme.endDay) : 0,
    supreme_check: supreme?.lastCheckIn === calendar.today,
  };
}
