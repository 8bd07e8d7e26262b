import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import type { GameMode } from "server/progress";
import type { Outcome } from "server/table/rules";
import type { World } from "server/world";
import { News } from "./news";

const names: Record<GameMode, string> = {
  classic: DisplayNames.Diru,
  duverIzu: DisplayNames.Angry,
  diziVive: DisplayNames.DiziVive,
  rodUro: DisplayNames.RodUro,
};

/** For a player whose game has ended while he was cut off or after he had left it, and whose table is gone by now. */
export function tellMissedResult(world: World, uid: number, mode: GameMode, outcome: Outcome): void {
  const place = world.whereabouts(uid);
  const settled = () => (place.missed_results = place.missed_results?.filter((one) => one !== result));
  const result = {
    news_id: world.part(News).keep(uid, { settled }),
    game_name: names[mode],
    rank: outcome.rank,
    coin: outcome.isPoints ? 0 : outcome.coin,
  };
  place.missed_results = [...(place.missed_results ?? []), result];
}
