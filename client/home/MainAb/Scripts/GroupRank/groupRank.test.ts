/*
 * Covers the weekly groups from the borders between zones to the chat and the end of a week. Most
 * tests put the player at a chosen rank with `stageGroup`, act through the screen and then compare
 * it with the group in the world. Where time matters, the tests advance the game's clock or end
 * the week themselves.
 */
import { expect, test } from "vitest";
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import type { qxlistview } from "client/Scripts/Component/List/qxlistview";
import { Zone, zoneOf } from "client/Scripts/Service/groupRules";
import { League } from "server/features/weeklyGroups/league";
import { stageGroup } from "server/features/weeklyGroups/testing";
import { LOOKED_AGAIN_MS, play, type Game } from "testing";

const MESSAGES = "/group/get_msg";

/**
 * Expects a player who has not seen the rules yet: they open by themselves the first time, and the
 * second tap dismisses them.
 */
async function openRanking(game: Game): Promise<void> {
  await game.tap("GroupRankShort/tier");
  await game.tap("我知道了");
}

// Each case gives rank, members, tier and zone. Of 30 members the first 6 rise, which is 20
// percent, and those from rank 25 on fall. At tier 0 the last place holds instead of falling.
test.each([
  [1, 1, 3, Zone.Up],
  [2, 2, 3, Zone.Down],
  [2, 2, 0, Zone.Keep],
  [6, 30, 3, Zone.Up],
  [7, 30, 3, Zone.Keep],
  [24, 30, 3, Zone.Keep],
  [25, 30, 3, Zone.Down],
])("rank %i of %i at tier %i is in zone %i", (rank, members, tier, zone) => {
  expect(zoneOf(rank, members, tier)).toBe(zone);
});

test("the week's first game opens a group; a rise in the next one holds back the game's end", async () => {
  const game = await play();
  await game.tap("ModeZado");
  await game.tap(/^上周第\d+名$/);
  await game.until("快去来局游戏，开启本周排名");
  await game.tap("确定");
  expect(game.top).toBe("Mode");

  await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
  await game.until("GameOver");
  await game.advance(35_000);
  const group = game.world.part(League).of(game.uid)!;
  // The first game has only brought the player into the group. This rank is what the second game
  // has to improve.
  const before = group.rankOf(game.uid);

  await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
  await game.until("排名上升");
  await game.advance(3000);
  // Three seconds after the rise has appeared the end of the game must still be waiting. It may
  // come only after the tap below.
  expect(game.shows("GameOver")).toBe(false);
  expect(group.rankOf(game.uid)).toBeLessThan(before);
  expect(game.texts("GroupRankUp/mine")).toContain("500");
  await game.tap("点击屏幕继续");
  await game.until("GameOver");
});

test("a rise that came while the line was away is told later, and once", async () => {
  const game = await play({ prepare: (world, { uid }) => stageGroup(world, uid, 9) });
  // The win falls into the time without a connection, so the player can learn of the rise only
  // after `mend`.
  game.cut();
  game.world.part(League).win(game.uid, 50_000);
  await game.advance(3000);
  await game.mend();
  await game.tap("点击屏幕继续");
  // The rise has been seen by now, and a fresh start must not tell it again.
  await game.reload();
  await game.advance(5000);
  expect(game.shows("GroupRankUp")).toBe(false);
});

// Rank 9 would hold and rank 27 would fall. The one to pass is the last member of the next better
// zone, at rank 6 and rank 24.
test.each([
  [9, 6, "本周将保段", "本周将升段"],
  [27, 24, "本周将掉段", "本周将保段"],
])("at rank %i the member at rank %i is the one to pass", async (rank, border, own, promise) => {
  const game = await play({ prepare: (world, { uid }) => stageGroup(world, uid, rank) });
  const { members } = game.world.part(League).of(game.uid)!;
  await openRanking(game);
  expect(game.texts("self")).toContain(own);
  // Ranks count from one and the array from zero. The last 1 is the coin that turns a tie into a
  // lead.
  const coins = members[border - 1]!.score - members[rank - 1]!.score + 1;
  await game.scrollTo(`再赢${coins}\n超过Ta，${promise}`, "rows");
});

test("the chat sends with a mention, pages back without doubles, and leaves nothing unread", async () => {
  const game = await play({ prepare: (world, { uid }) => stageGroup(world, uid, 9) });
  const group = game.world.part(League).of(game.uid)!;
  const first = game.world.players.get(group.members[0]!.uid);
  // Two people in one millisecond, on either side of a page's end.
  group.messages[20] = { ...group.messages[19]!, uid: game.uid, msg: "同时" };
  await openRanking(game);
  // The unread lines fly inside the page, and so below its dialogs.
  expect(game.find("GroupRankAlert").all("Danmu")).toHaveLength(5);
  await game.advance(20_000);
  // Opening the page has already loaded the messages and moved the stored mark. The count must
  // still stand, as the page goes on counting from the mark it started with.
  expect(game.texts("unread"), "until the chat is opened").toEqual(["26"]);
  await game.tap("小组聊天");
  await game.tap("@");
  await game.tap("members/standing");
  await game.tap("发送");
  // A mention alone does not make a message.
  expect(game.toasts).toEqual(["消息不能为空"]);
  await game.type("writing/box", "再来 ");
  expect(game.find("writing/box").get(game.engine.EditBox)!.text, "room for another word").toBe("再来 ");
  await game.type("writing/box", "好".repeat(80));
  // The slow answer leaves time to type the next message while this one is still on its way.
  game.faults.plan("/group/send_msg", { delay: 2000 });
  await game.tap("发送");
  await game.type("writing/box", "下一句");
  await game.advance(2000);
  // Of the 80 characters typed, 60 arrive, and the mention in front is not counted among them.
  expect(group.messages[0]!.msg).toBe(`@${first.nickname} ${"好".repeat(60)}`);
  expect(game.texts("writing"), "the next message stays, without the mention").toEqual([
    "@",
    "下一句",
    "发送",
  ]);

  const list = game.find("GroupChat/messages");
  const shown = () => list.get<qxlistview>("qxlistview")!.listData;
  const pull = () => list.emit("bounce-top", list.get(game.engine.ScrollView)!);
  const asked = game.asked(MESSAGES);
  // Two pulls before the answer has come must lead to a single request.
  pull();
  pull();
  await game.settle();
  expect(game.asked(MESSAGES)).toBe(asked + 1);
  // Compares the whole list with the server's, in length and order. A message lost or doubled at
  // the page's end, where two share a time, would show here.
  expect(shown()).toMatchObject(group.messages.map(({ uid, msg }) => ({ uid, msg })));
  for (let pulls = 0; pulls < 2; pulls++) {
    pull();
    await game.settle();
  }
  // Two more pulls cost only one more request. It finds nothing older, and after that the chat no
  // longer asks.
  expect([game.asked(MESSAGES), game.toasts.at(-1)]).toEqual([asked + 2, "没有更多消息了"]);

  await game.tap("GroupChat/close");
  await game.tap("header/back");
  await game.tap("GroupRankShort/tier");
  await game.until("本周将保段");
  expect([game.top, game.shows("unread")]).toEqual(["GroupRankAlert", false]);
});

test("messages that come together stand in their order, also the first ones of a chat", async () => {
  const game = await play({ prepare: (world, { uid }) => stageGroup(world, uid, 9) });
  const { messages, members } = game.world.part(League).of(game.uid)!;
  // Emptied in place, because the group in the world holds this same array.
  messages.length = 0;
  await openRanking(game);
  await game.tap("小组聊天");
  const texts = ["谁在线？", "我在", "来一局", "等我", "好的"];
  const say = (...lines: string[]) => {
    // The newest message stands first, hence `unshift`. The lines of one call get the same time,
    // so their order cannot be told from it.
    for (const msg of lines) messages.unshift({ uid: members[0]!.uid, msg, time: game.world.calendar.now });
  };
  say(...texts.slice(0, 3));
  await game.until("来一局");
  say(...texts.slice(3));
  await game.until("好的");
  await game.settle();
  const heights = texts.map((text) => game.find(text).worldPosition.y);
  // A greater y is higher up, so the texts in the order they were sent must have falling heights.
  expect(heights).toEqual(heights.toSorted((one, other) => other - one));
});

test("a member who takes another name has it in the open chat too", async () => {
  const game = await play({ prepare: (world, { uid }) => stageGroup(world, uid, 9) });
  const { uid } = game.world
    .part(League)
    .of(game.uid)!
    .messages.find((message) => message.uid !== game.uid)!;
  await openRanking(game);
  await game.tap("小组聊天");
  game.world.players.get(uid).nickname = "新名";
  // The new name reaches the open chat only when the game looks again, so the test lets that time
  // pass.
  await game.advance(LOOKED_AGAIN_MS);
  expect(game.texts("GroupChat/messages")).toContain("新名");
});

test("a message whose answer was lost leaves the field once it stands in the chat", async () => {
  const game = await play({ prepare: (world, { uid }) => stageGroup(world, uid, 9) });
  await openRanking(game);
  await game.tap("小组聊天");
  await game.type("writing/box", "晚上好");
  game.allowError(/^http\.error/);
  // The message reaches the server and only the answer is lost. The player's side sees a failure
  // although the message was stored.
  game.device.network.lose("answers");
  await game.tap("发送");
  await game.advance(16_000);
  game.device.network.lose(null);
  await game.advance(16_000);
  // One hit means that the text stands in the chat once and has left the field. A second message
  // or a leftover in the field would make it two.
  expect(game.texts("GroupChat").filter((text) => text === "晚上好")).toHaveLength(1);
});

test("the week's end waits for the home page, and leads from the list to the new star and its reward", async () => {
  const game = await play({
    prepare(world, { uid }) {
      // Tier 6 is the top tier, where a rise brings a star: the 2 here become the 3 expected at
      // the end.
      world.players.set(uid, { group_mmr: { mmr: 6, level: 1, star_num: 2 } });
      stageGroup(world, uid, 1).add(uid, 100_000);
    },
  });
  const diamonds = game.me.diamond;
  await game.tap("ModeZado");
  game.world.calendar.endWeek();
  await game.settle();
  // The week has ended, but nothing may open over this page. The list comes only after the way
  // back below.
  expect(game.top).toBe("Mode");
  await game.tap("header/back");
  await game.tap("确定");
  await game.until("x3");
  // Opened from the result, the list closes back onto it, so the same result page is checked next.
  await game.tap("上周排名");
  await game.tap("确定");
  expect(game.texts("GroupRankResultAlert")).toEqual(expect.arrayContaining(["王者", "第1名", "分享"]));
  await game.tap("点击屏幕继续");
  await game.until("105钻石");
  expect([game.me.diamond, game.me.group_mmr.star_num]).toEqual([diamonds + 105, 3]);
});

test("who comes back after a month is told nothing of a week that others have followed", async () => {
  const game = await play({ upTo: "first" });
  const { world, uid } = game;
  stageGroup(world, uid, 9);
  // Four weeks end before the player arrives, so the staged week is no longer the latest one.
  for (let week = 0; week < 4; week++) world.calendar.endWeek();
  await game.arrive();
  await game.advance(3000);
  expect(game.opened.flat()).not.toContain("GroupRankLastWeekAlert");
});

test("at the top tier the medal changes by stars, and on the way in and out by tiers", async () => {
  await play();
  const { changeOf, MedalChange } = await import("./RankMedal");
  // Each case gives the zone, the tier and stars after the week, and the change. Arriving at tier
  // 6 without a star is a new tier, with a star it is a gain within the tier. A fall that ends at
  // 6 cost a star, one that ends at 5 cost the tier.
  const cases = [
    [Zone.Up, 6, 0, MedalChange.TierUp],
    [Zone.Up, 6, 1, MedalChange.StarUp],
    [Zone.Down, 6, 0, MedalChange.StarDown],
    [Zone.Down, 5, 0, MedalChange.TierDown],
    [Zone.Keep, 6, 2, MedalChange.None],
  ] as const;
  for (const [zone, mmr, star_num, change] of cases) expect(changeOf(zone, { mmr, star_num })).toBe(change);
});
