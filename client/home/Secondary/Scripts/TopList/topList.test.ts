/*
 * Plays the client against a simulated server and checks the leaderboards, the messages to a host
 * with friends, the cutting of reward lines, and the use, purchase and return of strength. The
 * tests act as a player would, by tapping texts and nodes, and then look at what is shown. Planned
 * delays hold back single answers, so that the order of arrival can be tested.
 */
import { expect, test } from "vitest";
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { BetLevel } from "client/Scripts/Service/Constant";
import { goods, pay } from "server/economy";
import { Refills } from "server/features/strength/stock";
import { play } from "testing";

test("a won game puts the player on the boards, and a late answer does not fill another board", async () => {
  const game = await play();
  // The win made here is the one that the board of wins counts below.
  await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
  await game.until("GameOver");
  await game.advance(35_000);
  await game.closePopups();
  await game.open("TopListAlert");
  // Planned after the page has opened and for one request only: the gold board's answer is held
  // back for 2000 ms, while that of the next board is not. The 3000 ms below let the late one
  // arrive.
  game.faults.plan("/user/get_rank_list_v2", { delay: 2000, times: 1 });
  await game.tap("金币榜");
  await game.tap("胜场榜");
  await game.advance(3000);
  expect(game.texts("self")).toContain("胜场：1");
  // A gold score would show here if the late answer had filled the board of wins.
  expect(game.shows(/^金币：/)).toBe(false);
  await game.tap("上周");
  // The only game was won this week, so last week's board has no rank and zero wins.
  expect(game.texts("self")).toEqual(expect.arrayContaining(["未上榜", "胜场：0"]));

  await game.tap("战队榜");
  await game.tap("龙之谷");
  // The tapped clan is not the player's own, so the page gets the id alone.
  expect(game.opened.at(-1)).toEqual(["Team", { tid: 1004 }]);
});

test("a host with friends is told the layout once, and each board once", async () => {
  const told: { command: string; data: { rankType?: number } }[] = [];
  const game = await play();
  // Makes the page take the host for one with friends, and collects each message to it in the
  // order sent.
  Object.defineProperties(game.services.platform, {
    isQQ: { value: true },
    getOpenDataContext: { value: () => ({ postMessage: (message: never) => told.push(message) }) },
  });
  const chooseFriends = async () => {
    await game.tap("TopListType");
    await game.tap("FriendListType");
  };
  await game.tap("排行榜");
  await game.tap("金币榜");
  await chooseFriends();
  // The second choice is on purpose: the host already draws this board, so no further message may
  // appear in the list below.
  await chooseFriends();
  expect([game.shows("rows"), game.shows("board/friends")]).toEqual([false, true]);
  await game.tap("魅力榜");
  await game.tap("金币榜");
  // The visit to the charm board has dropped the choice of friends, so gold is back to the
  // worldwide list.
  expect([game.shows("rows"), game.shows("board/friends")]).toEqual([true, false]);
  await chooseFriends();
  await game.tap("header/back");
  // Gold, 2, is announced twice because the charm board came between, yet the layout goes out only
  // once.
  expect(told.map(({ command, data }) => [command, data.rankType])).toEqual([
    ["pre_friend_top_list", undefined],
    ["show_friend_top_list", 2],
    ["show_friend_top_list", 2],
    ["close_friend_top_list", undefined],
  ]);
});

test("a rule's line is cut into texts and titles", async () => {
  await play();
  const { parseRuleLine } = await import("./TopRewardRule");
  // "t_7_x" gives 7 and its third piece is ignored; "g_3" is not a title and leaves nothing; the
  // empty text after the last token is dropped.
  expect(parseRuleLine("得<t_7_x>和<g_3><t_8>")).toEqual(["得", 7, "和", 8]);
});

test("strength is needed for the upper stakes, is bought, comes back by itself and goes with a game", async () => {
  const game = await play();
  const [refills, diamonds] = [game.world.part(Refills), game.me.diamond];
  // Takes exactly as many points as the player has, which leaves 0 of 5.
  pay(game.world, game.uid, goods.strength(refills.catchUp(game.uid)));
  await game.tap("ModeZado");
  await game.tap("mode1v1/Content/stake2");
  expect(game.shows("strength")).toBe(false);
  await game.tap("header/back");
  await game.tap("mode1v1/Content/stake3");
  await game.tap("开始游戏");
  expect(game.toasts.at(-1)).toMatch("体力不足");

  await game.tap("0/5");
  // Any time from 14:00 to 14:59 will do, as some of the 15 minutes has gone by since the stock
  // was emptied.
  await game.until(/^14:\d\d后恢复1个体力$/);
  await game.tap("buy");
  await game.until("3体力");
  await game.tap("领取");
  await game.tap("3/5");
  await game.tap("buy");
  await game.closePopups();
  // There is no room for three more.
  expect([game.toasts.at(-1), game.me.diamond]).toEqual([expect.stringMatching("充足"), diamonds - 5]);

  // These 900,000 ms are one refill of 15 minutes: 3 points become 4, and the game at the third
  // level then takes one.
  game.world.calendar.setDate(game.world.calendar.now + 900_000);
  expect(refills.catchUp(game.uid)).toBe(4);
  await doomedTable(game, { betLevel: BetLevel.Level3 });
  expect(refills.catchUp(game.uid)).toBe(3);
});

test("while a board is on its way, the one before does not stand under its name", async () => {
  const game = await play();
  await game.open("TopListAlert");
  expect(game.texts("TopListAlert/rows")).not.toEqual([]);
  // Planned once the first board is filled, so that only the gold board is slow.
  game.faults.plan("/user/get_rank_list_v2", { delay: 2000, times: 1 });
  await game.tap("金币榜");
  expect(game.texts("TopListAlert/rows")).toEqual([]);
  // Goes 500 ms past the delay, so the answer is in and the rows must be back.
  await game.advance(2500);
  expect(game.texts("TopListAlert/rows")).not.toEqual([]);
});
