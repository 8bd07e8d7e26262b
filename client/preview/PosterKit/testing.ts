/*
 * Defines a sample season and opens its activities on generic pages. Each entrant class ties game
 * events to tasks, visits or points, and its record method gives the data that a page draws.
 * sampleSeason has to put the activities into a world before openSample can show one from it;
 * openSample binds the ids to prefabs and then opens the page.
 */
import { ActivityType } from "client/Scripts/Service/ActRecords";
import { BOTS } from "server/bots";
import { goods } from "server/economy";
import {
  Entrant,
  Exchange,
  Programme,
  rankOf,
  Score,
  Tally,
  Tasks,
  Thresholds,
  type Activity,
} from "server/features/activities/mechanics";
import type { World } from "server/world";
import type { Game } from "testing";

// For tests and moments: activities that no season has, on the generic pages.

export const [CHORES, WEEK, FAIR, UNKNOWN] = [901, 902, 903, 904];

/**
 * Keyed by the task ids in Chores. A new task needs an entry only if it should lead somewhere,
 * because spreading a missing one adds nothing.
 */
const LEADS = {
  1: {},
  2: { jump_url: "Mode" },
  3: { jump_url: "share" },
  4: {},
  5: { jump_url: "party_room" },
};

class Chores extends Entrant {
  readonly tasks = new Tasks(this, [
    {
      id: 1,
      desc: "每日登录",
      counts: { signedIn: 1 },
      daily: true,
      rewards: [goods.coins(200), goods.diamonds(5)],
    },
    {
      id: 2,
      desc: "赢得3局经典模式",
      counts: { played: ({ won }) => won },
      goal: 3,
      rewards: [goods.giftCard(2004)],
    },
    { id: 3, desc: "分享给好友", counts: { shared: 1 }, rewards: [goods.coins(300)] },
    { id: 4, desc: "结识一位新朋友", counts: { befriended: 1 }, rewards: [goods.diamonds(10)] },
    { id: 5, desc: "在派对房送出礼物", counts: { sentGift: 1 }, rewards: [goods.coins(100)] },
  ]);

  /**
   * The cast to 1 merely satisfies the index type; at run time the real task id picks the lead.
   */
  record() {
    return {
      task_act: {
        task_array: this.tasks.records().map((task) => ({ ...task, ...LEADS[task.task_id as 1] })),
      },
    };
  }
}

/**
 * Seven thresholds over one tally of sign-ins: day 3 has a goal of 3 visits and a reward of 300
 * coins. The tally is passed as a function, so its value is read when asked for and not fixed at
 * the start.
 */
class Week extends Entrant {
  readonly visits = new Tally(this, { signedIn: 1 });
  readonly days = new Thresholds(
    this,
    () => this.visits.value,
    [1, 2, 3, 4, 5, 6, 7].map((day) => ({
      id: day,
      goal: day,
      desc: `第${day}天`,
      rewards: [goods.coins(day * 100)],
    })),
  );

  record() {
    return { login_act: { checkin_array: this.days.records() } };
  }
}

/**
 * Points earned by playing serve both as the currency of the shop and as the value for the
 * ranking. The score must stay above the shop, since fields are set up in order and the shop is
 * given this.score.
 */
export class Fair extends Entrant {
  readonly score = new Score(this, {
    name: "积分",
    token: 1,
    sources: [{ desc: "玩一局", counts: { played: 30 }, dailyCap: 100 }],
  });
  /**
   * Covers a limit of 3, no limit given and a limit of 0.
   */
  readonly shop = new Exchange(this, this.score, [
    { id: 1, price: 30, reward: goods.diamonds(5), limit: 3 },
    { id: 2, price: 10, reward: goods.coins(100) },
    { id: 3, price: 10, reward: goods.giftCard(2004), limit: 0 },
  ]);

  override doExchange(id: number) {
    return { reward_info: this.shop.buy(id) };
  }

  override getActRank(): ReturnType<typeof rankOf> {
    return rankOf<Fair>(this, 200, ({ score }) => ({ cp_uid: BOTS[0]!, value: score.total }));
  }

  record() {
    // At most two real ranks, then a made-up entry with no player and a prefix to its value. That
    // makes three at most, as many as the rank rows in the PosterKit prefab; the three goods match
    // its cells too.
    const ranks = [
      ...this.getActRank().rank_array.slice(0, 2),
      { uid: 0, cp_uid: 0, rank: 4, value: 0, valuePrefix: "心动值" },
    ];
    return { special_act: { ranks, shop: this.shop.records() } };
  }
}

const season = "qixi";
/**
 * The last two have no type. The final one borrows Week for its data and is not bound to a prefab
 * in openSample, which leaves it as an activity that the client has no page of its own for here.
 */
const samples: Activity[] = [
  {
    id: CHORES,
    name: "每日任务",
    season,
    type: ActivityType.TASK,
    rules: "完成任务即可领取奖励，每日任务在零点刷新。",
    join: (entry) => new Chores(entry),
  },
  { id: WEEK, name: "七日签到", season, type: ActivityType.LOGIN, join: (entry) => new Week(entry) },
  { id: FAIR, name: "游园会", season, join: (entry) => new Fair(entry) },
  { id: UNKNOWN, name: "新玩法", season, join: (entry) => new Week(entry) },
];

export function sampleSeason(world: World): void {
  world.part(Programme).begin(season, samples);
}

export async function openSample(game: Game, targetActId: number): Promise<void> {
  // Imported on the call, so loading this module for its season alone does not pull in the
  // decorator. The bindings come before the page opens, because the page is given just an activity
  // id.
  const { bindActivity } = await import("client/Scripts/BundleScripts/Activity/ActivityDecorator");
  bindActivity({
    actId: CHORES,
    bundleName: "Activity",
    prefabPath: "Prefab/ActivityTemplates/ActBasicTaskList",
  });
  bindActivity({
    actId: WEEK,
    bundleName: "Activity",
    prefabPath: "Prefab/ActivityTemplates/ActCheckInTaskList",
  });
  bindActivity({ actId: FAIR, bundleName: "PosterKit", prefabPath: "Prefab/PosterKitView" });
  await game.open("ActPage", { targetActId });
}
