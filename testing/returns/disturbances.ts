import { coverScreen, leaveApp, turnPhone } from "../disturb";
import type { TestGame } from "../play";

const HOUR_MS = 3_600_000;

/** What can come between a player and a screen, and changes nothing that it has to show. */
export const disturbances: Record<string, (game: TestGame) => Promise<unknown>> = {
  "a page above it": (game) => coverScreen(game, 3),
  async "a cut"(game) {
    game.cut();
    await game.advance(8000);
    await game.mend();
  },
  "100 s in the background": (game) => leaveApp(game, 100),
  "100 s asleep": (game) => game.sleep(100_000),
  "a turn of the phone": (game) => turnPhone(game, 1),
  async "a setting of the phone's clock"(game) {
    game.setClock({ ahead: 4 * HOUR_MS });
    await game.advance(5000);
  },
};
