/*
 * Draws the game's pictures as SVG and exports them in a table from frame name to picture. Small
 * builders for rings, plates, stamps, tags and bursts take a colour or a text, so that related
 * entries share one shape. Sizes and positions are fixed numbers within each picture's own
 * coordinates, where y runs downwards and later shapes cover earlier ones.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, path, paw, starPath } from "tools/art/kit/shapes";

const { at, icon, ink, picture, stack, tones, turned, words } = kit;

/** The cat's round rug, with a scalloped rim. */
const rug = (() => {
  // Sets 36 circles at steps of 10 degrees on a circle of radius 322 about (370, 370); index 9,
  // for example, lands on (370, 692). The rug calls it with radius 37 in ink and then 31 in cream,
  // which leaves an ink edge of 6, so the ink has to come first.
  const scallops = (radius: number, fill: string) =>
    Array.from({ length: 36 }, (_, index) => {
      const angle = (index * Math.PI) / 18;
      return circle(370 + Math.cos(angle) * 322, 370 + Math.sin(angle) * 322, radius, fill);
    }).join("");
  // The round caps add 3 at both ends of a dash, so a stitch looks 24 long with gaps of 10.
  const stitches = `stroke="#fff" stroke-width="6" stroke-dasharray="18 16" stroke-linecap="round"`;
  // The shadow lies 16 lower than the rug and ends at 386 + 356 = 742, which is why the picture is
  // higher than it is wide.
  return picture(
    740,
    750,
    circle(370, 386, 356, "#173a5c", `opacity="0.28"`) +
      scallops(37, ink) +
      scallops(31, tones.cream.body) +
      circle(370, 370, 322, tones.cream.body) +
      circle(370, 370, 312, "#4fb9b0") +
      circle(370, 370, 236, "#7ed8c6") +
      circle(370, 370, 224, "none", stitches) +
      glowing("#fffbe0", 0.9, (fill) => circle(370, 370, 220, fill)),
  );
})();

/**
 * The ink covers the radii from 70.5 to 91.5, just inside the picture's 92. The colour on top
 * covers 74 to 88, which leaves an ink edge of 3.5 on both sides.
 */
const ring = (color: string) =>
  picture(
    184,
    184,
    circle(92, 92, 81, "none", `stroke="${ink}" stroke-width="21"`) +
      circle(92, 92, 81, "none", `stroke="${color}" stroke-width="14"`),
  );

/** A rounded plate of a fixed size, without slices. */
const plate = (color: kit.Color, width: number, height: number) =>
  picture(width, height, kit.panel(color, width, height, height * 0.42).svg);

/** A word on a slanting plate, across a player's picture. */
const stamp = (color: kit.Color, text: string) =>
  turned(-10, stack(kit.room(170, 100), kit.panel(color, 140, 66, 20), at(0, -3, words(text, 42))));

/**
 * The plate grows with the text by 32 a character, so three characters give a width of 130.
 */
const tag = (color: kit.Color, text: string) =>
  stack(plate(color, text.length * 32 + 34, 56), at(0, -3, words(text, 30)));

const hint = (text: string) => stack(plate("red", 340, 76), at(0, -3, words(text, 42)));

/**
 * The light disc's radius of 108 is below the star's smaller radius of 124, so a band of the body
 * colour stays visible around it.
 */
const burst = (color: kit.Color) =>
  picture(
    340,
    340,
    path(
      starPath(170, 170, 160, 124, 12),
      tones[color].body,
      `stroke="${ink}" stroke-width="9" stroke-linejoin="round"`,
    ) + circle(170, 170, 108, tones[color].light),
  );

/**
 * `sign` is SVG path data in the picture's own 40 by 40 coordinates, drawn as a white line without
 * a fill.
 */
const gender = (color: kit.Color, sign: string) =>
  picture(
    40,
    40,
    circle(20, 20, 19, tones[color].body) +
      path(sign, "none", `stroke="#fff" stroke-width="3.6" stroke-linecap="round" stroke-linejoin="round"`),
  );

/** The gauge's liquid. The bulb ends at the middle of the picture, where a fill of one half ends. */
const liquid = picture(720, 116, circle(306, 58, 54, "#fff") + box(330, 34, 390, 48, 24, "#fff"));

/**
 * Nine marks, 36 apart, divide the width of 360 into ten parts. The middle one, at 180, is 30 high
 * instead of 18, and all of them end at the lower edge, 48.
 */
const ticks = picture(
  360,
  48,
  Array.from({ length: 9 }, (_, index) =>
    box(36 * (index + 1) - 2, index === 4 ? 18 : 30, 4, index === 4 ? 30 : 18, 2, ink, `opacity="0.55"`),
  ).join("") + box(8, 6, 330, 8, 4, "#fff", `opacity="0.55"`),
);

/**
 * A key is the part of a frame name after the bar: the screen asks for `Zoz|ui/game/table`.
 * Whoever renames a key has to change the places that ask for it too.
 */
export default {
  "ui/game/table": kit.table("blue"),
  "ui/game/rug": rug,
  "ui/game/highlight": picture(
    236,
    316,
    box(0, 0, 236, 316, 42, "#fff08a", `opacity="0.4"`) + box(9, 9, 218, 298, 34, "#ffe14d"),
  ),
  "ui/game/disc": picture(140, 140, circle(70, 70, 70, "#000")),
  "ui/game/pic_avatar_default": stack(
    picture(140, 140, box(0, 0, 140, 140, 0, tones.cream.shade)),
    picture(100, 100, paw(50, 50, 90, tones.brown.light)),
  ),
  "ui/game/progress1": ring("#8ee63f"),
  "ui/game/progress2": ring("#ff5240"),
  "ui/game/state_escape": stamp("purple", "逃跑"),
  "ui/game/state_out": stamp("red", "出局"),
  "ui/game/state_offline": stamp("grey", "离线"),
  "ui/game/state_two": tag("red", "出两张"),
  "ui/game/state_swap": tag("pink", "交换中"),
  "ui/game/tag_0": plate("green", 84, 50),
  "ui/game/tag_1": plate("red", 84, 50),
  "ui/game/tag_2": plate("purple", 84, 50),
  "ui/game/score_add": burst("red"),
  "ui/game/score_sub": burst("green"),
  "ui/game/times_ten": words("x10", 130, tones.yellow.body),
  "ui/game/liquid": liquid,
  "ui/game/ticks": ticks,
  "ui/game/boiling": icon("collision", 150),
  "ui/game/eyes": icon("eyes", 64),
  "ui/game/robot": icon("robot", 130),
  "ui/images/tips_twoCard1": hint("还要再出1张"),
  "ui/images/tips_twoCard2": hint("本轮要出2张"),
  "ui/settle_popup/gender1": gender("blue", "M22 18a7 7 0 1 0 0.1 0.1L29 11M22 11h7v7"),
  "ui/settle_popup/gender2": gender("pink", "M20 23a7 7 0 1 0 -0.1 0V32M15 28h10"),
  "ui/settle_popup/img_rank1": icon("1st-place-medal", 72),
  "ui/settle_popup/img_rank2": icon("2nd-place-medal", 72),
  "ui/settle_popup/escape": stamp("purple", "逃跑"),
  "ui/settle_popup/leave": stamp("grey", "离开"),
  "ui/settle_popup/one_more": kit.pill("green", 108, 32),
  "ui/settle_popup/teamItem_0": kit.row("white"),
  "ui/settle_popup/teamItem_1": stack(kit.row(), kit.faded(0.6, kit.row("yellow"))),
  "ui/settle_popup/share": kit.signButton("share", "blue", 88),
} satisfies kit.Art;
