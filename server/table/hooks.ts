import type { kmatch } from "client/Scripts/Service/protobuf";
import type { GameMode } from "server/progress";
import type { World } from "server/world";
import type { Outcome, Seat } from "./rules";

/** What is played, by whom and for what. */
export interface Terms {
  rid: number;
  mode: GameMode;
  matchType: number;
  /** 0 where nothing is at stake. */
  betLevel: number;
  seats: Seat[];
  /** Those who came together, as a team or a room. */
  companies?: number[][];
}

export interface FinishedGame extends Terms {
  /** Milliseconds since the epoch. */
  startedAt: number;
  outcomes: Outcome[];
}

/** How contests, props, clans and histories take part in games: a feature's `tableHooks.ts` exports `tableHooks`. */
export interface TableHooks {
  /** A team wants to be matched; throws a `Refusal` to keep it out. */
  admit?(world: World, team: kmatch.TeamInfo): void;
  started?(world: World, terms: Terms): void;
  /** The rounds that the player has won in the contest that this game belongs to. */
  roundOf?(world: World, terms: Terms, uid: number): number | undefined;
  /** Whether a prop or a privilege gives the player this in the classic game. */
  grants?(world: World, terms: Terms, uid: number, perk: "cardCounter" | "freeReplacement"): boolean;
  /** Changes the outcome before it is paid. It is also called for bots. */
  settling?(world: World, terms: Terms, outcome: Outcome): void;
  ended?(world: World, game: FinishedGame): void;
}

export const hooks = Object.values(
  import.meta.glob<TableHooks>("../features/*/tableHooks.ts", { eager: true, import: "tableHooks" }),
);
