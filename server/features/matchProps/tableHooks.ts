import { CARD_RECORDERS } from "client/Scripts/Service/GameConfig";
import { canPay, goods, pay } from "server/economy";
import type { TableHooks, Terms } from "server/table/hooks";
import type { World } from "server/world";
import { Choices, DOUBLE_XP } from "./routes";

export const tableHooks: TableHooks = {
  grants: (world, terms, uid, perk) =>
    perk === "cardCounter" && propsFor(world, terms, uid).some((id) => id === CARD_RECORDERS[terms.betLevel]),

  started(world, terms) {
    for (const { uid } of terms.seats) {
      const spent = propsFor(world, terms, uid);
      pay(world, uid, ...spent.map((id) => goods.propCard(id)));
      world.part(Choices).of(uid).spent = spent;
    }
  },

  settling(world, _, outcome) {
    if (world.part(Choices).of(outcome.uid).spent.includes(DOUBLE_XP)) outcome.xp *= 2;
  },
};

/** Those that the player has chosen, owns, and can use in this game. */
function propsFor(world: World, { mode, betLevel }: Terms, uid: number): number[] {
  if (mode !== "classic" || !betLevel) return [];
  const { chosen } = world.part(Choices).of(uid);
  const usable = [DOUBLE_XP, CARD_RECORDERS[betLevel] ?? 0];
  return usable.filter((id) => chosen.has(id) && canPay(world, uid, goods.propCard(id)));
}
