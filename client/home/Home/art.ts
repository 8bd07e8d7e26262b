/*
 * Draws the textures of the tab bar, the header and the home page as vector pictures, and exports
 * them under their texture paths. Small builders such as small, menu, passing and tag fix the size
 * and layout of a family of buttons, so that an entry in the export names just its colour, icon or
 * words. Pictures are layered in the order of writing: what comes later lies on top. Shapes inside
 * a scene are placed from its top left corner, while kit.at shifts a whole picture from the middle
 * of the stack.
 */
import * as kit from "tools/art/kit";
import { box, circle, path } from "tools/art/kit/shapes";

const { ink, tones } = kit;

/**
 * Each star has four tips at distance r from its centre. The curves between them bend inwards,
 * because their control points lie only 0.18 r from the centre on both axes. For [60, 70, 16] the
 * top tip is at (60, 54), the control point at (62.88, 67.12) and the right tip at (76, 70).
 */
const stars = (places: [x: number, y: number, size: number][], color = "#fff") =>
  places
    .map(([x, y, r]) =>
      path(
        `M${x} ${y - r}Q${x + r * 0.18} ${y - r * 0.18} ${x + r} ${y}Q${x + r * 0.18} ${y + r * 0.18} ${x} ${y + r}Q${x - r * 0.18} ${y + r * 0.18} ${x - r} ${y}Q${x - r * 0.18} ${y - r * 0.18} ${x} ${y - r}Z`,
        color,
      ),
    )
    .join("");

/**
 * The beams and both discs share the centre (206, 250). Where the discs overlap, their two layers
 * of 12% white add up to about 23%, which makes the inner ring brighter. The darker hill is drawn
 * after the lighter one and so stands in front. Both hills run down to 400, past the plate's
 * height of 392, so that no gap is left at the bottom.
 */
const hero = kit.modePlate(
  "purple",
  702,
  392,
  kit.beams(206, 250, 600, 0.13) +
    circle(206, 250, 190, "#fff", `fill-opacity="0.12"`) +
    circle(206, 250, 140, "#fff", `fill-opacity="0.12"`) +
    path("M0 322Q180 276 360 322T702 300V400H0Z", "#6a45b8") +
    path("M0 350Q220 318 420 352T702 338V400H0Z", "#58379f") +
    stars(
      [
        [60, 70, 16],
        [656, 70, 14],
        [640, 236, 10],
      ],
      "#ffe98a",
    ),
);

/**
 * The glow sits at half the plate's width, 224 / 2 = 112. The mark is raised by 32 from the
 * plate's middle, 142 - 32 = 110, which brings it almost onto the glow's centre. Whoever moves one
 * must move the other.
 */
const small = (color: kit.Color, mark: kit.Picture) => {
  const { light, shade } = tones[color];
  const scene =
    kit.beams(112, 112, 260, 0.14) +
    circle(112, 112, 84, light, `fill-opacity="0.6"`) +
    path("M0 214Q60 192 112 208T224 200V300H0Z", shade, `fill-opacity="0.75"`);
  return kit.stack(kit.modePlate(color, 224, 284, scene), kit.at(0, -32, mark));
};

/** The two figures on the friend rooms' button. */
const pair = kit.stack(
  kit.room(170, 150),
  kit.at(-30, -12, kit.turned(-8, kit.icon("cat-face", 104))),
  kit.at(32, 18, kit.turned(8, kit.icon("panda", 104))),
);

/**
 * The scissors come last and so overlap the die. The opposite tilts match those of the pair above,
 * in a room of the same size.
 */
const dice = kit.stack(
  kit.room(170, 150),
  kit.at(-26, -10, kit.turned(-12, kit.icon("game-die", 104))),
  kit.at(40, 24, kit.turned(14, kit.icon("scissors", 84))),
);

const menu = (name: string) => kit.icon(name, 72);

/** The icon of a temporary entry, in a round frame, and its name. Four letters fit. */
const passing = (name: string, color: kit.Color, title: string) =>
  kit.stack(kit.disc(color, 112), kit.at(0, -10, kit.icon(name, 66)), kit.at(0, 30, kit.words(title, 21)));

/** A flag for a corner, with a word on it. */
const tag = (text: string, color: kit.Color) =>
  kit.stack(kit.pill(color, 118, 46), kit.at(0, 1, kit.words(text, 26, "#fff", 2.5)));

const cloud = (() => {
  // Each ball is x, y and radius. Together they reach from 18 to 240 across and from 2 to 104
  // down, which fits the picture of 260 by 116.
  const balls = [
    [52, 70, 34],
    [104, 48, 46],
    [164, 58, 40],
    [212, 76, 28],
  ] as const;
  // The rounded box joins the balls and levels their undersides: it ends at 106, just below the
  // lowest ball.
  const shape = balls.map(([x, y, r]) => circle(x, y, r, "#fff")).join("") + box(20, 66, 220, 40, 20, "#fff");
  return kit.picture(260, 116, `${shape}`);
})();

/**
 * The boxes are 140 high in a picture of 110, so their lower corners fall outside and only the
 * upper ones look round. Each box starts 6 lower than the one before, which leaves a dark rim and
 * a light edge above the body.
 */
const bar = kit.picture(
  120,
  110,
  box(0, 0, 120, 140, 34, ink) +
    box(0, 6, 120, 140, 30, tones.cream.light) +
    box(0, 12, 120, 140, 28, tones.cream.body),
  [36, 40, 36, 4],
);

/** A gradient in the sky's colour, which hides the page where it scrolls under the header. */
const haze = kit.picture(
  16,
  320,
  `<linearGradient id="haze" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#82d1f7"/><stop offset="0.82" stop-color="#8dd5f8"/><stop offset="1" stop-color="#8fd5f8" stop-opacity="0"/></linearGradient>${box(0, 0, 16, 320, 0, "url(#haze)")}`,
);

/**
 * Both stripes lean 40 to the left on their way down and so stay parallel. The broad one is 34
 * wide, the narrow one 8, with a gap of 8 between them.
 */
const gleam = kit.picture(
  90,
  110,
  path("M40 0H74L34 110H0Z", "#fff", `fill-opacity="0.5"`) +
    path("M82 0H90L50 110H42Z", "#fff", `fill-opacity="0.4"`),
);

/**
 * The keys are the paths of the textures, so renaming one also means changing whatever loads it.
 * The two challenge buttons differ in nothing but the colour of the plate: red for the open one,
 * blue for the other.
 */
export default {
  "Texture/Tab/bar": bar,
  "Texture/Tab/cursor": kit.tab("orange", 120, 124),
  "Texture/Tab/tab_find": kit.icon("compass", 54),
  "Texture/Tab/tab_home": kit.icon("house", 54),
  "Texture/Tab/tab_friend": kit.icon("speech-balloon", 54),
  "Texture/Tab/refresh": kit.signButton("refresh", "blue", 72),
  "Texture/Tab/to_top": kit.signButton("up", "orange", 84),
  "Texture/Tab/cloud": cloud,
  "Texture/Tab/haze": haze,

  "Texture/Tab/Home/mode_zado": hero,
  "Texture/Tab/Home/mode_angry": small("green", dice),
  "Texture/Tab/Home/mode_challenge_open": small("red", kit.icon("trophy", 138)),
  "Texture/Tab/Home/mode_challenge": small("blue", kit.icon("trophy", 138)),
  "Texture/Tab/Home/mode_friend": small("pink", pair),
  "Texture/Tab/Home/gleam": gleam,
  "Texture/Tab/Home/card_bomb": kit.resized(108, kit.cardFace("red", "bomb")),
  "Texture/Tab/Home/card_fate": kit.resized(108, kit.cardFace("blue", "crystal-ball")),
  "Texture/Tab/Home/tag_free": tag("免费赛", "red"),
  "Texture/Tab/Home/tag_clan": tag("战队赛", "purple"),

  "Texture/Tab/Home/top_list": menu("crown"),
  "Texture/Tab/Home/battle_pass": menu("notebook-with-decorative-cover"),
  "Texture/Tab/Home/daily_task": menu("clipboard"),
  "Texture/Tab/Home/team": menu("crossed-swords"),
  "Texture/Tab/Home/playing": menu("video-game"),
  "Texture/Tab/Home/backpack": menu("backpack"),
  "Texture/Tab/Home/farm": menu("cow-face"),

  "Texture/Tab/Home/newbie_task": passing("sparkles", "green", "新手任务"),
  "Texture/Tab/Home/return_task": passing("smiling-face-with-hearts", "green", "回归任务"),
  "Texture/Tab/Home/first_charge": passing("money-bag", "orange", "首充礼包"),
  "Texture/Tab/Home/share_entry": passing("wrapped-gift", "pink", "分享得卡"),
} satisfies kit.Art;
