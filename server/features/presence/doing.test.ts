import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { EXHIBITORS, isBot } from "server/bots";
import { Games } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { World } from "server/world";
import { doingOf } from "./doing";

test("each bot is in one place, and that is where friends see him", () => {
  const world = new World();
  const uid = 10_000_001;
  const team = world.part(Teams).create(uid, GamePlayType.Diru, MatchType.Single, 2);
  const rid = world.part(Games).beginMatch([team], [[uid]]);
  const opponents = world
    .part(Games)
    .tableOf(uid)!
    .state.seats.map((seat) => seat.uid)
    .filter(isBot);
  expect(opponents.map((bot) => doingOf(world, bot)?.rid)).toEqual(opponents.map(() => rid));
  const guests = world
    .part(Rooms)
    .list()
    .flatMap(({ members }) => [...members]);
  const seen = [...opponents, ...EXHIBITORS, ...guests];
  expect(seen.length).toBe(new Set(seen).size);
});
