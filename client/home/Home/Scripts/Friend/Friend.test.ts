/*
 * Plays the friends tab as a user would, with the server's features running in a test world. The
 * helpers open the tab, switch between its lists and scroll them; the tests change the world
 * between taps, then check rows, marks, toasts or what the server has stored. Planned faults delay
 * or refuse a route, to bring answers in the wrong order.
 */
import { expect, test } from "vitest";
import type { List } from "client/Scripts/Component/List/List";
import { winGames } from "server/features/activities/testing";
import { PrivateChats } from "server/features/chat/privateChats";
import { Clans } from "server/features/clans/clans";
import { Friends } from "server/features/friends/friends";
import { welcomedNewcomer } from "server/features/newbieTasks/testing";
import { stageRoom } from "server/features/party/testing";
import { play, type TestGame } from "testing";

const BOB = 10_000_002;
const MET = "/friend/get_recent_players";
const FRIENDS = "/friend/get_my_friends";

/**
 * Player ids in sequence, as the set the server keeps: people(3, 201) holds 201, 202 and 203.
 */
const people = (count: number, first: number) =>
  new Set(Array.from({ length: count }, (_, index) => first + index));

/** With 25 friends, 20 people met in games, and 3 applications. */
async function atFriends(): Promise<TestGame> {
  const game = await play({
    prepare(world, { uid }) {
      // The three ranges do not overlap, so an id belongs to one circle only. 25 friends are more
      // than the 20 rows that come at first; 20 people met are exactly that many.
      const circle = { friends: people(25, 1), met: people(20, 101), applicants: people(3, 201) };
      Object.assign(world.part(Friends).of(uid), circle);
    },
  });
  await game.tap("TabBar/friend");
  await choose(game, "Friend");
  return game;
}

const list = (game: TestGame) => game.component<List>("List", "inside/people");

async function choose(game: TestGame, tab: string): Promise<number> {
  await game.tap(`content/tabs/${tab}`);
  return list(game).numItems;
}

/**
 * Scrolling makes the list draw its last rows, and drawing them is what asks for more.
 */
async function toEnd(game: TestGame): Promise<number> {
  list(game).scrollView!.scrollToBottom();
  await game.settle();
  return list(game).numItems;
}

test("lists load on while they are scrolled, and the end of one does not keep the other from it", async () => {
  const game = await atFriends();
  // The elements are evaluated from left to right, so the first count is taken before the scroll.
  expect([list(game).numItems, await toEnd(game)]).toEqual([20, 25]);
  expect([await choose(game, "Latest"), await toEnd(game), await toEnd(game)]).toEqual([20, 20, 20]);
  // The first 20 rows do not tell whether more follow, so the first scroll asks again and gets
  // nothing. The second scroll must not ask a third time.
  expect(game.asked(MET)).toBe(2);
  await choose(game, "Friend");
  expect(await toEnd(game)).toBe(25);
});

test("a late answer for the other tab changes nothing, and without an answer what was known stays", async () => {
  const game = await atFriends();
  // Changed after the page has loaded its 25 friends, so 3 rows prove that coming back to the tab
  // loaded them anew.
  game.world.part(Friends).of(game.uid).friends = people(3, 1);
  game.faults.plan(MET, { delay: 2000 });
  await choose(game, "Latest");
  await choose(game, "Friend");
  await game.advance(2000);
  expect(list(game).numItems).toBe(3);
  // Opening the tab of friends always asks again. This time the request is refused, and the 3 rows
  // have to survive it.
  game.faults.plan(FRIENDS, { refuse: { code: 500, msg: "忙" } });
  await choose(game, "Latest");
  expect(await choose(game, "Friend")).toBe(3);
});

test("an answer for the list before a reload changes nothing", async () => {
  const game = await atFriends();
  const circle = game.world.part(Friends).of(game.uid);
  const reload = async () => {
    await choose(game, "Latest");
    return choose(game, "Friend");
  };
  // Only the first request is slow. The second reload overtakes it and shows 3 friends while the
  // first is still under way.
  game.faults.plan(FRIENDS, { delay: 4000, times: 1 });
  await reload();
  circle.friends = people(3, 1);
  expect(await reload()).toBe(3);
  // This is what the first request will answer.
  circle.friends = people(7, 1);
  // If the late answer were taken, the list would now show 7 rows.
  await game.advance(4000);
  expect(list(game).numItems).toBe(3);
});

test("whoever shared a game is among the recent players, the last ones first", async () => {
  const game = await play(welcomedNewcomer);
  await game.tap("TabBar/friend");
  expect(await choose(game, "Latest")).toBe(0);
  // The second game with 3 must neither add a third row nor leave him behind 4.
  for (const mate of [3, 4, 3]) winGames(game.world, game.uid, 1, [mate]);
  // Message is chosen before leaving because Friend clears only the lists that are not open when
  // it is shown again. With Latest open, its empty list would count as loaded and stay.
  await game.tap("tabs/Message");
  await game.tap("TabBar/home");
  await game.tap("TabBar/friend");
  expect(await choose(game, "Latest")).toBe(2);
  expect([...game.world.part(Friends).of(game.uid).met]).toEqual([3, 4]);
});

test("the marks count the applications down, and go with the last one", async () => {
  const game = await atFriends();
  // Keeps the texts that are numbers other than zero, which drops the captions beside the marks.
  const marks = () => [...game.texts("tabs/Friend"), ...game.texts("applications")].filter(Number);
  expect(marks()).toEqual(["3", "3"]);
  await game.tap("applications");
  await game.tap("btn_agree");
  expect(marks()).toEqual(["2", "2"]);
  await game.tap("btn_refuse");
  await game.tap("btn_refuse");
  expect(marks()).toEqual([]);
});

test("who asks a player that has asked him is his friend at once, on his card and in the counts", async () => {
  const game = await play();
  game.world.part(Friends).ask(BOB, game.uid);
  await game.tap("TabBar/friend");
  await choose(game, "Friend");
  const marks = () => game.texts("tabs/Friend").filter(Number);
  expect(marks()).toEqual(["4"]);
  await game.open("Profile", BOB);
  await game.tap("加好友");
  // Once they are friends, the card offers a message in place of the request.
  const offers = ["加好友", "发消息"].map((text) => game.shows(text, { in: "Profile" }));
  expect([game.toasts, ...offers]).toEqual([["你们已经是好友了"], false, true]);
  game.services.uiManager.back();
  await game.settle();
  // Bob's application was the fourth, and asking him back has settled it.
  expect(marks()).toEqual(["3"]);
});

test("every entry of the tab leads somewhere", async () => {
  const game = await play({
    prepare(world, { uid }) {
      // Gives each entry something to lead to: a player met, an application, a message from Bob,
      // and a room of his to join.
      Object.assign(world.part(Friends).of(uid), { met: people(1, 101), applicants: people(1, 201) });
      world.part(PrivateChats).write(BOB, uid, { msgContent: "来房间玩" });
      stageRoom(world, BOB);
    },
  });
  const clan = game.world.part(Clans).of(game.uid)!;
  await game.tap("TabBar/friend");
  // Each row names the tab to open, the entry to tap there, and the view that has to be on top
  // afterwards.
  const entries = [
    ["Message", "系统消息", "Notice"],
    ["Message", clan.charter.name, "IMConversation"],
    ["Message", "来房间玩", "IMConversation"],
    ["Message", /^正在玩/, "Party"],
    ["Friend", "添加好友", "SearchAlert"],
    ["Friend", "好友申请", "FriendApplyAlert"],
    ["Friend", "FriendListItem", "Profile"],
    ["Latest", "FriendListItem", "Profile"],
  ] as const;
  for (const [tab, entry, view] of entries) {
    await game.tap(`content/tabs/${tab}`);
    await game.tap(entry, { in: "inside" });
    expect(game.top, String(entry)).toBe(view);
    game.services.uiManager.back();
    await game.settle();
    expect(game.top, String(entry)).toBe("TabRoot");
  }
  // The loop ends on Latest, so this asks player 101. After a change of tabs his row is still
  // there, but the button to ask him is gone.
  await game.tap("加好友");
  for (const tab of ["Friend", "Latest"]) await game.tap(`content/tabs/${tab}`);
  expect(game.world.part(Friends).of(101).applicants).toContain(game.uid);
  expect([game.shows("FriendListItem"), game.shows("加好友")]).toEqual([true, false]);
});

test("what is changed on a card shows in the list below it", async () => {
  const game = await atFriends();
  const { nickname } = game.world.players.seen(1)!;
  await game.tap(nickname, { nth: 0 });
  await game.tap("head/report");
  await game.tap(/删除/);
  await game.advance(1000);
  expect([game.toasts.at(-1), game.shows(nickname)]).toEqual(["删除成功", false]);
});
