import type { Node } from "engine";

/** What the room's page lends to the game that is played in it. */
export const roomPage = {
  /** The message area, while there is a page. */
  $msgNode: null as Node | null,
};
