/*
 * Sorts match types into overlapping kinds by lists of members, and looks up the names of stakes.
 */
import { MatchType } from "client/Scripts/Service/Constant";
import { BetLevelName } from "client/Scripts/Service/ConstantName";

type Type = MatchType | null;

const { Single, Team, Team3v3, SingleChallenge, Team3v3Challenge, Clan3v3, SingleRoom, TeamRoom } = MatchType;

/**
 * Gives a test for membership in the listed types. Null, which stands for no team, is in none of
 * them.
 */
function oneOf(...types: MatchType[]) {
  return (matchType: Type): boolean => matchType !== null && types.includes(matchType);
}

/** Predicates on a match type. */
export const TeamHelper = {
  /** Two against two. The store's `isTeam` means every kind of team. */
  isTeam: oneOf(TeamRoom, Team),
  is2v2: oneOf(TeamRoom, Team),
  is3v3: oneOf(Team3v3, Team3v3Challenge, Clan3v3),
  isRoom: oneOf(SingleRoom, TeamRoom),
  isChallenge: oneOf(SingleChallenge, Team3v3Challenge, Clan3v3),
  isMatch: oneOf(Single, Team, Team3v3, SingleChallenge, Team3v3Challenge, Clan3v3),
  isIntergralGame: oneOf(Clan3v3),
  // Undefined for a level outside the table.
  getRateName: (betLevel: number): string | undefined => BetLevelName[betLevel],
};
