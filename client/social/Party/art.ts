/*
 * Composes one picture, a purple plate 702 by 620 with a dance hall on it and icons set around the
 * middle. The hall's shapes count from the top left corner, whereas the icons are placed by
 * offsets from the centre, which is why their x values come in nearly mirrored pairs.
 */
import * as kit from "tools/art/kit";
import { box, circle, path } from "tools/art/kit/shapes";

const { at, icon, stack, turned } = kit;

const [width, height] = [702, 620];
const [left, floor] = [width / 2, 400];

/** Dots of light from the ball over their heads. */
const lights = [
  [96, 150, 12],
  [176, 250, 8],
  [88, 300, 9],
  [236, 96, 8],
  [470, 92, 9],
  [538, 236, 8],
  [612, 140, 12],
  [628, 296, 9],
] as const;

/**
 * Each floor is a curve that rises towards the middle. The front one runs from 420 at the sides
 * over a control point at 380, so its middle lies at (420 + 2 * 380 + 420) / 4 = 400, which is
 * `floor`.
 */
const hall =
  kit.beams(left, 96, 760, 0.13) +
  lights.map(([x, y, r]) => circle(x, y, r, "#ffe98a", `fill-opacity="0.8"`)).join("") +
  box(left - 2.5, 0, 5, 50, 0, kit.ink) +
  path(`M0 ${floor - 20}Q${left} ${floor - 70} ${width} ${floor - 20}V${height}H0Z`, "#6a45b8") +
  path(`M0 ${floor + 20}Q${left} ${floor - 20} ${width} ${floor + 20}V${height}H0Z`, "#58379f");

/** Where the first party of the day will be: music, and friends around the microphone. */
const party = stack(
  kit.modePlate("purple", width, height, hall),
  at(0, -216, icon("mirror-ball", 116)),
  at(-250, -132, turned(-14, icon("balloon", 92))),
  at(252, -128, turned(14, icon("balloon", 92))),
  at(-196, 4, turned(-10, icon("cat-face", 138))),
  at(196, 4, turned(10, icon("panda", 138))),
  at(-74, -34, turned(-5, icon("fox", 158))),
  at(82, -30, turned(6, icon("rabbit-face", 158))),
  at(4, 52, icon("studio-microphone", 112)),
  at(-286, 66, icon("party-popper", 84)),
  at(286, 66, kit.mirrored(icon("party-popper", 84))),
);

export default {
  "Texture/party": party,
} satisfies kit.Art;
