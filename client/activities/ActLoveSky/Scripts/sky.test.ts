/*
 * Checks the star activity through a simulated game: a test starts a world with play, changes it
 * through server parts such as Sky, taps through the pages and then compares texts, toasts and
 * server state. The layout table alone calls its function directly, with no game. Because server
 * and client share one world, a test may act for a partner behind the player's back, but game time
 * must then pass before the page is expected to show it. Stars have to be staged before the page
 * that displays them is opened.
 */
import { expect, test } from "vitest";
import { BOTS } from "server/bots";
import { goods, pay } from "server/economy";
import { Programme } from "server/features/activities/mechanics";
import { entrantOf } from "server/features/activities/programme";
import { Nests } from "server/features/couples/nests";
import { mailText } from "server/features/mail/testing";
import { StarGazer } from "server/features/starSky/activities";
import { Sky } from "server/features/starSky/sky";
import { stageStar } from "server/features/starSky/testing";
import { LOOKED_AGAIN_MS, play } from "testing";
import type { ActLoveSkyWide } from "./ActLoveSkyWide";
import type { SkyStanding } from "./records";
import { layoutStars } from "./starLayout";

/**
 * The player's partner wherever a test stages a star of two.
 */
const PARTNER = 10_000_002;

// The cases pin ring borders. The middle and the first ring hold 6, so star 7 opens ring 2 at 45
// degrees: 560 * cos 45° = 396. The first eight rings end at 100, so star 101 opens ring 9 at 9 *
// 280 = 2520. Of 500 stars 235 are placed, the last alone on ring 33.
test.each([
  [1, 1, [0, 0]],
  [7, 7, [396, 396]],
  [101, 101, [2520, 0]],
  [500, 235, [9240, 0]],
])("of %i stars %i get a place, the last at %j", (count, placed, last) => {
  const places = layoutStars(count);
  const { x, y } = places.at(-1)!;
  // Rounding a tiny negative sine gives -0, which toEqual tells apart from 0; adding 0 turns it
  // into plain 0.
  expect([places.length, [Math.round(x) + 0, Math.round(y) + 0]]).toEqual([placed, last]);
});

test("anybody takes three diamonds in two hours; who has no star is shown the way", async () => {
  const game = await play({ season: "qixi" });
  const { diamond } = game.me;
  await game.open("ActPage", { targetActId: 27 });
  expect(game.findAll("tooltip")).toHaveLength(1);
  await game.tap("ownStar");
  // Each round has to close the reward popup before the star can be tapped again.
  for (let taken = 0; taken < 3; taken++) {
    await game.tap("sky/star");
    await game.tap("开心收下");
  }
  // The fourth tap is over the limit: it adds the second toast and no diamond. The first toast
  // came from tapping the empty own star.
  await game.tap("sky/star");
  expect([game.me.diamond - diamond, game.findAll("tooltip").length]).toEqual([3, 0]);
  expect(game.toasts).toEqual(["您暂无星星，请先前往命名星星", "2小时内最多领取3颗钻石"]);
  await game.tap("命名星星");
  await game.tap("我知道了");
  await game.tap("寻找缘分");
  await game.advance(500);
  // The last button must scroll the page so far that the second action ends up near its middle.
  expect(Math.abs(game.find("action2").worldPosition.y - game.find("ActPage").worldPosition.y)).toBeLessThan(
    450,
  );
});

/** Opens the rank of a sky in which things stand so. */
async function lookUp(changes: Partial<SkyStanding>) {
  // The record is replaced before the page opens, so the page is first drawn from the changed
  // standing. Fields not named in the changes keep the values they had when the record was read.
  const game = await play({ season: "qixi" });
  const gazer = entrantOf(game, StarGazer);
  const { special_act } = gazer.record();
  gazer.record = () => ({ special_act: { ...special_act, ...changes } });
  await game.open("ActPage", { targetActId: 27 });
  await game.tap("星辰榜");
  return game;
}

test("a star after the hundredth has no place", async () => {
  const star = { uid: 1, cp_uid: 2, name: "晚星", level: 1, remain_diamond: 0 };
  // Only the own star is replaced. Its score must still be shown although its rank of 101 is not.
  const game = await lookUp({ self_star: { ...star, rank: 101, total_score: 9 } });
  expect(game.texts("own")).toEqual(expect.arrayContaining(["未上榜", "星辰值: 9"]));
});

test("the sky opens before the first star", async () => {
  const game = await lookUp({ star_array: null });
  expect(game.texts("own")).toContain("未上榜");
  await game.tap("ActLoveSky/toggle1");
  await game.tap("查看星空");
  // With no ranked stars at all, the own star must still be drawn, and just once.
  expect(game.findAll("我的星星", { in: "ActLoveSkyWide" })).toHaveLength(1);
});

test("a name is turned down, proposed anew and confirmed; spending makes the star shine until the two part", async () => {
  const game = await play({ season: "qixi" });
  const { world, uid } = game;
  const sky = world.part(Sky);
  stageStar(world, uid, PARTNER);
  sky.propose(PARTNER, "甲", false);
  // Whoever proposed a name cannot confirm it; that is left to the other partner.
  expect(() => sky.confirm(PARTNER)).toThrow("没有待确认的名字");
  await game.open("ActPage", { targetActId: 27, anchor: "星星命名确认" });
  await game.tap("重新命名");
  await game.type("nameBox", "小甜星", { enter: true });
  await game.tap("确认命名");
  // The player's new name replaces the partner's, so the roles swap: now the player waits and has
  // no button to confirm with.
  expect([game.shows("请等待伴侣确认命名"), game.shows("确认命名", { in: "buttons" })]).toEqual([
    true,
    false,
  ]);
  await (await game.other(PARTNER)).post("/act_api/act_77_confirm_star_name");
  // Enough to cover both payments, 13,150 + 50 = 13,200.
  game.me.diamond = 20_000;
  for (const price of [13_150, 50]) pay(world, uid, goods.diamonds(price));
  await game.advance(3500);
  await game.tap("ActLoveSkyNameStar/close");
  await game.tap("星辰值明细");
  expect(game.shows("你的星光被仰望了2次, 增加了2星辰值")).toBe(true);
  expect([game.shows("小甜星", { in: "ownStar" }), game.shows("增加星辰")]).toEqual([true, true]);
  // The score is the 13,200 diamonds spent plus 2 for the two looks listed in the log.
  expect(sky.starOf(uid)!.record(0)).toMatchObject({ level: 2, total_score: 13_202, remain_diamond: 1318 });

  // Once the nest is closed, the player gets a star with somebody else. The match also checks the
  // length of the list, so the old star with its 13,202 points must have left the rank, and the
  // new one starts from 0.
  world.part(Nests).close(uid);
  stageStar(world, uid, BOTS[2]!);
  sky.propose(uid, "新星", false);
  await game.advance(3500);
  expect(sky.ranked().filter(({ couple }) => couple.includes(uid))).toMatchObject([
    { name: "新星", score: 0 },
  ]);
});

test("a confirmed name is told once, whichever partner was first", async () => {
  const game = await play({ season: "qixi" });
  const sky = game.world.part(Sky);
  stageStar(game.world, game.uid, PARTNER);
  sky.propose(PARTNER, "小甜星", false);
  await game.open("ActPage", { targetActId: 27 });
  await game.tap("命名星星");
  await game.tap("确认命名");
  await game.advance(3000);
  // The player confirms here, and the three seconds before the check would bring a second toast to
  // light.
  expect([game.top, game.toasts]).toEqual(["ActPage", ["命名成功"]]);

  stageStar(game.world, game.uid, BOTS[2]!);
  // The page learns of the new star only after a while, so the test waits for the naming button to
  // return.
  await game.until("命名星星", { within: LOOKED_AGAIN_MS });
  sky.propose(game.uid, "新星", false);
  sky.confirm(BOTS[2]!);
  await game.tap("命名星星");
  // This time the partner has confirmed on the server. The tap tells the news with one more toast
  // and leaves no popup open.
  expect([game.top, game.toasts]).toEqual(["ActPage", ["命名成功", "命名成功"]]);
});

test("the rank grows by ten, the whole sky is dragged and zoomed within bounds, and the end pays the ranked", async () => {
  const game = await play({ season: "qixi" });
  const { world, uid } = game;
  stageStar(world, uid, PARTNER, 100);
  // Steps of two keep the ids of the couples apart. With 500 points each, all 14 stand ahead of
  // the player's 100.
  for (let couple = 0; couple < 14; couple++)
    stageStar(world, 20_000_000 + couple * 2, 20_000_001 + couple * 2, 500);
  await game.open("ActPage", { targetActId: 27 });
  await game.tap("星辰榜");
  expect(game.texts("own")).toEqual(expect.arrayContaining(["25", "星辰值: 100"]));
  // Two taps raise the list from 10 to 30 places, enough for all, so the button goes away.
  for (let page = 0; page < 2; page++) await game.tap("查看更多");
  expect([game.shows(/^24$/, { in: "places" }), game.shows("查看更多")]).toEqual([true, false]);

  await game.tap("ActLoveSky/toggle1");
  await game.tap("查看星空");
  const wide = game.component<ActLoveSkyWide>("ActLoveSkyWide");
  // The first drag starts on a star and must not count as a tap on it, or a popup would cover the
  // sky.
  await game.drag(wide.starLayer.children[0]!, { by: { x: 300 }, ms: 1500 });
  for (let drag = 0; drag < 8; drag++) await game.drag("field", { by: { x: 300 } });
  await game.advance(2000);
  // Nine drags of 300 ask for 2700, but the bound stops the sky at 2125. So far out no star is in
  // view, and the layer holds none.
  expect([wide.targetOffset.x, wide.starLayer.children.length, game.top]).toEqual([
    2125,
    0,
    "ActLoveSkyWide",
  ]);
  // The gesture is emitted by hand without real fingers, so the pinching state has to be set
  // first.
  wide.gesture.gestureState.isPinching = true;
  const pinch = (scale: number) => {
    wide.gesture.emitGestureEvent({ type: "GESTURE_PINCH", scale, startScale: 1, center: { x: 0, y: 0 } });
    return wide.targetScale;
  };
  // The scale counts from the start of the pinch: a repeated 1.3 stays 1.3 and is not multiplied
  // again. The 9 is cut to the upper bound of 2.
  expect([1.2, 1.3, 1.3, 9].map(pinch)).toEqual([1.2, 1.3, 1.3, 2]);

  // Ending day after day closes the programme, which sends the mail with the rank; the open sky
  // must then give way to the page.
  while (world.part(Programme).isRunning) world.calendar.endDay();
  expect(mailText(world, uid)).toContain("第25名");
  await game.until(() => game.top === "ActPage");
});
