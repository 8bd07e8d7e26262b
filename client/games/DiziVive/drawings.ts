/*
 * Draws the game's pieces as SVG pictures built from strings of shapes. Shapes are given in the
 * fixed units of their own canvas, and the functions that take a size scale the finished picture,
 * so proportions stay the same at any size. In a joined string the later shape is painted over the
 * earlier one, which makes the order of the terms the depth order. The barrel and the carriage are
 * separate constants because the cannon stacks them into one still picture, while the skeletons
 * move them apart from each other.
 */
import * as kit from "tools/art/kit";
import type { Tone } from "tools/art/kit/palette";
import { box, circle, outlined, path, paw } from "tools/art/kit/shapes";

// What the recipes of pictures and of skeletons share.

const { ink, picture, tones } = kit;

/** In the order of the seats. */
export const seatTones: Tone[] = [
  { light: "#a4e8a8", body: "#50b66c", shade: "#338a4e" },
  { light: "#ffadb8", body: "#eb5971", shade: "#bf3a54" },
  { light: "#b4c2ff", body: "#6780ff", shade: "#4458cf" },
  { light: "#ffe9a0", body: "#f1be57", shade: "#cf9128" },
];

const STEEL = { light: "#8d93b8", body: "#555a80", shade: "#3a3d5c" };

export function bomb(size: number): kit.Picture {
  // The cap turns about (47, 18), which is its own centre: 38 + 18 / 2 and 10 + 16 / 2. If the box
  // moves, the centre in the rotation has to move with it.
  const body =
    box(38, 10, 18, 16, 4, STEEL.light, `transform="rotate(38 47 18)"`) + circle(30, 38, 22, STEEL.shade);
  const svg =
    outlined(body, 3) +
    circle(22, 30, 6, "#fff", `fill-opacity="0.7"`) +
    outlined(path("M56 2l2.5 5 5 1.5-5 2.5-2 5-2.5-5-5-2 5-2z", tones.yellow.body), 1.5, tones.orange.shade);
  return kit.resized(size, picture(66, 66, `<g transform="translate(0 1)">${svg}</g>`));
}

/** Points upwards; 84 × 130. */
export const barrel = picture(
  84,
  130,
  outlined(
    path("M22 16H62L72 92a30 30 0 0 1 -60 0Z", STEEL.body) + box(12, 6, 60, 22, 10, tones.yellow.body),
    4,
  ) +
    path("M28 34H36L30 96H22Z", STEEL.light) +
    box(12, 70, 60, 12, 5, tones.yellow.body, `stroke="${ink}" stroke-width="3"`) +
    `<ellipse cx="42" cy="14" rx="19" ry="4.5" fill="${ink}"/>`,
);

/** 150 × 80. */
export const carriage = picture(
  150,
  80,
  outlined(path("M42 8H108L130 60H20Z", tones.red.body), 4) +
    paw(75, 34, 40, "#fff3d9") +
    [28, 122]
      .map(
        (x) =>
          outlined(circle(x, 52, 22, tones.brown.body), 4) +
          circle(x, 52, 13, tones.brown.light) +
          circle(x, 52, 5, ink),
      )
      .join(""),
);

export function cannon(size: number): kit.Picture {
  // Angle and offsets count in the 160 × 160 room; the requested size is applied afterwards to the
  // whole stack.
  const aimed = kit.at(12, -16, kit.turned(32, barrel));
  return kit.resized(size, kit.stack(kit.room(160, 160), aimed, kit.at(0, 40, kit.resized(132, carriage))));
}

export function shovel(size: number): kit.Picture {
  const handle = box(44, 16, 12, 46, 4, tones.brown.light) + box(32, 5, 36, 14, 7, tones.red.body);
  // The blade starts at y 56 and the shaft ends at 16 + 46 = 62, so the blade, painted later,
  // covers the joint.
  const blade = path("M28 56H72V74Q72 90 50 96Q28 90 28 74Z", "#cfd6e6");
  return kit.resized(size, picture(100, 100, outlined(handle + blade, 3) + box(47, 58, 6, 24, 3, "#98a2bd")));
}

/** From a tent to a castle, 180 × 180, on its lower edge. The roofs have the seat's colour. */
export function building(level: number, { light, body, shade }: Tone): kit.Picture {
  // Walls are centred on x and reach from y down to the ground line at 166. For example wall(90,
  // 108, 96) spans 42 to 138 and is 58 high.
  const wall = (x: number, y: number, width: number) =>
    outlined(box(x - width / 2, y, width, 166 - y, 4, "#fff6e2"), 4) +
    box(x - width / 2, 156, width, 10, 3, "#ecd3a6");
  // Here y is the eaves and the tip lies `height` above it: roof(90, 112, 64, 58) has its tip at
  // 54 and spans 26 to 154.
  const roof = (x: number, y: number, half: number, height: number) =>
    outlined(path(`M${x - half} ${y}L${x} ${y - height}L${x + half} ${y}Z`, body), 4) +
    path(`M${x} ${y - height}L${x + half} ${y}H${x + half / 3}Z`, shade) +
    path(`M${x} ${y - height}L${x - half} ${y}H${x - half * 0.7}Z`, light);
  // The sides stop 15 short of the full height and the arc adds the rest: door(40) has sides up to
  // 141 and its top at 126, which is 40 above the ground.
  const door = (height: number) => path(`M75 166V${181 - height}a15 15 0 0 1 30 0V166Z`, tones.dark.body);
  const pane = (x: number, y: number) => outlined(box(x - 7, y, 14, 17, 5, "#8fe0ff"), 2.5);
  // The pole ends 2 below y. Flags come before their roof in the string, so the roof hides the
  // foot of the pole.
  const flag = (x: number, y: number) =>
    outlined(box(x - 1, y - 24, 2, 26, 1, ink) + path(`M${x} ${y - 24}l22 7 -22 8Z`, tones.yellow.body), 2.5);
  const tower = (x: number, top: number) => wall(x, top, 32) + roof(x, top + 2, 23, 38) + pane(x, top + 16);
  const mark = (y: number) => paw(90, y, 24, "#fff");
  // All five drawings are built on each call and one is picked by level - 1, so the level must be
  // a whole number from 1 to 5.
  const levels = [
    flag(90, 68) + roof(90, 166, 64, 100) + path("M70 166L90 118L110 166Z", tones.dark.body),
    wall(90, 108, 96) + roof(90, 112, 64, 58) + mark(92) + door(40),
    wall(90, 78, 104) +
      roof(90, 82, 68, 56) +
      mark(63) +
      door(40) +
      pane(62, 96) +
      pane(90, 96) +
      pane(118, 96),
    tower(140, 70) +
      flag(76, 36) +
      wall(78, 82, 108) +
      roof(78, 86, 66, 52) +
      paw(78, 68, 24, "#fff") +
      door(42) +
      pane(48, 102) +
      pane(112, 100),
    flag(90, 30) +
      wall(90, 110, 130) +
      wall(90, 70, 62) +
      roof(90, 74, 44, 46) +
      mark(59) +
      tower(30, 86) +
      tower(150, 86) +
      door(46) +
      pane(90, 88),
  ];
  return picture(
    180,
    180,
    `<ellipse cx="90" cy="166" rx="84" ry="11" fill="${ink}" fill-opacity="0.25"/>${levels[level - 1]}`,
  );
}
