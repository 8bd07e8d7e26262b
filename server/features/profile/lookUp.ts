import { Refusal } from "server/feature";
import type { World } from "server/world";

/** Numbers below this are short ids. */
const FIRST_UID = 10_000;

/** The uid of whom a request means, by either of his ids. */
export function lookUp(world: World, id: number): number {
  if (id >= FIRST_UID) return id;
  const found = id > 0 && world.players.all().find(({ uid, short_uid }) => uid === id || short_uid === id);
  if (!found) throw new Refusal(500, "用户不存在");
  return found.uid;
}
