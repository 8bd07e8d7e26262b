import {
  CoinGoodsId,
  Diamond2CoinMap,
  MonthlyCards,
  MonthlyCardType,
  OrderError,
} from "client/Scripts/Service/Constant";
import type { Additions } from "server/additions";
import { goods, grant, pay } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { chargeState, Customers, heldCard } from "./account";
import { openOrder } from "./orders";

export const routes: Routes = {
  /**
   * Nobody tells the preview what was paid at the host, so whoever may have paid has. An order that has been delivered is
   * answered again, since its answer may have been lost.
   */
  "/order/create_mi_pay": ({ world, uid, fields }) => {
    const customer = world.part(Customers).of(uid);
    const id = fields.text("order_id");
    const order = customer.orders.get(id) ?? openOrder(fields.whole("goods_id"), { world, uid });
    customer.orders.set(id, order);
    if (order.isDelivered) return {};
    const { id: goodsId, yuan } = order.goods;
    if (customer.credit >= yuan) customer.credit -= yuan;
    else if (!fields.flag("is_charged")) throw new Refusal(OrderError.BalanceNotEnough, "余额不足");
    order.deliver();
    customer.yuanPaid += yuan;
    world.report(uid, "paid", { goodsId, yuan });
    return {};
  },

  /** The link would come by the host's customer service, which the preview does not have. */
  "/order/send_goods_link": ({ world, uid, fields }) => {
    openOrder(fields.whole("goods_id"), { world, uid });
    return {};
  },

  "/order/get_state": ({ world, uid }) => chargeState(world, uid),

  "/order/check_in": ({ world, uid, fields }) => {
    const type: MonthlyCardType = fields.whole("card_type");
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
