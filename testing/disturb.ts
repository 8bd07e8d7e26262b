import type { TestGame } from "./play";

const SOMEBODY = 40_000_001;
type Size = readonly [width: number, height: number];
const [UPRIGHT, LYING]: Size[] = [
  [375, 667],
  [667, 375],
];

/** Opens a page over whatever is on screen, as a tap on a player's gifts does, and closes it after a while. */
export async function coverScreen(game: TestGame, seconds: number): Promise<void> {
  const opening = game.services.uiManager.open("GiftRankAlert", { uid: SOMEBODY, tab: 1 });
  // Where the network is gone it does not open.
  const page = await game.finish(opening).catch(() => null);
  await game.advance(seconds * 1000);
  page?.close();
  await game.settle();
}

export async function leaveApp(game: TestGame, seconds: number): Promise<void> {
  game.hide();
  await game.advance(seconds * 1000);
  await game.show();
}

/** To another shape of the screen, and back again. */
export async function turnPhone(game: TestGame, seconds: number, screen = LYING!): Promise<void> {
  await game.turn(screen);
  await game.advance(seconds * 1000);
  await game.turn(UPRIGHT!);
}
