import { kmatch } from "client/Scripts/Service/protobuf";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import { ClassicTables } from "server/features/classic/table";
import { CatTables } from "server/features/duverIzu/table";
import { Games } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { TableGame } from "server/features/party/tableGame";
import { coverScreen } from "../disturb";
import type { TestGame } from "../play";

const LOBBIES: readonly UIName[] = ["Match", "Room", "ChallengeAlert"];
/** The views of the places where a player can be. */
export const PLACES: readonly string[] = [...LOBBIES, "Party", "VEzevMatch"];

/** Where the server has the player; ids are 0 for nowhere. */
function standingOf({ world, uid }: TestGame) {
  const { game_info, party_info, match_info } = world.whereabouts(uid);
  const [team, room] = [world.part(Teams).of(uid), world.part(Rooms).of(uid)];
  return {
    /** A card table, also while it shows the results. */
    table: game_info.rid,
    isPlayingCards: !!world.part(Games).tableOf(uid)?.isPlaying(uid),
    party: party_info.rid,
    isPlayingInParty: !!room?.isPlaying(uid),
    /** In the lobby of a party room's next game. */
    isInPartyLobby: !!party_info.in_game && !room?.isGaming,
    team: team?.tid ?? 0,
    isGuest: !!team && team.owner !== uid,
    /** Each kind of search that is on. */
    searches: {
      team: team?.teamState === kmatch.TeamState.Matching,
      party: !!room?.startMatchTime && !!party_info.in_game,
      alone: !!match_info,
    },
  };
}

/** The party games that the player has seen on screen. */
const attended = new WeakSet<object>();

function partyGameOf({ world, uid }: TestGame) {
  const room = world.part(Rooms).of(uid);
  return room?.isPlaying(uid) ? room.part(TableGame).table : null;
}

/** Whoever has seen his game may turn away at once, so a walk calls this several times a second. */
export function noteAttendance(game: TestGame): void {
  const table = partyGameOf(game);
  if (table && game.services.uiManager.isUIActive("Party")) attended.add(table);
}

/** A party game needs the player, and its page has not come up since it began. */
function isMissingPartyGame(game: TestGame): boolean {
  noteAttendance(game);
  const table = partyGameOf(game);
  return !!table && !attended.has(table);
}

/** Waits for the room's next game, and could do something else meanwhile. */
export function isInPartyLobby(game: TestGame): boolean {
  return standingOf(game).isInPartyLobby;
}

export function isSearching(game: TestGame): boolean {
  return Object.values(standingOf(game).searches).some(Boolean);
}

/** Every card game that needs the player, also one that the server's answers do not name any more. */
function cardGamesOf({ world, uid }: TestGame) {
  const tables = [
    ...world.part(ClassicTables)["entries"].values(),
    ...world.part(CatTables)["entries"].values(),
  ];
  return tables.filter((table) => table.isPlaying(uid));
}

/** For others: until a search ends, in a friend's team, or in the lobby of a party game. */
export function isWaiting(game: TestGame): boolean {
  const { isGuest, isInPartyLobby } = standingOf(game);
  return isSearching(game) || isGuest || isInPartyLobby;
}

/** Knocked out, or at the results. */
export function hasPlayed(game: TestGame): boolean {
  const { table, isPlayingCards } = standingOf(game);
  return table > 0 && !isPlayingCards;
}

export function isPlaying(game: TestGame): boolean {
  const { isPlayingCards, isPlayingInParty } = standingOf(game);
  return isPlayingCards || isPlayingInParty;
}

/** By a message that is no notice. The player himself opens what else lies above a page. */
function isCovered({ services }: TestGame, page: UIName): boolean {
  const { top, page: shown } = services.uiManager["stack"];
  return shown?.name === page && !!top?.isMessage && top.name !== "Confirm";
}

/**
 * Where the screen does not show what the server says of the player, and has no way there. For a team's lobby see
 * `hasWayToLobby`.
 */
export function misplacements(game: TestGame): string[] {
  const { table, isPlayingCards, party, isPlayingInParty, searches } = standingOf(game);
  const isOpen = (name: UIName) => !!game.services.uiManager.getUI(name);
  const isAtHome = game.scene === "Home";
  const cardGames = cardGamesOf(game);
  const games = [...cardGames, isPlayingInParty, ...Object.values(searches)].filter(Boolean);
  const faults: Record<string, boolean> = {
    "the player is in two games, or searches for a second one": games.length > 1,
    "a game waits for the player, who is not led to its table": cardGames.some((table) =>
      table["awaited"].has(game.uid),
    ),
    "a party game is played without the player, who is not led to its page": isMissingPartyGame(game),
    "something that could wait covers the party game": isPlayingInParty && isCovered(game, "Party"),
    "an older game's results cover the running one": isPlayingCards && game.shows("GameOver"),
    "a game runs without its table": isAtHome && table > 0,
    "there is no home page to go back to": isAtHome && !game.isChangingScene && !isOpen("TabRoot"),
    "the party has neither page nor bubble":
      isAtHome && party > 0 && !isOpen("Party") && !game.shows("PartyHangUp"),
    "a search goes on without a page to cancel it": isAtHome && searches.alone && !isOpen("VEzevMatch"),
  };
  return Object.keys(faults).filter((fault) => faults[fault]);
}

/** Whoever looks for mates on the home page comes back to the lobby from the next page that he opens there. */
export function isAwayFromLobby(game: TestGame): boolean {
  const hasLobby = LOBBIES.some((name) => game.services.uiManager.getUI(name));
  return standingOf(game).team > 0 && game.top === "TabRoot" && !hasLobby;
}

export async function hasWayToLobby(game: TestGame): Promise<boolean> {
  if (isAwayFromLobby(game)) await coverScreen(game, 1);
  return !isAwayFromLobby(game);
}
