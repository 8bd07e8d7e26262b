import type { Member } from "client/activities/Activity/testing";
import { Programme } from "server/features/activities/programme";
import { Grid } from "server/features/flipGrids/grid";
import type { Game } from "testing";

/** `finale` is a moment at which it can be taken. */
export const grids: (Member & { finale: string })[] = [
  { bundle: "ActMidAutumn", id: 32, season: "national", finale: "2025-10-06T00:00" },
  { bundle: "ActChristmas", id: 46, season: "newYear", finale: "2025-12-25T00:00" },
];

/** So many cells are open, and the player has one more chance. */
export function openCells({ world, uid }: Game, count: number): void {
  const grid = world.part(Programme).find(uid, Grid)!;
  grid.chances.add(count + 1, "测试");
  for (let opened = 0; opened < count; opened++) grid.flip();
}
