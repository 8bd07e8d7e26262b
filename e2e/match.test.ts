/*
 * Plays with browser pages against one server how players gather in a team, and where they land
 * after a match or a lost connection. Taps on the pages alternate with direct calls on `teams` and
 * `matching`, which are parts of the world that the server runs, so a test can act for players
 * without a page. The tests use different player numbers, which keeps their teams apart, but they
 * share the patience of `matching`.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Matching } from "server/features/match/matching";
import { Teams } from "server/features/match/teams";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const VIEWS = "Canvas/BaseLayer";
const HOME = `${VIEWS}/TabRoot/TabContent/Home/New ScrollView/content/own`;
const MODE = `${HOME}/ModeZado`;
const FRIENDS = `${HOME}/modes/ModeFriendGame`;
const LOBBY = `${VIEWS}/Match`;
const START = `${LOBBY}/footer/operation/start`;
const ROOM = `${VIEWS}/Room`;
const ALERTS = "Canvas/PopupLayer";
/** A table for teams, and its way out. */
const SIX = "Canvas/table/content/six/seat5";
const FIVE = "Canvas/table/content/five/seat0";
const LEAVE = "Canvas/table/header/back";

const teams = game.world.part(Teams);
const matching = game.world.part(Matching);
const { TeamState } = kmatch;

/**
 * The landmark tells where the sign-in should lead: the home page by default, or the lobby for a
 * player who already has a team.
 */
async function signIn(uid: number, landmark = MODE): Promise<GamePage> {
  const page = await openPage({ query: { uid }, patience: 45_000 });
  await page.appears(landmark);
  await page.disappears("Transition");
  return page;
}

test("two players choose a mode, gather, play and come home", { timeout: 150_000 }, async () => {
  const [host, guest] = await Promise.all([signIn(10_000_031), signIn(10_000_032)]);
  await host.tap(MODE);
  await host.tap(`${VIEWS}/Mode/content/modes/mode2v2/Content/stake2`);
  await host.tap(`${LOBBY}/content/seats/group/seat1/empty`);
  await host.tap(`${ALERTS}/InviteAlert/panel/well/people/content/row/invite`);
  await guest.tap(`${ALERTS}/InviteJoinAlert/panel/agree`);
  await guest.appears(`${LOBBY}/footer/operation/waiting`);
  await host.tap(`${ALERTS}/InviteAlert/panel/close`);
  await host.disappears(`${LOBBY}/content/seats/group/seat1/empty`);

  // The stake is read from the host's own team, so that the teams made below are set up for the
  // same one.
  const { betLevel } = teams.get(game.world.whereabouts(10_000_031).team_info.tid);
  matching.patience = 60_000;
  await host.tap(START);
  // Both clocks must be seen before the table fills, since the start of the game takes the pages
  // away from the lobby.
  await Promise.all([host, guest].map((page) => page.appears(`${LOBBY}/footer/matching/clock`)));
  // Others fill the table, so that the game begins.
  for (const uid of [10_000_041, 10_000_043]) {
    // Two pairs, 10000041 with 10000042 and 10000043 with 10000044, make six players together with
    // the host and the guest.
    const team = teams.create(uid, GamePlayType.Diru, MatchType.Team, betLevel);
    teams.join(team.tid, uid + 1);
    matching.start(team);
  }
  await Promise.all([host, guest].map((page) => page.appears(SIX)));
  // The team still stands.
  await guest.tap(LEAVE);
  await host.tap(LEAVE);
  await host.tap(`${LOBBY}/header/back`);
  await host.appears(MODE);
  // The guest's page showed `waiting` in the lobby before; with the host gone, it shows the start
  // button.
  await guest.appears(START);
});

test("friends meet in a room by its number", { timeout: 150_000 }, async () => {
  const [host, guest] = await Promise.all([signIn(10_000_033), signIn(10_000_034)]);
  await host.tap(FRIENDS);
  await host.tap(`${VIEWS}/FriendGame/content/ways/create`);
  await host.tap(`${ALERTS}/FriendGameModeSelect/panel/classic`);
  await host.appears(`${ROOM}/content`);
  const { tid } = game.world.whereabouts(10_000_033).team_info;

  await guest.tap(FRIENDS);
  await guest.tap(`${VIEWS}/FriendGame/content/ways/join`);
  // The number is typed key by key: 305 would tap `key3`, `key0` and `key5`.
  for (const digit of String(tid)) await guest.tap(`${ALERTS}/JoinRoomAlert/panel/key${digit}`);
  await guest.tap(`${ALERTS}/JoinRoomAlert/panel/join`);
  const seats = `${ROOM}/content/seats/single`;
  await guest.tap(`${seats}/seat0/exchange`);
  await host.tap(`${ALERTS}/ChangeSeatAlert/panel/agree`);
  // The owner's mark moves with the host to seat 1. The guest is in seat 0 from here on, which is
  // why the host looks for `ready` and taps `kick` there.
  await guest.appears(`${seats}/seat1/owner`);

  await guest.tap(`${ROOM}/footer/ready`);
  await host.appears(`${seats}/seat0/ready`);
  await host.tap(`${ROOM}/footer/start`);
  await Promise.all([host, guest].map((page) => page.appears(FIVE)));
  await guest.tap(LEAVE);
  await host.tap(LEAVE);
  await guest.appears(`${ROOM}/footer/ready`);
  await host.tap(`${seats}/seat0/kick`);
  await guest.appears(MODE);
});

test("a player who was cut off ends up where the team is", { timeout: 150_000 }, async () => {
  const uids = [10_000_035, 10_000_036];
  // The teams exist before the players sign in, so both pages should open in the lobby and not on
  // the home page.
  const [inLobby, inMatch] = uids.map((uid) => teams.create(uid, GamePlayType.Diru, MatchType.Team, 2));
  const [left, right] = await Promise.all(uids.map((uid) => signIn(uid, START)));

  game.sockets.cut(uids[0]);
  // The team changes right after the cut, so the page has to catch up with a seat that was filled
  // while it was away.
  teams.join(inLobby!.tid, 10_000_037);
  await left!.disappears(`${LOBBY}/content/seats/group/seat1/empty`);
  expect(inLobby!.teamState).toBe(TeamState.Default);

  // No other team is entered for this match, so the wait is short and the table is expected all
  // the same.
  matching.patience = 3000;
  await right!.tap(START);
  // Asks the server's own state, so that the cut falls into the matching and not before it.
  await right!.until(async () => inMatch!.teamState === TeamState.Matching, "the matching to begin");
  game.sockets.cut(uids[1]);
  await right!.appears(SIX);

  game.sockets.cut(uids[0]);
  teams.leave(inLobby!, uids[0]!);
  await left!.appears(MODE);
});
