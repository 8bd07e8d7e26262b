import type { Movie } from "tools/animation/movie";
import { during, layer } from "tools/animation/timing";
import * as kit from "tools/art/kit";

const sparkle = kit.icon("sparkles", 72);

const levels: kit.Color[] = ["red", "orange", "pink", "purple"];

/** Behind the announcement that somebody has reached a VIP level. */
function announcement(level: number): Movie {
  const color = levels[level - 5] ?? "orange";
  return {
    width: 690,
    height: 112,
    seconds: 2,
    layers: [layer("band", kit.panel(color, 690, 100, 48), () => ({}))],
  };
}

/** The sparkles over the text of the VIP announcement. */
function glitter(): Movie {
  const lights = Array.from({ length: 6 }, (_, index) =>
    layer("sparkle", sparkle, (time) => {
      const beat = (time + index * 0.37) % 1;
      const y = index % 2 ? 42 : -42;
      return { x: -250 + index * 112, y, scale: 0.3 + beat * 0.3, alpha: Math.sin(beat * Math.PI) };
    }),
  );
  return { width: 690, height: 112, seconds: 2, layers: lights };
}

/** The tag of a free contest lights up. */
function contestTag(): Movie {
  const tag = kit.stack(kit.pill("red", 118, 46), kit.at(0, 1, kit.words("免费赛", 26, "#fff", 2.5)));
  const lights = [-52, -18, 20, 54].map((x, index) =>
    layer("sparkle", sparkle, (time) => {
      const part = during(time, index * 0.16, index * 0.16 + 0.5);
      return { x, y: index % 2 ? 18 : -18, scale: 0.2 + part * 0.4, alpha: Math.sin(part * Math.PI) };
    }),
  );
  return {
    width: 160,
    height: 80,
    seconds: 1.6,
    layers: [
      layer("tag", tag, (time) => ({ scale: 1 + 0.14 * Math.sin(time * Math.PI * 2) ** 2 })),
      ...lights,
    ],
  };
}

/** What a feature's `served.ts` may export as `movies`, by their paths below "/files/" without ending. */
export type ServedMovies = Record<string, () => Movie>;

const features = import.meta.glob<{ movies?: ServedMovies }>("../features/*/**/served.ts", { eager: true });

const movies = new Map<string, () => Movie>([
  ...Object.values(features).flatMap((feature) => Object.entries(feature.movies ?? {})),
  ...[5, 6, 7, 8].map((level) => [`media/vip/upgrade_v${level}`, () => announcement(level)] as const),
  ["media/vip/upgrade_text", glitter],
  ["media/home/challenge_open_tag", contestTag],
]);

/** By the path of its file, without ending. */
export function movieAt(path: string): Movie | null {
  return movies.get(path)?.() ?? null;
}
