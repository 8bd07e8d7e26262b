/*
 * Plays through the free rewards of the "Find" page: card flips, banner ads, bounties, level
 * rewards and invitations. Each test starts a game of its own, acts through taps, and compares
 * what the client shows with what the server's parts hold. Faults planned per route delay or
 * refuse answers, which is how double taps and failed requests are brought about. Most money
 * checks go through `watchPurse`, whose count starts at the call, so where a test places that call
 * decides the numbers it expects.
 */
import { expect, test, vi } from "vitest";
import { MatchType } from "client/Scripts/Service/Constant";
import { Backpacks } from "server/economy";
import { Bounties } from "server/features/freeRewards/bountyRoutes";
import { CardTables } from "server/features/freeRewards/cardRoutes";
import { InviteCoins } from "server/features/freeRewards/inviteRoutes";
import { LevelClaims } from "server/features/freeRewards/levelRoutes";
import { coins, diamonds } from "server/features/freeRewards/money";
import { Friends } from "server/features/friends/friends";
import { Referrals } from "server/features/referrals/referrals";
import { LOOKED_AGAIN_MS, play, type TestGame } from "testing";
import { scriptedAds } from "testing/ads";
import type { MyInviteListAlert } from "./InviteFriend/MyInviteListAlert";

/**
 * Waited after opening the card game, before a card is tapped.
 */
const DEAL_MS = 3000;

/** What the player has gained since this was called; the client's purse must agree with the server's. */
function watchPurse(game: TestGame) {
  const { coin, diamond } = game.me;
  return async () => {
    // Answers still on their way must land first, or the two purses could be compared halfway.
    await game.settle();
    const { Account } = await import("client/Scripts/Store/Account");
    // Runs at each call, so reading the gain also checks that both sides agree.
    expect([Account.getCoin(), Account.getDiamond()]).toEqual([game.me.coin, game.me.diamond]);
    return [game.me.coin - coin, game.me.diamond - diamond];
  };
}

async function fromFind(game: TestGame, entry: string): Promise<void> {
  await game.tap("TabBar/find");
  await game.tap(`Find/${entry}`);
}

function stack(game: TestGame, card = coins(100)): void {
  // All three cards are the same, so the win does not depend on which one is tapped.
  game.world.part(CardTables).of(game.uid).cards = [card, card, card];
}

test("a card is flipped once however often it is tapped, taken ten-fold, and then the cards rest", async () => {
  const game = await play();
  const gained = watchPurse(game);
  stack(game);
  await fromFind(game, "FlipCard");
  await game.advance(DEAL_MS);
  // Only the first flip is refused; the card must stay open for a second try.
  game.faults.plan("/user/open_card", { refuse: { code: 500, msg: "忙" }, times: 1 });
  await game.tap("Card_1");
  await game.until(() => game.toasts.includes("忙"));
  // The slow answer leaves time to tap another card and to tap the button twice while a request is
  // under way.
  game.faults.plan("/user/open_card", { delay: 800 });
  await game.tap("Card_1");
  await game.tap("Card_3");
  await game.tap("10倍领取", { times: 2 });
  await game.until(() => game.top === "TabRoot");
  // Two requests: the refused flip and the one that counted. The card's 100 coins taken ten-fold
  // make 1000, for 10 diamonds.
  expect([game.asked("/user/open_card"), await gained()]).toEqual([2, [1000, -10]]);
  await game.tap("Find/FlipCard");
  // The rest has just begun, so only the seconds are left open.
  expect(game.toasts.at(-1)).toMatch(/^00:09:\d\d后可以再次领取$/);
});

test("a flip after a failed deal shows the won card alone; diamonds are not multiplied, and not lost by closing", async () => {
  const game = await play();
  const gained = watchPurse(game);
  stack(game, diamonds(5));
  game.faults.plan("/user/get_random_card", { refuse: { code: 500, msg: "忙" } });
  await game.open("FlipCard");
  await game.advance(DEAL_MS);
  await game.tap("Card_2");
  await game.until("领取");
  // The deal failed, so the other two cards are unknown and "x5" stands on the won card alone.
  expect([game.texts().filter((text) => text === "x5").length, game.shows("10倍领取")]).toEqual([1, false]);
  await game.tap("FlipCard/close");
  // The 5 diamonds arrive although the player closed the page without taking them.
  expect(await gained()).toEqual([0, 5]);
});

// The last two columns are the coins and diamonds gained from the tap on that button onwards.
test.each([
  ["a card", "Card_1", 100, 0],
  ["ten times the coins", "10倍领取", 900, -10],
])("%s that came without an answer is told, and not offered again", async (_, button, coin, diamond) => {
  const game = await play();
  stack(game);
  await game.open("FlipCard");
  await game.advance(DEAL_MS);
  if (button !== "Card_1") await game.tap("Card_1");
  // Starts after the flip in the second case, whose 100 coins are then already in the purse.
  // Taking 1000 instead of 100 therefore shows as 900.
  const gained = watchPurse(game);
  game.allowError(/^http\.error|cannot be reached/);
  // The request reaches the server but its answer is lost, so the gain is real although the client
  // was not told.
  game.device.network.lose("resets");
  await game.tap(button);
  game.device.network.lose(null);
  await game.advance(10_000);
  await game.closePopups();
  expect([game.shows("FlipCard/close"), await gained()]).toEqual([false, [coin, diamond]]);
});

test("where videos pay, the first flip is free and the next needs a whole video", async () => {
  const ads = scriptedAds();
  const game = await play({ host: ads.host });
  const gained = watchPurse(game);
  stack(game);
  await game.open("FlipCard");
  await game.advance(DEAL_MS);
  expect(game.shows("今日第1次免费")).toBe(true);
  await game.tap("Card_1");
  await game.until("再来一次");
  // Lays the cards for the next round too, so that the second win is again 100 coins.
  stack(game);
  await game.tap("再来一次");
  await game.advance(DEAL_MS + 1000);
  // Having a video on offer must not start it; that takes a tap on a card.
  expect([game.shows("看视频翻1次"), ads.shown]).toEqual([true, 0]);

  // None of these outcomes pays for a flip. Each gives one toast and leaves the card to be tapped
  // again in the next round; an error without words of its own is shown as code and message.
  for (const [outcome, toast] of [
    ["skipped", "看完视频才能再次翻牌哦~"],
    [{ errCode: 1004, errMsg: "" }, "视频看完了，稍后再试试吧~"],
    [{ errCode: 1003, errMsg: "busy" }, "1003: busy"],
  ] as const) {
    const before = game.toasts.length;
    ads.outcome = outcome;
    await game.tap("Card_2");
    await game.advance(2000);
    expect(game.toasts.slice(before)).toEqual([toast]);
  }
  ads.outcome = "watched";
  await game.tap("Card_2");
  await game.until("再来一次");
  await game.tap("FlipCard/close");
  // 100 coins from the free flip and 100 from the watched video. Closing the page destroys the one
  // ad.
  expect([await gained(), ads.destroyed]).toEqual([[200, 0], 1]);
});

test("the banner sits on the lower edge, hides with the hooks, and is made anew after an error", async () => {
  // Keeps each banner made, so that the first can be told from its successor.
  const made: ReturnType<typeof createBannerAd>[] = [];
  function createBannerAd() {
    const [show, hide, destroy, onError, offError, onResize] = [
      vi.fn(),
      vi.fn(),
      vi.fn(),
      vi.fn(),
      vi.fn(),
      vi.fn(),
    ];
    return {
      style: { left: 0, top: 0 },
      show,
      hide,
      destroy,
      onError,
      offError,
      onResize,
      onTap: vi.fn(),
      offTap: vi.fn(),
    };
  }
  // `push` returns the new length, so one less is the index of the banner just added.
  const game = await play({ host: { createBannerAd: () => made[made.push(createBannerAd()) - 1]! } });
  const { hooks, runHooks } = await import("client/Scripts/hooks");
  const { screenWidth, screenHeight } = game.services.platform;
  await runHooks("gameEntered");
  hooks.showBanner!();
  const first = made[0]!;
  // Calls the client's own resize handler as the platform would. A banner 20 narrower than the
  // screen is centred with 10 on the left, and its height of 100 sets the top.
  first.onResize.mock.calls[0]![0]({ width: screenWidth - 20, height: 100 });
  expect([made.length, first.show.mock.calls.length, first.style]).toEqual([
    1,
    1,
    { left: 10, top: screenHeight - 100 },
  ]);
  await game.open("Profile", game.uid);
  expect(first.hide).toHaveBeenCalled();
  // An error alone shows nothing new; the next `showBanner` must destroy the first banner and make
  // another.
  first.onError.mock.calls[0]![0]();
  hooks.showBanner!();
  expect([first.destroy.mock.calls.length, made[1]!.show.mock.calls.length]).toEqual([1, 1]);
});

test("a bounty is paid for once, counts games, is claimed, and fails when its time is over", async () => {
  const game = await play();
  const gained = watchPurse(game);
  await fromFind(game, "Task");
  const [easy, hard] = game.world.part(Bounties).tasksOf(game.uid);
  // The delay lets the second tap fall while the first request is still open; the bounty must be
  // paid for once.
  game.faults.plan("/user/receive_bounty", { delay: 800, times: 1 });
  await game.tap("coinTask/action", { times: 2 });
  await game.until(`已完成0/${easy!.cond}`);
  expect([game.asked("/user/receive_bounty"), await gained()]).toEqual([1, [-easy!.price.amount, 0]]);
  await game.tap("MoneyReward/close");

  const company = { mates: [], opponents: [], companions: [] };
  // The games themselves bring no coins, so the purse moves by the bounty alone.
  const won = {
    mode: "classic",
    matchType: MatchType.SingleRoom,
    betLevel: 0,
    won: true,
    rank: 1,
    coins: 0,
  } as const;
  // Reports exactly as many won games as the task asks for.
  for (let round = 0; round < easy!.cond; round++)
    game.world.report(game.uid, "played", { ...won, ...company });
  await game.tap("Find/Task");
  await game.tap("领取赏金");
  await game.tap("RewardAlert/receive");
  await game.until(() => game.top === "MoneyReward");
  expect([game.shows("已领取"), await gained()]).toEqual([
    true,
    [easy!.reward.amount - easy!.price.amount, 0],
  ]);

  await game.tap("diamondTask/action");
  await game.until(`已完成0/${hard!.cond}`);
  // The expiry is in seconds, the clock in milliseconds. Moving the clock ends the task without
  // waiting.
  vi.setSystemTime(hard!.expire_time * 1000);
  await game.until("挑战失败");
});

test("the first swap is free and the next costs diamonds; a running task is asked about", async () => {
  // 15 diamonds pay for one swap at 10 and leave 5, too few for another.
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { diamond: 15 }) });
  const gained = watchPurse(game);
  await game.open("MoneyReward");
  await game.tap("coinTask/action");
  await game.until(/^已完成0/);
  // The first question is declined and the second accepted, so both answers are tried on a running
  // task.
  for (const text of ["更换任务", "取消", "更换任务", "确定"]) await game.tap(text);
  await game.until("foot/cost");
  // Only diamonds are compared, because accepting the task has already cost coins.
  expect((await gained())[1]).toBe(0);
  await game.tap("更换任务");
  await game.advance(1000);
  expect((await gained())[1]).toBe(-10);
  await game.tap("更换任务");
  // With 5 diamonds left the swap cannot be paid for, and the store opens instead.
  await game.until(() => game.top === "Store");
});

test("level rewards are claimed in turn, move to the end, and the last one finishes the list", async () => {
  const game = await play({
    prepare(world, { uid }) {
      world.players.set(uid, { level: 60 });
      // These levels count as claimed, which leaves three rewards for the loop below.
      for (const level of [3, 7, 25, 32, 40, 50]) world.part(LevelClaims).add(uid, level);
    },
  });
  const gained = watchPurse(game);
  await fromFind(game, "LevelReward");
  game.faults.plan("/user/receive_level_reward", { delay: 800 });
  // One entry for each reward, in the order of claiming, with the texts its alert must show.
  for (const tiles of [["300", "x2"], ["20", "10"], ["永久"]]) {
    // The second tap comes during the delayed answer and must not claim the next reward.
    await game.tap("LevelRewardItem/claim", { times: 2 });
    await game.until("好的");
    expect(game.texts("LevelRewardAlert/tiles")).toEqual(tiles);
    await game.tap("好的");
  }
  const { giftCards, keys } = game.world.part(Backpacks).of(game.uid);
  expect([await gained(), giftCards[2006], keys]).toEqual([[300, 20], 2, 25]);
  await game.tap("LevelReward/close");
  // With nothing left to claim, the red dot has to go as well.
  expect(game.shows("Find/LevelReward/dot")).toBe(false);
  await game.tap("Find/LevelReward");
  await game.until("第128位");
});

test("invitation coins come by sharing, go into draws and rank the player", async () => {
  const game = await play();
  const gained = watchPurse(game);
  game.faults.plan("/user/multi_get_user_base_info", { delay: 2000, times: 1 });
  await game.open("InviteFriendPage");
  await game.until("未上榜");
  // The friends' details are held back for two seconds, so there is nobody to swap yet.
  expect(game.shows("换一换")).toBe(false);
  for (const shown of [2, 5]) {
    await game.tap("换一换");
    expect(game.findAll("FriendAvatar")).toHaveLength(shown);
  }
  // The first report of the share is refused, and still the coins must come in the end.
  game.faults.plan("/user/share", { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
  await game.tap("立即分享");
  // Sharing leaves the game, so it is hidden for a while and then shown again.
  await game.hide();
  await game.advance(3500);
  await game.show();
  await game.until("剩余喵币：35");
  game.faults.plan("/activity/invite_lottery", { delay: 800 });
  await game.tap("抽十次", { times: 2 });
  await game.until(() => game.top === "InviteLotteryReward");
  game.services.uiManager.back();
  // Ten draws cost 28: 35 less 28 leaves 7. The double tap was charged once.
  await game.until("剩余喵币：7");
  expect([(await gained())[0]! > 0, game.shows("未上榜")]).toEqual([true, false]);
  // 7 coins do not pay for ten more draws, so a toast is the answer.
  await game.tap("抽十次");
  await game.until(() => game.toasts.includes("喵币不足"));

  const { coin } = game.me;
  game.world.calendar.endWeek();
  // The end of the week pays the ranked player at least 1000 coins and sets the spent ones back to
  // 0.
  expect([game.me.coin - coin >= 1000, game.world.part(InviteCoins).of(game.uid).spent]).toEqual([true, 0]);
});

test("the old friends to bring back are those of now", async () => {
  const game = await play();
  await game.open("InviteFriendPage");
  await game.tap("换一换");
  const { friends } = game.world.part(Friends).of(game.uid);
  const shown = async () => {
    // Long enough for the page to look at the friends again by itself.
    await game.advance(LOOKED_AGAIN_MS);
    return [game.findAll("FriendAvatar").length, game.shows("换一换")];
  };
  // The copy is needed because the loop deletes from the set itself; the first three friends stay.
  for (const friend of [...friends].slice(3)) friends.delete(friend);
  // Three friends are shown at once, so there is nothing to swap.
  expect(await shown()).toEqual([3, false]);
  friends.clear();
  expect(await shown()).toEqual([0, false]);
});

test("the invitees load page by page, and can be reminded", async () => {
  const game = await play({ uid: 10_000_004 });
  const referrals = game.world.part(Referrals);
  while (referrals.invitedBy(game.uid).length < 23)
    referrals.bring(game.uid, 30_000_100 + referrals.all().length);
  await game.open("MyInviteListAlert", 46);
  // Opening the list asks for one page only; the rest must come by pulling.
  expect(game.asked("/activity/get_invitee_status")).toBe(1);
  await game.tap("提醒Ta");
  await game.until(() => game.texts("invitees").includes("已提醒"));
  // More pulls than needed do no harm: the count below must still be 23, with no page missing or
  // added twice.
  for (let pull = 0; pull < 8; pull++) {
    await game.drag("invitees", { by: { y: 700 } });
    await game.advance(1500);
  }
  const { list } = game.component<MyInviteListAlert>("MyInviteListAlert");
  expect(list.numItems).toBe(23);
});
