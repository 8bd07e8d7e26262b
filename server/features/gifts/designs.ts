/*
 * Builds the table of gifts that the catalogue, the pictures and the seeded ledgers are worked out
 * from. The two price helpers turn a row of plain values into a design and derive its charm from
 * the price; rows that need more spread such a design and add fields to it. Prizes from other
 * features are appended at the end, so they pass through the same steps as the gifts written here.
 */
import { goods } from "server/economy/rewards";
import { allPrizes } from "server/features/config/allPrizes";
import type { Offer } from "server/features/config/items";
import type { GiftConfig } from "client/Scripts/Store/config/ConfigInfo";

export interface GiftDesign {
  id: number;
  name: string;
  /** A flat emoji, as `trim` is. */
  mark: string;
  /**
   * An offer with an `earned` key keeps the gift off the panel's shelves, as the catalogue tests
   * for that key.
   */
  offer: Offer;
  /**
   * For one gift; sending several multiplies it. It may be negative, which lowers the receiver's
   * charm, and the seeded past skips such gifts.
   */
  charm: number;
  /** How a gift of some value shows itself, and what flies about it. */
  show?: [way: "burst" | "rain" | "flight", trim: string];
  /** Stands above the gift panel while it is chosen. */
  notice?: string;
  /**
   * Spread last into the catalogue entry, so it wins over what is derived there. The castle uses
   * this: its `cartoon: undefined` drops the animation that `show` gives, while the sound stays.
   */
  more?: Partial<GiftConfig>;
}

/**
 * One charm for each full 100 coins, so 520 coins give 5. A price below 100 would give 0. The egg
 * passes its own -2 instead.
 */
const forCoins = (
  id: number,
  name: string,
  mark: string,
  coins: number,
  charm = Math.floor(coins / 100),
): GiftDesign => ({ id, name, mark, offer: { coins }, charm });
/**
 * Two charm for each diamond, so 66 diamonds give 132.
 */
const forDiamonds = (
  id: number,
  name: string,
  mark: string,
  diamonds: number,
  show?: GiftDesign["show"],
): GiftDesign => ({ id, name, mark, offer: { diamonds }, charm: diamonds * 2, show });
const weekly = (gift: GiftDesign): GiftDesign => ({ ...gift, more: { shop_gift: true } });

/** One row makes a gift: its entry in the catalogue, its picture and its animation. */
export const gifts: GiftDesign[] = [
  forCoins(2001, "玫瑰", "rose", 100),
  forCoins(2002, "奶茶", "bubble-tea", 520),
  forCoins(2003, "小熊", "teddy-bear", 1000),
  { ...forCoins(2008, "臭鸡蛋", "egg", 200, -2), notice: "扔一个，对方魅力值 -2", more: { tag: "整蛊" } },
  forDiamonds(2009, "棒棒糖", "lollipop", 2),
  forDiamonds(2004, "蛋糕", "birthday-cake", 10),
  forDiamonds(2010, "花束", "bouquet", 30, ["rain", "cherry-blossom"]),
  forDiamonds(2005, "皇冠", "crown", 66, ["burst", "star"]),
  forDiamonds(2014, "情书", "love-letter", 131, ["rain", "red-heart"]),
  forDiamonds(2015, "跑车", "racing-car", 299, ["flight", "dashing-away"]),
  forDiamonds(2006, "火箭", "rocket", 520, ["flight", "fire"]),
  {
    ...forDiamonds(2007, "城堡", "castle", 1314, ["burst", "star"]),
    more: { app_cartoon: "/files/media/castle.mp4", app_cartoon_type: 5, cartoon: undefined },
  },
  {
    ...forDiamonds(2016, "告白喇叭", "megaphone", 199, ["burst", "two-hearts"]),
    notice: "写一句话，让全服都看见",
    more: { broadcast: true, tag: "全服" },
  },
  {
    ...forDiamonds(2017, "惊喜礼盒", "wrapped-gift", 52, ["burst", "sparkles"]),
    notice: "对方随机得到金币、钥匙或钻石",
    more: {
      tag: "随机",
      rand_reward: [
        { reward: goods.coins(1314), weight: 6 },
        { reward: goods.keys(10), weight: 3 },
        { reward: goods.diamonds(88), weight: 1 },
      ],
    },
  },
  weekly(forDiamonds(2011, "冰淇淋", "soft-ice-cream", 20)),
  weekly(forDiamonds(2012, "气球", "balloon", 50)),
  weekly(forDiamonds(2013, "烟花", "fireworks", 99, ["burst", "sparkles"])),
  forDiamonds(2070, "星光", "glowing-star", 188, ["rain", "star"]),
  forDiamonds(2071, "钻戒", "ring", 388, ["burst", "gem-stone"]),
  forDiamonds(2072, "银河", "milky-way", 888, ["rain", "ringed-planet"]),
  ...allPrizes("gifts"),
];
