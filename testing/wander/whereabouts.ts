import { kmatch } from "client/Scripts/Service/protobuf";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import { Games } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { coverScreen } from "../coverScreen";
import type { TestGame } from "../play";

const LOBBIES: UIName[] = ["Match", "Room", "ChallengeAlert"];

/** Where the server has the player; ids are 0 for nowhere. */
function placeOf({ world, uid }: TestGame) {
  const { game_info, party_info, match_info } = world.whereabouts(uid);
  const [team, room] = [world.part(Teams).of(uid), world.part(Rooms).of(uid)];
  return {
    /** A card table, also while it shows the results. */
    table: game_info.rid,
    isPlayingCards: !!world.part(Games).tableOf(uid)?.isPlaying(uid),
    party: party_info.rid,
    isPlayingInParty: !!room?.isPlaying(uid),
    team: team?.tid ?? 0,
    /** Each kind of search that is on. */
    searches: {
      team: team?.teamState === kmatch.TeamState.Matching,
      party: !!room?.startMatchTime && !!party_info.in_game,
      alone: !!match_info,
    },
  };
}

export function isSearching(game: TestGame): boolean {
  return Object.values(placeOf(game).searches).some(Boolean);
}

export function isPlaying(game: TestGame): boolean {
  const { isPlayingCards, isPlayingInParty } = placeOf(game);
  return isPlayingCards || isPlayingInParty;
}

/**
 * Where the screen does not show what the server says of the player, and has no way there. For a team's lobby see
 * `hasWayToLobby`.
 */
export function misplacements(game: TestGame): string[] {
  const { table, isPlayingCards, party, isPlayingInParty, searches } = placeOf(game);
  const isOpen = (name: UIName) => !!game.services.uiManager.getUI(name);
  const isAtHome = game.scene === "Home";
  const games = [isPlayingCards, isPlayingInParty, ...Object.values(searches)].filter(Boolean);
  const faults: Record<string, boolean> = {
    "the player is in two games, or searches for a second one": games.length > 1,
    "an older game's results cover the running one": isPlayingCards && game.shows("GameOver"),
    "a game runs without its table": isAtHome && table > 0,
    "the party has neither page nor bubble":
      isAtHome && party > 0 && !isOpen("Party") && !game.shows("PartyHangUp"),
    "a search goes on without a page to cancel it": isAtHome && searches.alone && !isOpen("VEzevMatch"),
  };
  return Object.keys(faults).filter((fault) => faults[fault]);
}

/** Who looks for mates on the home page comes back to the lobby from the next page that they open there. */
export async function hasWayToLobby(game: TestGame): Promise<boolean> {
  const { uiManager } = game.services;
  const hasLobby = () => LOBBIES.some((name) => uiManager.getUI(name));
  if (!placeOf(game).team || game.top !== "TabRoot" || hasLobby()) return true;
  await coverScreen(game, 1000);
  return hasLobby();
}
