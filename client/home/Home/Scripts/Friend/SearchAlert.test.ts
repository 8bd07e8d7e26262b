/*
 * Drives the search popup through a played game, once for players and once for clans. Each case
 * types and taps as a player would, then checks the toasts and the view that ends up open.
 */
import { expect, test } from "vitest";
import { SearchAlertType } from "client/Scripts/Service/Constant";
import { play, type TestGame } from "testing";

const { Player, Team } = SearchAlertType;
const CLAN = "/clan_api/get_clan_info";

async function search(game: TestGame, text: string): Promise<void> {
  await game.type("SearchAlert/box", text);
  await game.tap("SearchAlert/search");
}

test("a player is searched for by a whole number above zero", async () => {
  const game = await play();
  await game.open("SearchAlert", { type: Player });
  // Zero and -3 are not positive, 1.5 is not whole and the last is no number: four refusals, four
  // equal toasts.
  for (const text of ["0", "-3", "1.5", "猫"]) await search(game, text);
  expect(game.toasts).toEqual(Array(4).fill("请输入正确的玩家id"));
  await search(game, " 1024 ");
  expect(game.opened).toContainEqual(["Profile", 1024]);
});

test("a clan is shown only when there is one of that number", async () => {
  const game = await play();
  await game.open("SearchAlert", { type: Team });
  // The planned refusal is used up by "404", since the blank and the letters are turned down
  // before any request. "1004" then gets through.
  game.faults.plan(CLAN, { refuse: { code: 500, msg: "战队不存在" }, times: 1 });
  for (const text of [" ", "abc", "404"]) await search(game, text);
  expect(game.toasts).toEqual(["战队ID不能为空", "战队ID只能是数字", "战队不存在"]);
  expect(game.opened.at(-1)![0]).toBe("SearchAlert");
  await search(game, "1004");
  expect([game.top, game.shows("龙之谷")]).toEqual(["Team", true]);
});
