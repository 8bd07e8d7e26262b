/*
 * Throws a refusal unless the player holds the privilege, so callers can simply carry on
 * afterwards.
 */
import { holdsPrivilege, type PrivilegeId } from "client/Scripts/Service/Constant";
import { Refusal } from "server/feature";
import type { Player } from "server/players";

export function checkPrivilege(player: Player, id: PrivilegeId): void {
  if (!holdsPrivilege(id, player)) throw new Refusal(500, "该权益尚未激活");
}
