import { expect, test } from "vitest";
import type { Path } from "client/Scripts/Service/RouteTable";
import { CardTables } from "server/features/freeRewards/cardRoutes";
import { Earnings } from "server/features/matchProps/routes";
import { play, type PlayOptions, type TestGame } from "testing";
import { scriptedAds } from "testing/ads";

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
      const row = options.list && (await game.scrollTo(button, options.list)).parent!.parent!;
      // A touch on a list that still moves only stops it.
      await game.advance(1000);
      await game.tap(row ? "action" : button, row ? { in: row } : {});
      await game.advance(2000);
    };
    game.faults.plan(claim, { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
    await tap();
    expect([game.toasts, ads.shown]).toEqual([["服务器繁忙"], 1]);
    const asked = game.asked(claim);
    await tap();
    expect([game.toasts.length, game.asked(claim), ads.shown]).toEqual([1, asked + 1, 1]);
  },
);
