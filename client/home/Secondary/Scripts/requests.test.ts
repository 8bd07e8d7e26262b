import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Teams } from "server/features/match/teams";
import { play } from "testing";

const FRIEND = 10_000_002;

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
  expect(game.texts("InviteJoinAlert")).toEqual(expect.arrayContaining([title, tip, "拒绝（10s）"]));
});

test("an invitation without an answer is refused once; where that fails it can still be answered", async () => {
  const { game, tid } = await invited(MatchType.Team, 2);
  game.faults.plan("kmatch.AcceptInviteRsp", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  await game.advance(15_000);
  expect([game.asked("kmatch.AcceptInviteRsp"), game.toasts]).toEqual([1, ["稍后再试"]]);
  expect(game.shows("拒绝（0s）")).toBe(true);
  await game.tap("同意");
  expect([game.top, game.world.whereabouts(game.uid).team_info.tid]).toEqual(["Match", tid]);
});

test("a wish to change seats ends after five seconds, and an accepted one is not refused later", async () => {
  const { game, friend, tid } = await invited(MatchType.SingleRoom);
  await game.tap("同意");
  await friend.ask("kmatch.SwitchSeatReq", { tid, seatNum: 2 });
  await game.until(`${game.world.players.get(FRIEND).nickname} 申请与你调换座位`);
  await game.advance(6000);
  await friend.ask("kmatch.SwitchSeatReq", { tid, seatNum: 2 });
  await game.tap("同意");
  await game.advance(10_000);
  expect(friend.pushes("kmatch.PushAcceptSwitch").map(({ isAccept }) => isAccept)).toEqual([false, true]);
  expect(game.top).toBe("Room");
});
