import type { Game } from "testing";

/** Fills the first empty position of the shelf that is shown. */
export async function choose(game: Game, option: string): Promise<void> {
  await game.tap("slots/slot/empty", { nth: 0 });
  await game.tap(option, { in: "options" });
  await game.tap("确认选择");
}
