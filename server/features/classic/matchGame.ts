/*
 * Describes the classic game to the match service: which match types it serves, how each splits
 * its players into sides, and how its tables are kept and opened.
 */
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import type { MatchGame } from "server/table/matchGame";
import { ClassicTables, openTable } from "./table";

/**
 * Sides times players gives the seats: five when alone, six in pairs or in threes.
 */
const [alone, inPairs, inThrees] = [
  { sides: 5, players: 1 },
  { sides: 3, players: 2 },
  { sides: 2, players: 3 },
];

export const matchGame: MatchGame = {
  gameType: GamePlayType.Diru,
  mode: "classic",
  lineups: {
    [MatchType.Single]: alone,
    [MatchType.Champion]: alone,
    [MatchType.SingleChallenge]: alone,
    [MatchType.SingleRoom]: alone,
    [MatchType.Team]: inPairs,
    [MatchType.TeamRoom]: inPairs,
    [MatchType.Team3v3]: inThrees,
    [MatchType.Team3v3Challenge]: inThrees,
    [MatchType.Clan3v3]: inThrees,
  },
  tables: ClassicTables,
  open: openTable,
};
