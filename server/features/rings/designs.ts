/*
 * Holds the rings as plain data, one row each, with the price or source, the value, the texts and
 * the look. The catalogue is built from these rows, so a ring is added or changed here and not
 * there. Rings for one person have ids from 101, apart from those for couples.
 */
import type { Offer } from "server/features/config/items";
import type { Color } from "tools/art/kit";

export interface RingDesign {
  /**
   * Must be unique and stay the same, since the paths of the ring's files are built from it.
   */
  id: number;
  name: string;
  /**
   * A price in coins or diamonds, or a text that says how the ring is earned. In the rows, charm
   * equals a diamond price and is a hundredth of a coin price, rounded down: 13140 coins give 131.
   * Earned rings have a charm set by hand.
   */
  offer: Offer;
  /** What it adds to the partner's charm and guard values. */
  charm: number;
  /** A line in English, and its story. */
  texts: [motto: string, story: string];
  /**
   * Read by position: the catalogue takes the second entry, the stone, to choose the lining of the
   * box. A new part belongs at the end, or that lookup would use the wrong colour.
   */
  look: [
    metal: Color,
    stone: Color,
    cut: "round" | "heart" | "square" | "star" | "drop" | "flower",
    sideStones?: Color,
  ];
  /**
   * Marks a ring for one person. Left out, it reaches the catalogue as false.
   */
  isSingle?: boolean;
  /**
   * Also false when left out; ring 3 is the one row that sets it.
   */
  isTop?: boolean;
}

/** One row makes a ring: its entry in the catalogue, its picture and its animation. */
export const rings: RingDesign[] = [
  {
    id: 1,
    name: "初见",
    offer: { coins: 5200 },
    charm: 52,
    look: ["grey", "pink", "round"],
    texts: ["Love at first sight", "人海里多看了你一眼，从此再没移开"],
  },
  {
    id: 2,
    name: "相守",
    offer: { diamonds: 520 },
    charm: 520,
    look: ["yellow", "blue", "square", "white"],
    texts: ["Stay with me", "愿与你共度每个朝夕"],
  },
  {
    id: 3,
    name: "永恒",
    offer: { diamonds: 1314 },
    charm: 1314,
    isTop: true,
    look: ["yellow", "red", "heart", "pink"],
    texts: ["Forever with you", "一生一世，心里只住得下一个你"],
  },
  {
    id: 4,
    name: "花语",
    offer: { coins: 13140 },
    charm: 131,
    look: ["green", "pink", "flower"],
    texts: ["Bloom for you", "春天所有的花，都替我说喜欢你"],
  },
  {
    id: 5,
    name: "海之泪",
    offer: { diamonds: 199 },
    charm: 199,
    look: ["grey", "blue", "drop", "blue"],
    texts: ["Deep as the sea", "想你的时候，连海都安静下来"],
  },
  {
    id: 6,
    name: "摘星",
    offer: { diamonds: 999 },
    charm: 999,
    look: ["purple", "yellow", "star", "blue"],
    texts: ["You are my star", "最亮的那一颗，我替你摘下来了"],
  },
  {
    id: 7,
    name: "鹊桥之约",
    offer: { earned: "情侣活动获得" },
    charm: 777,
    look: ["pink", "purple", "heart", "yellow"],
    texts: ["Across the stars", "跨过整条银河，也要来见你"],
  },
  {
    id: 8,
    name: "缪斯宇宙",
    offer: { diamonds: 770 },
    charm: 770,
    look: ["blue", "purple", "star", "yellow"],
    texts: ["You are my universe", "宇宙那么大，有一颗星只属于我们"],
  },
  {
    id: 9,
    name: "爱如潮水",
    offer: { earned: "情侣活动获得" },
    charm: 520,
    look: ["white", "blue", "drop", "pink"],
    texts: ["Love like the tide", "一次又一次，都向你涌来"],
  },
  {
    id: 10,
    name: "唯爱一生",
    offer: { earned: "情侣活动获得" },
    charm: 1314,
    look: ["yellow", "red", "heart", "white"],
    texts: ["The one and only", "一生很长，只够爱你一个"],
  },
  {
    id: 101,
    name: "自在",
    offer: { coins: 3000 },
    charm: 30,
    isSingle: true,
    look: ["brown", "green", "square"],
    texts: ["Free as the wind", "一个人，也能把日子过成诗"],
  },
  {
    id: 102,
    name: "小太阳",
    offer: { diamonds: 188 },
    charm: 188,
    isSingle: true,
    look: ["yellow", "orange", "flower", "red"],
    texts: ["Be my own sunshine", "不等谁来照亮，我自己会发光"],
  },
  {
    id: 103,
    name: "悦己",
    offer: { diamonds: 520 },
    charm: 520,
    isSingle: true,
    look: ["grey", "purple", "drop", "pink"],
    texts: ["Love myself first", "好好爱自己，是一生浪漫的开始"],
  },
];
