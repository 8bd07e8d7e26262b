import type { Game } from "testing";

/** From the home page, past the greeting of a new season. */
export async function enterPass(game: Game): Promise<void> {
  await game.tap("menu/BattlePass");
  await game.tap("进入新周期");
}
