import { DiamondGoodsId } from "client/Scripts/Service/Constant";
import { Visits } from "server/visits";
import type { World } from "server/world";

/** The player comes back on each of so many further days. */
export function comeBack(world: World, uid: number, days: number): void {
  for (let day = 0; day < days; day++) {
    world.calendar.endDay();
    world.part(Visits).note(uid);
  }
}

/** As if the player had won so many games, with these friends on their side. */
export function winGames(world: World, uid: number, count: number, mates: number[] = []): void {
  const game = {
    mode: "classic",
    matchType: mates.length ? 2 : 1,
    betLevel: 1,
    won: true,
    rank: 1,
    coins: 0,
  } as const;
  for (let played = 0; played < count; played++)
    world.report(uid, "played", { ...game, mates, companions: mates, opponents: [] });
}

/** As if the player had bought diamonds for so much. */
export function recharge(world: World, uid: number, yuan: number): void {
  world.report(uid, "paid", { goodsId: DiamondGoodsId.Diamond60, yuan });
}
