import type { TestGame } from "./play";

const SOMEBODY = 40_000_001;

/** Opens a page over whatever is on screen, as a tap on a player's gifts does, and closes it after so many milliseconds. */
export async function coverScreen(game: TestGame, ms: number): Promise<void> {
  const opening = game.services.uiManager.open("GiftRankAlert", { uid: SOMEBODY, tab: 1 });
  // Where the network is gone it does not open.
  const page = await game.finish(opening).catch(() => null);
  await game.advance(ms);
  page?.close();
  await game.settle();
}
