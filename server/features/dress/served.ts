/*
 * Makes two tables from the design lists, one of pictures and one of movies, under the names that
 * the catalogue's paths refer to. The pictures are drawn as soon as the module loads. A movie's
 * entry is a function instead, so the movie is built only when that is called.
 */
import type { ServedPictures } from "server/content/drawings";
import type { ServedMovies } from "server/content/movies";
import { bubbleCorner, shownBubble, wornBubble } from "./art/bubbles";
import { shownCountdown } from "./art/countdowns";
import { entranceBanner, liveEntrance, shownEntrance } from "./art/entrances";
import { liveFrame, shownFrame, wornFrame } from "./art/frames";
import { scenePreview, shownScene } from "./art/scenes";
import { liveTitle, shownTitle } from "./art/titles";
import { bubbles, countdowns, entrances, frames, scenes, titles, type Design } from "./designs";

/**
 * Id 3004 with `-worn.png` becomes the key `dress/3004-worn.png`. The kinds share endings such as
 * `.png` and end up in one table, so they stay apart only by their ids; of two equal keys the
 * later would replace the earlier.
 */
function each<Kind extends Design, File>(designs: Kind[], ending: string, make: (design: Kind) => File) {
  return Object.fromEntries(designs.map((design) => [`dress/${design.id}${ending}`, make(design)]));
}

export const pictures: ServedPictures = {
  ...each(frames, ".png", shownFrame),
  ...each(frames, "-worn.png", wornFrame),
  ...each(titles, ".png", shownTitle),
  ...each(scenes, ".png", shownScene),
  ...each(scenes, "-preview.png", scenePreview),
  ...each(bubbles, ".png", shownBubble),
  ...each(bubbles, "-worn.png", wornBubble),
  ...each(entrances, ".png", shownEntrance),
  ...each(countdowns, ".png", shownCountdown),
};

/**
 * The top corner of a bubble shows the mark at 56 and the bottom one the trim at 40.
 */
export const movies: ServedMovies = {
  ...each(frames, "-alive", (frame) => () => liveFrame(frame)),
  ...each(titles, "-alive", (title) => () => liveTitle(title)),
  ...each(bubbles, "-top", (bubble) => () => bubbleCorner(bubble.mark, 56)),
  ...each(bubbles, "-bottom", (bubble) => () => bubbleCorner(bubble.trim, 40)),
  ...each(entrances, "-alive", (entrance) => () => liveEntrance(entrance)),
  ...each(entrances, "-banner", (entrance) => () => entranceBanner(entrance)),
};
