/*
 * Checks what the player sees and what the server holds after a connection is lost, slow to bind
 * or refused. Most tests start from `inLobby`, disturb the line with `cut` or a planned fault,
 * change the server's world behind the client's back, and then `mend`. Expectations often pair the
 * client's top panel with the server's teams, because either side alone could look right while the
 * two disagree.
 */
import { expect, test } from "vitest";
import { doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Matching } from "server/features/match/matching";
import { Teams } from "server/features/match/teams";
import { play, type TestGame } from "testing";

const MATE = 10_000_002;
const HINT = "网络连接已断开，请检查网络";

/**
 * Looks the team up on the server, so it tells what is true there and not what the client
 * believes.
 */
const teamOf = (game: TestGame) => game.world.part(Teams).get(game.world.whereabouts(game.uid).team_info.tid);

async function inLobby(): Promise<TestGame> {
  const game = await play();
  await game.tap("ModeZado");
  await game.tap("mode2v2/stake2");
  return game;
}

test("who taps back without a connection is taken out of the search before it costs anything", async () => {
  const game = await inLobby();
  const { coin } = game.me;
  // The 40 s that pass below outlast this patience, so a search left running would have shown in
  // the coins or the team list.
  game.world.part(Matching).patience = 30_000;
  await game.tap("operation/start");
  game.cut();
  await game.tap("Match/back");
  await game.mend();
  await game.advance(40_000);
  expect([game.top, game.me.coin, game.world.part(Teams).all()]).toEqual(["Mode", coin, []]);
});

test("where the game has begun meanwhile, the player is led to it", async () => {
  const game = await inLobby();
  await game.tap("operation/start");
  game.cut();
  await game.tap("Match/back");
  // The client is cut off and cannot know of the game yet, so the wait looks at the server's
  // record.
  await game.until(() => game.world.whereabouts(game.uid).game_info.rid);
  // The first question for the state after the return fails, so the 6 s must also hold a second
  // one.
  game.faults.plan("/user_api/get_game_state_v2", { refuse: { code: 500, msg: "忙" }, times: 1 });
  await game.mend();
  await game.until(() => game.scene === "Game", { within: 6000 });
});

test("so is a guest who went to find a mate", async () => {
  const game = await play({
    prepare(world, { uid }) {
      const teams = world.part(Teams);
      // The mate creates the team and the player merely joins, which makes the player the guest.
      teams.join(teams.create(MATE, GamePlayType.Diru, MatchType.Team3v3, 2).tid, uid);
    },
  });
  await game.tap("找队友");
  expect(game.top).toBe("TabRoot");
  game.cut();
  // Starts the search on the server while the guest is offline, so no push can tell the client of
  // it.
  game.world.part(Matching).start(teamOf(game));
  await game.advance(8000);
  await game.mend();
  await game.until(() => game.scene === "Game", { within: 3000 });
});

test("the lobby follows what became of the team; only the server's word closes it", async () => {
  const game = await inLobby();
  const [teams, team] = [game.world.part(Teams), teamOf(game)];
  game.cut();
  // The mate joins during the cut. The seat can fill only if the client asks after its return.
  teams.join(team.tid, MATE);
  await game.mend();
  expect(game.shows("group/seat1/empty")).toBe(false);

  // The answer would take 60 s and only 15 s pass: silence about the team must not close the
  // lobby.
  game.faults.plan("kmatch.SyncTeamRsp", { delay: 60_000, times: 1 });
  game.cut();
  await game.mend();
  await game.advance(15_000);
  expect(game.top).toBe("Match");

  game.cut();
  // Now the server itself no longer has the player in the team, and the lobby closes.
  teams.leave(team, game.uid);
  await game.mend();
  expect(game.top).toBe("Mode");

  // As when the answer to joining was lost.
  game.cut();
  teams.join(team.tid, game.uid);
  await game.mend();
  expect(game.top).toBe("Match");
});

test("an exit whose answer never came does not throw the player out of the same team later", async () => {
  const game = await inLobby();
  const team = teamOf(game);
  // With the mate in it, the team outlives the player's exit and can be the one that invites
  // again.
  game.world.part(Teams).join(team.tid, MATE);
  game.faults.plan("kmatch.ExitTeamRsp", { delay: 11_000, times: 1 });
  await game.tap("Match/back");
  // The exit's answer is due after 11 s, so this wait goes past it before the invitation comes.
  await game.advance(12_000);
  await (await game.other(MATE)).ask("kmatch.InviteFriendReq", { tid: team.tid, targetUid: game.uid });
  await game.tap("同意");
  // A leftover exit repeated on this reconnect would take the player out of the team just joined
  // again.
  game.cut();
  await game.mend();
  expect([game.top, teamOf(game)]).toEqual(["Match", team]);
});

test("a party room that was found meanwhile is entered", async () => {
  const game = await play();
  await game.open("VEzevMatch", { roomType: tmproom.RoomType.RodUro });
  game.world.push(game.uid, "tmproom.PushStartMatch", { startMatchTime: game.world.calendar.seconds });
  await game.until("取消匹配");
  game.cut();
  // The state is answered with a room number alone, without a room in the world, so the test
  // checks the request to open `Party`.
  game.faults.answer("/user_api/get_game_state_v2", { party_info: { rid: 7 } });
  await game.mend();
  expect(game.opened).toContainEqual(["Party", expect.objectContaining({ rid: 7 })]);
});

test("a lost connection shows until the socket is bound again, also where the server only falls silent", async () => {
  const game = await play();
  game.hide();
  await game.show();
  expect(game.shows(HINT)).toBe(false);

  game.cut();
  await game.advance(100);
  expect(game.shows(HINT)).toBe(true);
  await game.advance(20_000);
  expect(game.shows(HINT)).toBe(true);
  await game.mend();
  expect(game.shows(HINT)).toBe(false);

  // The socket is not cut here; only the heartbeat answers stay away. The client has to notice the
  // silence, and since nothing is mended, also recover by itself.
  game.faults.plan("connector.HeartbeatRsp", { delay: 60_000, times: 3 });
  await game.until(HINT);
  await game.until(() => !game.shows(HINT));
});

/** The player comes back to the app, and the server takes so many milliseconds to know him again. */
async function comeBack(game: TestGame, delay: number): Promise<void> {
  game.faults.plan("connector.BindUserRsp", { delay, times: 1 });
  game.hide();
  await game.show();
}

test("a tap right after the return counts, and one long before the bind does not happen after it", async () => {
  const game = await inLobby();
  // The bind takes 1.2 s, short enough for the tap to wait for it and start the search.
  await comeBack(game, 1200);
  await game.tap("operation/start");
  await game.until(/预计匹配时间/, { within: 1000 });
  await game.tap("Match/back");
  await game.tap("mode2v2/stake2");
  // Counted before the second return, so the difference below covers that return alone.
  const binds = game.asked("connector.BindUserRsp");
  // With 9 s the bind comes too late for the tap: the hint appears first, and the start is given
  // up.
  await comeBack(game, 9000);
  await game.tap("operation/start");
  await game.until(HINT, { within: 4000 });
  await game.until(() => game.online, { within: 9000 });
  await game.advance(3000);
  // The single start is the one from the first return; a second would mean that the stale tap was
  // carried out after the bind.
  expect([game.asked("kmatch.StartMatchRsp"), game.shows(HINT), game.toasts]).toEqual([
    1,
    false,
    ["连接中断"],
  ]);
  // One bind means that the client waited for the slow answer and did not begin again.
  expect(game.asked("connector.BindUserRsp") - binds).toBe(1);
});

test("who leaves a lobby before the bind is out at once, and the server hears of it later", async () => {
  const game = await inLobby();
  await comeBack(game, 9000);
  await game.tap("Match/back");
  // The bind is still 9 s away, so the lobby closes without an answer from the server.
  expect(game.top).toBe("Mode");
  await game.advance(15_000);
  expect([game.top, game.asked("kmatch.ExitTeamRsp"), game.world.part(Teams).all()]).toEqual(["Mode", 1, []]);
});

test("who comes back after the sign-in has ended reads so, and signs in anew", async () => {
  const game = await play();
  game.faults.plan("connector.BindUserRsp", { refuse: { code: 401, msg: "登录已失效" }, times: 1 });
  game.hide();
  await game.show();
  await game.until("登录已失效");
  await game.tap("Confirm/confirm");
  await game.until(() => game.top === "TabRoot");
  // The second load is the relaunch that follows the confirmed notice.
  expect([game.loads, game.online]).toEqual([2, true]);
  game.expectError("socket bind user failed");
});

test("the end of the sign-in is read, whatever else is told and wherever the player is led meanwhile", async () => {
  const game = await play();
  const { ZozEmitter, NetStateEvents } = await import("client/Scripts/ZozAdaptor/ZozEmitter");
  ZozEmitter.emit(NetStateEvents.SignedOut, "登录已失效");
  await game.until("登录已失效");
  // A later notice lies over the first. Confirming it must resolve its own promise and leave the
  // sign-out notice waiting.
  const told = game.services.uiUtil.showConfirm({ desc: "对局已结束", showCancel: false });
  await game.tap("Confirm/confirm");
  expect(await told).toBe(true);
  await doomedTable(game);
  await game.until(() => game.scene === "Game");
  // The change of scene has neither removed the notice nor relaunched the app; that happens only
  // on the confirmation below.
  expect([game.shows("登录已失效"), game.loads]).toEqual([true, 1]);
  await game.tap("Confirm/confirm");
  await game.until(() => game.loads === 2);
});
