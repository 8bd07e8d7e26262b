import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

/** What a sum of recharges unlocks. The local server grants from the same tables. */
export interface Tier {
  yuan: number;
  /** A gift card, whose count is drawn at the claim. */
  box: { id: number; name: string; least: number; most: number };
  title?: ActReward;
  gift?: ActReward;
  /** The page's texts for `title` and `gift`. */
  extras: string[];
}

type Box = readonly [id: number, name: string];
type Counts = readonly (readonly [least: number, most: number])[];

interface Ladder {
  /** The gift box of the first three tiers, then that of the last two. */
  boxes: readonly [Box, Box];
  counts?: Counts;
  /** The ids of the titles, from the second tier on. */
  titles: readonly number[];
  lastDays?: number;
  gift: readonly [id: number, num: number];
  /** The texts of the last tier. */
  texts: readonly [title: string, gift: string];
}

const YUAN = [128, 328, 648, 1280, 3280];
const COUNTS: Counts = [
  [1, 5],
  [3, 8],
  [5, 10],
  [3, 8],
  [5, 10],
];

function ladder({ boxes, counts = COUNTS, titles, lastDays = 35, gift, texts }: Ladder): Tier[] {
  return YUAN.map((yuan, at) => {
    const [[id, name], [least, most]] = [boxes[at < 3 ? 0 : 1], counts[at]!];
    const tier = { yuan, box: { id, name, least, most } };
    const days = [0, 7, 15, 25, lastDays][at]!;
    if (!days) return { ...tier, extras: [] };
    const title = { type: RewardType.Title, id: titles[at - 1]!, num: 0, days };
    if (at < YUAN.length - 1) return { ...tier, title, extras: [`称号${days}天`] };
    return {
      ...tier,
      title,
      gift: { type: RewardType.GiftCard, id: gift[0], num: gift[1], days: 0 },
      extras: [...texts],
    };
  });
}

const fourFrom = (id: number) => [id, id + 1, id + 2, id + 3];

function festival(
  boxes: Ladder["boxes"],
  firstTitle: number,
  giftId: number,
  giftText: string,
  more?: Partial<Ladder>,
): Tier[] {
  return ladder({
    boxes,
    titles: fourFrom(firstTitle),
    gift: [giftId, 3],
    texts: ["称号35天", giftText],
    ...more,
  });
}

export const tiers = {
  summer: ladder({
    boxes: [
      [2082, "缤纷夏日礼盒"],
      [2083, "闪闪精灵礼盒"],
    ],
    counts: [
      [1, 5],
      [1, 10],
      [5, 10],
      [1, 8],
      [5, 10],
    ],
    titles: [10046, 10047, 10048, 10048],
    lastDays: 45,
    gift: [2080, 5],
    texts: ["称号45天，", "冰淇淋礼物卡x5"],
  }),
  // Its last tier gives more than its text promises.
  qixi: festival(
    [
      [2091, "永恒誓言礼盒"],
      [2092, "缪斯宇宙礼盒"],
    ],
    10062,
    2095,
    "爱意爆棚礼物卡*3",
    { lastDays: 45, gift: [2095, 5] },
  ),
  national: festival(
    [
      [2103, "云端月兔礼盒"],
      [2102, "星回运转礼盒"],
    ],
    10210,
    2201,
    "国庆快乐礼物卡*3",
  ),
  halloween: festival(
    [
      [2119, "万圣之夜礼盒"],
      [2120, "暗夜守护礼盒"],
    ],
    10214,
    2202,
    "恶魔之书 *3",
  ),
  winter: festival(
    [
      [2132, "永夜极光礼盒"],
      [2133, "霜雪同心礼盒"],
    ],
    10218,
    2203,
    "冰雪玫瑰 *3",
  ),
  newYear: festival(
    [
      [2147, "圣诞魔法礼盒"],
      [2148, "心动花盒"],
    ],
    10222,
    2204,
    "心动烟火礼物卡 *3",
  ),
  lunarYear: festival(
    [
      [2175, "心间蝶语礼盒"],
      [2176, "鎏金誓约礼盒"],
    ],
    10226,
    2205,
    "新春爆竹礼物卡 *3",
  ),
};
