/*
 * Draws a title as a plate with its name and trim, plus a mark at the left end. The still picture
 * and the animation share the plate, and the mark is kept out of it because it sways by itself in
 * the animation.
 */
import type { Movie } from "tools/animation/movie";
import { glints, layer, wave } from "tools/animation/timing";
import * as kit from "tools/art/kit";
import { box, outlined, path, shaded } from "tools/art/kit/shapes";
import type { TitleDesign } from "../designs";

const { at, icon, stack, tones } = kit;

/** Drawn at twice the size that it is worn in. */
const [WIDTH, HEIGHT] = [376, 120];
const MARK_X = -136;

function plate({ color, cut, name, trim }: TitleDesign): kit.Picture {
  const { light, body, shade } = tones[color];
  // The outlines start at x = 60 or 70 and leave the left end to the mark, whose centre lies at
  // 188 - 136 = 52.
  const outline = {
    pill: "M70 26H330A36 36 0 0 1 330 98H70Z",
    banner: "M60 26H368L344 62L368 98H60Z",
    crest: "M60 26H190L208 12L226 26H336L370 62L336 98H226L208 112L190 98H60Z",
  }[cut];
  const rim = cut === "crest" ? tones.yellow.light : light;
  const ground = shaded([body, shade], (fill) =>
    path(outline, fill, `stroke="${rim}" stroke-width="6" stroke-linejoin="round"`),
  );
  const shine = box(96, 34, 214, 8, 4, "#fff", `fill-opacity="0.35"`);
  // Names of up to four characters get the full size of 54. Longer ones shrink, five characters to
  // 43, so that a row of full-width characters stays about 216 wide.
  const letters = kit.words(
    name,
    Math.min(54, 216 / name.length),
    color === "dark" ? tones.yellow.light : "#fff",
  );
  // The order matters: the thick outline lies below the shaded plate with its rim, and the shine
  // on top of both.
  const drawn = kit.picture(WIDTH, HEIGHT, outlined(path(outline, shade), 7) + ground + shine);
  return stack(drawn, at(26, 2, letters), at(158, -34, icon(trim, 48)));
}

export function shownTitle(design: TitleDesign): kit.Picture {
  const title = stack(plate(design), at(MARK_X, 0, icon(design.mark, 104)));
  return stack(kit.room(WIDTH, WIDTH), kit.glow(300, tones[design.color].light, 0.6), title);
}

export function liveTitle(design: TitleDesign): Movie {
  // The pictures keep their drawn size and are halved by the scale of their layer, so offsets have
  // to be halved as well: the mark goes to -68.
  return {
    width: WIDTH / 2,
    height: HEIGHT / 2,
    seconds: 2.5,
    layers: [
      layer("plate", plate(design), () => ({ scale: 0.5 })),
      layer("mark", icon(design.mark, 104), (time) => ({ x: MARK_X / 2, scale: 0.5, angle: 8 * wave(time) })),
      ...glints(
        kit.twinkle(40),
        [
          [-30, -16],
          [62, 16],
          [18, -18],
        ],
        0.5,
      ),
    ],
  };
}
