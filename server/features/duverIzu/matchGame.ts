/*
 * Ties the mode to its table code and gives each match type a lineup: five sides of one player, or
 * three sides of two.
 */
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import type { MatchGame } from "server/table/matchGame";
import { CatTables, openTable } from "./table";

const alone = { sides: 5, players: 1 };
const inPairs = { sides: 3, players: 2 };

export const matchGame: MatchGame = {
  gameType: GamePlayType.Angry,
  mode: "duverIzu",
  lineups: {
    [MatchType.Single]: alone,
    [MatchType.SingleRoom]: alone,
    [MatchType.Team]: inPairs,
    [MatchType.TeamRoom]: inPairs,
  },
  tables: CatTables,
  open: openTable,
};
