/*
 * Turns the lists of dress designs into catalogue entries, with one section for each list. An item
 * starts from what all designs share and adds the fields of its kind, many of them paths made from
 * the design's id. The endings in these paths have to agree with the names under which pictures,
 * movies and skeletons are served, so change them together.
 */
import { designed, section, type Entries } from "server/features/config/items";
import { bubbles, countdowns, entrances, frames, scenes, titles, type Design } from "./designs";

/**
 * Id 3004 with `-alive.json` gives `/files/dress/3004-alive.json`, for the movie with the key
 * `dress/3004-alive`.
 */
const file = (id: number, ending: string) => `/files/dress/${id}${ending}`;
const dress = (design: Design) => designed(design, `dress/${design.id}`);

/**
 * The weight of a frame records its place in the list, from the length of the list for the first
 * down to 1 for the last. A frame that is not alive gets an empty `svga`, so its entry names no
 * movie.
 */
export const entries: Entries = {
  avatar_box: section(
    frames.map((frame, index) => ({
      ...dress(frame),
      weight: frames.length - index,
      fragment: frame.fragments,
      effect_pic: file(frame.id, "-worn.png"),
      svga: frame.isAlive ? file(frame.id, "-alive.json") : "",
    })),
  ),
  title: section(titles.map((title) => ({ ...dress(title), svga: file(title.id, "-alive.json") }))),
  scenes: section(
    scenes.map((scene) => ({
      ...dress(scene),
      name_en: scene.folder,
      fragment: scene.fragments,
      preview_pic: file(scene.id, "-preview.png"),
      zip: `/files/skin/${scene.folder}.zip`,
    })),
  ),
  chat_bubble: section(
    bubbles.map((bubble) => ({
      ...dress(bubble),
      extra: {
        bg: file(bubble.id, "-worn.png"),
        top_right: file(bubble.id, "-top.json"),
        bottom_left: file(bubble.id, "-bottom.json"),
        text_color: bubble.letters,
        ext_text_color: bubble.letters,
      },
    })),
  ),
  party_entrance_effect: section(
    entrances.map((entrance) => ({
      ...dress(entrance),
      svga: file(entrance.id, "-alive.json"),
      extra: { svga: file(entrance.id, "-banner.json") },
    })),
  ),
  countdown_effect: section(
    countdowns.map((countdown) => ({
      ...dress(countdown),
      extra: {
        spine_image_url: file(countdown.id, "-ring.png"),
        spine_skeleton_url: file(countdown.id, "-ring.json"),
        spine_atlas_url: file(countdown.id, "-ring.atlas"),
      },
    })),
  ),
};
