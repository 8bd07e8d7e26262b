/*
 * Gives names, pictures and colours to the prizes of the recharge activities. Each season has a
 * look, which is joined with its ladder of tiers from the client, so ids come from the ladder and
 * appearance from here. Prizes that belong to no season are listed by hand beside them.
 */
import { tiers } from "client/activities/Rebate/Scripts/tiers";
import { prize, type Prizes } from "server/features/config/prizeDesigns";
import type { Color } from "tools/art/kit";

interface Look {
  /** Flat emoji: of the two boxes, and of the titles. */
  marks: [first: string, second: string, titles: string];
  /**
   * Spread into prize.gift right after the id, so name and mark must keep this order.
   */
  gift: [name: string, mark: string];
  color: Color;
  /**
   * The first title belongs to the second tier of the ladder, and so on. Four titles therefore
   * need tiers 2 to 5 to exist and to have a title each.
   */
  titles: string[];
}

/**
 * The key type demands a look for every season in `tiers`, so a season added there fails to
 * compile until it has one here.
 */
const looks: Record<keyof typeof tiers, Look> = {
  summer: {
    marks: ["shaved-ice", "woman-fairy", "sun"],
    gift: ["冰淇淋", "soft-ice-cream"],
    color: "blue",
    titles: ["清凉一夏", "盛夏之光", "海岛领主", "海岛领主"],
  },
  qixi: {
    marks: ["heart-with-ribbon", "ringed-planet", "two-hearts"],
    gift: ["爱意爆棚", "sparkling-heart"],
    color: "pink",
    titles: ["怦然心动", "情有独钟", "比翼双飞", "天作之合"],
  },
  national: {
    marks: ["rabbit", "dizzy", "full-moon"],
    gift: ["国庆快乐", "party-popper"],
    color: "orange",
    titles: ["金秋旅人", "月下漫步", "桂殿贵客", "揽月之人"],
  },
  halloween: {
    marks: ["jack-o-lantern", "bat", "crystal-ball"],
    gift: ["恶魔之书", "closed-book"],
    color: "purple",
    titles: ["魔法学徒", "暗夜行者", "古堡伯爵", "暗夜之王"],
  },
  winter: {
    marks: ["milky-way", "snowflake", "snowflake"],
    gift: ["冰雪玫瑰", "rose"],
    color: "blue",
    titles: ["初雪", "踏雪寻梅", "极光旅人", "冰雪之主"],
  },
  newYear: {
    marks: ["christmas-tree", "bouquet", "bell"],
    gift: ["心动烟火", "sparkler"],
    color: "green",
    titles: ["铃儿叮当", "许愿之星", "烟火璀璨", "岁岁欢愉"],
  },
  lunarYear: {
    marks: ["butterfly", "ring", "red-envelope"],
    gift: ["新春爆竹", "firecracker"],
    color: "red",
    titles: ["开门红", "步步高升", "财源滚滚", "富甲一方"],
  },
};

/**
 * Object.entries widens the keys to plain strings, hence the cast back to a season.
 */
const festivals = Object.entries(looks).map(([season, look]) => ({
  ...look,
  ladder: tiers[season as keyof typeof tiers],
}));

export const prizes: Prizes = {
  gifts: [
    prize.gift(2073, "尊享礼盒", "bottle-with-popping-cork"),
    prize.gift(2074, "至尊礼盒", "crown", 300),
    ...festivals.flatMap(({ ladder, marks, gift }) => {
      // The two boxes of a season are read from the ends of its ladder, and the gift from the last
      // tier, which must have one. A box named just in a middle tier would get no design.
      const [first, last] = [ladder[0]!, ladder.at(-1)!];
      return [
        prize.gift(first.box.id, first.box.name, marks[0]),
        prize.gift(last.box.id, last.box.name, marks[1], 300),
        prize.gift(last.gift!.id, ...gift, 500),
      ];
    }),
  ],
  titles: [
    prize.title(10024, "小有积蓄", "green", "coin"),
    prize.title(10025, "一掷千金", "orange", "money-bag"),
    prize.title(10037, "钻石大亨", "blue", "gem-stone"),
    prize.title(10043, "夏日锦鲤", "orange", "tropical-fish"),
    ...festivals.flatMap(({ ladder, marks, color, titles }) =>
      titles.map((name, at) => prize.title(ladder[at + 1]!.title!.id, name, color, marks[2])),
    ),
  ],
  frames: [prize.frame(3128, "西瓜派对", "green", "watermelon", "herb")],
};
