import type { TableHooks } from "server/table/hooks";
import { Histories } from "./histories";

export const tableHooks: TableHooks = {
  ended(world, game) {
    // What is played inside party rooms stays there.
    if (game.mode === "classic" || game.mode === "duverIzu") world.part(Histories).add(game);
  },
};
