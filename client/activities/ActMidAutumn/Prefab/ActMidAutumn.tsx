/*
 * Lays out the mooncake card page from the shared flip grid, giving it its captions, textures and
 * prizes. The view class takes care of what a flip brings and of the finale.
 */
import { prefab } from "engine";
import { GridPage } from "client/activities/FlipGrid/Blocks/grid";
import { COIN_BONUS, MOON_PRIZES } from "client/activities/FlipGrid/Scripts/finalePrizes";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { ActMidAutumn, MOONCAKE_NAMES } from "../Scripts/ActMidAutumn";

/**
 * The card fronts follow the order of the mooncake names, and their textures count from 1 as the
 * chip ids do. The showcase opens with the coins for each kind, followed by the prizes for
 * collecting several.
 */
export default prefab(
  ActMidAutumn,
  {
    rulePopup: "ActMidAutumnRule",
    cardBack: "ActMidAutumn|Texture/card_back",
    cardFronts: MOONCAKE_NAMES.map((_, at) => `ActMidAutumn|Texture/MoonCake/${at + 1}`),
    banners: ["ActMidAutumn|Texture/pic_1", "ActMidAutumn|Texture/pic_2"],
  },
  <GridPage
    theme="ActMidAutumn"
    captions={{
      grid: "月饼翻翻乐",
      tasks: "翻牌任务",
      finale: "花好月圆",
      flip: "点击翻牌",
      enjoy: "点击赏月",
      enjoyed: "已赏月",
    }}
    description="玩家完成任务即可翻一张卡牌,翻牌后可获得100金币和随机月饼,点亮同一行或者同一列也可领取奖励"
    showcase={[
      [COIN_BONUS, "每种月饼"],
      ...MOON_PRIZES.map(({ cells, reward }): [ShownReward, string] => [reward, `集齐${cells}种`]),
    ]}
    taskCount={9}
    linePreviewer="ActRewardPreviewer"
  />,
);
