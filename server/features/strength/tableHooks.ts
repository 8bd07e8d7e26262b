/*
 * Turns away teams with a member who has no strength left, and takes one point from each person
 * when a classic game starts.
 */
import { GamePlayType } from "client/Scripts/Service/Constant";
import { costsStrength } from "client/Scripts/Service/strength";
import { forfeit, goods } from "server/economy";
import { Refusal } from "server/feature";
import { membersOf } from "server/features/match/teams";
import type { TableHooks } from "server/table/hooks";
import { Refills } from "./stock";

export const tableHooks: TableHooks = {
  admit(world, team) {
    if (!costsStrength(team)) return;
    const tired = membersOf(team).find((uid) => !world.part(Refills).catchUp(uid));
    if (tired) throw new Refusal(500, `${world.players.get(tired).nickname}的体力不足`);
  },
  started(world, terms) {
    if (terms.mode !== "classic" || !costsStrength({ ...terms, gameType: GamePlayType.Diru })) return;
    for (const { uid } of terms.seats.filter(({ isBot }) => !isBot)) {
      // Catching up on a full stock sets its clock to now. Without this the point taken next could
      // be refilled at once from time that passed while the stock was full.
      world.part(Refills).catchUp(uid);
      forfeit(world, uid, goods.strength(1));
    }
  },
};
