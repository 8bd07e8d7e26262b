/*
 * Checks the mixing of lanterns with plain data, then plays the prayer activity, act 53, as a
 * player would: each game is started for the lunar year season, the page is opened, targets are
 * tapped, words are typed and time is advanced by hand. What counts is what the player sees, so
 * the assertions read toasts, texts, the top view and node positions. Some tests reach past the
 * screen, into the world or the entrant's record, to set up what tapping alone would not bring
 * about. Faults and network loss are planned before the tap that has to meet them.
 */
import { expect, test } from "vitest";
import { goods, pay } from "server/economy";
import { entrantOf } from "server/features/activities/programme";
import { comeBack } from "server/features/activities/testing";
import { LanternPrayer } from "server/features/lanterns/activities";
import { Wishes } from "server/features/lanterns/wishes";
import { LOOKED_AGAIN_MS, play } from "testing";
import type { ActLunarYearPrayerView } from "./ActLunarYearPrayerView";
import { mixLanternData } from "./mixLanternData";
import { KINDS } from "./records";

/**
 * The kinds go round by index, so 15 lanterns hold five of each kind and 17 hold six, six and
 * five.
 */
const lanternsOf = (uid: number, count: number) =>
  Array.from({ length: count }, (_, at) => ({
    uid,
    lantern_type: KINDS[at % 3]!,
    nickname: "",
    words: `${uid} ${at}`,
  }));

// Shuffling makes the order random, so only sorted contents are compared. The first run is exact
// whatever the shuffle: one source fills at most four slots, and each of its kinds has at least
// five lanterns, so nothing has to stand in.
test("a run of ten has its shares of kinds and sources, and every lantern comes once", () => {
  const lists = {
    self_array: lanternsOf(1, 15),
    friend_array: lanternsOf(2, 15),
    other_array: lanternsOf(3, 17),
  };
  const mixed = mixLanternData(lists);
  const run = mixed.slice(0, 10);
  expect(
    run
      .map(({ uid }) => uid)
      .toSorted()
      .join(""),
  ).toBe("1112222333");
  expect(
    run
      .map(({ lantern_type }) => lantern_type)
      .toSorted()
      .join(""),
  ).toBe("1122233333");
  // A set tells objects apart by identity, so 47 of 47 means that no lantern was dropped or handed
  // out twice. 15, 15 and 17 make the 47.
  expect([mixed.length, new Set(mixed).size]).toEqual([47, 47]);
  expect(mixLanternData({})).toEqual([]);
});

test("a wish is checked, costs one lantern, floats by after its reward, and counts for a milestone", async () => {
  const game = await play({ season: "lunarYear" });
  // The one delayed answer leaves a gap in which the second tap on the send button can land.
  game.faults.plan("/act_api/act_02_use_lantern", { delay: 200, times: 1 });
  game.me.diamond = 1000;
  for (const price of [150, 60]) pay(game.world, game.uid, goods.diamonds(price));
  await game.open("ActPage", { targetActId: 53 });
  // Three refusals come first: a milestone not reached, no lantern chosen, and a kind of which
  // there are too few. Only the last pair of taps leads on to the wish box.
  for (const target of [
    "milestones/task1/btn",
    "btn_prayer",
    "lantern2",
    "btn_prayer",
    "lantern3",
    "btn_prayer",
  ])
    await game.tap(target);
  // The first text has three characters and is too short. The second is four full-width spaces,
  // long enough but blank once trimmed. The third passes the check and is stopped only because no
  // reward is chosen yet.
  for (const words of ["三个字", "　　　　", "愿望一定成真"]) {
    await game.type("wishBox", words, { enter: true });
    await game.tap("btn_send");
  }
  const short = "请输入4-10个字符的祝福语~";
  // The toasts are compared in order, three from the taps and three from the words.
  expect(game.toasts).toEqual([
    "暂未达到祈愿次数~",
    "请先选择花灯~",
    "花灯数量不足~",
    short,
    short,
    "请先选择花灯奖励~",
  ]);
  await game.tap("choice/reward");
  await game.tap("btn_send", { times: 2 });
  await game.advance(5000);
  // Five seconds on, the wish is still held back: it floats by only after the reward popup has
  // been accepted.
  expect(game.shows("愿望一定成真")).toBe(false);
  await game.tap("开心收下");
  await game.until("愿望一定成真");
  // A count of one wish after two taps shows that the second tap sent nothing.
  expect([game.me.diamond, game.texts("lantern3"), game.shows("已祈愿：1")]).toEqual([
    800,
    ["兔兔花灯", "1"],
    true,
  ]);
  // The same button that was refused at the start now opens the reward, since one wish is enough
  // for the first milestone.
  await game.tap("milestones/task1/btn");
  expect(game.top).toBe("ActLunarYearPrayerRewardPopup");
});

test("the milestones say how many wishes they take only where the server does", async () => {
  const game = await play({ season: "lunarYear" });
  await game.open("ActPage", { targetActId: 53 });
  expect(game.shows("祈愿3次")).toBe(true);
  const prayer = entrantOf(game, LanternPrayer);
  const { special_act } = prayer.record();
  // The tasks are copied without their condition, so the record taken from the server side is not
  // itself changed.
  const task_array_01 = special_act.task_array_01.map((task) => ({ ...task, condition: undefined }));
  // Later fetches get the altered record. The refresh below makes the page draw it, and the line
  // with the number of wishes must then be gone.
  prayer.record = () => ({ special_act: { ...special_act, task_array_01 } });
  await game.finish(game.component<ActLunarYearPrayerView>("ActLunarYearPrayerView").refresh());
  expect(game.texts("milestones/task2")).toEqual(["x3天", "灯火祈愿称号"]);
});

test("a wish whose answer was lost is not offered again", async () => {
  const game = await play({ season: "lunarYear" });
  comeBack(game.world, game.uid, 1);
  await game.open("ActPage", { targetActId: 53 });
  await game.tap("lantern1");
  await game.tap("btn_prayer");
  await game.type("wishBox", "愿望一定成真", { enter: true });
  await game.tap("choice/reward");
  // The lost connection is expected to log errors, which are allowed here so that they do not fail
  // the test.
  game.allowError(/^http\.error|cannot be reached/);
  // The connection is broken just for the send and restored before the wait, so the page has to
  // find out by itself that the wish did come true.
  game.device.network.lose("resets");
  await game.tap("btn_send");
  game.device.network.lose(null);
  await game.until("愿望一定成真", { in: "PrayerArea", within: 10_000 });
  expect([game.toasts, game.shows("已祈愿：1"), game.shows("btn_send")]).toEqual([
    ["祈愿成功~"],
    true,
    false,
  ]);
});

test("a wish is never markup", async () => {
  const game = await play({ season: "lunarYear" });
  const sly = "<color=#f00><b>x";
  // The text has 16 characters, more than the ten that isWish accepts, so it is put among the
  // wishes directly and not typed. It must then appear letter for letter, tags included.
  game.world.part(Wishes).send(10_000_002, KINDS[0]!, sly);
  await game.open("ActPage", { targetActId: 53 });
  await game.until(() => game.texts("PrayerArea").includes(sly), { within: 300_000 });
});

test("the lanterns are fetched once, never overlap, and one that is tapped waits for its sender's profile", async () => {
  const game = await play({ season: "lunarYear" });
  game.faults.plan("/act_api/act_02_get_lanterns", { delay: 3000 });
  game.services.uiManager.open("ActPage", { targetActId: 53 });
  await game.until("已祈愿：0");
  // A refresh must not fetch the lanterns again; the count of one request below checks this.
  await game.finish(game.component<ActLunarYearPrayerView>("ActLunarYearPrayerView").refresh());
  await game.advance(20_000);
  const wishes = game.findAll("PrayerArea/wish");
  // Two wishes in one row overlap when one starts within the width of the other. Every pair is met
  // from both sides, so looking in one direction is enough.
  const overlap = wishes.filter((a) =>
    wishes.some((b) => a !== b && a.y === b.y && a.x <= b.x && b.x < a.x + a.width),
  );
  expect([
    game.asked("/act_api/act_02_get_lanterns"),
    new Set(wishes.map(({ y }) => y)).size,
    overlap,
  ]).toEqual([1, 3, []]);

  // The wish has to be well inside the screen, or it could float out before the tap.
  const wish = wishes.find(({ x }) => x > -300 && x < 100)!;
  await game.tap(wish);
  // The position is taken after the tap, when the wish should already stand still. It is compared
  // again with the profile open, and must have moved left once the profile is closed.
  const { x } = wish;
  await game.advance(LOOKED_AGAIN_MS);
  expect([game.top, wish.x]).toEqual(["Profile", x]);
  game.services.uiManager.close("Profile");
  await game.advance(1000);
  expect(wish.x).toBeLessThan(x);
});
