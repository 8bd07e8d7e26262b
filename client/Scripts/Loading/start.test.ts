/*
 * Plays whole starts of the client against a test server and checks where the player ends up: at
 * home, in his team or game, or at the offer of a repair. `prepare` sets up the server's world and
 * plans the faults that the start will meet. With `upTo` a test takes over while the start is
 * still under way, and drives it on with `until`, `tap` and `advance`. `game.loads` tells a start
 * that recovered by itself from one that loaded the client anew.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Wardrobes } from "server/economy";
import { stageClassic } from "server/features/classic/testing";
import { Matching } from "server/features/match/matching";
import { Teams } from "server/features/match/teams";
import { play, type TestGame } from "testing";

const STATE = "/user_api/get_game_state_v2";
const FRAME = 3001;
const REPAIR = /确定修复吗/;
/**
 * The two refusals lead different ways: after a 500 the start goes on within the same load, after
 * a 401 the client is loaded again.
 */
const busy = { code: 500, msg: "服务器维护中" };
const signedOut = { code: 401, msg: "登录已失效" };

test("a start leads back to the team, and to the game, that the server knows", async () => {
  const game = await play({
    prepare: (world, { uid }) => world.part(Teams).create(uid, GamePlayType.Diru, MatchType.Team, 2),
  });
  expect(game.top).toBe("Match");
  game.world.part(Matching).patience = 1000;
  await game.tap("operation/start");
  await game.until(() => game.scene === "Game");
  // The reload ends the running client, so it is the server's state that must lead back into the
  // match.
  await game.reload({ upTo: "greeted" });
  expect(game.scene).toBe("Game");
});

test("every start asks for the catalogue once, whether one is stored or not", async () => {
  const game = await play();
  // The count runs on across reloads, so 2 after the second start means one more request, not two.
  const askings = () => game.asked("/config_api/get_gift_config");
  expect(askings()).toBe(1);
  await game.reload();
  expect(askings()).toBe(2);
});

test("on a new device the player's frame is shown as soon as the catalogue has come", async () => {
  const game = await play({
    prepare(world, { uid, faults }) {
      world.part(Wardrobes).of(uid).add(FRAME);
      world.part(Wardrobes).of(uid).putOn(FRAME);
      // Holds the catalogue back until `play` has returned, so that the frame is first seen
      // missing and then seen to appear.
      faults.plan("/config/get_config", { delay: 4000 });
    },
  });
  const frame = "TopNode/avatarBoxNode";
  expect(game.shows(frame)).toBe(false);
  await game.until(frame);
});

test("on a new device the first table has the colours of all others", async () => {
  const hasOwnSkin = async (game: TestGame) => {
    await game.until(() => game.scene === "Game");
    return !game.services.gameSceneUtil.isDefaultScene;
  };
  const game = await play({
    uid: 30_000_001,
    upTo: "first",
    latency: 200,
    // The resource config comes late on purpose: the first table must have its colours even when
    // the scene could be ready sooner.
    prepare: (_, { faults }) => faults.plan("/config_api/get_resource_config", { delay: 1500 }),
  });
  const first = await hasOwnSkin(game);
  const known = await play({ uid: 10_000_001 });
  stageClassic(known.world, [known.uid], { puppets: true });
  expect([first, await hasOwnSkin(known)]).toEqual([true, true]);
});

test("a late bind, one failed question for the state and a team that is gone do not keep the player out", async () => {
  const game = await play({
    prepare(world, { uid, faults }) {
      world.whereabouts(uid).team_info.tid = 999;
      // `times: 1` spoils one bind and one question only; the next try of each gets through.
      faults.plan("connector.BindUserRsp", { delay: 5000, times: 1 });
      faults.plan(STATE, { refuse: busy, times: 1 });
    },
  });
  game.expectError("恢复用户游戏状态失败");
  expect([game.top, game.online]).toEqual(["TabRoot", true]);
});

test("a server that needs long for each bind is waited for, and no repair is offered", async () => {
  const game = await play({
    upTo: "first",
    // Without `times` the delay meets every bind, so the client cannot get in by a quicker second
    // one.
    prepare: (_, { faults }) => faults.plan("connector.BindUserRsp", { delay: 13_000 }),
  });
  await game.until("网络连接已断开，请检查网络");
  // Goes in steps of one second, so that a repair offered for a while and then withdrawn is
  // noticed too.
  while (!game.online) {
    await game.advance(1000);
    expect(game.shows(REPAIR)).toBe(false);
  }
  await game.until(() => game.top === "TabRoot");
});

test("neither a lost line nor a busy server at the sign-in ends the start", async () => {
  const game = await play({
    prepare(_, { faults }) {
      // A dropped request gets no answer at all, a refused one gets an error; the start must
      // outlast two of each in a single load.
      faults.plan("/user_api/test_generate_sid", { drop: true, times: 2 });
      faults.plan("/user/get_user_info", { refuse: busy, times: 2 });
    },
  });
  game.expectError("http.error");
  game.expectError("获取用户信息失败");
  expect([game.top, game.loads]).toEqual(["TabRoot", 1]);
});

test("a refused sign-in says why and offers the repair; whoever declines that tries again until he is in", async () => {
  const game = await play({
    upTo: "first",
    // Two refusals match the two rounds below: the first try and the first retry fail, and the
    // retry at the end of the second round gets in.
    prepare: (_, { faults }) => faults.plan("/user_api/test_generate_sid", { refuse: busy, times: 2 }),
  });
  for (let tries = 0; tries < 2; tries++) {
    await game.until(busy.msg);
    await game.tap("Confirm/confirm");
    await game.until(REPAIR);
    expect(game.online).toBe(false);
    await game.tap("CustomPopup/cancel");
    await game.tap("重试");
  }
  await game.until(() => game.top === "TabRoot");
  expect(game.loads).toBe(1);
});

test("without the state no scene is entered", async () => {
  const game = await play({
    upTo: "first",
    prepare: (_, { faults }) => faults.plan(STATE, { refuse: busy }),
  });
  game.expectError("恢复用户游戏状态失败");
  await game.until(REPAIR);
  expect(game.scene).toBe("Loading");

  // The refusal was planned without a limit, so it must be lifted before the retry can succeed.
  game.faults.clear();
  await game.tap("CustomPopup/cancel");
  await game.tap("重试");
  await game.until(() => game.top === "TabRoot");
});

test("when a part of the game does not load, the repair starts it anew", async () => {
  const game = await play();
  game.breakScripts(/LoadScene/);
  await game.reload({ upTo: "first" });
  await game.until(REPAIR, { within: 60_000 });
  // The scripts must load again before the repair is confirmed, or the new start would fail like
  // the last.
  game.breakScripts(null);
  await game.tap("CustomPopup/confirm");
  await game.until(() => game.top === "TabRoot");
});

test.each(["/user/get_user_info", "/user/get_home_status"])(
  "a 401 of %s starts the client again; a second one in a row stops at the repair",
  async (route) => {
    const game = await play({
      upTo: "first",
      prepare: (_, { faults }) => faults.plan(route, { refuse: signedOut }),
    });
    game.allowError("获取用户信息失败");
    await game.advance(30_000);
    // The first load meets the 401 and starts the client again; the second meets it too and stops,
    // hence 2 and not an endless round.
    expect([game.loads, game.shows(REPAIR)]).toEqual([2, true]);

    game.faults.clear();
    await game.tap("CustomPopup/confirm");
    // A long quiet run after the repair, so that the next 401 no longer counts as second in a row.
    await game.advance(120_000);
    game.faults.plan("/friend_api/get_online_friend_room", { refuse: signedOut, times: 1 });
    game.services.uiManager.open("FriendGame");
    await game.advance(10_000);
    // Two loads from before, one by the repair and one by the single new 401 make 4.
    expect([game.loads, game.shows(REPAIR)], "a later one is a first one again").toEqual([4, false]);
  },
);

test("the preview has the player's consent, so the check-in is offered; its payments go through without a word", async () => {
  const game = await play({ isCheckInDue: true });
  expect(game.opened.map(([name]) => name)).toContain("CheckIn");
  const [error] = await game.finish(game.services.platform.requestPayment({} as never));
  expect([error, game.toasts]).toEqual(["", []]);
});
