import { vi } from "vitest";
import type { TestGame } from "testing";

/** How a player can lose sight of a room without losing the connection. Each answers the way back. */
export const absences: [name: string, leave: (game: TestGame) => Promise<() => Promise<void>>][] = [
  [
    "another app",
    async (game) => {
      // As in the native app, the client does not connect anew.
      const { LaunchUtil } = await import("client/Scripts/Loading/LaunchUtil");
      vi.spyOn(LaunchUtil, "onShow").mockResolvedValue();
      // A room has no music to resume.
      game.allowError(/resume bgm failed/);
      game.hide();
      return () => game.show();
    },
  ],
  [
    "a page above the room",
    async (game) => {
      await game.open("Vip");
      return () => game.tap("Vip/back");
    },
  ],
];
