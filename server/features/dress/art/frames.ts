/*
 * Draws avatar frames: a ring that may have ears or wings, small trims along it and one larger
 * mark. The still and the moving frame are made of the same parts, with the trims and the mark
 * laid over the band in that order. Places are offsets from the centre, with y pointing down.
 */
import type { Movie } from "tools/animation/movie";
import { glints, layer, wave } from "tools/animation/timing";
import * as kit from "tools/art/kit";
import { circle, outlined, path, paw } from "tools/art/kit/shapes";
import type { FrameDesign } from "../designs";

const { at, icon, picture, stack, tones, turned } = kit;

/** The avatar in it is 200 wide. */
const SIDE = 258;
const RADIUS = 102;

interface Ornament {
  picture: kit.Picture;
  x: number;
  y: number;
  angle: number;
}

/** `degrees` clockwise from the top. */
function onBand(thing: kit.Picture, degrees: number, radius = RADIUS): Ornament {
  // At 90 degrees this gives x = 102, y = 0 and a tilt of 14, the largest; at the top and the
  // bottom a thing stands upright.
  const turn = (degrees * Math.PI) / 180;
  return {
    picture: thing,
    x: Math.sin(turn) * radius,
    y: -Math.cos(turn) * radius,
    angle: Math.sin(turn) * 14,
  };
}

/**
 * Negative degrees lie on the left and 180 is the bottom. Each list leaves out the place of the
 * mark, which is the top, or the bottom with ears. The order counts in the movie, where the pulse
 * runs along the list.
 */
const trimPlaces = {
  wreath: [48, 81, 114, 147, 180, -147, -114, -81, -48],
  garland: [122, 151, 180, -151, -122],
  wings: [180],
  ears: [128, -128],
};

function trims({ cut, trim }: FrameDesign): Ornament[] {
  return trimPlaces[cut].map((degrees) => onBand(icon(trim, 50), degrees));
}

function mark(design: FrameDesign): Ornament {
  // The smaller radius keeps the mark inside the picture: 88 + 40 is 128, just under half of 258,
  // while 102 + 40 would be cut off.
  return onBand(icon(design.mark, 80), design.cut === "ears" ? 180 : 0, 88);
}

function band({ color, cut }: FrameDesign): kit.Picture {
  const { light, body, shade } = tones[color];
  const middle = SIDE / 2;
  const line = (radius: number, width: number, stroke: string, more = "") =>
    circle(middle, middle, radius, "none", `stroke="${stroke}" stroke-width="${width}" ${more}`);
  const ear =
    outlined(path("M30 84L26 12Q66 14 96 34Q54 46 30 84Z", body), 4) +
    path("M39 56L37 25Q56 27 68 35Z", tones.pink.light);
  const feather = (y: number, reach: number) =>
    outlined(path(`M84 238Q${reach} ${y + 66} ${reach} ${y}Q${reach + 22} ${y + 44} 84 226Z`, "#fff"), 3.5);
  // Only the left half is drawn; the mirrored copy makes the right one.
  const half = {
    ears: ear,
    wings: feather(122, 5) + feather(158, 6) + feather(194, 14),
    wreath: "",
    garland: "",
  }[cut];
  // With round caps a dash of 0.1 shows as a dot 6 across, one every 18 units. The circle is about
  // 647 long, which fits almost exactly 36 beads, so no gap shows where it closes.
  const beads = line(RADIUS + 1, 6, light, `stroke-dasharray="0.1 17.9" stroke-linecap="round"`);
  // Painted from the widest to the narrowest, so that each line leaves an edge of the one below:
  // 17 over 25 leaves 4 of ink on both sides.
  const ring =
    line(RADIUS + 1, 25, kit.ink) + line(RADIUS + 1, 17, shade) + line(RADIUS + 3, 12, body) + beads;
  const side = picture(SIDE, SIDE, half);
  const layers = [side, kit.mirrored(side), picture(SIDE, SIDE, ring)];
  // Later pictures lie on top, so ears stand behind the ring, while the reversed order puts wings
  // over it.
  return stack(kit.room(SIDE, SIDE), ...(cut === "wings" ? layers.toReversed() : layers));
}

export function wornFrame(design: FrameDesign): kit.Picture {
  const ornaments = [...trims(design), mark(design)];
  return stack(band(design), ...ornaments.map((one) => at(one.x, one.y, turned(one.angle, one.picture))));
}

/** With a stand-in for the avatar. */
export function shownFrame(design: FrameDesign): kit.Picture {
  const middle = SIDE / 2;
  const ground = circle(middle, middle, RADIUS, "#fffaf0") + paw(middle, middle + 4, 96, tones.cream.shade);
  return stack(picture(SIDE, SIDE, ground), wornFrame(design));
}

export function liveFrame(design: FrameDesign): Movie {
  // Only `y` of this is used below, since the mark sits at the top or the bottom, where its x and
  // tilt are 0.
  const top = mark(design);
  return {
    width: SIDE,
    height: SIDE,
    seconds: 2.5,
    layers: [
      layer("band", band(design), () => ({})),
      ...trims(design).map(({ picture: trim, ...place }, index, all) =>
        layer("trim", trim, (time) => ({
          ...place,
          scale: 0.95 + 0.16 * wave(time, 1, -index / all.length),
        })),
      ),
      layer("mark", top.picture, (time) => ({ y: top.y + 3 * wave(time, 2), angle: 7 * wave(time) })),
      ...glints(kit.twinkle(40), [
        [-84, -72],
        [104, 20],
        [-70, 84],
        [78, -80],
      ]),
    ],
  };
}
