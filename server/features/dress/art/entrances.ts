/*
 * Draws an entrance, in which the design's mark is the rider, as a still picture, as a small
 * animation of the same arrangement and as a wide banner for the player's name. The first two
 * share the places in `trail`, which are measured for the still picture, so the animation scales
 * them down. Layers are listed from back to front.
 */
import type { Movie } from "tools/animation/movie";
import { during, glints, layer, wave } from "tools/animation/timing";
import * as kit from "tools/art/kit";
import type { Design } from "../designs";

const { at, icon, stack, tones } = kit;

/** What follows the rider: x, y, scale. */
const trail = [
  [120, -70, 1],
  [150, 10, 0.75],
  [-140, -90, 0.6],
] as const;

export function shownEntrance({ color, mark, trim }: Design): kit.Picture {
  // Everything is placed in a room of 400 and shrunk as a whole at the end, so the offsets here
  // are in the larger units.
  const drawn = stack(
    kit.room(400, 400),
    kit.rays(400, tones[color].body),
    at(0, 116, kit.ribbon(color, 360, 84)),
    ...trail.map(([x, y, scale]) => at(x, y, icon(trim, 84 * scale))),
    at(-10, -6, icon(mark, 230)),
  );
  return kit.resized(280, drawn);
}

export function liveEntrance({ color, mark, trim }: Design): Movie {
  return {
    width: 200,
    height: 200,
    seconds: 3,
    layers: [
      layer("rays", kit.rays(400, tones[color].body), (time) => ({ scale: 0.5, angle: time * 30 })),
      layer("band", kit.ribbon(color, 360, 84), () => ({ y: 58, scale: 0.44 })),
      ...trail.map(([x, y, scale], index) =>
        layer("trim", icon(trim, 84), (time) => ({
          x: x * 0.45,
          y: y / 2 + 4 * wave(time, 2, index / 3),
          scale: scale / 2,
        })),
      ),
      layer("mark", icon(mark, 260), (time) => ({
        y: 5 * wave(time, 3),
        angle: 4 * wave(time, 3, 0.25),
        scale: 0.42,
      })),
      ...glints(
        kit.twinkle(48),
        [
          [-60, 20],
          [30, -66],
          [66, 36],
        ],
        0.5,
      ),
    ],
  };
}

/** A band with room for the player's name sweeps in from the right, behind its rider. */
export function entranceBanner({ color, mark, trim }: Design): Movie {
  // The offset is 760 at time 0, reaches 0 at 0.14 and goes to -760 from 0.88 on, slowly at first
  // because of the cube. Half the canvas and half the ribbon make 350 + 310 = 660, so at 760 the
  // band is wholly out of sight.
  const slide = (time: number) => 760 * (1 - during(time, 0, 0.14)) - 760 * during(time, 0.88, 1) ** 3;
  // Each layer adds the same slide to its x, so band, trims, mark and the place for the name
  // travel as one. A new layer without it would stand still in the middle.
  return {
    width: 700,
    height: 150,
    seconds: 3.5,
    layers: [
      layer("band", kit.ribbon(color, 620, 84), (time) => ({ x: slide(time), y: 10 })),
      ...[-120, 30, 150, 270].map((x, index) =>
        layer("trim", icon(trim, 44), (time) => {
          // The sine makes a trim invisible at beat 0 and 1, which hides its jump back by 50. The
          // four start at 0, 0.27, 0.54 and 0.81, so they do not fade together.
          const beat = (time * 3 + index * 0.27) % 1;
          return { x: x + slide(time) + beat * 50, y: index % 2 ? 48 : -40, alpha: Math.sin(beat * Math.PI) };
        }),
      ),
      layer("mark", icon(mark, 124), (time) => ({
        x: slide(time) - 240,
        y: -Math.abs(wave(time, 2.5)) * 12,
        angle: wave(time, 2.5) * 6,
      })),
      layer("VipPlayerName", kit.room(400, 44), (time) => ({ x: slide(time) + 40, y: 4 })),
    ],
  };
}
