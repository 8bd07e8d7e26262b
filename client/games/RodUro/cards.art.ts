/*
 * Draws the card faces, their back and the marks that go with them, and exports them by texture
 * path. Two faces use pictures drawn here stroke by stroke, the others use icons from the kit.
 */
import * as kit from "tools/art/kit";
import { box, circle, outlined, path } from "tools/art/kit/shapes";
import { RodUroCardName } from "./Scripts/Define/RodUroEnum";

const { at, cardBack, cardFace, glyph, icon, picture, stack, tones, twinkle } = kit;

const line = (d: string, color: string, width: number) =>
  path(d, "none", `stroke="${color}" stroke-width="${width}" stroke-linecap="round"`);

/** A rod, and feathers on a string. */
function teaser(): kit.Picture {
  // Each feather hangs down from its own origin, is turned there and then moved to 84, 52, just
  // below the end of the string. That makes the three fan out from one point.
  const feather = (degrees: number, color: string) =>
    `<g transform="translate(84 52) rotate(${degrees})">${outlined(path("M0 0C-16 16 -12 40 0 54C12 40 16 16 0 0Z", color), 3.5)}${line("M0 8V40", "#ffffffaa", 2.5)}</g>`;
  // The same line is drawn twice, 15 wide in ink and 8 wide in orange, which leaves an ink edge of
  // 3.5 on each side.
  const rod = line("M10 106L50 10", kit.ink, 15) + line("M10 106L50 10", tones.orange.body, 8);
  const string = line("M50 10Q86 6 84 48", kit.ink, 4);
  const feathers =
    feather(32, tones.pink.body) + feather(-24, tones.yellow.body) + feather(4, tones.red.body);
  // The circle is drawn last to cover the spot where string and feathers meet.
  return picture(120, 116, string + rod + feathers + outlined(circle(84, 50, 8, tones.yellow.light), 3.5));
}

/** Cardboard in a frame, with the marks of three claws. */
function scratcher(): kit.Picture {
  const ribs = [30, 42, 54, 66, 78, 90].map((y) => line(`M28 ${y}H88`, "#e0b070", 3));
  // Each claw mark runs from upper right to lower left and is pointed at both ends: for x = 40 it
  // goes from 48, 30 to 32, 90 and back.
  const claws = [40, 57, 74].map((x) =>
    path(`M${x + 8} 30Q${x + 6} 64 ${x - 8} 90Q${x - 3} 58 ${x + 8} 30Z`, kit.ink),
  );
  const board = outlined(box(14, 8, 88, 102, 14, tones.brown.body), 4) + box(24, 19, 68, 80, 8, "#f7d9a0");
  return kit.turned(-8, picture(116, 118, board + ribs.join("") + claws.join("")));
}

const wild = stack(icon("star", 108), at(-40, -40, twinkle(26)), at(42, 36, twinkle(22)));

/**
 * The number in a card's key is also its index in RodUroCardName, so picture and name must change
 * together.
 */
export default {
  "Texture/Card/card_back": cardBack("purple"),
  "Texture/Card/card_1": cardFace("pink", "yarn", RodUroCardName[1]),
  "Texture/Card/card_2": cardFace("blue", teaser(), RodUroCardName[2]),
  "Texture/Card/card_3": cardFace("green", scratcher(), RodUroCardName[3]),
  "Texture/Card/card_4": cardFace("orange", wild, RodUroCardName[4]),
  "Texture/Card/true": stack(kit.disc("green", 64), at(0, -2, glyph("check", 42))),
  "Texture/Card/lie": stack(kit.disc("red", 64), at(0, -2, glyph("close", 42))),
  "Texture/Card/selected": picture(
    152,
    204,
    box(3, 3, 146, 198, 25, "#ffe95c", `stroke="#fffbd0" stroke-width="5"`),
  ),
  "Texture/Card/shout": stack(kit.pill("red", 190, 76), kit.words("质疑!", 50)),
} satisfies kit.Art;
