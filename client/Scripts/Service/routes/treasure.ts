import type { TreasureChance } from "client/Scripts/Store/config/ConfigInfo";
import type { RewardType, TreasureCurrencyType } from "../Enums";
import { command, request } from "../http";

export interface TreasureBox {
  id: number;
  name: string;
  desc?: string;
  image?: string;
  /** Seconds; 0 or less is no end. */
  end_time?: number;
  /** What one draw costs: keys, or team coins for a team's box. */
  box_key_num: number;
  currencyType?: TreasureCurrencyType;
  payment_platform?: boolean;
  ad_platform?: boolean;
  show?: TreasureChance[];
}

export interface TreasureReward {
  type: RewardType;
  id: number;
  name: string;
  image: string;
  /** A count; for things to wear days, negative for good. */
  num: number;
  /** Of something to wear. */
  is_fragment?: boolean;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/treasure/get_state": { answer: { treasure_box?: TreasureBox[]; box_key_num: number } };
    "/treasure/exchange": { fields: { num: number }; answer: { box_key_num: number; diamond: number } };
    "/treasure/lottery": {
      fields: { box_id: number; num: number };
      answer: { reward: TreasureReward[]; box_key_num: number };
    };
    "/team/shop/treasure_lottery": { fields: { box_type: number; count: number }; answer: TreasureReward[] };
  }
}

export const treasureRoutes = {
  getTreasureState: () => request("/treasure/get_state"),
  exchangeKey: (num: number) => command("/treasure/exchange", { num }),
  lotteryTreasure: (boxId: number, num: number) => command("/treasure/lottery", { box_id: boxId, num }),
  lotteryTeamTreasure: (boxType: number, count: number) =>
    command("/team/shop/treasure_lottery", { box_type: boxType, count }),
};
