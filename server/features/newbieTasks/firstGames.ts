import { MatchType } from "client/Scripts/Service/Constant";
import { PerPlayer } from "server/perPlayer";
import type { Deeds } from "server/progress";

class Games {
  singleWins = 0;
  hasPractised = false;
  private readonly counts = new Map<MatchType, number>();

  count(matchType: MatchType): number {
    return this.counts.get(matchType) ?? 0;
  }

  add({ mode, matchType, won }: Deeds["played"]): void {
    if (mode !== "classic") return;
    this.counts.set(matchType, this.count(matchType) + 1);
    if (won && matchType === MatchType.Single) this.singleWins++;
  }
}

/** The classic games that a player has finished, as far as the first tasks ask for them. */
export class FirstGames extends PerPlayer<Games> {
  protected create() {
    return new Games();
  }
}
