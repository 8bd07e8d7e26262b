/*
 * Holds the table of card skins and the two ways to get from a skin to its bundle and back. The
 * rows are short tuples, which are turned into full designs once, when the module loads. The card
 * that a skin belongs to is not in its row but is looked up by id. The effects and the art both
 * start from a bundle's name and find their design through `designIn`.
 */
import { CardSkinToType, type CardType } from "client/Scripts/Service/Constant/cards";

// One row makes a card skin: its faces and effects here, its entry, sound and preview on the local server.
// Its bundle is listed in bundle.json.

export interface SkinDesign {
  /**
   * Also the prop id that a player owns and wears, and the number in the bundle's name.
   */
  id: number;
  type: CardType;
  name: string;
  tone: { light: string; body: string; shade: string };
  /** Flat emoji: what the skin is known by, and what flies around that. */
  emblem: string;
  /**
   * Like the emblem, the name of an icon that the art kit is asked for.
   */
  trim: string;
}

/**
 * The tone is three colours with one space between them, in the order light, body, shade. The
 * order is all that tells them apart.
 */
const rows: [id: number, name: string, tone: string, emblem: string, trim: string][] = [
  [14001, "心心相印", "#ffd0e4 #ff7fb4 #c93c7e", "revolving-hearts", "love-letter"],
  [14002, "火箭冲刺", "#7f9bff #3a4fc4 #1d2470", "rocket", "star"],
  [14003, "章鱼之手", "#9ff3f0 #2cb8d4 #14708f", "octopus", "bubbles"],
  [14004, "星月占卜", "#8f7be8 #45339c #221759", "crescent-moon", "glowing-star"],
  [14005, "龙卷风", "#d6f2ea #7fb8ad #3f7770", "tornado", "leaf-fluttering-in-wind"],
  [14006, "丛林回旋镖", "#c8ec7a #4fa845 #246b33", "boomerang", "herb"],
  [14007, "深空望远镜", "#6fc4f0 #25599e #122c5c", "telescope", "ringed-planet"],
  [14008, "奶油蛋糕", "#fff0dc #ffb7a8 #d96a72", "birthday-cake", "strawberry"],
  [14009, "冰封时刻", "#eafaff #8ad4f7 #3b8cc9", "ice", "snowflake"],
  [14010, "魔术礼帽", "#f58aa0 #b8284f #611233", "top-hat", "dove"],
  [14011, "清凉西瓜", "#d8f7b0 #5fce7a #1f8a52", "watermelon", "droplet"],
  [14012, "恭喜发财", "#ffcf6b #f2552c #a81c1c", "red-envelope", "coin"],
  [14013, "深海打捞", "#7fe6ff #1f8fd6 #0f4c8c", "anchor", "tropical-fish"],
  [14014, "名侦探", "#f0d9a8 #a8804f #59402a", "flashlight", "paw-prints"],
  [14015, "消防先锋", "#ffe98a #ffab2e #c4501a", "fire-extinguisher", "sweat-droplets"],
  [14016, "幸运签", "#b0f5cf #2fbf8f #12785c", "fortune-cookie", "four-leaf-clover"],
  [14017, "街头滑板", "#f7f78a #b8d92e #4f7a1c", "skateboard", "high-voltage"],
  [14018, "时光沙漏", "#ffe3a3 #d19a3d #80521c", "hourglass-done", "gear"],
  [14019, "樱花乱舞", "#fff0f6 #f0a3d6 #ad529c", "cherry-blossom", "butterfly"],
  [14020, "挖宝矿工", "#c9bfd9 #786a94 #3d3357", "pick", "gem-stone"],
  [14021, "捣蛋南瓜", "#c98af0 #6e2fa3 #331457", "jack-o-lantern", "bat"],
  [14022, "飞碟来客", "#8af5c4 #1c8f8a #0f4552", "flying-saucer", "alien-monster"],
  [14023, "讨糖幽灵", "#b8b8f0 #6260b0 #302e69", "ghost", "candy"],
  [14024, "守夜猫头鹰", "#a3d1b8 #3f7d6b #1c4040", "owl", "feather"],
  [14025, "星愿魔杖", "#ffc9f7 #cc5ce0 #7a2ba3", "magic-wand", "sparkles"],
  [14026, "彩虹独角兽", "#e3f7ff #b8a8ff #7561d6", "unicorn", "rainbow"],
];

/**
 * A new row needs its id in `CardSkinToType` too. The `!` only quiets the type check, and without
 * that entry the design has no type.
 */
export const designs = rows.map(([id, name, colors, emblem, trim]): SkinDesign => {
  // “#ffd0e4 #ff7fb4 #c93c7e” gives light #ffd0e4, body #ff7fb4 and shade #c93c7e. A missing
  // colour becomes an empty string and raises no error here.
  const [light = "", body = "", shade = ""] = colors.split(" ");
  return { id, type: CardSkinToType[id]!, name, tone: { light, body, shade }, emblem, trim };
});

/**
 * The loader, the pictures and the search below all build the name here, so they agree on it.
 */
export const bundleOf = (propId: number) => `CardSkin_${propId}`;

/**
 * It compares whole names and takes no number out of the string. The bundle must belong to a row,
 * as nothing stands in for one that is not found.
 */
export function designIn(bundle: string): SkinDesign {
  return designs.find(({ id }) => bundleOf(id) === bundle)!;
}
