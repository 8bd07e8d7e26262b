/*
 * Plays activities through a whole backend: deeds and grants go into the world, and the tests read
 * back claims, scores, ranks, partners and the rebate. Most tests start from `sampleWorld`, which
 * needs fake timers, and the hook after each test restores the real ones even when an assertion
 * fails.
 */
import { afterEach, expect, test, vi } from "vitest";
import { CHORES, Fair, sampleSeason } from "client/preview/PosterKit/testing";
import { BOTS } from "server/bots";
import { Backend } from "server/backend";
import { goods, grant } from "server/economy";
import { Rebate } from "server/features/orders/account";
import { allActivities, beginSeason } from "./beginSeason";
import { entrantOf, Partners, Programme } from "./mechanics";
import { comeBack, winGames } from "./testing";

const uid = 10_000_001;

afterEach(() => void vi.useRealTimers());

function sampleWorld() {
  // The clock is faked before the backend is built, so whatever reads the time during construction
  // already sees the fixed one.
  vi.useFakeTimers({ now: new Date("2026-03-04T15:00") });
  const { world } = new Backend();
  sampleSeason(world);
  return world;
}

test("no two activities share an id", () => {
  expect(new Set(allActivities.map(({ id }) => id)).size).toBe(allActivities.length);
});

test("a daily task and a daily cap begin anew at midnight; other progress stays", () => {
  const world = sampleWorld();
  const [chores, { score }] = [entrantOf({ world, uid }, CHORES), entrantOf({ world, uid }, Fair)];
  comeBack(world, uid, 1);
  winGames(world, uid, 5);
  for (const task of [1, 2]) chores.claim(task);
  expect(() => chores.claim(1)).toThrow("奖励已领取");
  expect(score.value).toBe(100);

  world.calendar.endDay();
  expect(() => chores.claim(1)).toThrow("任务未完成");
  // Task 1 is the daily one and must be earned again, while task 2 remains claimed from the day
  // before.
  expect(() => chores.claim(2)).toThrow("奖励已领取");
  winGames(world, uid, 1);
  // The win after midnight adds 30 to the 100 at which the previous day's five wins had stopped.
  expect(score.value).toBe(130);
});

test("tokens are points, which buy while they and the stock last and keep their place in the rank", () => {
  const world = sampleWorld();
  const fair = entrantOf({ world, uid }, Fair);
  expect(() => fair.shop.buy(1)).toThrow("积分不足");
  grant(world, uid, goods.token(1, 150), goods.token(2, 999));
  // Three purchases bring 150 points down to 60, so each costs 30. The fourth could still be paid,
  // which shows that the stock refuses it. The rank keeps the 150 earned, and the 999 tokens of id
  // 2 do not count here.
  for (let bought = 0; bought < 3; bought++) fair.shop.buy(1);
  expect(() => fair.shop.buy(1)).toThrow("兑换次数已用完");
  expect([fair.score.value, fair.getActRank().self_rank]).toMatchObject([60, { rank: 2, value: 150 }]);
});

test("a bot accepts an invitation, and the others lapse", () => {
  const world = sampleWorld();
  const partners = world.part(Partners);
  expect(() => partners.invite(uid, BOTS.at(-1)!)).toThrow("对方不是你的好友");
  for (const friend of BOTS.slice(0, 2)) partners.invite(uid, friend);
  // Advancing the fake clock runs the pending answer. The first bot becomes the partner, and the
  // second invitation disappears without one.
  vi.advanceTimersByTime(2000);
  expect([partners.of(uid), partners.of(BOTS[1]!), partners.inviteesOf(uid)]).toEqual([BOTS[0], 0, []]);
  partners.part(uid);
  // Parting is checked from the other side, because it must free both partners.
  expect(partners.of(BOTS[0]!)).toBe(0);
});

test("a season's end stops its claims and its bonus", () => {
  const { world } = new Backend();
  beginSeason(world, "qixi");
  const programme = world.part(Programme);
  comeBack(world, uid, programme.lastDay - programme.firstDay);
  // The last day still belongs to the season: the bonus holds here and falls to 0 only once that
  // day has ended.
  expect(world.part(Rebate).rate).toBe(0.2);
  world.calendar.endDay();
  expect(world.part(Rebate).rate).toBe(0);
  expect(() => entrantOf({ world, uid }, 23)).toThrow("活动已结束");
});
