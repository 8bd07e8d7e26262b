/*
 * Plays whole games against a simulated server and network to check what the player sees when a
 * command's answer is late, lost or refused. A test delays, drops or cuts answers, taps or sends a
 * command directly, and then moves the clock past the waits in `doubts.ts`. The checks compare
 * toasts, the top view, the purse and the number of requests, so they depend on those waits.
 */
import { expect, test } from "vitest";
import { Verdict } from "client/Scripts/Service/clanRules";
import { PropType } from "client/Scripts/Service/Constant";
import { winGames } from "server/features/activities/testing";
import { Clans } from "server/features/clans/clans";
import { HOME_CLAN } from "server/features/clans/seed";
import { play, type TestGame } from "testing";

const [BUY, SWAP, OFFICER] = ["/prop/exchange_coin", "/user/bounty_task_info", 10_000_002];
const rich = {
  prepare: (world: TestGame["world"], { uid }: { uid: number }) =>
    void world.players.set(uid, { diamond: 500 }),
};

test("what was bought is told although the answer is late, and further taps buy nothing", async () => {
  const game = await play(rich);
  game.allowError(/^http\.error/);
  await game.open("StoreDialog", { coinId: 103, coinNum: 5000 });
  game.device.network.holdAnswers(9000);
  await game.tap("StoreDialog/price");
  // Six seconds is past the 5 after which a command counts as in doubt, but short of the 9 for
  // which its answer is held. Both repeats below are thus turned away without a request.
  await game.advance(6000);
  const { command } = await import("client/Scripts/Service/http");
  expect(await game.finish(command(BUY, { goods_id: 103 }))).toMatchObject([{ code: 999 }, null]);
  await game.tap("StoreDialog/price");
  await game.until(() => game.top === "RewardAlert");
  expect(game.asked(BUY)).toBe(1);
});

test.each(["answers", "resets"] as const)(
  "a swap is not offered for nothing again when its answer is lost (%s)",
  async (loss) => {
    const game = await play(rich);
    game.allowError(/^http\.error|cannot be reached/);
    await game.open("MoneyReward");
    const { diamond } = game.me;
    game.device.network.lose(loss);
    await game.tap("MoneyReward/swap");
    game.device.network.lose(null);
    await game.tap("MoneyReward/swap");
    await game.advance(25_000);
    // The lost swap has used up the free one, and the tap made while its result was unknown has
    // cost nothing.
    expect([game.shows("今日首次免费"), game.me.diamond]).toEqual([false, diamond]);
    const asked = game.asked(SWAP);
    await game.tap("MoneyReward/swap");
    expect([game.me.diamond, game.asked(SWAP) > asked]).toEqual([diamond - 10, true]);
  },
);

test("who waits for what has come of a purchase is told that the purse cannot be read, once", async () => {
  const game = await play(rich);
  game.allowError(/^http\.error|cannot be reached/);
  await game.open("StoreDialog", { coinId: 103, coinNum: 5000 });
  game.device.network.cut();
  await game.tap("StoreDialog/price");
  await game.advance(20_000);
  // The balances are read again and again while the network is down, but only the first failure
  // toasts.
  expect(game.toasts).toEqual(["网络不稳定，请稍后查看结果"]);
  await game.mend();
  await game.advance(40_000);
  // Once the purse can be read, the purchase proves not to have happened, so the error gets its
  // own text back.
  expect([game.toasts.at(-1), game.me.diamond]).toEqual(["网络错误", 500]);
});

test("what was won is shown although the answer was lost, once", async () => {
  const game = await play();
  game.allowError(/^http\.error|cannot be reached/);
  winGames(game.world, game.uid, 3);
  await game.open("DailyTask");
  game.device.network.lose("resets");
  await game.tap("待领取");
  game.device.network.lose(null);
  await game.until("开心收下", { within: 5000 });
  await game.settle();
  // No answer named this prize; it comes from comparing the belongings before and after.
  expect(game.texts("ActRewardPreviewer")).toEqual(["恭喜获得", "x100", "金币", "开心收下"]);
  await game.tap("开心收下");
  await game.advance(30_000);
  expect(game.top).toBe("DailyTask");
});

test("where purse and backpack lack an earlier purchase, only their changes are told", async () => {
  const game = await play(rich);
  game.allowError(/^http\.error|cannot be reached/);
  const { command } = await import("client/Scripts/Service/http");
  await game.finish(command(BUY, { goods_id: 103 }));
  game.device.network.lose("resets");
  await game.finish(command("/prop/buy_prop", { prop_type: PropType.PropCard, prop_id: 1, amount: 1 }));
  game.device.network.lose(null);
  await game.advance(5000);
  // The purse was last read before the first purchase, so the difference mixes both: 5000 coins
  // bought less 200 for the card gives +4800, and the 100 diamonds are the first purchase's. Such
  // a sum is toasted, not shown as a reward.
  expect([game.top, game.toasts.at(-1)]).toEqual([
    "TabRoot",
    "余额有变化：金币+4800，钻石-100，双倍经验卡+1",
  ]);
});

test("a refusal has the screen ask again, once", async () => {
  const game = await play();
  const officer = await game.other(OFFICER);
  await game.tap("menu/Team");
  await game.tap("新队员申请");
  // The copy fixes the uids before approvals can change the collection.
  for (const uid of [...game.world.part(Clans).get(HOME_CLAN).applicants])
    await officer.post("/team/manage", { target_uid: uid, type: Verdict.Approve, role: 0 });
  const asked = game.asked("/team/get_apply_list");
  await game.tap("approve", { nth: 0 });
  // The list looks for changes by itself after ten seconds.
  await game.advance(8000);
  expect([game.findAll("TeamApplyListItem").length, game.asked("/team/get_apply_list") - asked]).toEqual([
    0, 1,
  ]);
});

test("the purse never jumps back when an answer from before a purchase comes last", async () => {
  const game = await play(rich);
  const { account } = game.services;
  const shown: unknown[] = [];
  const note = () => {
    const { coin, diamond } = account.getUserInfo();
    // An array turns into text joined by commas, so only a changed pair is added.
    if (String(shown.at(-1)) !== `${coin},${diamond}`) shown.push([coin, diamond]);
  };
  await game.open("StoreDialog", { coinId: 103, coinNum: 5000 });
  const before = [game.me.coin, game.me.diamond];
  game.device.network.holdAnswers(4500);
  void account.refreshBalances();
  void account.updateUserInfo();
  // Lets both reads reach the server before the purchase, so that their held answers carry the old
  // purse.
  await game.advance(100);
  game.device.network.holdAnswers(0);
  game.tap("StoreDialog/price", { settle: false });
  for (let times = 0; times < 100; times++) {
    note();
    await game.advance(100);
  }
  // A late answer that overwrote the purse would add further pairs.
  expect(shown).toEqual([before, [game.me.coin, game.me.diamond]]);
});

test("a question whose answer is late is no command, whatever its name", async () => {
  const game = await play({ season: "lunarYear" });
  game.allowError(/^http\.error/);
  const { ApiAct } = await import("client/Scripts/Service/ApiAct");
  game.faults.plan("/act_api/act_02_get_lanterns", { delay: 8000 });
  expect(await game.finish(ApiAct.getLanterns())).toMatchObject([{ code: 999 }, null]);
  await game.advance(5000);
  // A command would have toasted after five seconds of waiting.
  expect(game.toasts).toEqual([]);
});
