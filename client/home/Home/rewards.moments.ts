/*
 * Opens the reward views with fixed sample data, one named moment for each situation, so that they
 * can be seen without playing for a reward.
 */
import { Settings } from "client/FirstScene/scripts/Settings";
import { CoinMultipleType, PRIZE_TYPE } from "client/Scripts/Service/Constant";
import { RewardType } from "client/Scripts/Service/Enums";
import { moments } from "testing/moments";

/**
 * The amount stands twice, in `name_zh` and in `num`; change both together.
 */
const coins = {
  type: RewardType.Coin,
  id: 0,
  name: "金币",
  name_zh: "金币 x200",
  image: `${Settings.downloadDomain}store/coins.png`,
  num: 200,
};
const diamonds = {
  type: RewardType.Diamond,
  id: 0,
  name: "钻石",
  name_zh: "钻石 x30",
  image: `${Settings.downloadDomain}store/diamond.png`,
  num: 30,
};

/**
 * The argument's shape differs from view to view: `TreasureResult` takes the list under `reward`,
 * while `InviteLotteryReward` takes the bare list.
 */
export default moments({
  "RewardAlert coins": (game) =>
    game.open("RewardAlert", { count: 120, multipleType: CoinMultipleType.CHECK_IN, isShowCurrency: true }),
  "RewardAlert diamonds": (game) => game.open("RewardAlert", { count: 30, type: PRIZE_TYPE.DIAMOND }),
  TreasureResult: (game) => game.open("TreasureResult", { reward: [coins, diamonds] }),
  InviteLotteryReward: (game) => game.open("InviteLotteryReward", [coins, diamonds]),
  MonthlyCardRewards: (game) => game.open("MonthlyCardRewards", { type: "supreme", coin: 300, diamond: 20 }),
});
