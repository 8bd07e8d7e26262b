/*
 * Keeps each player's finished games and whether others may see them.
 */
import { PerPlayer } from "server/perPlayer";
import type { FinishedGame } from "server/table/hooks";

export const MOST_GAMES = 100;

interface History {
  /** The latest first. */
  games: FinishedGame[];
  /** Other players may look at it. */
  isOpen: boolean;
}

export class Histories extends PerPlayer<History> {
  protected create(): History {
    return { games: [], isOpen: true };
  }

  add(game: FinishedGame): void {
    for (const { uid } of game.outcomes) {
      const history = this.of(uid);
      // Every participant gets the same game object; the oldest falls out beyond the limit.
      history.games = [game, ...history.games].slice(0, MOST_GAMES);
    }
  }
}
