/*
 * Gives the calls for money, props, dress and orders as small functions, and records for many of
 * their paths what is sent and answered. The table entries are types alone, merged into RouteTable
 * under their path; the functions turn plain arguments into the field names of the wire. Reads go
 * through `request`, changes through `command`. Results are handed back untouched, so it is the
 * caller who has to look at an error.
 */
import { services } from "client/FirstScene/scripts/services";
import type { BackpackInfo } from "client/Scripts/Store/account/backpack";
import type { ChargeInfo } from "client/Scripts/Store/account/Progress";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { PayPlatform, type DressGainType, type DressType } from "../Constant";
import { command, request } from "../http";
import type { GiftPackStatus } from "../Interface";
import type { FieldsOf, Numbers } from "../RouteTable";

export interface PropCard {
  prop_id: number;
  /** 1 when chosen for the next match, 0 when not; anything else is not owned. */
  status: number;
  num: number;
}

/**
 * Shared by the reading and the changing of buff cards, so one handler can take both answers.
 * Every field may be missing, and a reader has to allow for that.
 */
export interface PropAnswer {
  prop_list?: PropCard[];
  video_count?: number;
  share_prop_count?: number;
}

/**
 * Declarations of the same interface in several modules merge, so the path text must match what
 * the functions below pass. An entry without `fields` sends none, as with `/prop/get_currency`.
 */
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/prop/get_currency": { answer: Pick<UserInfo, "coin" | "diamond" | "team_coin"> };
    "/prop/get_package": { answer: BackpackInfo };
    "/prop_api/get_buff_card": { fields: { bet_level: number }; answer: PropAnswer };
    "/prop_api/use_buff_card": {
      /**
       * Cards to use and cards to put back travel in one request, so swapping one for another
       * takes a single command.
       */
      fields: { bet_level: number; use_prop_list: Numbers; un_use_prop_list: Numbers };
      answer: PropAnswer;
    };
    "/prop/use_video_prop": { fields: { level: number }; answer: object };
    "/prop/buy_prop": {
      fields: { prop_type: number; prop_id: number; amount: number };
      /** `amount` is what is left of the currency that was paid. */
      answer: { currency_type: number; amount: number };
    };
    "/prop/exchange_coin": { fields: { goods_id: number }; answer: { diamond: number } };
    "/prop_api/buy_prop": { fields: { prop_id: number }; answer: { remain_diamond: number } };
    "/prop/gain_dress": {
      fields: { dress_id: number; gain_type: DressGainType };
      answer: { remain_diamond: number };
    };
    "/prop_api/put_on_dress": { fields: { prop_id: number }; answer: object };
    "/prop_api/take_off_dress": { fields: { prop_id: number }; answer: object };
    "/prop_api/get_in_use_dress": {
      fields: { target_uid: number };
      /**
       * The list mixes the kinds of dress and may be missing; `backpackStore` picks one kind by
       * `prop_type` and takes a missing list as nothing worn.
       */
      answer: { dress_array?: { prop_type: DressType; prop_id: number }[] };
    };
    /** Takes the price from what lies at the host, and delivers. Each order is a purchase of its own. */
    "/order/create_mi_pay": { fields: { goods_id: number; client_platform: number }; answer: object };
    "/order/send_goods_link": { fields: { goods_id: number }; answer: object };
    "/order/check_in": { fields: { card_type: number }; answer: { coin: number; diamond: number } };
    "/order/get_state": { answer: ChargeInfo };
    "/gift_pack/get_pop_pack": { answer: { fwg_state: GiftPackStatus } };
  }
}

export const storeRoutes = {
  getCurrency: () => request("/prop/get_currency"),
  buyProp: (propType: number, propId: number, amount: number) =>
    command("/prop/buy_prop", { prop_type: propType, prop_id: propId, amount }),
  exchangeCoin: (goodsId: number) => command("/prop/exchange_coin", { goods_id: goodsId }),
  getUserPackage: () => request("/prop/get_package"),
  videoCardRecordReward: (level: number) => command("/prop/use_video_prop", { level }),
  getUserPropCard: (betLevel: number) => request("/prop_api/get_buff_card", { bet_level: betLevel }),
  // Takes the fields under their wire names and passes them on as they are, unlike its neighbours,
  // which build the object from arguments.
  updatePropCardsUseStaus: (fields: FieldsOf<"/prop_api/use_buff_card">) =>
    command("/prop_api/use_buff_card", fields),
  putOnDress: (propId: number) => command("/prop_api/put_on_dress", { prop_id: propId }),
  takeOffDress: (propId: number) => command("/prop_api/take_off_dress", { prop_id: propId }),
  getInUseDress: (uid: number) => request("/prop_api/get_in_use_dress", { target_uid: uid }),
  // Not interchangeable with `buyProp`: it takes no type or amount, and its answer holds the
  // diamonds left instead of naming a currency.
  buyPropV2: (propId: number) => command("/prop_api/buy_prop", { prop_id: propId }),
  // The number and the text for the platform are chosen as a pair so that they cannot disagree.
  // Whatever is not iOS counts as Android. The platform service is read at each call, so it must
  // have been provided by then.
  createMiPay(goodsId: number) {
    const [client_platform, platform] = services.platform.isIOSSystem
      ? [PayPlatform.IOS, "ios"]
      : [PayPlatform.Android, "android"];
    return command("/order/create_mi_pay", { goods_id: goodsId, client_platform, platform });
  },
  getUserChargeState: () => request("/order/get_state"),
  monthlyCardCheckIn: (cardType: number) => command("/order/check_in", { card_type: cardType }),
  sendGoodsLink: (goodsId: number) => command("/order/send_goods_link", { goods_id: goodsId }),
  getFirstChargePackStatus: () => request("/gift_pack/get_pop_pack"),
  usePropCard: (type: number, propId: number, level: number) =>
    command("/prop/operate_prop_card", { type, prop_id: propId, level }),
  gainDress: (dressId: number, gainType: DressGainType) =>
    command("/prop/gain_dress", { dress_id: dressId, gain_type: gainType }),
  // `operateType` is a plain number, so the compiler accepts any value here, while `gainDress` is
  // held to `DressGainType`.
  operateDress: (dressId: number, operateType: number) =>
    command("/prop/operate_dress", { dress_id: dressId, operate_type: operateType }),
};
