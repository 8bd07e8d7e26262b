/*
 * Builds the pictures of two card decks, a plain one and a festive one, with the same names in two
 * folders. The faces are drawn at the kit's card size, decorated for the festive deck, and scaled
 * to one common width at the end. The number cards borrow the head of the table's cat, so changes
 * to its eyes and mouths show here too.
 */
import * as kit from "tools/art/kit";
import { box, path, starPath } from "tools/art/kit/shapes";
import { catHead } from "./cat.skeletons";

const { at, cardFace, icon, resized, room, stack, words } = kit;
const { width, height } = kit.cardSize;
/**
 * The width of every exported picture, whatever the kit's own card size is.
 */
const SHOWN_WIDTH = 250;

/** The eyes and mouth of the table's cat. */
const MOODS = [
  ["happy", "laugh"],
  ["open", "smile"],
  ["cross", "pout"],
  ["glare", "hiss"],
] as const;

/** The higher the number, the hotter its colour and the worse the cat's mood. */
function numberCard(score: number, isPoni: boolean): kit.Picture {
  // Takes the first bound that the score doesn't exceed: 0 is blue, 1 to 3 yellow, 4 to 7 orange
  // and 8 to 10 red. A score above 10 finds no bound, and reading its mood would throw.
  const heat = [0, 3, 7, 10].findIndex((highest) => score <= highest);
  const color = (["blue", "yellow", "orange", "red"] as const)[heat]!;
  const [eyes, mouth] = MOODS[heat]!;
  return stack(
    cardFace(color, room(1, 1)),
    at(score === 10 ? -4 : 0, -22, words(String(score), score === 10 ? 88 : 116, "#fff", 8)),
    at(-52, -88, words("+", 52, "#fff", 5)),
    at(0, 74, isPoni ? icon("unicorn", 66) : catHead(eyes, mouth, 78)),
  );
}

/** The festive look has a rainbow for a rim, and stars. */
function festive(card: kit.Picture): kit.Picture {
  const colors = ["#ff8fb1", "#ffd93b", "#79cf3a", "#48b6f5", "#a983f2"];
  // The five colours stand at 0, 0.25, 0.5, 0.75 and 1 along the diagonal.
  const stops = colors.map((color, index) => `<stop offset="${index / 4}" stop-color="${color}"/>`);
  const rainbow = `<linearGradient id="rainbow" x1="0" y1="0" x2="1" y2="1">${stops.join("")}</linearGradient>`;
  // The stroke finds the gradient by its id, so the name has to be the same in both strings.
  const rim = box(9, 9, width - 18, height - 18, 17, "none", `stroke="url(#rainbow)" stroke-width="8"`);
  const star = (x: number, y: number, size: number) => path(starPath(x, y, size, size * 0.4, 4), "#fff");
  return {
    ...card,
    svg: card.svg + rainbow + rim + star(148, 36, 15) + star(28, 166, 10) + star(154, 160, 8),
  };
}

function deck(folder: string, isPoni: boolean): kit.Art {
  // The number cards are named `card_1_0` to `card_1_10`; the other kinds have a single picture
  // each.
  const faces: kit.Art = {
    card_0: isPoni ? stack(kit.cardBack("pink"), icon("unicorn", 96)) : kit.cardBack("purple"),
    ...Object.fromEntries(Array.from({ length: 11 }, (_, n) => [`card_1_${n}`, numberCard(n, isPoni)])),
    card_2: stack(
      cardFace("green", room(1, 1)),
      at(-16, -22, words("-10", 64, "#fff", 7)),
      at(0, 74, icon(isPoni ? "carrot" : "fish", 72)),
    ),
    card_3: cardFace("purple", kit.glyph("refresh", 112), "转向"),
    card_4: cardFace("pink", "handshake", "交换"),
    card_5: cardFace("blue", "victory-hand", "两张"),
  };
  // The mask is scaled like the faces so that it fits over them, but it gets no festive rim or
  // stars.
  const cover = kit.picture(width, height, box(0, 0, width, height, 24, "#1d1a38", `opacity="0.25"`));
  return Object.fromEntries([
    ...Object.entries(faces).map(([name, face]) => [
      `${folder}/${name}`,
      resized(SHOWN_WIDTH, isPoni ? festive(face) : face),
    ]),
    [`${folder}/card_mask`, resized(SHOWN_WIDTH, cover)],
  ]);
}

/**
 * The folder is part of each key, so the second deck overwrites nothing of the first.
 */
export default { ...deck("card", false), ...deck("card/card_poni", true) } satisfies kit.Art;
