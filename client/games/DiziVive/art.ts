/*
 * Draws the game's pictures in code and exports them as a map from texture path to picture. Shapes
 * are pieces of SVG text joined with plus signs, so a later piece is painted over an earlier one,
 * and finished pictures are combined with stack in the same order. Helpers such as fan and mystery
 * make one design at several sizes. ofSeat makes a full set for each seat's tone, and the sets are
 * spread into the map.
 */
import * as kit from "tools/art/kit";
import type { Tone } from "tools/art/kit/palette";
import { box, circle, glowing, outlined, path, paw, shaded } from "tools/art/kit/shapes";
import { bomb, cannon, seatTones, shovel } from "./drawings";

const { at, icon, ink, picture, resized, room, stack, tones, turned, words } = kit;

/**
 * Gives SVG attributes as text, to be passed as the last argument of a shape or put into a longer
 * attribute string.
 */
const stroke = (color: string, width: number) => `stroke="${color}" stroke-width="${width}"`;

/** The frame under the grids, and the dark field in which things are announced. */
const board = picture(
  616,
  624,
  box(0, 8, 616, 616, 40, "#1d1040", `fill-opacity="0.5"`) +
    box(0, 0, 616, 616, 40, ink) +
    box(5, 5, 606, 606, 35, tones.brown.light) +
    box(13, 13, 590, 590, 28, tones.brown.shade) +
    shaded(["#2a1c5e", "#40308c"], (fill) => box(137, 137, 342, 342, 18, fill, stroke(ink, 4))) +
    paw(308, 312, 250, "#fff", `opacity="0.05"`),
);

/**
 * A raised tile made of four boxes. The shade box is 108 high and the light one above it only 101,
 * so a strip of 7 units of shade stays visible at the bottom and looks like a thick edge. The body
 * lies 4 units further in, which leaves a light rim around it.
 */
function tile({ light, body, shade }: Tone): kit.Picture {
  return picture(
    114,
    114,
    box(0, 0, 114, 114, 20, ink) +
      box(3, 3, 108, 108, 17, shade) +
      box(3, 3, 108, 101, 17, light) +
      box(7, 7, 100, 94, 14, body),
  );
}

/**
 * A stroke is painted half inside and half outside its circle, so the radius is cut by half the
 * width to keep the ring within its size. For size 92 and width 11 the radius is 40.5, and the
 * outer edge lies at 46.
 */
const ring = (size: number, width: number, color: string, more = "") =>
  circle(size / 2, size / 2, (size - width) / 2, "none", `${stroke(color, width)} ${more}`);

/**
 * A triangle that points down. The seat cursor draws it three times, with outlines of width 7, 4
 * and 1, so that the wide ones show as borders around the narrow one.
 */
const CURSOR = "M9 8H35L22 25Z";

/**
 * Gives pairs of path and picture for one seat. The index counts from zero and the file names from
 * one, so the first tone gives Texture/Game/grid1. A fifth tone would give grid5 as well and,
 * being spread in later, would replace the cream tile of that name.
 */
const ofSeat = (tone: Tone, index: number) =>
  Object.entries({
    grid: stack(tile(tone), at(0, -3, picture(92, 86, box(0, 0, 92, 86, 12, tone.light)))),
    Item: picture(
      68,
      74,
      circle(34, 40, 33, ink, `fill-opacity="0.45"`) +
        circle(34, 34, 34, ink) +
        circle(34, 34, 31, tone.shade) +
        circle(34, 32.5, 29.5, tone.body) +
        paw(34, 34, 36, "#fff"),
    ),
    light: picture(
      92,
      92,
      glowing(tone.light, 1, (fill) => circle(46, 46, 46, fill)) +
        ring(92, 11, ink, `transform="translate(3.7 3.7) scale(0.92)"`) +
        ring(92, 7, tone.light, `stroke-dasharray="14 8" transform="translate(5.5 5.5) scale(0.88)"`),
    ),
    head: picture(
      152,
      152,
      circle(76, 76, 76, ink) + circle(76, 76, 72, tone.light) + circle(76, 77, 68, tone.body),
    ),
    icon_base: picture(
      58,
      58,
      circle(29, 29, 29, ink) + circle(29, 29, 25, "#fff") + circle(29, 29, 21.5, tone.shade),
    ),
    icon_cursor: picture(
      44,
      34,
      outlined(path(CURSOR, ink), 7) +
        outlined(path(CURSOR, tone.body), 4, "#fff") +
        outlined(path(CURSOR, tone.body), 1, tone.body),
    ),
    zadoLight: picture(86, 34, box(2, 2, 82, 30, 15, tone.light, stroke("#fff", 4))),
    icon_rampage: picture(66, 28, box(0, 0, 66, 28, 14, ink) + box(2, 2, 62, 24, 12, tone.shade)),
    frame: picture(
      96,
      96,
      box(3, 3, 90, 90, 22, tone.light, `fill-opacity="0.45" ${stroke(tone.body, 6)}`),
      [28, 28, 28, 28],
    ),
  }).map(([name, one]) => [`Texture/Game/${name}${index + 1}`, one]);

/**
 * Card faces get the same size argument as the card back, 150, so a face and a back can change
 * places.
 */
const card = (color: kit.Color, mark: kit.Picture, name: string) =>
  resized(150, kit.cardFace(color, mark, name));
/**
 * The badge comes last in the stack and so covers part of the mark. Both are placed in a field of
 * 112 by 112, the size to which unbadged marks are drawn.
 */
const badged = (mark: kit.Picture, badge: kit.Picture) =>
  stack(room(112, 112), at(-6, 4, mark), at(32, -26, badge));
/**
 * Used as a texture of its own and again as the front card of the fan, so a change here shows in
 * both.
 */
const cardBack = resized(150, kit.cardBack("purple"));
/**
 * Two card backs turned apart, by -16 and 14. They are laid out in a field of 280 by 260 and
 * resized as a whole, so the offsets hold for the small icon on the board and for the large
 * picture in the middle.
 */
const fan = (size: number) =>
  resized(
    size,
    stack(
      room(280, 260),
      at(-42, 4, turned(-16, resized(150, kit.cardBack("blue")))),
      at(40, 4, turned(14, cardBack)),
    ),
  );
/**
 * The question mark is laid out on a panel of 112 and then resized, to 56 for the board and 120
 * for the middle.
 */
const mystery = (size: number) =>
  resized(size, stack(kit.panel("pink", 112, 112, 30), at(0, -6, words("?", 88, "#fff", 6))));

/** The game's own money. The coins of the purse are yellow. */
const playCoin = (size?: number) => kit.coin(size, "pink");

/**
 * Several keys are put together at run time, so searching for a full name such as dice3, head2 or
 * rank1 finds nothing here; look for the part before the number. In the warning frame one outline
 * is drawn three times, at widths 40, 23 and 6 with opacity 0.15, 0.3 and 0.9, so a faint glow
 * surrounds a sharp line.
 */
export default {
  "Texture/Game/board": board,
  "Texture/Game/grid5": tile(tones.cream),
  "Texture/Game/flash": picture(114, 114, box(2, 2, 110, 110, 19, "#fff", `fill-opacity="0.8"`)),
  "Texture/Game/arrow": picture(16, 22, outlined(path("M4 4L12 11L4 18Z", tones.yellow.body), 2.5)),
  "Texture/Game/icon_gridtype2": mystery(56),
  "Texture/Game/icon_gridtype3": fan(72),
  "Texture/Game/icon_gridtype4": cannon(70),
  ...Object.fromEntries(seatTones.flatMap(ofSeat)),

  "Texture/Game/card1": card("blue", turned(30, shovel(112)), "拆除"),
  "Texture/Game/card2": card("orange", cannon(112), "移动炮塔"),
  "Texture/Game/card3": card("red", badged(bomb(96), kit.signButton("plus", "green", 46)), "炸弹升级"),
  "Texture/Game/card5": card("pink", icon("revolving-hearts", 112), "祸福同享"),
  "Texture/Game/card6": card(
    "green",
    stack(room(112, 112), at(-22, 18, turned(-14, kit.die(5, 58))), at(16, -14, turned(10, kit.die(6, 70)))),
    "大大大",
  ),
  "Texture/Game/card_back": cardBack,
  "Texture/Game/card_select": picture(
    170,
    230,
    box(1, 1, 168, 228, 29, tones.yellow.body) + box(5, 5, 160, 220, 25, "#fff"),
  ),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((pips) => [`Texture/Game/dice${pips}`, kit.die(pips)])),

  /** White, to take a seat's colour. */
  "Texture/Game/plate": picture(78, 26, box(0, 0, 78, 26, 13, "#555") + box(2, 2, 74, 22, 11, "#fff")),
  "Texture/Game/disc": picture(96, 96, circle(48, 48, 48, "#555") + circle(48, 48, 45, "#fff")),
  "Texture/Game/bubble": picture(
    80,
    72,
    box(1.5, 1.5, 77, 69, 24, "#4c4c4c", stroke("#fff", 3)),
    [28, 28, 28, 28],
  ),
  "Texture/Game/bomb": bomb(72),
  "Texture/Game/shovel": shovel(90),
  "Texture/Game/dust": picture(40, 40, outlined(circle(20, 20, 17, tones.brown.light), 2)),
  "Texture/Game/icon_fire": icon("fire", 30, 1.5),
  "Texture/Game/icon_big": stack(kit.disc("green", 40), at(0, -2, words("大", 23, "#fff", 2))),
  "Texture/Game/icon_ready": stack(kit.pill("green", 88, 32), words("已准备", 22, ink, 0)),
  "Texture/Game/coin": playCoin(),
  "Texture/Game/coin_flat": picture(
    60,
    34,
    outlined(
      `<ellipse cx="30" cy="20" rx="27" ry="11" fill="${tones.pink.shade}"/><ellipse cx="30" cy="14" rx="27" ry="11" fill="${tones.pink.body}"/>`,
      2.5,
    ) + `<ellipse cx="30" cy="14" rx="17" ry="6" fill="${tones.pink.light}"/>`,
  ),
  "Texture/Game/warning": picture(
    96,
    96,
    [0.15, 0.3, 0.9]
      .map((opacity, step) =>
        box(2, 2, 92, 92, 18, "none", `${stroke("#ff4636", 40 - step * 17)} stroke-opacity="${opacity}"`),
      )
      .join(""),
    [36, 36, 36, 36],
  ),

  "Texture/Center/event": mystery(120),
  "Texture/Center/cards": fan(170),
  "Texture/Center/cannon": cannon(170),
  "Texture/Center/coins": resized(140, kit.heap(playCoin, 6)),
  "Texture/Center/fire": stack(room(150, 150), at(0, -6, icon("fire", 136)), at(4, 30, bomb(76))),
  "Texture/Center/rampage": stack(room(180, 150), at(26, 0, icon("collision", 128)), at(-34, 14, bomb(96))),
  "Texture/Center/crown": icon("crown", 84),
  "Texture/Center/trophy": icon("trophy", 190),
  "Texture/Center/cursor": picture(
    136,
    136,
    box(8, 8, 120, 120, 26, "#fff", `fill-opacity="0.35" ${stroke(ink, 16)}`) +
      box(8, 8, 120, 120, 26, "none", stroke("#fff35c", 9)),
  ),
  "Texture/Center/drop": picture(28, 20, outlined(path("M5 5H23L14 15Z", tones.orange.body), 2.5)),
  ...Object.fromEntries(
    (["yellow", "grey", "brown"] as const).map((color, index) => [
      `Texture/Center/rank${index + 1}`,
      stack(kit.disc(color, 64), at(0, -3, words(`${index + 1}`, 36))),
    ]),
  ),
} satisfies kit.Art;
