import type { MatchType } from "client/Scripts/Service/Constant";
import type { Game } from "testing";

/** Opens a contest's lobby without the first visit's rules, and waits until the track is drawn. */
export async function enterLobby(game: Game, matchType: MatchType): Promise<void> {
  const { StorageStore } = await import("client/Scripts/Store/StorageStore");
  StorageStore.setFirstEnterChallenge(true);
  await game.open("ChallengeAlert", { matchType });
  await game.advance(1500);
}
