/*
 * Lists the dress as plain data: frames, titles, table scenes, chat bubbles, entrances and
 * countdowns. A row starts from `design`, which takes the fields common to all kinds, and kinds
 * that need more add their own to it. Frames, titles, bubbles and entrances end with rows from
 * `allPrizes`, so these lists hold more than is written out here. Catalogue entries, pictures and
 * animations are all derived from the lists by id.
 */
import { allPrizes } from "server/features/config/allPrizes";
import type { Offer } from "server/features/config/items";
import type { Color, TableStyle } from "tools/art/kit";

// One row makes a piece of dress: its entry in the catalogue, its pictures and its animations. `mark` and `trim`
// name flat emoji.

export interface Design {
  /**
   * Goes into file names and catalogue keys and is what a purchase asks for. Two pieces must not
   * share one, even if they differ in kind, because a lookup by id stops at the first section that
   * holds it.
   */
  id: number;
  name: string;
  /**
   * Either a price in coins or diamonds, or a text that tells how the piece is earned.
   */
  offer: Offer;
  /**
   * Names a palette in `tones`, from which the drawings take light, body and shade. With `dark`,
   * bubbles get a yellow rim and titles yellow letters.
   */
  color: Color;
  /**
   * The main emoji, drawn large and once: the rider of an entrance, or the mark that ticks on a
   * countdown.
   */
  mark: string;
  /**
   * The lesser emoji, often repeated, as the eight around a countdown.
   */
  trim: string;
}

/**
 * An amount becomes an offer: `coins(6000)` gives `{ coins: 6000 }`.
 */
const coins = (amount: number) => ({ coins: amount });
const diamonds = (amount: number) => ({ diamonds: amount });
/**
 * The level only goes into the text, so `vip(4)` gives one that begins with VIP4. Nothing in the
 * offer holds it as a number.
 */
const vip = (level: number) => ({ earned: `VIP${level}专属，达到等级后自动获得` });
/**
 * Here too the gift is named only in the text, so a renamed gift has to be changed in these rows
 * as well.
 */
const fromGift = (gift: string) => ({ earned: `收到VIP专属礼物「${gift}」有机会获得` });
/**
 * The text promises the piece for good once its fragments are complete, so a row with this offer
 * also sets `fragments`.
 */
const treasure = { earned: "寻宝获得，集齐碎片可永久拥有" };
const activity = { earned: "参与限时活动获得" };

/**
 * The arguments go by position. Mark and trim are both strings, so the compiler does not notice
 * when they are swapped.
 */
function design(id: number, name: string, offer: Offer, color: Color, mark: string, trim: string): Design {
  return { id, name, offer, color, mark, trim };
}

export interface FrameDesign extends Design {
  /** Where the trim goes. With ears the mark sits below. */
  cut: "wreath" | "garland" | "wings" | "ears";
  /**
   * Makes the catalogue name the frame's movie. Without it the entry has only still pictures.
   */
  isAlive?: boolean;
  /** So many make one for good. */
  fragments?: number;
}

/** In the order of the store. */
export const frames: FrameDesign[] = [
  { ...design(3003, "小橘猫", coins(6000), "orange", "fish", "paw-prints"), cut: "ears" },
  {
    ...design(3004, "甜心蝴蝶结", diamonds(128), "pink", "ribbon", "growing-heart"),
    cut: "wings",
    isAlive: true,
  },
  { ...design(3005, "烈焰", diamonds(288), "red", "fire", "fire"), cut: "wreath", isAlive: true },
  { ...design(3006, "深海", diamonds(88), "blue", "spouting-whale", "spiral-shell"), cut: "garland" },
  { ...design(3007, "草莓派", coins(8800), "cream", "shortcake", "strawberry"), cut: "garland" },
  { ...design(3008, "竹林熊猫", diamonds(68), "dark", "panda", "herb"), cut: "garland" },
  { ...design(3001, "花环", coins(3000), "green", "butterfly", "blossom"), cut: "wreath" },
  { ...design(3002, "星环", diamonds(60), "purple", "crescent-moon", "star"), cut: "wreath" },
  {
    ...design(3009, "冰雪奇境", treasure, "blue", "snowman", "snowflake"),
    cut: "wreath",
    isAlive: true,
    fragments: 20,
  },
  { ...design(3010, "小恶魔", treasure, "purple", "bat", "candy"), cut: "ears", fragments: 20 },
  { ...design(3022, "闪电之星", { earned: "等级奖励获得" }, "yellow", "high-voltage", "star"), cut: "wings" },
  {
    ...design(3023, "电音之喵", { earned: "喵币榜获得" }, "purple", "headphone", "musical-note"),
    cut: "ears",
  },
  { ...design(3110, "银冠", fromGift("星光"), "grey", "glowing-star", "sparkles"), cut: "wings" },
  { ...design(3111, "金冠", fromGift("钻戒"), "yellow", "crown", "gem-stone"), cut: "wings", isAlive: true },
  {
    ...design(3112, "银河", fromGift("银河"), "purple", "ringed-planet", "sparkles"),
    cut: "wreath",
    isAlive: true,
  },
  ...allPrizes("frames"),
];

export interface TitleDesign extends Design {
  /**
   * Chooses the outline of the plate. A crest also gets a yellow rim, where the others have one in
   * the light tone of their own colour.
   */
  cut: "pill" | "banner" | "crest";
}

/** The store lists the highest ids first, so the titles on sale have ids above the prizes. */
export const titles: TitleDesign[] = [
  { ...design(10001, "初来乍到", coins(2000), "green", "hatching-chick", "seedling"), cut: "pill" },
  { ...design(10902, "拆弹专家", diamonds(88), "red", "bomb", "scissors"), cut: "banner" },
  { ...design(10003, "人气王", activity, "yellow", "trophy", "star"), cut: "crest" },
  {
    ...design(10904, "锦鲤附体", diamonds(168), "orange", "tropical-fish", "four-leaf-clover"),
    cut: "crest",
  },
  { ...design(10905, "夜猫子", coins(8000), "purple", "owl", "crescent-moon"), cut: "pill" },
  { ...design(10906, "麦霸", diamonds(128), "blue", "microphone", "musical-notes"), cut: "banner" },
  { ...design(10907, "人间小甜豆", diamonds(99), "pink", "lollipop", "growing-heart"), cut: "pill" },
  { ...design(10908, "闪电狐王", diamonds(520), "dark", "fox", "high-voltage"), cut: "crest" },
  ...allPrizes("titles"),
];

/**
 * `TableStyle` brings the colours of cloth, card backs and buttons, which are chosen apart from
 * the design's own colour.
 */
export interface SceneDesign extends Design, TableStyle {
  /**
   * Names the archive of the skin and is also the scene's English name in the catalogue: `beach`
   * leads to `/files/skin/beach.zip`.
   */
  folder: string;
  /**
   * Any object fits this type, so the compiler does not catch a misspelt key.
   */
  config: object;
  fragments?: number;
}

/**
 * Replaces the usual config as a whole and is not merged with it, so it has to give its own
 * `direction_rotate_rate`, 60 where the other scenes have 120.
 */
const night = {
  nickname_color: "#fff2b0",
  nickname_shadow: { color: "#3a2260", offsetX: 0, offsetY: 2, blur: 2 },
  direction_rotate_rate: 60,
};

/**
 * Fills in what the scenes have in common: the buttons take the colour of the design, and the
 * config is the usual one. To differ, a row spreads the result and sets the field after it, since
 * the later value wins.
 */
function scene(base: Design, folder: string, cloth: TableStyle["cloth"], cards: Color): SceneDesign {
  return { ...base, folder, cloth, cards, buttons: base.color, config: { direction_rotate_rate: 120 } };
}

/**
 * The cloth is named before the cards, so the first row has a purple cloth and blue card backs.
 */
export const scenes: SceneDesign[] = [
  {
    ...scene(
      design(4001, "星夜", coins(5000), "purple", "crescent-moon", "star"),
      "starry_night",
      "purple",
      "blue",
    ),
    config: night,
  },
  scene(
    design(4002, "海滩", diamonds(188), "yellow", "beach-with-umbrella", "spiral-shell"),
    "beach",
    "blue",
    "pink",
  ),
  scene(
    design(4003, "樱花祭", diamonds(288), "pink", "wind-chime", "cherry-blossom"),
    "blossom",
    "red",
    "purple",
  ),
  scene(
    design(4004, "蘑菇森林", coins(18000), "green", "mushroom", "leaf-fluttering-in-wind"),
    "forest",
    "green",
    "orange",
  ),
  {
    ...scene(design(4005, "午后茶屋", treasure, "orange", "teapot", "cookie"), "tea_house", "wood", "green"),
    fragments: 30,
  },
];

export interface BubbleDesign extends Design {
  /** The colour of its text. */
  letters: string;
}

/**
 * Letters have to stand out from the inside of the bubble, which is pale except in a `dark` one.
 * Hence the pale letters of 11005 and the deep ones in the other rows written here.
 */
export const bubbles: BubbleDesign[] = [
  { ...design(11001, "云朵", coins(3000), "blue", "sun-behind-cloud", "cloud"), letters: "#1f5a8c" },
  { ...design(11002, "蜜桃", vip(1), "pink", "peach", "growing-heart"), letters: "#a83232" },
  { ...design(11003, "薄荷", vip(3), "green", "tropical-drink", "herb"), letters: "#1f6b3a" },
  { ...design(11004, "葡萄", vip(5), "purple", "grapes", "sparkles"), letters: "#5b3292" },
  { ...design(11005, "星夜", vip(7), "dark", "crescent-moon", "glowing-star"), letters: "#fff2b0" },
  { ...design(11006, "喵喵", diamonds(66), "orange", "cat-face", "fish"), letters: "#7c4010" },
  { ...design(11007, "蜂蜜罐", diamonds(88), "yellow", "honeybee", "honey-pot"), letters: "#7a4c00" },
  ...allPrizes("bubbles"),
];

/**
 * Entrances need nothing beyond the common fields: the colour paints rays and ribbon, the mark
 * rides and the trim follows it.
 */
export const entrances: Design[] = [
  design(12001, "彩虹登场", coins(12000), "pink", "rainbow", "cloud"),
  design(12002, "飞船登场", vip(4), "blue", "flying-saucer", "star"),
  design(12003, "飞龙登场", vip(6), "red", "dragon", "fire"),
  design(12004, "王者登场", vip(8), "yellow", "crown", "gem-stone"),
  design(12005, "极速赛车", diamonds(268), "orange", "racing-car", "dashing-away"),
  design(12006, "独角兽", diamonds(388), "purple", "unicorn", "sparkles"),
  ...allPrizes("entrances"),
];

/**
 * Each row makes a still picture and a skeleton. Mark and trim may be the same emoji, as in 13004.
 */
export const countdowns: Design[] = [
  design(13001, "沙漏", coins(5000), "yellow", "hourglass-done", "sparkles"),
  design(13002, "炸弹", vip(2), "dark", "bomb", "collision"),
  design(13003, "闹钟", vip(4), "blue", "alarm-clock", "musical-note"),
  design(13004, "火焰", vip(6), "red", "fire", "fire"),
  design(13005, "流星", vip(8), "purple", "comet", "star"),
  design(13006, "爱心喵", activity, "pink", "smiling-cat-with-heart-eyes", "red-heart"),
  design(13007, "甜甜圈", diamonds(98), "pink", "doughnut", "candy"),
];
