/*
 * Draws the textures of the VIP bundle by composing shapes, icons and words from the art kit. The
 * default export maps each texture's path to its picture. Banners and backgrounds are generated
 * from `levels`, privilege icons from `privileges`, and the rest are listed by hand. The paths are
 * what the prefabs and scripts load by, so renaming a key here means changing its users too.
 */
import * as kit from "tools/art/kit";
import { box, shaded } from "tools/art/kit/shapes";

const { at, faded, grey, icon, picture, room, stack, tones, turned, words } = kit;

/** From V1 up, in the colours of the badges. */
const levels: [color: kit.Color, mark: string][] = [
  ["brown", "star"],
  ["green", "glowing-star"],
  ["blue", "shooting-star"],
  ["purple", "gem-stone"],
  ["pink", "sports-medal"],
  ["red", "trophy"],
  ["orange", "unicorn"],
  ["yellow", "crown"],
];

/**
 * Each key becomes the file name of an icon, and the value is the symbol drawn on it.
 */
const privileges = {
  铭牌: "military-medal",
  聊天: "speech-balloon",
  昵称: "artist-palette",
  倒计时: "hourglass-not-done",
  礼物: "wrapped-gift",
  进场特效: "rocket",
  免费洗牌: "joker",
  动态铭牌: "glowing-star",
  uid: "id-button",
  动态头像: "woman-dancing",
  定制称号: "crown",
  充值返利: "money-bag",
};

/**
 * The plate is as wide as the progress bar, 686. The beams are placed from the plate's corner and
 * the layers from its centre, so 510 and 168 mean nearly the same spot: 343 + 168 = 511. The rays
 * thus spread from behind the mark.
 */
function banner(color: kit.Color, mark: string): kit.Picture {
  return stack(
    kit.modePlate(color, 686, 250, kit.beams(510, 120, 520, 0.2)),
    at(168, -4, kit.glow(230)),
    at(168, -4, icon(mark, 164)),
    at(70, -66, icon("sparkles", 48)),
  );
}

/** Behind a page; the small ones are stretched between their borders. */
function night(color: kit.Color, width = 32, height = 256): kit.Picture {
  const colors = [tones[color].shade, "#3b2660", "#241a3d"];
  // The borders of 4 let a 32 by 256 picture be stretched to the page's 2600 by 2000 as a sliced
  // sprite.
  return picture(
    width,
    height,
    shaded(colors, (fill) => box(0, 0, width, height, 0, fill)),
    [4, 4, 4, 4],
  );
}

/**
 * A plate of 540 by 280 with beams from its centre, 270 and 140; the previews' pictures differ
 * just in the layers on top.
 */
const stageOf = (color: kit.Color, ...layers: kit.Picture[]) =>
  stack(kit.modePlate(color, 540, 280, kit.beams(270, 140, 400, 0.2)), ...layers);

const card = (x: number, degrees: number, color: kit.Color) =>
  at(x, -6, turned(degrees, kit.resized(124, kit.cardBack(color))));

export default {
  ...Object.fromEntries(
    levels.flatMap(([color, mark], index) => [
      [`Textures/banner_${index + 1}`, banner(color, mark)],
      [`Textures/night_${index + 1}`, night(color)],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(privileges).flatMap(([name, mark]) => {
      // Drawn once and used twice: as it is, and grey at half strength under the name ending in
      // "-灰".
      const active = stack(kit.disc("purple", 104), at(0, -3, icon(mark, 62)));
      return [
        [`Textures/PrivilegeIcon/${name}`, active],
        [`Textures/PrivilegeIcon/${name}-灰`, faded(0.5, grey(active))],
      ];
    }),
  ),
  "Textures/night": night("purple", 750, 1624),
  "Textures/plate": picture(32, 32, box(0, 0, 32, 32, 14, "#fff"), [15, 15, 15, 15]),
  /** Takes the colour of a number's state. */
  "Textures/number": kit.button("tint"),
  "Textures/bar": picture(20, 20, box(0, 0, 20, 20, 9, tones.yellow.body), [9, 9, 9, 9]),
  "Textures/previous": kit.signButton("back", "purple", 68),
  "Textures/next": kit.signButton("next", "purple", 68),
  "Textures/search": kit.signButton("search", "purple", 72),
  "Textures/tick": kit.glyph("check", 32, tones.green.shade, 0),
  "Textures/id": kit.button("yellow"),
  "Textures/stage": stageOf("purple"),
  "Textures/shuffle": stageOf(
    "blue",
    card(-130, -12, "red"),
    card(130, 12, "purple"),
    at(0, -24, kit.resized(110, kit.swapArrows())),
    at(0, 76, words("免费", 56, tones.yellow.light)),
  ),
  "Textures/title": stageOf(
    "pink",
    at(0, 34, kit.ribbon("purple", 420, 100)),
    at(0, 24, words("我的专属称号", 40, tones.yellow.light)),
    at(0, -58, stack(room(100, 100), icon("crown", 100))),
  ),
  "Textures/rebate": stageOf(
    "orange",
    at(-150, -10, kit.diamond(150)),
    at(-76, 52, kit.diamond(80)),
    at(106, -4, words("+10%", 84, tones.yellow.light)),
  ),
} satisfies kit.Art;
