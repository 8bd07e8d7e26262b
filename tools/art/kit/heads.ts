/*
 * Builds animal heads from the parts of the cat and fox skeletons and keeps them by icon name,
 * where `icon` looks before it turns to the emoji set. `headOf` places the parts in a common
 * frame, and `portrait` centres the result in a square. `friend` makes other animals out of the
 * cat by a coat, new ears and marks on the fur. The table is filled when the module loads, so the
 * constants it uses must stand above it.
 */
import { cat, type Coat } from "../../skeleton/cat";
import { fox } from "../../skeleton/fox";
import type { SkeletonRecipe } from "../../skeleton/recipe";
import { picture, type Picture } from "../picture";
import { circle, outlined, path } from "./shapes";

export type Mood = [eyes: "open" | "closed" | "happy" | "shock", mouth: "smile" | "laugh" | "oh"];

const WIDTH = 300;
/** Where the chin ends. */
const CHIN = 269;

/**
 * A head put together from the parts of a skeleton, 300 by 270. `eyes` and `mouth` are the names of such parts;
 * `over` lies on the fur, below them.
 */
export function headOf(
  limbs: SkeletonRecipe["limbs"],
  [eyes, mouth]: readonly [eyes: string, mouth: string],
  over = "",
): Picture {
  const neck = { x: WIDTH / 2, y: 250 };
  // The order of the keys is the order of drawing: ears behind the head, mouth and eyes in front.
  // A part that isn't found is left out; `friend` relies on this to drop the cat's ears, and the
  // cat with hearts to drop its eyes.
  const worn = { leftEar: "ear", rightEar: "ear", head: "head", mouth, eyes };
  const parts = Object.entries(worn).map(([limb, name]) => {
    const part = limbs[limb]?.pictures?.[name];
    if (!part) return "";
    const [x, y] = limb === "head" ? [0, 0] : limbs[limb]!.at!;
    const [jointX, jointY] = part.joint ?? [part.width / 2, part.height / 2];
    // Puts the part's joint at the neck plus the limb's offset. Offsets count upward while SVG
    // counts downward, hence the minus before `y`: an offset of 60 and a joint 10 down give 250 -
    // 60 - 10 = 180.
    const place = `translate(${neck.x + x - jointX} ${neck.y - y - jointY})`;
    return `<g transform="${place}">${part.svg}</g>${limb === "head" ? over : ""}`;
  });
  return picture(WIDTH, 270, parts.join(""));
}

export const foxHead = (mood: Mood): Picture => headOf(fox().limbs, mood);

/**
 * Mirrors about the middle, x to 300 - x, so marks are drawn for the left half only: the patch at
 * 108 appears at 192 as well.
 */
const both = (left: string) => `${left}<g transform="translate(${WIDTH} 0) scale(-1 1)">${left}</g>`;

/** In a square that it fills from its ears, at `top`, to its chin. */
function portrait(head: Picture, top: number, width = 270): Picture {
  const side = Math.max(width, CHIN - top);
  // Centres the stretch from `top` to the chin, not the whole frame. For the cat, 36 to 269 in a
  // side of 270 moves up by 17.5, which leaves 18.5 above and below.
  const [x, y] = [(side - WIDTH) / 2, (side - top - CHIN) / 2];
  return picture(side, side, `<g transform="translate(${x} ${y})">${head.svg}</g>`);
}

const catIn = (mood: readonly [string, string], over?: string) =>
  portrait(headOf(cat().limbs, mood, over), 36);

/** The cat's face in another coat, with other ears. */
function friend(coat: Coat, [top, ear]: [top: number, ear: string], over?: string): Picture {
  const { leftEar: _left, rightEar: _right, ...limbs } = cat(coat).limbs;
  const head = headOf(limbs, ["open", "smile"], over);
  // The new ears come before the head in the drawing, so the fur covers their roots.
  return portrait({ ...head, svg: both(ear) + head.svg }, top);
}

const plain = (light: string, body: string, pale: string): Coat => ({ fur: [light, body, light], pale });

/**
 * The first number is the ear's highest point, which `portrait` needs: the centre at 108 less the
 * radius and 6 for the outline, so 60 for a size of 42.
 */
const roundEar = (fur: string, inner: string, size = 42): [number, string] => [
  102 - size,
  outlined(circle(74, 108, size, fur), 6) + circle(78, 112, size * 0.56, inner),
];

const longEar = (fur: string, inner: string): [number, string] => {
  const ear = (size: number, fill: string) =>
    `<ellipse cx="106" cy="62" rx="${26 * size}" ry="${58 * size}" fill="${fill}" transform="rotate(-10 106 62)"/>`;
  return [0, outlined(ear(1, fur), 6) + ear(0.6, inner)];
};

const stripe = (d: string) => path(d, "none", `stroke="#7a3a12" stroke-width="10" stroke-linecap="round"`);
const patch = `<ellipse cx="108" cy="176" rx="32" ry="36" fill="#5d5265" transform="rotate(24 108 176)"/>`;
const tear = outlined(path("M92 190Q72 216 92 220Q112 216 92 190Z", "#7fd4ff"), 3);
const heart = outlined(
  path("M112 198Q82 176 92 160Q104 150 112 164Q120 150 132 160Q142 176 112 198Z", "#ff4f6d"),
  4,
);

/** The game's own animals, by the names of the icons whose place they take. */
export const animals: Record<string, Picture> = {
  fox: portrait(foxHead(["open", "smile"]), 20, WIDTH),
  "cat-face": catIn(["open", "smile"]),
  "grinning-cat-with-smiling-eyes": catIn(["happy", "laugh"]),
  "smiling-cat-with-heart-eyes": catIn(["", "laugh"], both(heart)),
  "crying-cat": catIn(["closed", "oh"], both(tear)),
  bear: friend(plain("#c98a5a", "#a9683c", "#f3d9b8"), roundEar("#a9683c", "#f3c9a0")),
  koala: friend(plain("#c3cbd8", "#a3adbf", "#e9edf4"), roundEar("#a3adbf", "#f6d3dc", 52)),
  panda: friend(plain("#fff", "#f4f1ee", "#fff"), roundEar("#4a4150", "#4a4150"), both(patch)),
  "rabbit-face": friend(plain("#fff", "#fbeef0", "#fff"), longEar("#fbeef0", "#ffa9bb")),
  "tiger-face": friend(
    { fur: ["#ffc45c", "#ffab2e", "#7a3a12"], pale: "#fff" },
    roundEar("#ffab2e", "#fff3d9", 36),
    both(["M38 150l34 6", "M36 184l32 -2", "M44 214l28 -10"].map(stripe).join("")),
  ),
};
