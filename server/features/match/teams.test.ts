import { expect, test } from "vitest";
import { reseat, Teams } from "./teams";
import { World } from "server/world";

test("a room tells every change to all members, passes on to the next owner and ends with the last", () => {
  const world = new World();
  const told: number[] = [];
  world.push = (uid, action) => void (action === "kmatch.PushTeamUpdate" && told.push(uid));
  const teams = world.part(Teams);
  const room = teams.create(1, 1, 11, 0);
  teams.join(room.tid, 2);
  expect(told).toEqual([1, 2]);
  expect(world.whereabouts(2).team_info.tid).toBe(room.tid);

  teams.moveTo(room, 2, 6);
  reseat(room, 10);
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

  const other = teams.create(1, 1, 2, 2);
  expect(room.owner).toBe(2);
  expect(() => teams.ofOwner(other.tid, 2)).toThrow("你不在这个队伍中");
  teams.leave(room, 2);
  expect(() => teams.get(room.tid)).toThrow("队伍不存在");
});
