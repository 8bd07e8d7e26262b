import type { World } from "server/world";
import type { Activity } from "./entrant";
import { Programme } from "./programme";
import type { SeasonName } from "./seasons";

const lists = import.meta.glob<Activity[]>("../*/**/activities.ts", { eager: true, import: "activities" });

export const allActivities = Object.values(lists)
  .flat()
  .toSorted((a, b) => a.id - b.id);

/** Before anybody signs in. The calendar of a season with dates must stand at `dateOf` it. */
export function beginSeason(world: World, name: SeasonName): void {
  world.part(Programme).begin(
    name,
    allActivities.filter(({ season }) => season === name),
  );
}
