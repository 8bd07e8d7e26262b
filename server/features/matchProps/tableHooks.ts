/*
 * Brings the chosen cards into a game: started pays with them and notes them as spent, and
 * settling changes experience and coins by that note. By then the cards have left the backpack and
 * the choice may be different, so only the note tells what counts.
 */
import { CARD_RECORDERS } from "client/Scripts/Service/GameConfig";
import { canPay, goods, pay } from "server/economy";
import type { TableHooks, Terms } from "server/table/hooks";
import type { World } from "server/world";
import { Choices, COIN_BOOST, COIN_SHIELD, DOUBLE_XP, usableAt } from "./routes";

/** What the coins that are won, and those that are lost, are multiplied by. */
const [BOOSTED, SHIELDED] = [1.2, 0.5];

export const tableHooks: TableHooks = {
  // Looks at what is owned now, so a player's last recorder counts only until started has paid it.
  grants: (world, terms, uid, perk) =>
    perk === "cardCounter" && propsFor(world, terms, uid).some((id) => id === CARD_RECORDERS[terms.betLevel]),

  started(world, terms) {
    for (const { uid } of terms.seats) {
      const spent = propsFor(world, terms, uid);
      pay(world, uid, ...spent.map((id) => goods.propCard(id)));
      // Overwritten even with an empty list, or the cards of the previous game would count again.
      world.part(Choices).of(uid).spent = spent;
    }
  },

  settling(world, _, outcome) {
    const { spent } = world.part(Choices).of(outcome.uid);
    if (spent.includes(DOUBLE_XP)) outcome.xp *= 2;
    // A win of 100 becomes 120 with the boost; a loss of 100 becomes 50 with the shield. Deserters
    // keep their coins unchanged, though doubled experience still applies.
    const [card, factor] = outcome.coin > 0 ? [COIN_BOOST, BOOSTED] : [COIN_SHIELD, SHIELDED];
    if (spent.includes(card) && !outcome.isDeserter) outcome.coin = Math.round(outcome.coin * factor);
  },
};

/** Those that the player has chosen, owns, and can use in this game. */
function propsFor(world: World, { mode, betLevel }: Terms, uid: number): number[] {
  if (mode !== "classic" || !betLevel) return [];
  const { chosen } = world.part(Choices).of(uid);
  return usableAt(betLevel).filter((id) => chosen.has(id) && canPay(world, uid, goods.propCard(id)));
}
