import { RANK_PRIZES, type RankedActivity } from "client/activities/TeamUp/Scripts/rules";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { BOTS, isBot } from "server/bots";
import { goods, grant } from "server/economy";
import { Programme } from "server/features/activities/mechanics";
import { sendMail } from "server/features/mail/mailboxes";
import type { World } from "server/world";

export const FRAMED_PLACES = 10;
const DAYS = 30;

/** When the frames come, in local time, by the rules that the players read; without an entry they come with the titles. */
const FRAMES_AT: Partial<Record<RankedActivity, { month: number; day: number; hour: number }>> = {
  31: { month: 10, day: 15, hour: 12 },
  45: { month: 1, day: 9, hour: 12 },
  50: { month: 3, day: 4, hour: 0 },
};

/** Frames that an activity has promised for a day after its end. */
export class PromisedFrames {
  private promises: { at: number; pay(): void }[] = [];

  constructor(private readonly world: World) {}

  /** `at` is in milliseconds. */
  add(at: number, pay: () => void): void {
    this.promises.push({ at, pay });
    this.keepDue();
  }

  /** Called every day. Today's frames wait for their hour. */
  keepDue(): void {
    const { calendar, timers } = this.world;
    const midnight = 1000 * calendar.startOf(calendar.today + 1);
    for (const { at, pay } of this.promises) {
      if (at <= calendar.now) pay();
      else if (at < midnight) timers.after(at - calendar.now, pay);
    }
    this.promises = this.promises.filter(({ at }) => at >= midnight);
  }
}

/** Grants the prizes of one place to both of its pair, and tells them by mail. */
export function payPlace(
  world: World,
  activityName: string,
  pair: readonly number[],
  rank: number,
  rewards: readonly ActReward[],
): void {
  for (const winner of pair.filter((uid) => !isBot(uid))) {
    grant(world, winner, ...rewards);
    sendMail(world, winner, {
      title: `${activityName}奖励`,
      content: `你们在榜单上位列第${rank}名，奖励已放入背包。`,
    });
  }
}

/** An activity's `end`: every ranked pair gets the title, and the first ten a frame as well. */
export function rankPrizes(actId: RankedActivity): (world: World) => void {
  const { title, firstFrame } = RANK_PRIZES[actId];
  return (world) => {
    // The rank is the same whoever asks for it.
    const anybody = world
      .part(Programme)
      .of(BOTS[0]!)
      .find(({ activity }) => activity.id === actId)!;
    const today = world.calendar.startOf(world.calendar.today) * 1000;
    const framesAt = dateFrom(today, FRAMES_AT[actId]);
    for (const { uid, cp_uid, rank } of anybody.getActRank!().rank_array) {
      const pay = (...rewards: ActReward[]) =>
        payPlace(world, anybody.activity.name, [uid, cp_uid], rank, rewards);
      const frames = rank <= FRAMED_PLACES ? [goods.avatarBox(firstFrame + Math.min(rank, 4) - 1, DAYS)] : [];
      if (!framesAt) pay(goods.title(title, DAYS), ...frames);
      else {
        pay(goods.title(title, DAYS));
        if (frames.length) world.part(PromisedFrames).add(framesAt, () => pay(...frames));
      }
    }
  };
}

/** The first such moment from `start` on, in milliseconds; 0 without a date. */
function dateFrom(start: number, date: { month: number; day: number; hour: number } | undefined): number {
  if (!date) return 0;
  const year = new Date(start).getFullYear();
  const [thisYear = 0, nextYear = 0] = [year, year + 1].map((one) =>
    new Date(one, date.month - 1, date.day, date.hour).getTime(),
  );
  return thisYear >= start ? thisYear : nextYear;
}
