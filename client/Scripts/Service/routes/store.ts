import { services } from "client/FirstScene/scripts/services";
import type { Fields } from "../form";
import { request } from "../http";

export const storeRoutes = {
  getCurrency: () => request("/prop/get_currency"),
  buyProp: (propType: number, propId: number, amount: number) =>
    request("/prop/buy_prop", { prop_type: propType, prop_id: propId, amount }),
  exchangeCoin: (goodsId: number) => request("/prop/exchange_coin", { goods_id: goodsId }),
  getUserPackage: () => request("/prop/get_package"),
  videoCardRecordReward: (level: number) => request("/prop/use_video_prop", { level }),
  getUserPropCard: (betLevel: number) => request("/prop_api/get_buff_card", { bet_level: betLevel }),
  updatePropCardsUseStaus: (fields: Fields = {}) => request("/prop_api/use_buff_card", fields),
  putOnDress: (propId: number) => request("/prop_api/put_on_dress", { prop_id: propId }),
  takeOffDress: (propId: number) => request("/prop_api/take_off_dress", { prop_id: propId }),
  buyPropV2: (propId: number) => request("/prop_api/buy_prop", { prop_id: propId }),
  createMiPay: (goodsId: number, clientPlatform: number, uid: number) =>
    request("/order/create_mi_pay", {
      goods_id: goodsId,
      client_platform: clientPlatform,
      uid,
      platform: services.platform.isIOSSystem ? "ios" : "android",
    }),
  getUserChargeState: () => request("/order/get_state"),
  monthlyCardCheckIn: (cardType: number) => request("/order/check_in", { card_type: cardType }),
  sendGoodsLink: (goodsId: number) => request("/order/send_goods_link", { goods_id: goodsId }),
  getFirstChargePackStatus: () => request("/gift_pack/get_pop_pack"),
  getTreasureState: () => request("/treasure/get_state"),
  exchangeKey: (num: number) => request("/treasure/exchange", { num }),
  lotteryTreasure: (boxId: number, num: number) => request("/treasure/lottery", { box_id: boxId, num }),
  usePropCard: (type: number, propId: number, level: number) =>
    request("/prop/operate_prop_card", { type, prop_id: propId, level }),
  gainDress: (dressId: number, gainType: number) =>
    request("/prop/gain_dress", { dress_id: dressId, gain_type: gainType }),
  operateDress: (dressId: number, operateType: number) =>
    request("/prop/operate_dress", { dress_id: dressId, operate_type: operateType }),
};
