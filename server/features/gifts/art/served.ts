/*
 * Makes the pictures of the gifts and, for those with a `show`, a three-second movie. `ways` holds
 * the kinds of motion; each gives the place of the gift and of sixteen small icons at a moment,
 * which `giftMovie` turns into layers. The loop at the end runs on import and fills both exported
 * tables from the designs.
 */
import type { ServedPictures } from "server/content/drawings";
import type { ServedMovies } from "server/content/movies";
import type { Layer, Movie, Place } from "tools/animation/movie";
import { during, layer, pop, present, wave } from "tools/animation/timing";
import * as kit from "tools/art/kit";
import { gifts, type GiftDesign } from "../designs";

const { at, icon, stack } = kit;

type Way = NonNullable<GiftDesign["show"]>[0];

/** The gift comes up, rocks a while and leaves upwards. */
function rise(time: number): Place {
  // Times are fractions of the movie, so the gift is up after 0.2, or 0.6 seconds. The square
  // makes the exit gather speed: halfway through it, at 0.93, just 125 of the 500 are covered.
  return {
    y: 380 * (1 - during(time, 0, 0.2)) - wave(time, 3) * 8 - 500 * during(time, 0.86, 1) ** 2,
    scale: Math.max(0, pop(time, 0.02)),
    angle: wave(time, 2) * 5,
    alpha: 1 - during(time, 0.93, 1),
  };
}

/** It races in from the lower right, lingers in the middle and races on. */
function cross(time: number): Place {
  // `way` runs from 1 through 0 to -1, which carries the gift from one corner across the middle to
  // the opposite one. The cube makes it leave slowly at first.
  const way = 1 - during(time, 0, 0.25) - during(time, 0.78, 1) ** 3;
  return { x: way * 620, y: way * 260 + wave(time, 9) * 5 };
}

/** Where the gift is, and where each of the small things about it. */
const ways: Record<Way, { gift(time: number): Place; trim(time: number, index: number): Place }> = {
  burst: {
    gift: rise,
    trim(time, index) {
      // The pieces set off in five groups, 0.1 apart. Piece 7 starts at 0.32 and flies 290 far.
      const start = 0.12 + (index % 5) * 0.1;
      const way = during(time, start, start + 0.4);
      const reach = (230 + (index % 3) * 60) * way;
      // Before its start a piece must be hidden, or it would wait in full view at the centre.
      const alpha = time < start ? 0 : 1 - during(time, start + 0.25, start + 0.5);
      // A turn of 2.4 radians, about 137.5 degrees, from piece to piece spreads them around the
      // gift. The squared term lets them sink as they fly.
      const [x, y] = [Math.cos(index * 2.4) * reach, Math.sin(index * 2.4) * reach + 90 * way ** 2];
      return { x, y, scale: 0.5 + way * 0.8, angle: way * 200, alpha };
    },
  },
  rain: {
    gift: rise,
    trim(time, index) {
      // Each piece falls again and again, shifted by its index. Piece 5 at time 0.5 gives 2.55, so
      // it is 0.55 of the way down, at y 45. The sine in `alpha` is zero at both ends and hides
      // the jump back to the top.
      const fall = (time * 1.4 + index * 0.37) % 1;
      const x = ((index * 163) % 680) - 340 + wave(fall) * 24;
      return {
        x,
        y: fall * 900 - 450,
        scale: 0.6 + (index % 3) * 0.25,
        angle: wave(fall) * 30,
        alpha: present(time) * Math.sin(fall * Math.PI),
      };
    },
  },
  flight: {
    gift: cross,
    trim(time, index) {
      // The divisor matches the sixteen trim layers in `giftMovie`, which spaces the pieces evenly
      // along the trail.
      const age = (time * 4 + index / 16) % 1;
      const { x = 0, y = 0 } = cross(time);
      // The offsets point to the lower right, behind a gift that moves to the upper left. Pieces
      // drift further back, shrink and fade with age.
      return {
        x: x + 110 + age * 260,
        y: y + 80 + age * (40 + (index % 4) * 50),
        scale: 1.2 - age * 0.7,
        alpha: (1 - age) * present(time),
      };
    },
  },
};

function giftMovie(mark: string, way: Way, trim: string): Movie {
  const small = icon(trim, 68);
  // The rocket points to the right; everything that flies here goes left.
  const gift = mark === "rocket" ? kit.mirrored(icon(mark, 300)) : icon(mark, 300);
  const layers: Layer[] = [
    layer("glow", kit.glow(400), (time) => ({
      scale: 1.7 * during(time, 0, 0.2),
      alpha: present(time) * 0.9,
    })),
    layer("rays", kit.rays(480), (time) => ({
      scale: 1.5 * during(time, 0.05, 0.25),
      angle: time * 90,
      alpha: present(time),
    })),
    ...Array.from({ length: 16 }, (_, index) => layer("trim", small, (time) => ways[way].trim(time, index))),
    layer("gift", gift, ways[way].gift),
  ];
  // The paths above are written for this size: rain falls through 900, from -450 to 450.
  return { width: 750, height: 900, seconds: 3, layers };
}

function shownGift({ mark, show }: GiftDesign): kit.Picture {
  // The room gives all gift pictures one size; a gift with a show is drawn smaller to leave space
  // for the twinkles.
  const gift = stack(kit.room(200, 200), icon(mark, show ? 164 : 176));
  return show
    ? stack(gift, at(70, -68, kit.twinkle(48, "#ffd93b")), at(-76, 60, kit.twinkle(32, "#ffd93b")))
    : gift;
}

function notice({ mark }: GiftDesign, text: string): kit.Picture {
  return stack(
    kit.panel("purple", 702, 110, 36),
    at(-270, -3, icon(mark, 84)),
    at(40, -3, kit.words(text, 38)),
  );
}

export const pictures: ServedPictures = {};
export const movies: ServedMovies = {};

for (const gift of gifts) {
  const { id, mark, show } = gift;
  pictures[`gift/${id}.png`] = shownGift(gift);
  if (gift.notice) pictures[`gift/${id}-notice.png`] = notice(gift, gift.notice);
  // Stored as a function, so no movie is built until somebody calls for it. The key uses the mark
  // and not the id, so two gifts with a show need different marks.
  if (show) movies[`animation/gift-${mark}`] = () => giftMovie(mark, ...show);
}
