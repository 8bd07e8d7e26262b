/*
 * Plays the Find tab through the whole game, with the server's answers set by each test. atFind
 * starts a game on a fixed afternoon and switches to the tab, and visit taps an entry and returns
 * to the tab root. The tests then compare red dots, toasts and the top view before and after such
 * visits or a change of time.
 */
import { expect, test, vi } from "vitest";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { play, type PlayOptions, type TestGame } from "testing";

async function atFind(status: HomeStatus, more?: PlayOptions): Promise<TestGame> {
  const game = await play({
    ...more,
    date: "2026-05-05T14:00",
    // The test's own status is spread last, so it can override the check-in that is taken as done.
    prepare: (_, { faults }) => faults.answer("/user/get_home_status", { today_check: true, ...status }),
  });
  await game.tap("TabBar/find");
  return game;
}

/** Past whatever the entry has opened. */
async function visit(game: TestGame, entry: string): Promise<void> {
  await game.tap(`Find/${entry}`);
  // An entry may leave the tab root on top, and then there is nothing to go back from.
  if (game.top !== "TabRoot") game.services.uiManager.backTo("TabRoot");
  await game.settle();
}

test("every entry opens its view", async () => {
  const game = await atFind({});
  const entries = [
    "Store",
    "treatuse",
    "FlipCard",
    "CheckIn",
    "Task",
    "LevelReward",
    "Invite",
    "vip",
    "setting",
  ];
  // Views opened on the way to the tab are left out of the count.
  const before = game.opened.length;
  for (const entry of entries) await visit(game, entry);
  // Two entries that led to the same view would make the set smaller than the list.
  expect(new Set(game.opened.slice(before).map(([view]) => view)).size).toBe(entries.length);
});

test("on OPPO, which cannot share, the tab's dot goes once all entries were seen", async () => {
  const game = await atFind({}, { host: { platform_name: "OPPO" } });
  expect([game.shows("Find/Invite"), game.shows("TabBar/find/dot")]).toEqual([false, true]);
  await visit(game, "Task");
  expect(game.shows("TabBar/find/dot")).toBe(false);
});

test.each([
  ["until midnight", "2026-05-06T00:00", /^每天只能翻3次，请明天再来吧$/],
  ["for a while", "2026-05-05T15:30", /^01:29:5\d后可以再次领取$/],
])("the cards rest %s", async (_, end, tip) => {
  // time_point is in seconds, while getTime gives milliseconds. From 14:00 to 15:30 is an hour and
  // a half, less the few seconds the game has run: 01:29:5x.
  const game = await atFind({ card_status: { in_point: true, time_point: new Date(end).getTime() / 1000 } });
  await game.tap("Find/FlipCard");
  expect([game.shows("FlipCard/dot"), game.toasts]).toEqual([false, [expect.stringMatching(tip)]]);
});

test("the cards can be flipped again when their rest is over, while the page stays open", async () => {
  const end = new Date("2026-05-05T14:10").getTime() / 1000;
  const game = await atFind({ card_status: { in_point: true, time_point: end } });
  expect(game.shows("FlipCard/dot")).toBe(false);
  // Ten minutes reach the end of the rest at 14:10, and the twelve seconds beyond leave the page
  // time to follow.
  await game.advance(10 * 60_000 + 12_000);
  expect(game.shows("FlipCard/dot")).toBe(true);
  await game.tap("Find/FlipCard");
  expect(game.top).toBe("FlipCard");
});

test.each([false, true])(
  "the bounty tasks call once a day, and as long as a reward waits: %s",
  async (waits) => {
    const game = await atFind({ bounty_task_status: waits });
    // Before the first visit of the day the dot shows even if no reward waits.
    expect(game.shows("Find/Task/dot")).toBe(true);
    await visit(game, "Task");
    expect(game.shows("Find/Task/dot")).toBe(waits);
    // One minute into the next day, yesterday's visit no longer counts.
    vi.setSystemTime("2026-05-06T00:01");
    await game.reload();
    await game.tap("TabBar/find");
    expect(game.shows("Find/Task/dot")).toBe(true);
  },
);

test("the invitation is marked as new until it was seen, and calls until the player has been there today", async () => {
  const game = await atFind({});
  expect([game.shows("Invite/new"), game.shows("Invite/dot")]).toEqual([true, true]);
  // The visit is still recorded, but the dot is redrawn only from an answer.
  game.faults.plan("/user_api/get_red_dot", { refuse: { code: 500, msg: "忙" } });
  await visit(game, "Invite");
  expect(game.shows("Invite/dot"), "without an answer it stays").toBe(true);
  game.faults.answer("/user_api/get_red_dot", { invite_red_dot: 0 });
  game.faults.plan("/user_api/get_red_dot", {});
  await visit(game, "Invite");
  expect([game.shows("Invite/new"), game.shows("Invite/dot")]).toEqual([false, false]);
});
