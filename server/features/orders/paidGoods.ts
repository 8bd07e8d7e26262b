/*
 * Lists the diamond packs and monthly cards as goods whose offers never refuse; the work is done
 * in the returned delivery, after payment.
 */
import {
  DiamondGoodsId,
  extraDiamonds,
  getDiscount,
  GoodsId2Diamond,
  MONTH_DAYS,
  MonthlyCards,
  MonthlyCardType,
} from "client/Scripts/Service/Constant";
import { goods, grant } from "server/economy";
import { chargeState, Customers } from "./account";
import type { PaidGoods } from "./paid";

function diamondPack(id: DiamondGoodsId): PaidGoods {
  const diamonds = GoodsId2Diamond[id]!;
  return {
    id,
    yuan: diamonds / 10,
    offer:
      ({ world, uid }) =>
      () => {
        // Read before the grant and the count, so the extra diamonds and the rebate check see the
        // same state.
        const state = chargeState(world, uid);
        grant(world, uid, goods.diamonds(diamonds + extraDiamonds(diamonds, getDiscount(state))));
        if (state.cur_rebate_count < state.max_rebate_count) world.part(Customers).of(uid).rebatesUsed++;
      },
  };
}

/** A card that still holds is made longer. */
function monthlyPlans(type: MonthlyCardType): PaidGoods[] {
  return MonthlyCards[type].plans.map(({ goodsId, months, yuan }) => ({
    id: goodsId,
    yuan,
    offer:
      ({ world, uid }) =>
      () => {
        const card = world.part(Customers).of(uid).cards[type];
        // With today at 100, a card ending on day 110 is extended from 110, one that ended on day
        // 90 from 100.
        card.endDay = Math.max(card.endDay, world.calendar.today) + months * MONTH_DAYS;
      },
  }));
}

/**
 * A numeric enum's values include its names, so strings are dropped.
 */
export const paidGoods: PaidGoods[] = [
  ...Object.values(DiamondGoodsId).flatMap((id) => (typeof id === "number" ? [diamondPack(id)] : [])),
  ...monthlyPlans(MonthlyCardType.Normal),
  ...monthlyPlans(MonthlyCardType.Supreme),
];
