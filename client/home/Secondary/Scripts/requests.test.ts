/*
 * Tests the popups in which other players ask for something: an invitation to a team or room, and
 * a wish to change seats. A second simulated player sends the request, the tested game answers by
 * a tap or by letting the time run out, and the pushes that reach the sender show which answer was
 * given. Much depends on simulated time, so the steps between two checks add up to a timeline.
 * Several tests also make sure that a tap meant for what lay there before does not count as an
 * answer.
 */
import { expect, test } from "vitest";
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Teams } from "server/features/match/teams";
import { play, type TestGame } from "testing";

const [FRIEND, OTHER] = [10_000_002, 10_000_003];

/**
 * The team is created directly in the world, but the invitation goes through the friend's own
 * connection. Returns only once the popup is there and has settled, unlike `invite`, which leaves
 * the waiting to its caller.
 */
async function invited(matchType: MatchType, betLevel = 0) {
  const game = await play();
  const friend = await game.other(FRIEND);
  const { tid } = game.world.part(Teams).create(FRIEND, GamePlayType.Diru, matchType, betLevel);
  await friend.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
  await game.until("InviteJoinAlert");
  await game.settle();
  return { game, friend, tid };
}

test.each([
  [MatchType.SingleRoom, 0, "邀请你加入房间", "个人模式 10001房(不结算金币)"],
  [MatchType.Team, 2, "邀请你加入队伍", "组队赛初级场"],
  [MatchType.Team3v3Challenge, 0, "邀请你加入队伍", "三人挑战赛"],
])("an invitation to match type %i says where to", async (matchType, betLevel, title, tip) => {
  const { game } = await invited(matchType, betLevel);
  // The countdown still stands at its full ten seconds, although the popup has settled.
  expect(game.texts("InviteJoinAlert")).toEqual(expect.arrayContaining([title, tip, "拒绝（10s）"]));
});

test("a tap that was on its way when an invitation appeared is no answer", async () => {
  const game = await play();
  const answers = await invite(game);
  const agree = await game.until("InviteJoinAlert/agree");
  const { x, y } = agree.worldPosition;
  // The first tap falls on the moment the button appears and the second 200 ms later. Neither may
  // count; after another second the same spot does answer.
  await game.tapAt({ x, y }, { settle: false });
  await game.advance(200);
  await game.tapAt({ x, y }, { settle: false });
  await game.advance(1000);
  expect([answers(), game.top]).toEqual([[], "InviteJoinAlert"]);
  await game.tapAt({ x, y });
  expect(answers()).toEqual([true]);
});

/**
 * Each visitor opens a view by its own means and names the button that closes it.
 */
const visitors: Record<string, { come(game: TestGame): unknown; button: string }> = {
  "a reward": {
    come: ({ services }) => void services.uiManager.openWhenFree("RewardAlert", { count: 50 }),
    button: "领取",
  },
  "a notice above all views": {
    come: ({ services }) => void services.uiUtil.showConfirm({ desc: "游戏已结束", showCancel: false }),
    button: "确定",
  },
  "the results of a game": {
    come: async (game) => blowUp(game, await doomedTable(game), 1, 2, 3, 4),
    button: "离开",
  },
};

test.each(Object.entries(visitors))("nor does it close %s unread", async (_, { come, button }) => {
  const game = await play();
  // Not awaited, so that the tap below can hit the button as soon as it appears.
  void come(game);
  const { worldPosition } = await game.until(button);
  await game.tapAt(worldPosition);
  await game.advance(1000);
  // The early tap has had a second to take effect, so a button that is still there has ignored it.
  expect(game.shows(button)).toBe(true);
  await game.tapAt(worldPosition);
  await game.settle();
  expect(game.shows(button)).toBe(false);
});

test("an invitation without an answer is refused once; where that fails it can still be answered", async () => {
  const { game, tid } = await invited(MatchType.Team, 2);
  game.faults.plan("kmatch.AcceptInviteRsp", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  // Well past the ten seconds of the countdown. The count of 1 below shows that a refusal that
  // failed is not sent again by itself.
  await game.advance(15_000);
  expect([game.asked("kmatch.AcceptInviteRsp"), game.toasts]).toEqual([1, ["稍后再试"]]);
  expect(game.shows("拒绝（0s）")).toBe(true);
  // The fault was planned for one request, so this answer gets through and the player lands in the
  // friend's team.
  await game.tap("同意");
  expect([game.top, game.world.whereabouts(game.uid).team_info.tid]).toEqual(["Match", tid]);
});

test("a wish to change seats ends after five seconds, and an accepted one is not refused later", async () => {
  const { game, friend, tid } = await invited(MatchType.SingleRoom);
  await game.tap("同意");
  await friend.ask("kmatch.SwitchSeatReq", { tid, seatNum: 2 });
  await game.until(`${game.world.players.get(FRIEND).nickname} 申请与你调换座位`);
  // Longer than the five seconds of the wish, so the first one is answered with `false` before the
  // second is sent.
  await game.advance(6000);
  await friend.ask("kmatch.SwitchSeatReq", { tid, seatNum: 2 });
  await game.tap("同意");
  // Gives a leftover timer of the accepted wish the time to fire. It would add another `false` to
  // the answers below.
  await game.advance(10_000);
  expect(friend.pushes("kmatch.PushAcceptSwitch").map(({ isAccept }) => isAccept)).toEqual([false, true]);
  expect(game.top).toBe("Room");
});

/** Another player invites into a team of his. Gives the answers that reach him. */
async function invite(game: TestGame, uid = FRIEND) {
  const friend = await game.other(uid);
  const { tid } = game.world.part(Teams).create(uid, GamePlayType.Diru, MatchType.Team, 2);
  await friend.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
  // Reads the pushes when called, so one function can be asked again as time goes on. An empty
  // list means that no answer has come yet.
  return () => friend.pushes("kmatch.PushAcceptInvite").map(({ isAccept }) => isAccept);
}

test("of two invitations in a row each runs out by itself, and both senders learn it", async () => {
  const game = await play();
  const first = await invite(game);
  await game.advance(5000);
  const second = await invite(game, OTHER);
  // Now the first invitation is 11 s old and has run out, while the second is 6 s old and has 10 -
  // 6 = 4 s left. Its time therefore ran while the first was still open.
  await game.advance(6000);
  expect([first(), second()]).toEqual([[false], []]);
  expect(game.texts("InviteJoinAlert")).toContain("拒绝（4s）");
  await game.advance(5000);
  expect([first(), second(), game.top]).toEqual([[false], [false], "TabRoot"]);
});

test("an invitation goes on over a change of scene, and lies above the page that opens there", async () => {
  const game = await play();
  await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
  const answers = await invite(game);
  await game.advance(3000);
  await game.tap("离开", { in: "GameOver", settle: false });
  await game.until(() => game.scene === "Home" && game.shows("同意"));
  // At least three seconds had passed before the scene changed, so at most 7 can be left. A
  // countdown that started anew would show more.
  expect(game.texts("InviteJoinAlert").join(" ")).toMatch(/拒绝（[1-7]s）/);
  await game.open("Store");
  expect(game.top).toBe("InviteJoinAlert");
  await game.advance(10_000);
  // Once the invitation has run out, the page opened beneath it is on top.
  expect([answers(), game.top]).toEqual([[false], "Store"]);
});

test("an invitation that comes during the start waits for the home page; too late for it, it is refused", async () => {
  const game = await play({ latency: 100 });
  // Stops the reload at the first scene and waits only for the connection, so that an invitation
  // can arrive before there is a home page to show it.
  const start = async () => {
    await game.reload({ upTo: "first" });
    await game.until(() => game.online);
  };
  await start();
  const inTime = await invite(game);
  await game.until("同意");
  // The popup has waited for the home page, and no answer has gone out in the meantime.
  expect([game.scene, inTime()]).toEqual(["Home", []]);

  game.allowError(/resume bgm/);
  await start();
  const late = await invite(game, OTHER);
  // Hidden for 11 s, the game outlasts the ten seconds of the invitation before it reaches the
  // home page. The sender must get a refusal and the player no stale popup.
  game.hide();
  await game.advance(11_000);
  await game.show();
  await game.until(() => game.scene === "Home");
  await game.settle();
  expect([late(), game.shows("同意")]).toEqual([[false], false]);
});
