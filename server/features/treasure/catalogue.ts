/*
 * Lists the team boxes for the configuration, with the closed picture for the store and the open
 * one on top.
 */
import type { Entries } from "server/features/config/items";
import { boxPicture, chancesOf, teamBoxes } from "./boxes";

export const entries: Entries = {
  team: {
    treasure_box: teamBoxes.map((box) => ({
      box_type: box.id,
      name: box.name,
      price: box.price,
      store_image: boxPicture(box, "closed"),
      top_image: boxPicture(box, "open"),
      rewards: chancesOf(box),
    })),
  },
};
