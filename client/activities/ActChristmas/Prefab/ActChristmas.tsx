/*
 * Dresses the shared flip-grid page for Christmas with its own pictures, captions and prizes,
 * while the script behind it supplies the tasks and the rules of play.
 */
import { prefab, wire } from "engine";
import { GridPage } from "client/activities/FlipGrid/Blocks/grid";
import { CHRISTMAS_PRIZES, COIN_BONUS } from "client/activities/FlipGrid/Scripts/finalePrizes";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { ActChristmas } from "../Scripts/ActChristmas";
import { CHIP_COINS } from "../Scripts/chips";

/**
 * Matched by place with `CHRISTMAS_PRIZES`: the two must keep the same order and length.
 */
const PRIZE_NAMES = ["冬日雪人", "金色圣诞", "新年欧皇"];

/**
 * The fronts follow the chips' order, so chip 3 takes entry 2, the picture for 200 coins, and
 * chips of equal worth share a picture. The banners are ordered too: before the finale, then after
 * it.
 */
export default prefab(
  ActChristmas,
  {
    rulePopup: "ActChristmasRule",
    cardBack: "ActChristmas|Texture/card_back",
    cardFronts: CHIP_COINS.map((coins) => `ActChristmas|Texture/Chip/${coins}`),
    banners: ["ActChristmas|Texture/pic_1", "ActChristmas|Texture/pic_2"],
  },
  <GridPage
    theme="ActChristmas"
    time={wire(ActChristmas).labelActTime}
    captions={{
      grid: "礼物盒拼图",
      tasks: "拆盒任务",
      finale: "圣诞大礼",
      flip: "拆一个礼物盒",
      enjoy: "点击拆盒",
      enjoyed: "已拆盒",
    }}
    description="完成任务即可拆开一个礼物盒，获得拼图和金币；点亮同一行或者同一列也可领取奖励"
    showcase={[
      [COIN_BONUS, "金币加成"],
      ...CHRISTMAS_PRIZES.map(({ reward }, at): [ShownReward, string] => [reward, PRIZE_NAMES[at]!]),
    ]}
    taskCount={6}
    linePreviewer="ActChristmasRewardPreview"
    canRetry
  />,
);
