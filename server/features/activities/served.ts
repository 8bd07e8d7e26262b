/*
 * Draws the season pictures that the activity routes point to. A table gives each season its
 * words, colours and ornaments, and two functions turn a row of it into the round entry and the
 * large notice. The results are gathered under file names built from the season's name, together
 * with one button that all seasons share. Since the table is keyed by `SeasonName`, a new season
 * does not compile until it has a look.
 */
import type { ServedPictures } from "server/content/drawings";
import * as kit from "tools/art/kit";
import type { SeasonName } from "./seasons";

const { at, icon, stack, words } = kit;

/** `label` stands on the home page's entry. */
const looks: Record<SeasonName, kit.PosterLook & { label: string }> = {
  may: {
    label: "520",
    title: "520心动季",
    slogan: "和喜欢的人一起玩",
    sky: ["#ff8fb1", "#ffe3d0"],
    ground: "#d9567f",
    color: "pink",
    horizon: "clouds",
    air: "petals",
    hero: "heart-with-ribbon",
    ornaments: ["rose", "love-letter"],
  },
  summer: {
    label: "夏日",
    title: "缤纷夏日",
    slogan: "清凉好礼等你来",
    sky: ["#38b6f5", "#d6f6ff"],
    ground: "#1c94c9",
    color: "blue",
    horizon: "waves",
    air: "bubbles",
    hero: "desert-island",
    ornaments: ["watermelon", "tropical-drink"],
  },
  qixi: {
    label: "七夕",
    title: "浪漫七夕",
    slogan: "鹊桥相会 好礼相随",
    sky: ["#3d2f8f", "#f29ac8"],
    ground: "#7048b8",
    color: "pink",
    horizon: "clouds",
    air: "stars",
    light: "moon",
    hero: "revolving-hearts",
    ornaments: ["dove", "rose"],
  },
  national: {
    label: "双节",
    title: "双节同庆",
    slogan: "花好月圆 假期同乐",
    sky: ["#a8232e", "#ffb066"],
    ground: "#b5332e",
    color: "orange",
    horizon: "roofs",
    air: "fireworks",
    light: "moon",
    hero: "rabbit",
    ornaments: ["moon-cake", "red-paper-lantern"],
  },
  halloween: {
    label: "万圣",
    title: "万圣奇妙夜",
    slogan: "不给糖就捣蛋",
    sky: ["#241a4d", "#b0569e"],
    ground: "#38245e",
    color: "orange",
    horizon: "spires",
    air: "stars",
    light: "moon",
    hero: "jack-o-lantern",
    ornaments: ["ghost", "bat"],
  },
  winter: {
    label: "冬日",
    title: "冬日物语",
    slogan: "初雪已至 暖礼相赠",
    sky: ["#5b9be6", "#e6f6ff"],
    ground: "#3f76bd",
    color: "blue",
    horizon: "pines",
    air: "snow",
    hero: "snowman",
    ornaments: ["snowflake", "gloves"],
  },
  newYear: {
    label: "双旦",
    title: "双旦嘉年华",
    slogan: "铃声响起 一起跨年",
    sky: ["#123c52", "#4fae9a"],
    ground: "#1b6152",
    color: "red",
    horizon: "pines",
    air: "fireworks",
    hero: "christmas-tree",
    ornaments: ["bell", "party-popper"],
  },
  lunarYear: {
    label: "新春",
    title: "新春大吉",
    slogan: "辞旧迎新 福气满满",
    sky: ["#c4202b", "#ffb45c"],
    ground: "#a81f28",
    color: "yellow",
    horizon: "roofs",
    air: "fireworks",
    hero: "dragon-face",
    ornaments: ["firecracker", "red-envelope"],
  },
};

/**
 * A hero given by name becomes an icon of size 132. A ready picture is used at its own size, so it
 * has to fit the disc of 224 already.
 */
function entry(look: kit.PosterLook, label: string): kit.Picture {
  const hero = typeof look.hero === "string" ? icon(look.hero, 132) : look.hero;
  return stack(kit.disc(look.color, 224), at(0, -20, hero), at(0, 60, words(`${label}活动`, 42)));
}

/** 660 × 760; the popup's button lies over its lower edge. */
function notice(look: kit.PosterLook): kit.Picture {
  // The outline rounds the two upper corners and leaves the lower ones square, 690 wide and 520
  // high. The headline and its tone are cut to it before the whole is resized for the frame.
  const scene = kit.clipped(
    "M30 40Q30 0 70 0H680Q720 0 720 40V520H30Z",
    kit.posterHeadline(look),
    kit.tones[look.color].light,
  );
  const prizes = [
    kit.heap(kit.coin, 6),
    kit.heap(kit.diamond, 3),
    icon("wrapped-gift", 140),
    icon("crown", 140),
  ];
  // Subtracting 1.5 centres four cells on the middle: their x comes to -219, -73, 73 and 219.
  // Steps of 146 leave 16 between wells of 130. Another number of prizes needs another middle,
  // (count - 1) / 2. Resizing each prize to 108 keeps it inside its well, whatever size it was
  // drawn at.
  const cells = prizes.map((prize, index) =>
    at((index - 1.5) * 146, 210, stack(kit.well("cream", 130, 130), kit.resized(108, prize))),
  );
  return stack(kit.framed(look.color, 660, 760), at(0, -114, kit.resized(676, scene)), ...cells);
}

/**
 * The names must match the addresses that `get_act_open_state` builds, without their `/files/`
 * prefix: `qixi` gives `season/qixi_entry.png` and `season/qixi_notice.png`.
 */
export const pictures: ServedPictures = {
  "season/go.png": stack(kit.button("orange", 340, 104), at(0, -3, words("立即参与", 46))),
  ...Object.fromEntries(
    Object.entries(looks).flatMap(([season, look]) => [
      [`season/${season}_entry.png`, entry(look, look.label)],
      [`season/${season}_notice.png`, notice(look)],
    ]),
  ),
};
