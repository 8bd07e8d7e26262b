/*
 * Composes two short films from one template, `finale`, which takes the names of a light, a hero
 * and some trims. Each layer works out its pose from the time alone, so any moment can be drawn
 * without the ones before it.
 */
import type { ServedMovies } from "server/content/movies";
import type { Movie } from "tools/animation/movie";
import { during, layer, pop, present, wave } from "tools/animation/timing";
import * as kit from "tools/art/kit";

/** The hero comes up before a great light, and small things fly out around it. */
function finale(light: string, hero: string, trims: string[]): Movie {
  const rays = layer("rays", kit.rays(480), (time) => ({
    scale: 1.5,
    angle: time * 90,
    alpha: present(time),
  }));
  const rising = layer("light", kit.icon(light, 440, 0), (time) => ({
    y: 200 * (1 - during(time, 0, 0.3)),
    alpha: present(time),
  }));
  // The clamp keeps the scale from going below zero, which would mirror the picture.
  const middle = layer("hero", kit.icon(hero, 260), (time) => ({
    y: 50,
    scale: Math.max(0, pop(time, 0.15)),
    angle: wave(time, 3) * 6,
    alpha: present(time),
  }));
  // Nine places share the trims in turn, so a trim named twice among three fills six of them.
  const around = Array.from({ length: 9 }, (_, at) => {
    const trim = trims[at % trims.length]!;
    return layer(trim, kit.icon(trim, 110), (time) => {
      // `way` drives both distance and size, so trims grow as they fly out. The ring turns a
      // quarter circle a second, 0.6 of a turn over the 2.4 seconds.
      const [way, angle] = [during(time, 0.25, 0.5), (at / 9 + time / 4) * 2 * Math.PI];
      return {
        x: Math.sin(angle) * 290 * way,
        y: Math.cos(angle) * 290 * way,
        scale: way,
        alpha: present(time),
      };
    });
  });
  return { width: 750, height: 900, seconds: 2.4, layers: [rays, rising, ...around, middle] };
}

/** Filmed with `--compact`, as media/enjoy_moon.mp4 and media/open_presents.mp4. */
export const movies: ServedMovies = {
  "animation/enjoy-moon": () =>
    finale("full-moon", "rabbit", ["moon-cake", "moon-cake", "red-paper-lantern"]),
  "animation/open-presents": () => finale("christmas-tree", "santa-claus", ["wrapped-gift", "bell", "candy"]),
};
