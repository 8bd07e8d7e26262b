import { coverScreen } from "../coverScreen";
import type { TestGame } from "../play";

/** What can come between a player and a screen, and changes nothing that it has to show. */
export const disturbances: Record<string, (game: TestGame) => Promise<unknown>> = {
  "a page above it": (game) => coverScreen(game, 3000),
  async "a cut"(game) {
    game.cut();
    await game.advance(8000);
    await game.mend();
  },
  async "100 s in the background"(game) {
    game.hide();
    await game.advance(100_000);
    await game.show();
  },
  async "a turn of the phone"(game) {
    await game.turn([667, 375]);
    await game.advance(1000);
    await game.turn([375, 667]);
  },
};
