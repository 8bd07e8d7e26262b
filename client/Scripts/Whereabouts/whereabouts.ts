import { reaction, when } from "mobx";
import { PartyMatchMgr } from "client/Scripts/BundleScripts/Party/PartyMatchMgr";
import { hooks } from "client/Scripts/hooks";
import { Api } from "client/Scripts/Service/Api";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { roomSource } from "client/Scripts/Service/ConstantName";
import { tmproom } from "client/Scripts/Service/protobuf";
import type { GameState } from "client/Scripts/Service/routes/game";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { curScene, isSwitching, presentVisit } from "client/Scripts/Utils/asset/scenes";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { pauseAfter, sleep } from "client/Scripts/Utils/util/time";
import { resendExits } from "client/Scripts/ZozAdaptor/exits";
import { isChangingTeam, isMoving, movesSoFar, noteMove } from "client/Scripts/ZozAdaptor/moves";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { tellMissedResults } from "./missedResults";
import { closePlace, hasLostLobby, openLobby, putOutOfTeam } from "./places";
import { goHomeFor, isTableOf, showTable, type TableGame } from "./table";

// A player can be in a team, search for a game, and play one: at a table or in a party room. The server says so by its
// pushes and by its answer to the question for the state; what it said last stands in the stores. Whatever moves the
// player or closes pages ends with `showWhereabouts`.

/** Milliseconds until the first and between the last questions for a result. A game has ended after so many questions. */
const [FIRST_LOOK, LONGEST_LOOK, LOOKS] = [20_000, 120_000, 9];

/** Milliseconds without a push in which no party game can have ended and the next begun. */
const SHORT_SILENCE = 10_000;

/** A game of the player's that has begun, until the screen shows it. One in a party room has the type `Party`. */
let begun: TableGame | null = null;
/** The player has closed the page of his running party game himself, and is left alone until the next one. */
let hasTurnedAway = false;

// By whomever a party game is started, and whenever the client hears of it: the room's state tells.
reaction(
  () => PartyStore.isPlaying,
  (isPlaying) => {
    hasTurnedAway = false;
    if (isPlaying) void goToGame({ rid: PartyStore.rid, gameType: GamePlayType.Party });
  },
);

ZozEmitter.on(NetStateEvents.ReconnectSuccess, (silentMs) => {
  if (silentMs > SHORT_SILENCE) hasTurnedAway = false;
});

/** The player's game begins: brings him there as soon as the present scene allows it. */
export function goToGame(game: TableGame): Promise<void> {
  noteMove();
  begun = game;
  return showWhereabouts();
}

/** For the room's page, when it opens and when the player closes it. */
export function attendGame(isThere: boolean): void {
  hasTurnedAway = !isThere;
}

/**
 * Brings the screen to where the player is known to be: the running game's table, else the room's game, else the page
 * of his search, else the lobby of his team. Does nothing when it is there already.
 */
export async function showWhereabouts(): Promise<void> {
  const game = begun ?? lostGame();
  if (game && game.gameType !== GamePlayType.Party) await showTable(game);
  else if (game && isAtTable()) return void goHomeFor(game);
  // The home page calls again when it stands.
  else if (curScene !== "Home" || isSwitching() || !uiManager.getUI(UI.TabRoot)) return;
  else if (game) await showRoom(game.rid);
  else if (hasLostSearch()) {
    await uiManager.openWhenFree(UI.VEzevMatch, { roomType: PartyMatchMgr.ins.getMatchType() });
  }
  // A player who is just leaving his team needs no lobby.
  else if (hasLostLobby() && !isChangingTeam()) await openLobby();
  if (begun === game) begun = null;
}

/** The party game that the player plays, where its page has gone without his doing. */
function lostGame(): TableGame | null {
  if (!PartyStore.isPlaying || hasTurnedAway || uiManager.getUI(UI.Party)) return null;
  return { rid: PartyStore.rid, gameType: GamePlayType.Party };
}

/** At a replay, at a friend's game, or on the way there. The tutorial's scripted server knows no rooms. */
function isAtTable(): boolean {
  const visit = presentVisit();
  return !!visit && visit.name !== "Home" && !zozSocket.isMock;
}

/** What lies above the room's page goes, and what can wait comes after the game. */
async function showRoom(rid: number): Promise<void> {
  const source = roomSource[tmproom.RoomType.RodUro];
  if (rid !== PartyStore.rid || !uiManager.getUI(UI.Party))
    await uiManager.openWhenFree(UI.Party, { rid, source });
  uiManager.callTo(UI.Party, endOfGame());
}

function endOfGame(): Promise<void> {
  return when(() => !PartyStore.isPlaying);
}

/** Whether the player searches for a party game and no page could end that. */
function hasLostSearch(): boolean {
  const search = PartyMatchMgr.ins;
  return search.isSelfMatching() && !search.isInRoomMatching() && !uiManager.getUI(UI.VEzevMatch);
}

hooks.viewsClosed.push(showWhereabouts, () => {
  // He is back at his game from another page.
  if (PartyStore.isPlaying && uiManager.isTopUI(UI.Party)) uiManager.cutIn(UI.Party, endOfGame());
});

// ---- what the server says

let start: Promise<unknown> = Promise.resolve();
/** Counts the calls of `followServer`: a newer one takes over from the one before. */
let calls = 0;

/** The start asks for the state by itself. Until it is through, `followServer` waits. */
export function followAfter(wayIn: Promise<unknown>): void {
  start = Promise.allSettled([wayIn]);
}

/**
 * Asks the server where the player is, until it answers, and brings the screen there. Called after a reconnect, a return
 * of the app, and a failed request that may have moved the player all the same.
 */
export async function followServer(): Promise<void> {
  const call = ++calls;
  await start;
  await follow(() => call === calls && zozSocket.usable && !zozSocket.isMock);
}

async function follow(isWanted: () => boolean): Promise<void> {
  for (let attempt = 1; isWanted(); attempt++) {
    const [error, state] = (await resendExits()) ? await askState() : [null, null];
    if (!isWanted()) return;
    if (state && (await adopt(state))) return await showWhereabouts();
    if (error && attempt === 1) uiManager.toast(error.getMessage());
    await sleep(pauseAfter(attempt));
  }
}

/** For a push from a team or room that the player is not known to be in: the answer that let him in may be lost. */
export const findPlayer = noRepeat()(async function (): Promise<void> {
  if (!isMoving()) await followServer();
});

/** The state as the server knows it. If the player has moved while it was on its way, the server is asked again. */
export async function askState(): ReturnType<typeof Api.getUserGameState> {
  for (;;) {
    const moves = movesSoFar();
    const answer = await Api.getUserGameState({ uid: Account.getUid() });
    tellMissedResults(answer[1]?.missed_results);
    if (answer[0] || moves === movesSoFar()) return answer;
  }
}

/** The player has left a game that his mate plays on. He reads how it has ended, wherever he is by then. */
export async function awaitResult(): Promise<void> {
  for (let look = 1; look <= LOOKS; look++) {
    await sleep(pauseAfter(look, FIRST_LOOK, LONGEST_LOOK));
    const [, state] = await askState();
    if (state?.missed_results?.length) return;
  }
}

/** Takes over the state from before this start, and shows the running game, if there is one. */
export async function restore({ team_info, game_info, party_info, match_info }: GameState): Promise<void> {
  PartyMatchMgr.ins.adopt({ party_info, match_info });
  if (party_info?.rid) {
    PartyStore.setPartialRoomInfo({ rid: party_info.rid });
    if (party_info.in_game) begun ??= { rid: party_info.rid, gameType: GamePlayType.Party };
  }
  if (game_info?.rid) begun = { rid: game_info.rid, gameType: game_info.game_type };
  // Without an answer the player starts without the team, and is brought back to it later.
  if (!(await followTeam(team_info?.tid ?? 0))) void followServer();
  await showWhereabouts();
}

/** False when the room or the team could not be fetched. */
async function adopt(state: GameState): Promise<boolean> {
  const { rid = 0, game_type: gameType = 0 } = state.game_info ?? {};
  Account.refreshBalancesSoon();
  // A game that has ended is left to its scene, which may show the result.
  if (rid && !isTableOf(rid)) begun = { rid, gameType };
  const before = TeamStore.teamInfo.tid;
  const isDone = [await followRoom(state), await followTeam(state.team_info?.tid ?? 0)];
  if (TeamStore.teamInfo.tid !== before && !begun && curScene === "Home") await openLobby();
  return !isDone.includes(false);
}

async function followRoom(state: GameState): Promise<boolean> {
  const search = PartyMatchMgr.ins;
  const wasSearching = search.isSelfMatching();
  const rid = search.adopt(state);
  const before = PartyStore.rid;
  if (PartyStore.isEntering) return true;
  // The page enters the room that the search has found.
  if (wasSearching && rid && rid !== before) {
    begun ??= { rid, gameType: GamePlayType.Party };
    return true;
  }
  if (before && rid && rid !== before) {
    closePlace(UI.Party);
    PartyStore.leaveRoom();
  }
  // If the player has been put out of his room, `syncRoomInfo` tells him.
  if (PartyStore.rid) return (await PartyStore.syncRoomInfo()) || !PartyStore.rid;
  await PartyStore.recoverRoom(rid);
  return !rid || PartyStore.roomInfo.owner > 0;
}

/** A push that comes before the answer is newer, so its list of members stays. */
export async function fetchTeam(tid: number): Promise<void> {
  const { userArray } = TeamStore.teamInfo;
  const { body } = await zozSocket.syncTeam(tid);
  if (body.teamInfo && TeamStore.teamInfo.userArray === userArray) TeamStore.update(body.teamInfo);
}

/** Over the socket, whose answers come in order with those of the player's own taps. */
async function followTeam(tid: number): Promise<boolean> {
  if (!tid) {
    if (TeamStore.teamInfo.tid) putOutOfTeam();
    return true;
  }
  try {
    await fetchTeam(tid);
    return true;
  } catch (refusal) {
    console.warn("The team cannot be fetched:", refusal);
    return false;
  }
}
