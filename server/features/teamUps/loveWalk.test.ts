/*
 * Checks that LoveWalk holds back its dot and its claims until there is a partner, and that tokens
 * already claimed survive the end of the nest.
 */
import { expect, test } from "vitest";
import { Backend } from "server/backend";
import { beginSeason } from "server/features/activities/beginSeason";
import { entrantOf } from "server/features/activities/mechanics";
import { comeBack } from "server/features/activities/testing";
import { Nests } from "server/features/couples/nests";
import { LoveWalk } from "./loveWalk";
import { pairUp } from "./testing";

const uid = 10_000_001;

test("tokens wait for a partner without a red dot, and stay with the player after parting", () => {
  const { world } = new Backend();
  beginSeason(world, "qixi");
  const walk = entrantOf({ world, uid }, LoveWalk);
  // This fulfils the daily login task 1001, so only the missing partner keeps the dot away.
  comeBack(world, uid, 1);
  expect(walk.dots).toBe(0);
  expect(() => walk.claim(1001)).toThrow("请先绑定小窝玩伴");
  pairUp(world, uid);
  expect(walk.dots).toBe(1);
  walk.claim(1001);
  world.part(Nests).close(uid);
  // Partner 0 means none, and the 10 are the tokens of task 1001.
  expect([walk.partner, walk.total]).toEqual([0, 10]);
});
