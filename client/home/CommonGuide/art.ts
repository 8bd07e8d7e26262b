/*
 * Draws the pictures for the rules popup: one scene for each illustrated page, made of icons,
 * cards or cat heads on a coloured plate, and the button for turning back. Card faces come from
 * the two decks' own art. `numbered` turns each list of scenes into texture names, which have to
 * match those that `Prefab/Tutorial.tsx` asks for.
 */
import deck from "client/Common/cards.art";
import catDeck from "client/games/Zoz/cards.art";
import { catHead } from "client/games/Zoz/cat.skeletons";
import { CardType, CardTypeName } from "client/Scripts/Service/Constant/cards";
import * as kit from "tools/art/kit";
import { box, circle, path } from "tools/art/kit/shapes";

const { ink, tones } = kit;

/**
 * Names start at place 0 and types one higher, hence the `- 1`. The type must have a picture in
 * the deck, as the `!` hides a missing one from the type check.
 */
const face = (type: CardType) => (deck as kit.Art)[`Texture/Card/${CardTypeName[type - 1]}`]!;
const catFace = (name: string) => (catDeck as kit.Art)[`card/${name}`]!;

const width = 560;
const height = 400;

/** The scene of one page: a plate with hills, and figures on it from left to right. */
function scene(color: kit.Color, ...figures: kit.Picture[]): kit.Picture {
  const { light, body, shade } = tones[color];
  // Scenes alike in colour and number of figures get the same id, for example the two red ones
  // with three figures. The clip's shape is the same in every scene, so it makes no difference
  // which one is used.
  const id = `scene${color}${figures.length}`;
  const land =
    box(0, 0, width, height, 0, body) +
    circle(width / 2, 210, 190, light, `opacity="0.55"`) +
    circle(width / 2, 210, 130, light, `opacity="0.6"`) +
    path(`M0 330Q140 290 280 326T560 312V400H0Z`, shade);
  // The land is clipped to 6 inside the plate, which leaves the ink showing as a border. The inner
  // corner radius of 34 is the outer 40 less those 6, so the border stays even round the corners.
  const svg =
    box(0, 0, width, height, 40, ink) +
    `<clipPath id="${id}">${box(6, 6, width - 12, height - 12, 34, ink)}</clipPath><g clip-path="url(#${id})">${land}</g>`;
  // The extra 0.6 keeps the outer figures off the edges. Three figures give 560 / 3.6, about 156,
  // and so centres at -156, 0 and 156; a single figure sits at 0.
  const step = width / (figures.length + 0.6);
  const middle = (figures.length - 1) / 2;
  return kit.stack(
    kit.picture(width, height, svg),
    ...figures.map((figure, index) => kit.at((index - middle) * step, 0, figure)),
  );
}

const icon = (name: string, size = 150) => kit.icon(name, size);
const card = (face: kit.Picture, turn = 0) => kit.turned(turn, kit.resized(150, face));
/**
 * Three backs shifted by 10 from one to the next; the last, at 0, lies on top.
 */
const pile = kit.stack(
  kit.room(220, 260),
  ...[-20, -10, 0].map((shift) => kit.at(shift, shift, kit.resized(150, kit.cardBack("blue")))),
);
/**
 * Has places for three names: the first above, the other two side by side below it. A fourth would
 * find no position.
 */
const team = (color: kit.Color, ...names: string[]) =>
  kit.stack(
    kit.room(210, 260),
    ...names.map((name, index) =>
      kit.at([0, -50, 50][index]!, [-62, 44, 44][index]!, kit.stack(kit.disc(color, 112), icon(name, 84))),
    ),
  );

/**
 * Numbers count from 1 in list order: three scenes under "zado" become `Texture/zado_1` to
 * `Texture/zado_3`. A scene put in the middle renames those after it, so the lessons must follow.
 */
const numbered = (name: string, scenes: kit.Picture[]): kit.Art =>
  Object.fromEntries(scenes.map((picture, index) => [`Texture/${name}_${index + 1}`, picture]));

/**
 * The classic rules have four pages but three scenes, because the card page is built from the card
 * pictures themselves.
 */
export default {
  "Texture/previous": kit.signButton("back", "blue", 68),
  ...numbered("zado", [
    scene("blue", card(face(CardType.Skip), -6), icon("right-arrow", 84), pile),
    scene("red", card(face(CardType.Diru), -6), icon("scissors", 96), card(face(CardType.DefZado), 6)),
    scene("yellow", icon("skull", 110), icon("trophy", 190), icon("skull", 110)),
  ]),
  ...numbered("angry", [
    scene(
      "blue",
      catHead("happy", "laugh", 140),
      catHead("bored", "flat", 150),
      catHead("glare", "hiss", 170),
    ),
    scene("red", catHead("blaze", "roar", 190), icon("collision", 190)),
    scene("orange", card(catFace("card_1_5")), card(catFace("card_1_10"))),
    scene("green", card(catFace("card_2"))),
    scene("purple", card(catFace("card_3"))),
    scene("pink", icon("cat-face", 120), card(catFace("card_4")), icon("panda", 120)),
    scene("yellow", card(catFace("card_5"), -8), card(catFace("card_0"), 8)),
  ]),
  ...numbered("3v3", [
    scene("blue", team("blue", "cat-face", "panda", "rabbit-face"), team("red", "bear", "fox", "koala")),
    scene("red", card(face(CardType.Diru), -6), icon("scissors", 96), card(face(CardType.DefZado), 6)),
    scene("green", icon("panda", 130), card(face(CardType.DefZado)), icon("rabbit-face", 130)),
    scene("pink", card(face(CardType.SuperDemand))),
    scene("purple", icon("fox", 120), card(face(CardType.SuperExchange)), icon("bear", 120)),
    scene("orange", card(face(CardType.SuperTransfer)), pile),
    scene("yellow", team("blue", "cat-face", "panda", "rabbit-face"), icon("trophy", 180)),
  ]),
} satisfies kit.Art;
