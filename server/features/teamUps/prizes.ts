/*
 * Holds the designs of the gifts, frames, titles and entrances that the team activities give away,
 * built with the `prize` helpers. Other code refers to them by number alone, such as the gift 2252
 * in the draw of `PlayPairs`, so an id has to stay with its design.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";
import { giftBoxes } from "./giftBoxes";

/**
 * A gift that also carries its possible contents, looked up by the same id. Each box therefore
 * needs an entry in `giftBoxes`; without one `rand_reward` would be undefined.
 */
const box = (id: number, name: string, mark: string, charm?: number) => ({
  ...prize.gift(id, name, mark, charm),
  more: { rand_reward: giftBoxes[id]! },
});

/** For the first three pairs of a rank, and for the rest of its first ten. */
const rankFrames = (first: number, name: string, mark: string) => [
  prize.frame(first, `${name}冠军`, "yellow", "crown", mark),
  prize.frame(first + 1, `${name}亚军`, "blue", "trophy", mark),
  prize.frame(first + 2, `${name}季军`, "orange", "sports-medal", mark),
  prize.frame(first + 3, `${name}之星`, "pink", "star", mark),
];

/**
 * Each `rankFrames` call takes four ids in a row, so 3250 fills 3250 to 3253 and the next set
 * starts at 3254. `rankPrizes` counts on that order: place 2 gets the first id + 1, and places 4
 * to 10 share the first id + 3.
 */
export const prizes: Prizes = {
  gifts: [
    box(2091, "永恒誓言礼盒", "heart-with-ribbon"),
    box(2092, "缪斯宇宙礼盒", "ringed-planet", 300),
    box(2250, "爱如潮水礼盒", "water-wave"),
    box(2251, "唯爱一生礼盒", "sparkling-heart", 300),
    prize.gift(2075, "玫瑰之约", "bouquet", 520),
    prize.gift(2093, "相思红豆", "beans"),
    prize.gift(2094, "喜鹊传情", "bird", 200),
    prize.gift(2115, "心动巧克力", "chocolate-bar", 200),
    prize.gift(2252, "比心", "heart-hands"),
    prize.gift(2253, "一箭倾心", "heart-with-arrow", 200),
    prize.gift(2254, "梦中婚礼", "wedding", 520),
  ],
  frames: [
    ...rankFrames(3250, "旅行", "airplane"),
    ...rankFrames(3254, "天梯", "red-heart"),
    ...rankFrames(3258, "音乐", "musical-note"),
    ...rankFrames(3262, "心动", "rose"),
    prize.frame(3180, "天长地久", "red", "ring", "rose"),
    prize.frame(3266, "永恒誓言", "pink", "ring"),
    prize.frame(3267, "缪斯宇宙", "purple", "ringed-planet"),
    prize.frame(3268, "爱如潮水", "blue", "water-wave", "blue-heart"),
    prize.frame(3269, "极致偏爱", "red", "heart-with-arrow"),
  ],
  titles: [
    prize.title(10029, "爱情乐章", "pink", "musical-notes"),
    prize.title(10177, "情深似海", "blue", "love-letter"),
    prize.title(10178, "心动限定", "red", "sparkling-heart"),
    prize.title(10250, "最佳旅伴", "purple", "luggage"),
    prize.title(10251, "成双成对", "orange", "two-hearts"),
    prize.title(10252, "携手同行", "blue", "dove"),
    prize.title(10253, "琴瑟和鸣", "purple", "violin"),
  ],
  entrances: [prize.entrance(12021, "玫瑰花雨", "red", "rose", "red-heart")],
};
