/*
 * Builds an animation of fourteen falling pans over turning rays and offers it under its path in
 * `movies`.
 */
import type { ServedMovies } from "server/content/movies";
import type { Movie } from "tools/animation/movie";
import { during, layer, present } from "tools/animation/timing";
import * as kit from "tools/art/kit";

/** It rains pans. Filmed as media/super_transfer.mp4. */
function panRain(): Movie {
  const pans = Array.from({ length: 14 }, (_, index) => {
    // Multiplying by 5 modulo 14 gives each pan its own start in a scattered order: index 3 starts
    // at 1/28, index 4 at 6/28. The latest starts at 13/28 and ends its fall at 27/28.
    const start = ((index * 5) % 14) / 28;
    return layer("pan", kit.icon("cooking", 130), (time) => {
      const way = Math.min(Math.max((time - start) / 0.5, 0), 1);
      return {
        x: index * 46 - 300,
        y: -380 + 760 * way ** 1.5,
        angle: (index % 2 ? 300 : -300) * way + index * 50,
        scale: 0.6 + (index % 3) * 0.2,
        alpha: during(way, 0, 0.15) * (1 - during(way, 0.8, 1)),
      };
    });
  });
  const rays = layer("rays", kit.rays(480, "#c9a0ff"), (time) => ({
    scale: 1.5,
    angle: time * 90,
    alpha: present(time),
  }));
  return { width: 750, height: 900, seconds: 1.6, layers: [rays, ...pans] };
}

export const movies: ServedMovies = { "animation/pan-rain": panRain };
