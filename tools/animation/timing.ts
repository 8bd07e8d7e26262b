import type { Picture } from "tools/art/kit";
import type { Layer, Place } from "./movie";

/** The eased-out progress from `from` to `to`, 0 to 1. */
export function during(time: number, from: number, to: number): number {
  const part = Math.min(Math.max((time - from) / (to - from), 0), 1);
  return 1 - (1 - part) ** 3;
}

/** Fades in at the beginning and out at the end. */
export const present = (time: number) => during(time, 0, 0.08) * (1 - during(time, 0.88, 1));

/** Grows a bit too large and swings back. */
export const pop = (time: number, at: number) =>
  during(time, at, at + 0.14) * 1.2 - 0.2 * during(time, at + 0.14, at + 0.24);

export function layer(key: string, picture: Picture, place: (time: number) => Place): Layer {
  return { key, picture, place };
}

/** Swings between -1 and 1, so many whole times in a movie, which can therefore loop. */
export const wave = (time: number, times = 1, phase = 0) => Math.sin((time * times + phase) * 2 * Math.PI);

/** Lights that come and go at those places, one after another. */
export function glints(
  picture: Picture,
  places: readonly (readonly [x: number, y: number])[],
  scale = 1,
): Layer[] {
  return places.map(([x, y], index) =>
    layer("glint", picture, (time) => {
      const light = Math.max(0, wave(time, 1, index / places.length));
      return { x, y, scale: scale * (0.3 + light * 0.7), angle: light * 45, alpha: light };
    }),
  );
}
