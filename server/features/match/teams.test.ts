/*
 * Checks the room and seat rules of Teams in a new World for each test. The steps of a test build
 * on one another in a single room, so a changed move shifts the later expectations.
 */
import { expect, test } from "vitest";
import { reseat, Teams } from "./teams";
import { World } from "server/world";

test("a room tells every change to all members, passes on to the next owner and ends with the last", () => {
  const world = new World();
  const told: number[] = [];
  // Records only who receives a team update; other pushes are dropped.
  world.push = (uid, action) => void (action === "kmatch.PushTeamUpdate" && told.push(uid));
  const teams = world.part(Teams);
  const room = teams.create(1, 1, 11, 0);
  teams.join(room.tid, 2);
  // Creating tells player 1, then joining tells 1 and 2.
  expect(told).toEqual([1, 1, 2]);
  expect(world.whereabouts(2).team_info.tid).toBe(room.tid);

  teams.moveTo(room, 2, 6);
  reseat(room, 10);
  // Five places minus two members leaves three empty seats, filled from the lowest free numbers:
  // 2, 3 and 4. Seat 6 stays because player 2 sits there.
  expect(room.userArray.map(({ uid, seatNum }) => [seatNum, uid])).toEqual([
    [1, 1],
    [2, 0],
    [3, 0],
    [4, 0],
    [6, 2],
  ]);

  teams.setMatching(room, true);
  expect(() => reseat(room, 11)).toThrow("队伍已开始匹配");
  teams.setMatching(room, false);

  // Creating a second team takes player 1 out of the room, so player 2 inherits it.
  const other = teams.create(1, 1, 2, 2);
  expect(room.owner).toBe(2);
  expect(() => teams.ofOwner(other.tid, 2)).toThrow("你不在这个队伍中");
  teams.leave(room, 2);
  expect(() => teams.get(room.tid)).toThrow("队伍不存在");
});

test("a member changes seats with the one who has asked, and with nobody else", () => {
  const teams = new World().part(Teams);
  const room = teams.create(1, 1, 11, 0);
  for (const guest of [2, 3]) teams.join(room.tid, guest);
  const seats = () => room.userArray.slice(0, 4).map(({ uid }) => uid);
  expect(() => teams.answerWish(room, 3, 1, true)).toThrow("换座请求已失效");
  teams.moveTo(room, 1, 3);
  expect(() => teams.answerWish(room, 2, 1, true), "another was asked").toThrow("换座请求已失效");
  teams.answerWish(room, 3, 1, true);
  expect(seats()).toEqual([3, 2, 1, 0]);

  teams.moveTo(room, 2, 3);
  // Moving to the empty seat 4 drops the wish for seat 3.
  teams.moveTo(room, 2, 4);
  expect(() => teams.answerWish(room, 1, 2, true), "the asker sits elsewhere by now").toThrow("已失效");
  expect(seats()).toEqual([3, 0, 1, 2]);
});
