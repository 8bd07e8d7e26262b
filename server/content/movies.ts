import type { Layer, Movie, Place } from "tools/animation/movie";
import * as kit from "tools/art/kit";

/** How far something between two moments has come, slowing down. */
function during(time: number, from: number, to: number): number {
  const part = Math.min(Math.max((time - from) / (to - from), 0), 1);
  return 1 - (1 - part) ** 3;
}

/** Fades in at the beginning and out at the end. */
const present = (time: number) => during(time, 0, 0.08) * (1 - during(time, 0.88, 1));

/** Grows a bit too large and swings back. */
const pop = (time: number, at: number) =>
  during(time, at, at + 0.14) * 1.2 - 0.2 * during(time, at + 0.14, at + 0.24);

function layer(key: string, picture: kit.Picture, place: (time: number) => Place): Layer {
  return { key, picture, place };
}

const sparkle = kit.icon("sparkles", 72);
const star = kit.icon("star", 64);

/** The gift comes up in a blaze of light, and sparks fly. */
function gift(name: string): Movie {
  const sparks = Array.from({ length: 14 }, (_, index) => {
    const angle = index * 2.4;
    const start = 0.12 + (index % 5) * 0.1;
    const reach = 230 + (index % 3) * 60;
    return layer(index % 2 ? "star" : "sparkle", index % 2 ? star : sparkle, (time) => {
      const way = during(time, start, start + 0.4);
      return {
        x: Math.cos(angle) * reach * way,
        y: Math.sin(angle) * reach * way + 90 * way ** 2,
        scale: 0.5 + way * 0.8,
        angle: way * 200,
        alpha: time < start ? 0 : 1 - during(time, start + 0.25, start + 0.5),
      };
    });
  });
  return {
    width: 750,
    height: 900,
    seconds: 3,
    layers: [
      layer("glow", kit.glow(400), (time) => ({
        scale: 1.7 * during(time, 0, 0.2),
        alpha: present(time) * 0.9,
      })),
      layer("rays", kit.rays(480), (time) => ({
        scale: 1.5 * during(time, 0.05, 0.25),
        angle: time * 90,
        alpha: present(time),
      })),
      ...sparks,
      layer("gift", kit.icon(name, 300), (time) => ({
        y: 380 * (1 - during(time, 0, 0.2)) - Math.sin(time * 18) * 8 - 500 * during(time, 0.86, 1) ** 2,
        scale: Math.max(0, pop(time, 0.02)),
        angle: Math.sin(time * 12) * 5,
        alpha: 1 - during(time, 0.93, 1),
      })),
    ],
  };
}

/** A coloured band with room for the player's name, over which the picture travels. */
function entrance(name: string): Movie {
  const room = kit.picture(400, 44, "");
  const slide = (time: number) => -760 * (1 - during(time, 0, 0.14)) + 760 * during(time, 0.88, 1) ** 3;
  return {
    width: 700,
    height: 150,
    seconds: 3.5,
    layers: [
      layer("band", kit.ribbon("purple", 620, 84), (time) => ({ x: slide(time), y: 10 })),
      layer("picture", kit.icon(name, 120), (time) => ({
        x: slide(time) - 235,
        y: -Math.abs(Math.sin(time * 16)) * 14,
        angle: Math.sin(time * 16) * 6,
      })),
      ...[-120, 30, 150, 270].map((x, index) =>
        layer("sparkle", sparkle, (time) => {
          const beat = (time * 3 + index * 0.27) % 1;
          return { x: x + slide(time), y: index % 2 ? 44 : -36, scale: 0.5, alpha: Math.sin(beat * Math.PI) };
        }),
      ),
      layer("VipPlayerName", room, (time) => ({ x: slide(time) + 40, y: 4 })),
    ],
  };
}

/** For around an avatar: a ring of pictures that turns, in an endless round. */
function frame(name: string): Movie {
  const count = 10;
  return {
    width: 300,
    height: 300,
    seconds: 4,
    layers: [
      layer("ring", kit.ring("yellow", 262), () => ({})),
      ...Array.from({ length: count }, (_, index) =>
        layer("picture", kit.icon(name, 54), (time) => {
          const turn = ((index + time) / count) * 2 * Math.PI;
          const scale = 0.8 + 0.25 * Math.sin((time * 2 + index / 5) * 2 * Math.PI);
          return { x: Math.sin(turn) * 124, y: -Math.cos(turn) * 124, scale };
        }),
      ),
    ],
  };
}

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

/** Over its text. */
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

const movies = new Map<string, () => Movie>([
  ...named("gift", gift, "castle rocket fireworks crown glowing-star gem-stone milky-way"),
  ...named("entrance", entrance, "rainbow flying-saucer dragon crown"),
  ...named("frame", frame, "crown sparkles"),
  ...[5, 6, 7, 8].map((level) => [`media/vip/upgrade_v${level}`, () => announcement(level)] as const),
  ["media/vip/upgrade_text", glitter],
  ["media/home/challenge_open_tag", contestTag],
]);

function named(kind: string, make: (name: string) => Movie, names: string) {
  return names.split(" ").map((name) => [`animation/${kind}-${name}`, () => make(name)] as const);
}

/** By the path of its file, without ending. */
export function movieAt(path: string): Movie | null {
  return movies.get(path)?.() ?? null;
}
