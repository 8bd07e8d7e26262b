/*
 * Turns each ring design into the catalogue entry that the client reads, with file paths built
 * from the id. One charm number serves as both charm and care_value, and a stone colour without a
 * lining, such as blue, gets an empty box colour.
 */
import { designed, section, type Entries } from "server/features/config/items";
import { rings } from "./designs";

/** The lining of the box, by the colour of the stone. */
const linings: Record<string, string> = {
  pink: "#ffd8e4",
  red: "#ffc9c0",
  yellow: "#cdbcf5",
  purple: "#e6d6ff",
  green: "#d3efb8",
  orange: "#ffe6ad",
};

export const entries: Entries = {
  ring: section(
    rings.map((ring) => ({
      ...designed(ring, `ring/${ring.id}`),
      svga: `/files/ring/${ring.id}-alive.json`,
      charm: ring.charm,
      care_value: ring.charm,
      desc_1: ring.texts[0],
      desc_2: ring.texts[1],
      ring_box_color: linings[ring.look[1]] ?? "",
      is_single_ring: !!ring.isSingle,
      is_top: !!ring.isTop,
    })),
  ),
};
