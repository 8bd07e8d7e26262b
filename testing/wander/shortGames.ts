import { CardType } from "client/Scripts/Service/Constant";
import type { Chance } from "server/chance";
import { ClassicTables, type ClassicTable } from "server/features/classic/table";
import type { World } from "server/world";

const LIKELIHOOD = 0.8;
/** Of its harmless cards, a short game's pile keeps one in so many. */
const KEPT = 5;

/** Gives a function that makes classic games short before they begin, so that a walk sees many of their results. */
export function shortenGames(world: World, chance: Chance): () => void {
  const seen = new WeakSet<ClassicTable>();
  return () => {
    for (const table of world.part(ClassicTables)["entries"].values()) {
      const { state } = table;
      if (seen.has(table) || state.clock || state.isOver) continue;
      seen.add(table);
      if (chance.happens(LIKELIHOOD))
        state.pile = state.pile.filter(({ type, id }) => type === CardType.Diru || id % KEPT === 0);
    }
  };
}
