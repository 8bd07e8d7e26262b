/*
 * Turns the list of faces into the emoji section, giving each an id one above its index and three
 * spine files that share one path.
 */
import { item, section, type Entries } from "server/features/config/items";
import { faces } from "./faces";

export const entries: Entries = {
  emoji: section(
    faces.map(([name, picture], index) => {
      const file = `/files/face/${picture}`;
      return item(index + 1, name, picture, {
        spine: { json: `${file}.json`, atlas: `${file}.atlas`, img: `${file}.png` },
      });
    }),
  ),
};
