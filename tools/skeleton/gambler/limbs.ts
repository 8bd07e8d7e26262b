/*
 * Makes the limbs of a card player from the house cat in the player's coat. The cat's limbs are
 * taken apart and put together in a new order, because the order of the keys is the order of
 * drawing. Clothes, faces, signs and things to hold are added on the way, under the names that the
 * moods and actions use.
 */
import { cardBack } from "../../art/kit/cards";
import { icon } from "../../art/kit/icon";
import { ink } from "../../art/kit/palette";
import { circle, path } from "../../art/kit/shapes";
import { picture, resized, turned } from "../../art/picture";
import { cat } from "../cat";
import type { Limb } from "../recipe";
import type { Character } from "./characters";

const stroke = (d: string, width = 7, color = ink) =>
  path(d, "none", `stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`);

/** `inward` is 1 for the left eye and -1 for the right one. */
const pair = (eye: (x: number, inward: number) => string) =>
  picture(180, 130, `<g transform="translate(0 30)">${eye(38, 1)}${eye(142, -1)}</g>`);

/**
 * Only looks that need mirroring use `inward`. The stern brows run from 16 to 58 and from 164 to
 * 122, both falling towards the nose, while the sly pupils both sit 8 to the left, where the table
 * is.
 */
const looks = {
  sly: pair(
    (x) =>
      path(`M${x - 21} 30h42a21 20 0 0 1 -42 0Z`, "#fff", `stroke="${ink}" stroke-width="5"`) +
      circle(x - 8, 38, 9, ink) +
      stroke(`M${x - 24} 29h48`),
  ),
  stern: pair(
    (x, inward) =>
      circle(x, 39, 16, ink) +
      circle(x + 4, 34, 5, "#fff") +
      stroke(`M${x - 22 * inward} 8L${x + 20 * inward} 24`, 9),
  ),
  crying: pair(
    (x, inward) =>
      stroke(`M${x} 46V90`, 16, "#6fd0ff") +
      stroke(`M${x - 16 * inward} 20L${x + 14 * inward} 34L${x - 16 * inward} 46`),
  ),
  out: pair((x) => stroke(`M${x - 15} 20l30 30m0 -30l-30 30`, 9, "#fff")),
};

/** The house cat as a card player: dressed up, with more faces, and paws that reach in front of everything. */
export function limbsOf({ coat, hat, collar, eyewear }: Character): Record<string, Limb> {
  // What is named here gets a fixed place below. Any other limb of the cat stays in `face`, in the
  // cat's own order, between collar and hat.
  const { leftPaw, rightPaw, burst, leftPuff, rightPuff, flash, tail, body, ...face } = cat(coat).limbs;
  const frown = picture(70, 40, stroke("M17 28Q26 14 35 22Q44 14 53 28", 5));
  // `mouth` and `eyes` overwrite keys that `face` has already set, so they keep their places in
  // the order. Their new pictures come after the old ones, which leaves the first, the one shown
  // at rest, as it was. `held` stands before `leftPaw` so that the paw covers it, and both paws
  // come after the hat to reach in front of it.
  return {
    flash: flash!,
    tail: tail!,
    body: body!,
    collar: { on: "body", at: [0, 108], pictures: { collar } },
    ...face,
    mouth: { ...face["mouth"], pictures: { ...face["mouth"]!.pictures, frown } },
    eyes: { ...face["eyes"], pictures: { ...face["eyes"]!.pictures, ...looks } },
    ...(eyewear && { eyewear: { on: "eyes", pictures: { eyewear } } }),
    hat: { on: "head", at: [0, 186], pictures: { hat } },
    held: {
      on: "leftPaw",
      at: [-24, 40],
      hidden: true,
      pictures: {
        card: turned(-10, resized(76, cardBack("purple"))),
        cutter: turned(160, icon("scissors", 130)),
        glass: icon("magnifying-glass-tilted-left", 130),
      },
    },
    leftPaw: leftPaw!,
    rightPaw: rightPaw!,
    sign: {
      on: "head",
      at: [-136, 150],
      hidden: true,
      pictures: {
        alarm: icon("red-exclamation-mark", 100),
        sweat: icon("droplet", 66),
        joy: icon("sparkles", 96),
        relief: icon("dashing-away", 90),
      },
    },
    burst: burst!,
    leftPuff: leftPuff!,
    rightPuff: rightPuff!,
    // The player's plate hangs here.
    GD_01: { at: [78, -64] },
  };
}
