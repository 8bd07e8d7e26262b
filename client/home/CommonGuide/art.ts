import * as kit from "tools/art/kit";
import { box, circle, path } from "tools/art/kit/shapes";

const { ink, tones } = kit;

/** In the order in which the card page shows them. */
const cards = [
  kit.cardFace("blue", "crystal-ball", "透视"),
  kit.cardFace("purple", "magnifying-glass-tilted-left", "预言"),
  kit.cardFace("green", "counterclockwise-arrows-button", "洗牌"),
  kit.cardFace("brown", "down-arrow", "抽底"),
  kit.cardFace("red", "backhand-index-pointing-right", "甩锅"),
  kit.cardFace("yellow", "next-track-button", "跳过"),
  kit.cardFace("orange", "repeat-button", "转向"),
  kit.cardFace("pink", "open-hands", "索要"),
  kit.cardFace("grey", "handshake", "交换"),
];
const defuse = kit.cardFace("green", "scissors", "拆弹");
const bomb = kit.cardFace("yellow", "bomb", "炸弹");

const width = 560;
const height = 400;

/** The scene of one page: a plate with hills, and figures on it from left to right. */
function scene(color: kit.Color, ...figures: kit.Picture[]): kit.Picture {
  const { light, body, shade } = tones[color];
  const id = `scene${color}${figures.length}`;
  const land =
    box(0, 0, width, height, 0, body) +
    circle(width / 2, 210, 190, light, `opacity="0.55"`) +
    circle(width / 2, 210, 130, light, `opacity="0.6"`) +
    path(`M0 330Q140 290 280 326T560 312V400H0Z`, shade);
  const svg =
    box(0, 0, width, height, 40, ink) +
    `<clipPath id="${id}">${box(6, 6, width - 12, height - 12, 34, ink)}</clipPath><g clip-path="url(#${id})">${land}</g>`;
  const step = width / (figures.length + 0.6);
  const middle = (figures.length - 1) / 2;
  return kit.stack(
    kit.picture(width, height, svg),
    ...figures.map((figure, index) => kit.at((index - middle) * step, 0, figure)),
  );
}

const icon = (name: string, size = 150) => kit.icon(name, size);
const card = (face: kit.Picture, turn = 0) => kit.turned(turn, kit.resized(150, face));
const number = (text: string, color: kit.Color) => card(kit.cardFace(color, "pouting-cat", text));
const pile = kit.stack(
  kit.room(220, 260),
  ...[-20, -10, 0].map((shift) => kit.at(shift, shift, kit.resized(150, kit.cardBack()))),
);
const team = (color: kit.Color, ...names: string[]) =>
  kit.stack(
    kit.room(210, 260),
    ...names.map((name, index) =>
      kit.at([0, -50, 50][index]!, [-62, 44, 44][index]!, kit.stack(kit.disc(color, 112), icon(name, 84))),
    ),
  );

const numbered = (name: string, scenes: kit.Picture[]): kit.Art =>
  Object.fromEntries(scenes.map((picture, index) => [`Texture/${name}_${index + 1}`, picture]));

export default {
  "Texture/previous": kit.signButton("back", "blue", 68),
  "Texture/next": kit.signButton("next", "blue", 68),
  ...Object.fromEntries(cards.map((face, index) => [`Texture/card_${index}`, face])),
  ...numbered("zado", [
    scene("blue", card(cards[5]!, -6), icon("right-arrow", 84), pile),
    scene("red", card(bomb, -6), icon("scissors", 96), card(defuse, 6)),
    scene("yellow", icon("skull", 110), icon("trophy", 190), icon("skull", 110)),
  ]),
  ...numbered("angry", [
    scene("blue", icon("grinning-cat", 130), icon("cat-with-wry-smile", 130), icon("pouting-cat", 150)),
    scene("red", icon("pouting-cat", 150), icon("collision", 190)),
    scene("orange", number("+5", "orange"), number("+10", "red")),
    scene("green", card(kit.cardFace("green", "fish", "-10"))),
    scene("purple", card(kit.cardFace("purple", "repeat-button", "转向"))),
    scene("pink", icon("cat-face", 120), card(kit.cardFace("pink", "handshake", "交换")), icon("panda", 120)),
    scene("yellow", card(kit.cardFace("blue", "victory-hand", "出两张"), -8), card(kit.cardBack(), 8)),
  ]),
  ...numbered("3v3", [
    scene("blue", team("blue", "cat-face", "panda", "rabbit-face"), team("red", "bear", "fox", "frog")),
    scene("red", card(bomb, -6), icon("scissors", 96), card(defuse, 6)),
    scene("green", icon("panda", 130), card(defuse), icon("rabbit-face", 130)),
    scene("pink", card(kit.cardFace("pink", "open-hands", "超级索要"))),
    scene(
      "purple",
      icon("fox", 120),
      card(kit.cardFace("purple", "handshake", "超级交换")),
      icon("bear", 120),
    ),
    scene("orange", card(kit.cardFace("red", "backhand-index-pointing-right", "超级甩锅")), pile),
    scene("yellow", team("blue", "cat-face", "panda", "rabbit-face"), icon("trophy", 180)),
  ]),
} satisfies kit.Art;
