/*
 * Draws the table of a scene: the bare ground, a small square picture of it and a mock game. Both
 * pictures lay cards and other things on a ground of their own size, then clip the result to a
 * rounded frame. The ground places and sizes its things by fractions of its width and height, so
 * it can be drawn in other proportions without losing them.
 */
import * as kit from "tools/art/kit";
import { box } from "tools/art/kit/shapes";
import type { SceneDesign } from "../designs";

const { at, faded, icon, stack, turned } = kit;

/** The cloth, with the scene's things strewn along its edges, where no card lies. */
export function sceneGround({ cloth, mark, trim }: SceneDesign, width = 750, height = 1624): kit.Picture {
  const things = Array.from({ length: 10 }, (_, index) => {
    // Even indexes go left and odd ones right, from top to bottom. On the default ground index 0
    // lies at x = -315 and y = -715, and index 9 at 315 and 715.
    const [x, y] = [(index % 2 ? 0.42 : -0.42) * width, (index / 9 - 0.5) * height * 0.88];
    // Indexes 0, 3, 6 and 9 show the mark, the other six the smaller trim.
    const isMark = index % 3 === 0;
    const thing = icon(isMark ? mark : trim, width * (isMark ? 0.17 : 0.1), 0);
    return at(x, y, faded(0.45, turned(index % 2 ? 16 : -16, thing)));
  });
  return stack(kit.table(cloth, width, height), ...things);
}

function framed(content: kit.Picture, round: number): kit.Picture {
  const { width, height, svg } = content;
  // Clip and edge share this shape, 3 in from the sides, so that the stroke of 6, half of which
  // falls outside the outline, just fits into the picture.
  const shape = (fill: string, more = "") => box(3, 3, width - 6, height - 6, round, fill, more);
  const edge = shape("none", `stroke="${kit.ink}" stroke-width="6"`);
  return kit.picture(
    width,
    height,
    `<clipPath id="scene">${shape("#000")}</clipPath><g clip-path="url(#scene)">${svg}</g>${edge}`,
  );
}

export function shownScene(design: SceneDesign): kit.Picture {
  const card = kit.resized(84, kit.cardBack(design.cards));
  const cards = [at(36, 20, turned(16, card)), at(4, 12, turned(-6, card))];
  const table = stack(sceneGround(design, 232, 232), ...cards, at(-42, -34, icon(design.mark, 112)));
  // The table of 232 leaves a margin of 12 on each side of the room.
  return stack(kit.room(256, 256), framed(table, 36));
}

/** A game in progress on it. */
export function scenePreview(design: SceneDesign): kit.Picture {
  const back = kit.resized(104, kit.cardBack(design.cards));
  const hand = (["green", "blue", "pink", "orange", "purple"] as const).map((color, index) => {
    // The faces are matched to the colours by index, so both lists need the same length.
    const face = kit.cardFace(color, ["scissors", "eyes", "cat-face", "fox", "crystal-ball"][index]!);
    // Spreads the cards like a fan around index 2. From the middle outwards they sit at y = 300,
    // 306 and 324 and lean by 0, 6 and 12 degrees.
    return at((index - 2) * 72, 300 + (index - 2) ** 2 * 6, turned((index - 2) * 6, kit.resized(112, face)));
  });
  const player = (x: number, y: number, face: string) =>
    at(x, y, stack(kit.avatarGround(96), kit.avatar(face, design.color, 84)));
  const table = stack(
    sceneGround(design, 482, 868),
    ...[player(0, -340, "panda"), player(-170, -200, "rabbit-face"), player(170, -200, "bear")],
    ...[
      at(-66, -34, back),
      at(-70, -42, back),
      at(66, -40, turned(8, kit.resized(104, kit.cardFace("red", "bomb")))),
    ],
    at(0, 140, stack(kit.button(design.buttons, 170, 76), at(0, -3, kit.words("摸牌", 36)))),
    ...hand,
  );
  return framed(table, 32);
}
