/*
 * Finds the catalogue entry of a ring or a piece of dress, game cards included, by its id alone,
 * and gives undefined when no section holds it.
 */
import type { Goods } from "client/Scripts/Store/config/ConfigInfo";
import { catalogue } from "server/features/config/catalogue";

export function dressOrRing(id: number): Goods | undefined {
  const { ring, avatar_box, scenes, title, chat_bubble, party_entrance_effect, countdown_effect, game_card } =
    catalogue;
  const sections = [
    ring,
    avatar_box,
    scenes,
    title,
    chat_bubble,
    party_entrance_effect,
    countdown_effect,
    game_card,
  ];
  // The first section with the id wins, so the order above would decide between two.
  return sections.find((section) => id in section)?.[id];
}
