/*
 * Plays the game against a scripted host and counts the videos shown and the claims sent. The
 * table of pages drives one scenario: the server refuses the first claim, and a second tap must
 * claim again without another video. Two further tests carry that state over a reload, and check
 * that a reward whose answer was lost ends it. The last two drive RewardVideo itself through
 * playWith, where the test decides how the ad loads and when it closes.
 */
import { expect, test } from "vitest";
import type { RewardedVideoAd } from "client/Scripts/MiniPlatform/hostTypes";
import { AdType } from "client/Scripts/Service/Constant";
import type { Path } from "client/Scripts/Service/RouteTable";
import { CardTables } from "server/features/freeRewards/cardRoutes";
import { Earnings } from "server/features/matchProps/routes";
import { play, type PlayOptions, type TestGame } from "testing";
import { scriptedAds } from "testing/ads";

/**
 * What a page adds to the options of play. The test takes out reach, button and claim and passes
 * on the rest.
 */
interface Page extends PlayOptions {
  reach?(game: TestGame): Promise<unknown>;
  /** The button that shows the video, or the text of its row in the list. */
  button: string;
  list?: string;
  /** The request for the reward. */
  claim: Path;
}

const pages: Record<string, Page> = {
  "the doubled check-in": {
    isCheckInDue: true,
    upTo: "greeted",
    button: "超量领取",
    claim: "/user/check",
  },
  "another flip of a card": {
    prepare: (world, { uid }) => void (world.part(CardTables).of(uid).flips = 1),
    reach: (game) => game.open("FlipCard").then(() => game.advance(3000)),
    button: "Card_2",
    claim: "/user/video_reward",
  },
  "other bounties": {
    reach: (game) => game.open("MoneyReward"),
    button: "MoneyReward/swap",
    claim: "/user/bounty_task_info",
  },
  "a daily task": {
    reach: (game) => game.open("DailyTask"),
    button: "观看1次视频",
    list: "DailyTask/tasks",
    claim: "/user/video_reward",
  },
  "a card recorder": {
    prepare: (world, { uid }) => void (world.part(Earnings).of(uid).share_prop_count = 3),
    reach: (game) => game.tap("ModeZado").then(() => game.tap("mode2v2/stake2")),
    button: "记牌开始",
    claim: "/prop/use_video_prop",
  },
};

test.each(Object.entries(pages))(
  "%s: a watched video counts until its reward has been granted",
  async (_, { reach, button, claim, ...options }) => {
    const ads = scriptedAds();
    const game = await play({ ...options, host: ads.host });
    await reach?.(game);
    const tap = async () => {
      // In a list the button's text only finds the row, two levels up, and the tap goes to the
      // action inside it. Without a list the button itself is tapped.
      const row = options.list && (await game.scrollTo(button, options.list)).parent!.parent!;
      // A touch on a list that still moves only stops it.
      await game.advance(1000);
      await game.tap(row ? "action" : button, row ? { in: row } : {});
      await game.advance(2000);
    };
    // A single refusal: the mark that earn stored stays on the device, and the second claim is
    // answered normally.
    game.faults.plan(claim, { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
    await tap();
    expect([game.toasts, ads.shown]).toEqual([["服务器繁忙"], 1]);
    // Counted after the first tap, so that the sum below covers only what the second one sends.
    const asked = game.asked(claim);
    await tap();
    expect([game.toasts.length, game.asked(claim), ads.shown]).toEqual([1, asked + 1, 1]);
  },
);

test("a video that was watched before a restart counts too", async () => {
  const ads = scriptedAds();
  const game = await play({ host: ads.host });
  // Round 1 plans a refusal, shows the video and leaves the mark in storage. Round 0 plans none
  // and claims with that mark after the reload, so toasts and videos stay at one each.
  for (const times of [1, 0]) {
    await game.open("MoneyReward");
    if (times)
      game.faults.plan("/user/bounty_task_info", { refuse: { code: 500, msg: "服务器繁忙" }, times });
    await game.tap("MoneyReward/swap");
    await game.advance(2000);
    expect([game.toasts, ads.shown]).toEqual([["服务器繁忙"], 1]);
    await game.reload();
  }
});

test("a reward that came without an answer has used up its video", async () => {
  const ads = scriptedAds();
  const { reach, button, ...options } = pages["another flip of a card"]!;
  const game = await play({ ...options, host: ads.host });
  await reach!(game);
  game.allowError(/^http\.error|cannot be reached/);
  game.device.network.lose("resets");
  await game.tap(button);
  await game.advance(2000);
  game.device.network.lose(null);
  await game.until(() => game.top === "ActRewardPreviewer");
  await game.tap("开心收下");
  await game.advance(4000);
  await game.tap(button);
  await game.advance(2000);
  // The reward arrived although its claim lost the answer, which cleared the mark; the second tap
  // therefore had to show a second video.
  expect(ads.shown).toBe(2);
});

const never = () => new Promise<void>(() => {});
const after = (ms: number) => () => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Videos of a host that loads and shows them in its own way. */
async function playWith(ways: Partial<RewardedVideoAd>) {
  // Does nothing until the constructor of RewardVideo registers its listener through onClose.
  let close: (result?: { isEnded: boolean }) => void = () => {};
  let shown = 0;
  const ad = {
    onError() {},
    onClose: (listener: typeof close) => void (close = listener),
    load: after(0),
    show: async () => void shown++,
    destroy() {},
    ...ways,
  };
  // The game has to run first, because the constructor of RewardVideo asks the platform for its ad
  // at once.
  const game = await play({ host: { createRewardedVideoAd: () => ad } });
  const { RewardVideo } = await import("./RewardVideo");
  const video = new RewardVideo(AdType.Task);
  return {
    game,
    video,
    ad,
    shown: () => shown,
    // Without an argument the listener gets no result at all, which RewardVideo takes as watched
    // to the end.
    close: (isEnded?: boolean) => close(isEnded === undefined ? undefined : { isEnded }),
  };
}

test("a video that is asked for again while it loads is shown once, and rewards whoever asked last", async () => {
  const { game, video, shown, close } = await playWith({ load: after(8000) });
  const first = video.seeVideo();
  await game.advance(6000);
  // At 6 s the load of 8 s is still running: this call answers the first one with false and joins
  // the same start, so the video is shown once, at 8 s.
  const second = video.seeVideo();
  await game.advance(3000);
  expect(shown()).toBe(1);
  close(true);
  expect(await game.finish(Promise.all([first, second]))).toEqual([false, true]);
});

test("a video that never loads says so, and the next one is tried anew; an old host tells nothing of a whole one", async () => {
  const { game, video, ad, shown, close } = await playWith({ load: never });
  // Only the limit of 15 s ends this load. It toasts, answers false and clears the start, so that
  // the next call loads again.
  expect([await game.finish(video.seeVideo()), game.toasts]).toEqual([
    false,
    ["视频加载失败，稍后再试试吧~"],
  ]);
  ad.load = after(0);
  const next = video.seeVideo();
  await game.advance(100);
  close();
  expect([await game.finish(next), shown()]).toEqual([true, 1]);
});
