/*
 * Plays the party page through a claim, a jump to a game and the change of day.
 */
import { expect, test } from "vitest";
import { winGames } from "server/features/activities/testing";
import { play } from "testing";

test("solo games count, a claimed task moves down until the next day, and open ones lead to their game", async () => {
  const game = await play({ season: "halloween" });
  // Keeps the first claim open while the second tap arrives; the coins must still rise by 200
  // once.
  game.faults.plan("/act_api/recv_task_reward", { delay: 200, times: 1 });
  winGames(game.world, game.uid, 3);
  // These two games have another player in them and must not count, hence 3/20 and not 5/20.
  winGames(game.world, game.uid, 2, [10_000_002]);
  // Skips the first child, the section's ribbon.
  const rowsOf = (section: string) =>
    game
      .find(section)
      .children.slice(1)
      .map(({ name }) => name);
  const { coin } = game.me;
  await game.open("ActPage", { targetActId: 36 });
  expect(game.texts("task3").join()).toContain("闪电狐个人赛(3/20)");
  await game.tap("task1/btn", { times: 2 });
  await game.tap("开心收下");
  expect([game.me.coin - coin, game.toasts, rowsOf("finished")]).toEqual([200, [], ["task1"]]);

  // The login task has no game to lead to, so the page stays on top.
  await game.tap("task4/btn");
  expect(game.top).toBe("ActPage");
  await game.tap("task2/btn");
  expect(game.opened.at(-1)).toEqual(["VEzevMatch", { roomType: 4 }]);
  game.world.calendar.endDay();
  game.services.uiManager.close("VEzevMatch");
  await game.advance(1000);
  const all = ["task1", "task2", "task3", "task4", "task5"];
  expect([rowsOf("pending"), game.shows("已完成")]).toEqual([all, false]);
});
