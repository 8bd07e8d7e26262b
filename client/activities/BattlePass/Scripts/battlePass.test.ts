/*
 * Plays the battle pass from the menu to its popups in a simulated game, and compares what the
 * page shows with what the server side of the same world holds. The tests cover claiming, buying,
 * caps, the turn of the month and the loading of skins. Steps within a test build on one another,
 * since score, level and stored skin carry over. The faults object supplies refusals, delays and
 * replaced answers, while the calendar and the clock carry the pass over the ends of days, weeks
 * and months.
 */
import { strToU8, zipSync } from "fflate";
import { expect, test, vi } from "vitest";
import { BattlePassStage, type BattlePassInfo } from "client/Scripts/BundleScripts/BattlePass/record";
import { winGames } from "server/features/activities/testing";
import { Passes } from "server/features/battlePass/passes";
import { Customers } from "server/features/orders/account";
import { Wardrobes } from "server/economy";
import { play, type Game } from "testing";
import type { Label, Sprite } from "engine";
import type { NodeConfig } from "./RemoteConfig/keys";
import { enterPass } from "./testing";

const INFO = "/battle_api/get_battle_info";
const CLAIM = "/battle_api/recv_reward";
const season = "qixi";
/**
 * Looked up at each use rather than held, since the turn of a month puts another pass in its
 * place.
 */
const passOf = ({ world, uid }: Game) => world.part(Passes).of(uid);

/**
 * The record is read at the moment of the call, so the answer does not follow progress made
 * afterwards.
 */
function answerWith(game: Game, changes: Partial<BattlePassInfo>): void {
  game.faults.answer(INFO, { ...passOf(game).record(), ...changes });
}

test("tasks earn a level, the level a reward, and the dots follow", async () => {
  const game = await play({ season });
  const coins = game.me.coin;
  expect([game.shows("menu/BattlePass/dot"), game.shows("menu/DailyTask")]).toEqual([true, false]);
  winGames(game.world, game.uid, 8);
  await enterPass(game);
  await game.tap("任务");
  expect(game.shows("解锁高级奖励")).toBe(false);

  // One refusal only: the first tap must leave the score at 0 and the button in place, and the
  // same tap repeated must then earn the 30 points.
  game.faults.plan(CLAIM, { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  await game.tap("领取", { nth: 0 });
  expect([game.toasts.at(-1), passOf(game).score]).toEqual(["稍后再试", 0]);
  await game.tap("领取", { nth: 0 });
  expect(game.shows("积分30/100")).toBe(true);

  await game.tap("去完成", { in: "daily" });
  // Acts out the share: the game is in the background for 3.5 seconds and comes back before the
  // task can read 1/1.
  game.hide();
  await game.advance(3500);
  await game.show();
  await game.until("分享1次游戏 (1/1)");
  await game.tap("一键领取");
  // The 260 points of the week make two levels of 100 each, with 60 left towards the third.
  expect(game.texts("level_panel")).toEqual(
    expect.arrayContaining(["Lv.2", "积分60/100", "本周积分上限260/1000"]),
  );
  expect(["一键领取", "taskDot", "rewardDot"].map((one) => game.shows(one))).toEqual([false, false, true]);
  expect(game.world.players.seen(game.uid, 10000002).bp_level).toBe(2);

  // A granted reward is announced even when the backpack cannot be read.
  await game.tap("奖励");
  const { Account } = await import("client/Scripts/Store/Account");
  // The claim below must reach its announcement although this call fails.
  Account.updateUserBackpackInfo = () => Promise.reject(new Error("offline"));
  await game.tap("x300", { times: 2 });
  await game.tap("开心收下");
  // The final 300 is the reward from the track, counted once although it was tapped twice.
  expect(game.me.coin - coins).toBe(200 + 100 + 800 + 300);
  await game.tap("BattlePassView/back");
  expect(game.shows("menu/BattlePass/dot")).toBe(false);

  await game.tap("menu/BattlePass");
  await game.until("Lv.2");
  expect(game.top).toBe("BattlePassView");
});

test("quick taps on a slow line claim once, and nobody reads of a refusal", async () => {
  const game = await play({ season });
  winGames(game.world, game.uid, 8);
  await enterPass(game);
  await game.tap("任务");
  // Slow enough for the second tap to fall while the first request is still on its way.
  game.device.network.latency = 800;
  await game.tap("一键领取", { times: 2, settle: false });
  // Between the answer and the next record.
  await game.advance(1700);
  // The button may be gone already, because the layer marks the tasks as claimed without waiting
  // for a new record.
  if (game.shows("一键领取")) await game.tap("一键领取", { settle: false });
  await game.advance(5000);
  // The exact list matters: a second claim or a refusal would add another toast.
  expect(game.toasts).toEqual(["领取成功"]);
});

test("levels and the limited pack are bought", async () => {
  const game = await play({ season });
  await enterPass(game);
  await game.tap("购买等级");
  expect(game.shows("暂无可解锁的奖励")).toBe(true);
  await game.tap("买5级");
  expect(game.texts("buy_level_frame")).toEqual(["x300", "金币", "x3", "玫瑰礼物卡"]);
  // Holds the order back for 2000 ms, so that the second tap at 600 ms comes while the first
  // purchase is unsettled.
  game.faults.plan("/order/create_mi_pay", { delay: 2000 });
  await game.tap("¥30购买");
  await game.advance(600);
  await game.tap("¥30购买");
  await game.until("Lv.5");
  await game.advance(5000);
  expect(game.world.part(Customers).of(game.uid).yuanPaid, "a second tap buys nothing").toBe(30);
  game.faults.clear();

  await game.advance(600);
  await game.tap("解锁高级奖励");
  await game.tap("¥68购买");
  await game.until("高级奖励已解锁，限定奖励已发放");
  await game.tap("去领奖");
  // Five bought levels and ten from the pack make 15. The week's count stays at 0, so neither
  // purchase uses up the weekly cap.
  expect(game.texts("level_panel")).toEqual(expect.arrayContaining(["Lv.15", "本周积分上限0/1000"]));
  expect(game.shows("解锁高级奖励")).toBe(false);
  await game.tap("樱花祭场景", { in: "track" });
  await game.tap("开心收下");
  const wardrobe = game.world.part(Wardrobes).of(game.uid);
  expect([!!wardrobe.find(4003), !!wardrobe.find(3004)]).toEqual([true, true]);

  // The page no longer offers the pack, so the purchase is tried directly; it must resolve to
  // false and leave the stage at Plus.
  const { BuyHandler } = await import("client/Scripts/Utils/BuyHandler");
  expect(await game.finish(BuyHandler.tryBuy(2003))).toBe(false);
  expect(passOf(game).stage).toBe(BattlePassStage.Plus);
});

test("what has come while its offer is open is not sold again", async () => {
  const game = await play({ season });
  // The changes below are made on the server's pass directly, and the client gets to see them
  // after this trip to the background.
  const comeBack = async () => {
    game.hide();
    await game.show();
    await game.advance(4000);
  };
  await enterPass(game);
  await game.tap("购买等级");
  // 200 points are two levels, so the offer that is already open has to move on to level 3.
  passOf(game).addPoints(200);
  await comeBack();
  await game.until("购买1级  升级到3级");
  await game.closePopups();
  await game.tap("解锁高级奖励");
  // With the pack unlocked elsewhere, its open offer has to close and leave the page on top.
  passOf(game).unlock(BattlePassStage.Special);
  await comeBack();
  expect(game.top).toBe("BattlePassView");
});

test("points stop at the caps; days, weeks and months begin afresh", async () => {
  // The start is a Monday, so the seven rounds below fill exactly one week.
  const game = await play({ season, date: "2026-03-23T15:00" });
  const { world, uid } = game;
  const { ApiBattlePass } = await import("client/Scripts/BundleScripts/BattlePass/ApiBattlePass");
  // Runs the client's rule on the server's record, so that a change on either side shows up here.
  const hasTaskDot = () => ApiBattlePass.hasTaskRedPoint(passOf(game).record());
  for (let day = 0; day < 7; day++) {
    // Skipped in the first round: seven rounds end six days, and the week's end is left to the
    // step after the caps are checked.
    if (day) world.calendar.endDay();
    for (const deed of ["signedIn", "shared"] as const) world.report(uid, deed, {});
    winGames(world, uid, 3);
    passOf(game).claimTasks();
  }
  expect(passOf(game).record()).toMatchObject({ score: 1000, week_score: 1000 });
  // The two refusals differ: one task has been claimed already, the other has not met its
  // condition.
  expect(() => passOf(game).claim(1001)).toThrow("奖励已领取");
  expect(() => passOf(game).claim(1)).toThrow("未达到领取条件");

  world.calendar.endDay();
  expect([passOf(game).record().week_score, hasTaskDot()]).toEqual([0, true]);
  passOf(game).addPoints(9000);
  // The 9000 points stop at a score of 3100, and the level stays at 30 although that score holds
  // 31 hundreds. The task dot goes out as well.
  expect([passOf(game).score, passOf(game).level, hasTaskDot()]).toEqual([3100, 30, false]);

  // Two more days lead from that Monday into the next month, where the score begins at 0 under a
  // new id.
  world.calendar.endDay();
  world.calendar.endDay();
  expect(passOf(game).record()).toMatchObject({ act_id: 202604, score: 0 });
  // A claim that still carries the old id is refused, as a page left open over the change might
  // send one.
  const [error] = await game.finish(ApiBattlePass.receiveReward(202603, 1001));
  expect(error?.getMessage()).toBe("本期已结束");
});

test("a page that stays open over the month's end shows the new pass in its skin", async () => {
  const game = await play({ season, date: "2026-03-31T23:50" });
  await enterPass(game);
  const pictureOf = (name: string) => game.find(name).get<Sprite>("Sprite")!.frame!.address;
  const skin = pictureOf("level_panel");
  passOf(game).addPoints(250);
  await game.tap("任务");
  await game.tap("领取", { nth: 0 });
  await game.until("Lv.2");
  // Twelve minutes from ten to midnight take the open page into the new month.
  await game.advance(12 * 60_000);
  expect(game.texts("level_panel")).toEqual(expect.arrayContaining(["Lv.0", "积分0/100"]));
  expect(pictureOf("level_panel")).not.toBe(skin);
  // Claiming once more shows that the page now sends the new pass's id, and not just that it looks
  // different.
  await game.tap("领取", { nth: 0 });
  await game.until("积分30/100");
});

test("an offer that stays open over the month's end shows what the next pass holds", async () => {
  const game = await play({ season, date: "2026-05-31T23:58" });
  await enterPass(game);
  await game.tap("解锁高级奖励");
  expect(game.texts(game.top!)).toEqual(expect.arrayContaining(["樱花祭场景", "甜心蝴蝶结头像框"]));
  // Three minutes from two to midnight, with the offer still open.
  await game.advance(180_000);
  expect(game.texts(game.top!)).toEqual(expect.arrayContaining(["海滩场景", "深海头像框"]));
  expect(game.shows("樱花祭场景", { in: game.top! })).toBe(false);
});

test("a skin is kept, replaced, and survived when it is bad", async () => {
  const game = await play({ season });
  const { platform } = await import("client/Scripts/MiniPlatform/PlatformApi");
  const download = platform.downloadFile.bind(platform);
  const downloads: string[] = [];
  let downloadMs = 5000;
  // Counts the downloads and makes their length adjustable, while the real download still supplies
  // the content.
  platform.downloadFile = async (url) => {
    downloads.push(url);
    await new Promise((resolve) => setTimeout(resolve, downloadMs));
    return await download(url);
  };
  // The pictures that come with the game have "BattlePass" in their address. The check of valid
  // also catches a frame that was released together with an earlier page.
  const isSkinned = (name = "level_panel") => {
    const { address, valid } = game.find(name).get<Sprite>("Sprite")!.frame!;
    return valid && !address.includes("BattlePass");
  };
  const stored = () => game.device.storage.get("battle_pass_url_202603");
  const reopen = async () => {
    if (game.top === "BattlePassView") await game.tap("BattlePassView/back");
    await game.advance(600);
    await game.tap("menu/BattlePass");
    await game.advance(1000);
  };
  const serve = (name: string, content: Uint8Array) => {
    // Other names give undefined, which is what makes gone.zip a missing archive further down.
    vi.spyOn(game.world.uploads, "get").mockImplementation((key) =>
      key === name ? { type: "application/zip", content } : undefined,
    );
    answerWith(game, { res_url: `/files/${name}` });
  };

  // A player who taps again during a slow download gets one page, and its popups have the skin too.
  await game.tap("menu/BattlePass");
  // The second tap comes after 4 of the download's 5 seconds, so both loads overlap.
  await game.advance(4000);
  await game.tap("menu/BattlePass");
  await game.tap("进入新周期");
  await game.advance(6000);
  expect(game.findAll("BattlePassView").length).toBe(1);
  await game.tap("BattlePassView/rule");
  expect(isSkinned("rule_title")).toBe(true);
  await game.closePopups();
  downloadMs = 0;

  await reopen();
  // The count stays at 1 because the folder and the stored address still match, so the skin is
  // read from the player's files.
  expect([isSkinned(), game.shows("upperVeil"), downloads.length]).toEqual([true, true, 1]);

  const styles: NodeConfig = {
    lab_level: { labelFontSize: 20 },
    lab_countNormal: { offset: { y: 12 } },
    lab_task: { offset: { x: 10 } },
    lab_rule1: { labelOutline: { color: "#112233", width: 3 } },
    gradient_mask2: { topColor: "#ffffff00", bottomColor: "#ffffff" },
  };
  // The archive has a config but no pictures. It still counts as a skin: the styles apply, and the
  // sprites keep the game's own pictures.
  serve("styles.zip", zipSync({ "node_config.json": strToU8(JSON.stringify(styles)) }));
  await reopen();
  // upperVeil is hidden because these styles give no colours for the first gradient mask.
  expect([isSkinned(), game.shows("upperVeil"), stored()]).toEqual([false, false, downloads[1]]);
  // The style names a font size and no outline, and a style without an outline takes the label's
  // away.
  expect(game.find("lab_level").get<Label>("Label")).toMatchObject({ fontSize: 20, outline: null });
  expect(game.find("lowerVeil").get<Sprite>("Sprite")).toMatchObject({ topOpacity: 0, bottomOpacity: 255 });
  await game.tap("BattlePassView/rule");
  const [firstRule] = game.find("rules").first(game.engine.RichText)!.content.runs;
  expect(firstRule!.outline).toEqual({ color: 0x112233, width: 3 });
  await game.closePopups();
  // Rows are drawn again, and copied from rows that have been styled: neither moves them twice.
  await game.tap("任务");
  const { day_task_array } = passOf(game).record();
  // Repeating the first task forces one more row, copied from a row that has been moved by its
  // style already.
  answerWith(game, { res_url: "/files/styles.zip", day_task_array: [...day_task_array, day_task_array[0]!] });
  await game.tap("一键领取");
  // The offset of 10 is in -74 once; a copy that moved again would stand at -64.
  expect(game.findAll("daily/lab_task").map(({ x }) => x)).toEqual([-74, -74, -74, -74]);
  await game.tap("奖励");
  // Here too the 12 is counted once, as a second move would give 6.
  expect(game.find("x300").y).toBe(-6);

  // The entry's path leads out of the skin's folder. The page has to open without a skin, and no
  // address may be stored, since it was removed before unpacking.
  serve("escaping.zip", zipSync({ "../../evil.png": new Uint8Array(1) }));
  await reopen();
  expect([game.top, isSkinned(), stored()]).toEqual(["BattlePassView", false, undefined]);

  game.allowError(/远程资源加载失败/);
  // The first two rounds give the same answer on purpose: a failed load is forgotten, so it has to
  // fail again rather than pass for loaded. The third has an id that cannot name a folder. After
  // each the page must not stay open.
  for (const changes of [{ res_url: "/files/gone.zip" }, {}, { act_id: -1 }]) {
    answerWith(game, { res_url: "/files/gone.zip", ...changes });
    await reopen();
    expect(game.top).toBe("TabRoot");
  }
});
