/*
 * Draws the default table skin and the table picture.
 */
import * as kit from "tools/art/kit";
import font_left_card from "./Data/tableSkin/font_left_card.json";
import font_player_card from "./Data/tableSkin/font_player_card.json";

/**
 * The kit returns short names; the export adds the folder "Texture/DefaultScene/" to each.
 */
const table = kit.tableSkin(
  { cloth: "green", buttons: "orange", cards: "red" },
  { font_left_card, font_player_card },
);

export default {
  /** The table that every player has. */
  ...Object.fromEntries(Object.entries(table).map(([name, one]) => [`Texture/DefaultScene/${name}`, one])),
  "Texture/table": kit.table(),
} satisfies kit.Art;
