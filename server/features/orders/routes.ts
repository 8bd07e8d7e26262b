/*
 * Sells goods for real money, hands out the daily gifts of monthly cards and changes diamonds into
 * coins. A payment first raises the player's `credit`; an order then takes its price from there,
 * delivers and adds to `yuanPaid`. The state that the client asks for comes from `chargeState`,
 * and `additions` puts the held cards into the user record.
 */
import {
  CoinGoodsId,
  Diamond2CoinMap,
  HOST_UNITS_PER_YUAN,
  MonthlyCards,
  MonthlyCardType,
  OrderError,
} from "client/Scripts/Service/Constant";
import type { Additions } from "server/additions";
import { goods, grant, pay } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { chargeState, Customers, heldCard } from "./account";
import { offerOf } from "./orders";

export const routes: Routes = {
  /** Each order is a purchase of its own. It takes the price from what lies at the host. */
  "/order/create_mi_pay": ({ world, uid, fields }) => {
    const customer = world.part(Customers).of(uid);
    const { id: goodsId, yuan, deliver } = offerOf(fields.whole("goods_id"), { world, uid });
    if (customer.credit < yuan) throw new Refusal(OrderError.BalanceNotEnough, "余额不足");
    customer.credit -= yuan;
    // Must come before `yuanPaid` rises: a diamond pack's delivery reads the charge state, where
    // `first_recharge` is `yuanPaid === 0`.
    deliver();
    customer.yuanPaid += yuan;
    world.report(uid, "paid", { goodsId, yuan });
    return {};
  },

  /** The preview's host, which takes every payment. */
  "/preview/pay": ({ world, uid, fields }) => {
    world.part(Customers).of(uid).credit += fields.whole("quantity") / HOST_UNITS_PER_YUAN;
    return {};
  },

  /** The link would come by the host's customer service, which the preview does not have. */
  "/order/send_goods_link": ({ world, uid, fields }) => {
    // Called for its refusal alone; nothing is sold.
    offerOf(fields.whole("goods_id"), { world, uid });
    return {};
  },

  "/order/get_state": ({ world, uid }) => chargeState(world, uid),

  "/order/check_in": ({ world, uid, fields }) => {
    const type: MonthlyCardType = fields.whole("card_type");
    // An unknown card type is refused like a lapsed card, so `MonthlyCards[type]` below is read
    // for a held card.
    const card = heldCard(world, uid, type);
    if (!card) throw new Refusal(500, "尚未开通月卡");
    if (card.lastCheckIn === world.calendar.today) throw new Refusal(500, "今日已领取");
    card.lastCheckIn = world.calendar.today;
    const { coin, diamond, keys } = MonthlyCards[type].daily;
    grant(world, uid, goods.coins(coin), goods.diamonds(diamond), goods.keys(keys));
    return { coin, diamond };
  },

  "/prop/exchange_coin": ({ world, uid, fields }) => {
    const id = fields.whole("goods_id");
    const price = Diamond2CoinMap[id];
    if (!price) throw new Refusal(500, "商品不存在");
    pay(world, uid, goods.diamonds(price));
    // The amount stands in the enum member's name: `Coin3000` would give 3000.
    grant(world, uid, goods.coins(Number(CoinGoodsId[id]!.replace("Coin", ""))));
    return { diamond: world.players.get(uid).diamond };
  },
};

export const additions: Additions = {
  userRecord: ({ world, uid }) => ({
    monthly_card: {
      normal: !!heldCard(world, uid, MonthlyCardType.Normal),
      supreme: !!heldCard(world, uid, MonthlyCardType.Supreme),
    },
  }),
};
