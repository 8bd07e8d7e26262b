/*
 * Checks the list of friends' rooms and the making of a room under slow answers, refusals and
 * repeated taps. Each planned fault hits a single request, so it is set up right before the action
 * it is meant for.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Friends } from "server/features/friends/friends";
import { Teams } from "server/features/match/teams";
import { play } from "testing";
import type { FriendGame } from "./FriendGame";

const FRIEND = 10_000_002;
const ROOMS = "/friend_api/get_online_friend_room";
const refuse = { code: 500, msg: "稍后再试" };

test("the rooms of friends: what fails changes nothing, and a tap leads in", async () => {
  const game = await play({ prepare: (world, { uid }) => world.part(Friends).join(uid, FRIEND) });
  await game.other(FRIEND);
  // The slow first answer leaves time to look at the page while nothing is known yet. The tip
  // about having no rooms must wait for the answer.
  game.faults.plan(ROOMS, { delay: 2000, times: 1 });
  await game.tap("ModeFriendGame");
  expect(game.shows("暂无房间"), "nobody knows yet").toBe(false);
  await game.until("暂无房间");

  // The friend's room is created straight in the world, and the refresh brings it onto the page.
  const { tid } = game.world.part(Teams).create(FRIEND, GamePlayType.Angry, MatchType.TeamRoom, 0);
  const row = [game.world.players.get(FRIEND).nickname, "气鼓鼓喵", "组队模式", `${tid}房`, "等待中"];
  await game.tap("head/refresh");
  expect(game.texts("rooms/list")).toEqual(row);
  // A refused refresh must leave the row from the last good answer standing.
  game.faults.plan(ROOMS, { refuse, times: 1 });
  await game.tap("head/refresh");
  expect(game.texts("rooms/list")).toEqual(row);
  await game.tap(`${tid}房`);
  expect(game.top).toBe("Room");
});

test("of two reloads the later one counts, even when its answer comes first", async () => {
  const game = await play({ prepare: (world, { uid }) => world.part(Friends).join(uid, FRIEND) });
  await game.other(FRIEND);
  await game.tap("ModeFriendGame");
  // This delay holds back the first of the two reloads, so that the second one is answered before
  // it.
  game.faults.plan(ROOMS, { delay: 2000, times: 1 });
  await game.tap("head/refresh");
  // The spinner covers the button by now.
  game.component<FriendGame>("FriendGame").onRefurbish();
  await game.advance(200);
  // The room appears after the second reload was answered, but before the first one's delay is
  // over. A list that showed it would mean that the older request had won.
  game.world.part(Teams).create(FRIEND, GamePlayType.Angry, MatchType.TeamRoom, 0);
  await game.advance(2000);
  expect([game.shows("暂无房间"), game.texts("rooms/list")]).toEqual([true, []]);
});

test("one room is made, however often the player taps", async () => {
  const game = await play({ latency: 100 });
  await game.tap("ModeFriendGame");
  await game.tap("创建房间");
  game.faults.plan("kmatch.CreateTeamRsp", { refuse, times: 1 });
  await game.tap("panel/classic");
  expect(game.toasts).toEqual([refuse.msg]);
  // The refusal has to free the button again. Of these three taps only one may reach the server,
  // which makes two requests together with the refused one.
  await game.tap("panel/classic", { times: 3 });
  await game.until("Room");
  expect(game.asked("kmatch.CreateTeamRsp")).toBe(2);
  expect(game.world.part(Teams).all()).toMatchObject([
    { gameType: GamePlayType.Diru, matchType: MatchType.SingleRoom },
  ]);
});
