import { Clans } from "server/features/clans/clans";
import type { World } from "server/world";

/** The editors allow eight Chinese letters, for a player and for a clan. */
const LONGEST_NAME = 8;
const PADDING = "的超级无敌长名字";

const fortune = { coin: 987_654_321, diamond: 876_543_210, team_coin: 765_432_109, charm: 98_765_432 };

/** Gives every player and clan the longest name allowed, and every player the numbers that take most room. */
export function lengthenNames(world: World): void {
  world.players.changeAll(({ nickname }) => ({ nickname: lengthened(nickname), ...fortune }));
  for (const { charter } of world.part(Clans).all()) charter.name = lengthened(charter.name);
}

function lengthened(name: string): string {
  return (name.replace(/\w/g, "") + PADDING).slice(0, LONGEST_NAME);
}
