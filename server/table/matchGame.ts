import type { GamePlayType } from "client/Scripts/Service/Constant";
import type { GameMode } from "server/progress";
import type { World } from "server/world";
import type { Seating } from "./table";
import type { AnyTable, Tables } from "./tables";

/** How many sides a kind of match has at most, and how many play on each. */
export interface Lineup {
  sides: number;
  players: number;
}

/** A game that is reached by matching or from a custom room: its `matchGame.ts` exports one as `matchGame`. */
export interface MatchGame {
  gameType: GamePlayType;
  mode: GameMode;
  /** By match type; the others are refused. */
  lineups: Readonly<Record<number, Lineup>>;
  /** Where its tables are found. */
  tables: new (world: World) => Tables<AnyTable>;
  /** Sets the table up. The players are told afterwards, and come to it by themselves. */
  open(world: World, seating: Seating): void;
}
