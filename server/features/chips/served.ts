/*
 * Draws the nine cats and films the two animations that go with them. The cats are built once,
 * then served as pictures and reused as the layers of the combining movie.
 */
import { chipTexts } from "client/Scripts/Service/chips";
import type { ServedPictures } from "server/content/drawings";
import type { ServedMovies } from "server/content/movies";
import type { Movie } from "tools/animation/movie";
import { during, layer, present } from "tools/animation/timing";
import * as kit from "tools/art/kit";

const furs: kit.Color[] = ["white", "blue", "red", "pink", "yellow", "green", "orange", "purple", "brown"];
/**
 * Furs and chips are paired by position, so there must be a fur for each chip. The red cat gets
 * green as its second colour, where the others get red.
 */
const cats = chipTexts.map(({ name }, at) =>
  kit.luckyCat(furs[at]!, furs[at] === "red" ? "green" : "red", name[0]!),
);

/**
 * Files are numbered by position from 1, but ChipCollector asks for them by chip id, so the ids
 * have to run from 1 in this order.
 */
export const pictures: ServedPictures = Object.fromEntries(
  cats.map((cat, at) => [`chip/${at + 1}.png`, cat]),
);

/** The nine whirl into one light. Filmed as media/chip_combine.mp4. */
function combine(): Movie {
  const whirl = cats.map((cat, at) =>
    layer(`cat${at}`, cat, (time) => {
      // Squaring makes the whirl start slowly. At half the span `way` is 0.25: the cat has made a
      // quarter turn, its radius is down from 280 to 210 and its scale is 0.875.
      const way = during(time, 0.15, 0.8) ** 2;
      const [angle, radius] = [(at / cats.length + way) * 2 * Math.PI, 280 * (1 - way)];
      const alpha = during(time, 0, 0.12) * (1 - during(time, 0.75, 0.85));
      return { x: Math.sin(angle) * radius, y: -Math.cos(angle) * radius, scale: 1 - way / 2, alpha };
    }),
  );
  const rays = layer("rays", kit.rays(480), (time) => ({
    scale: 1.5,
    angle: time * 120,
    alpha: present(time),
  }));
  const flash = layer("glow", kit.glow(240), (time) => ({
    scale: 3 * during(time, 0.55, 0.9),
    alpha: during(time, 0.55, 0.7) * (1 - during(time, 0.88, 1)),
  }));
  return { width: 750, height: 750, seconds: 2, layers: [rays, ...whirl, flash] };
}

/** Coins spring up and fall. Filmed as media/chip_success.mp4. */
function coinFountain(): Movie {
  const layers = Array.from({ length: 18 }, (_, at) =>
    layer("coin", kit.coin(64), (time) => {
      // Coins start in six groups, 0.05 apart; the last runs from 0.25 to 0.95.
      const way = during(time, (at % 6) / 20, (at % 6) / 20 + 0.7);
      const alpha = during(way, 0, 0.1) * (1 - during(way, 0.8, 1));
      // 7 and 18 share no factor, so the 18 coins get 18 different directions, ending between -323
      // and 323. The height turns at `way` 0.4 with y at -240, and ends at 300, below the start.
      return {
        x: (((at * 7) % 18) - 8.5) * 38 * way,
        y: 1500 * way ** 2 - 1200 * way,
        angle: way * 360,
        alpha,
      };
    }),
  );
  return { width: 750, height: 750, seconds: 1.6, layers };
}

export const movies: ServedMovies = {
  "animation/chip-combine": combine,
  "animation/chip-success": coinFountain,
};
