/*
 * Grants the `freeReplacement` perk to holders of the `ShuffleFree` privilege, and no other perk.
 */
import { holdsPrivilege, PrivilegeId } from "client/Scripts/Service/Constant";
import type { TableHooks } from "server/table/hooks";

export const tableHooks: TableHooks = {
  grants: (world, _terms, uid, perk) =>
    perk === "freeReplacement" && holdsPrivilege(PrivilegeId.ShuffleFree, world.players.get(uid)),
};
