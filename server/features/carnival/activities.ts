/*
 * Runs the season activities that reward players along a track with a free side and a paid one.
 * The summer pass climbs its track with points from tasks; the festivals use the number of days
 * signed in. Both take their rows from rowsOf and hand the track a function for the current
 * standing, so the track needs no updating when that changes. The list at the end ties each
 * activity to its season.
 */
import { packs, type TrackPack } from "client/activities/Carnival/Scripts/packs";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { goods } from "server/economy";
import {
  Entrant,
  Score,
  Tally,
  Tasks,
  Track,
  type Activity,
  type Entry,
  type Task,
  type TrackRow,
} from "server/features/activities/mechanics";
import type { SeasonName } from "server/features/activities/seasons";

const { coins, diamonds, giftCard, avatarBox, title } = goods;

/** Coins on the free side. On the paid side a title half-way, and a frame at the end. */
function rowsOf(count: number, look: number): TrackRow[] {
  const free = [100, 150, 100, 200, 150, 200, 300];
  const paid = [diamonds(30), coins(600), giftCard(2004, 3), diamonds(20), coins(1000), giftCard(2010, 2)];
  // Keyed by the level, counted from 1. Of 7 rows the title comes at 3 and the frame at 7; of 30,
  // at 15 and 30. The look picks the pair from the carnival prizes: look 2 means title 10202 and
  // frame 3202.
  const special: Record<number, ActReward> = {
    [count >> 1]: title(10200 + look, 15),
    [count]: avatarBox(3200 + look, 30),
  };
  // Both lists start over when they run out. A special prize replaces the paid one in its row and
  // does not push it back: with 7 rows the third would be giftCard(2004, 3), and the title takes
  // its place.
  return Array.from({ length: count }, (_, at) => [
    coins(free[at % free.length]!),
    special[at + 1] ?? paid[at % paid.length]!,
  ]);
}

export class SignInTrack extends Entrant {
  /**
   * Must be set up before the constructor builds the track, which it is, as fields are filled
   * right after super().
   */
  readonly days = new Tally(this, { signedIn: 1 });
  readonly track: Track;

  constructor(entry: Entry, rows: TrackRow[], pack: TrackPack) {
    super(entry);
    this.track = new Track(this, () => this.days.value, rows, pack);
  }

  record() {
    // The two sides are sent as separate lists, and the flag tells the client whether the pack was
    // bought.
    const { free, paid, isUnlocked } = this.track;
    const cells = { checkin_array: free.records(), checkin_array_pack: paid.records() };
    return { login_act: { login_count: this.days.value, unlock_pack: isUnlocked, ...cells } };
  }
}

const POINTS_A_LEVEL = 100;
const LEVELS = 30;

/**
 * Shared by a daily task and the long ones, so that they agree on which modes count.
 */
const inPartyGames: Task["counts"] = { played: ({ mode }) => mode === "diziVive" || mode === "rodUro" };
const inClassic: Task["counts"] = { played: ({ mode }) => mode === "classic" };

/** The page knows each task's points by its place in this list. */
const summerTasks: (Task & { points: number })[] = [
  { id: 1001, desc: "每日登录游戏", counts: { signedIn: 1 }, daily: true, points: 20 },
  { id: 1002, desc: "每日玩1局派对游戏", counts: inPartyGames, daily: true, points: 20 },
  { id: 1003, desc: "每日玩1局经典模式", counts: inClassic, daily: true, points: 20 },
  { id: 1004, desc: "每日送出1次礼物", counts: { sentGift: 1 }, daily: true, points: 30 },
  { id: 1005, desc: "累计玩10局派对游戏", counts: inPartyGames, goal: 10, points: 200 },
  { id: 1006, desc: "累计登录7天", counts: { signedIn: 1 }, goal: 7, points: 200 },
  {
    id: 1007,
    desc: "累计消耗100钻石",
    counts: { spentDiamonds: ({ amount }) => amount },
    goal: 100,
    points: 200,
  },
  { id: 1008, desc: "累计玩30局经典模式", counts: inClassic, goal: 30, points: 400 },
  { id: 1009, desc: "累计玩30局派对游戏", counts: inPartyGames, goal: 30, points: 400 },
];

export class SummerPass extends Entrant {
  /**
   * A task pays in points here and has no other reward. They reach the score when the task is
   * claimed, not when it is finished.
   */
  readonly score = new Score(this, { name: "积分" });
  readonly track = new Track(this, () => this.level, rowsOf(LEVELS, 1), packs.summer);
  readonly tasks = new Tasks(
    this,
    summerTasks.map((task) => ({ ...task, onClaim: () => this.score.add(task.points, "完成任务") })),
  );

  get level(): number {
    // 250 points make level 2. From 3,000 on the level stays at 30, though the score goes on
    // growing.
    return Math.min(LEVELS, Math.floor(this.score.total / POINTS_A_LEVEL));
  }

  record() {
    const { free, paid, isUnlocked } = this.track;
    // The page reads a cell's level from token_level, and on this track that is its condition.
    const [task_array_1, task_array_2] = [free, paid].map((side) =>
      side.records().map((cell) => ({ ...cell, token_level: cell.condition })),
    );
    // The stage is 2 once the paid side is unlocked, and 1 before.
    const standing = { level: this.level, score: this.score.total, stage: isUnlocked ? 2 : 1 };
    const task_array_3 = this.tasks
      .records()
      .map((task) => ({ ...task, desc: `${task.desc} (${task.progress}/${task.condition})` }));
    return { special_act: { ...standing, task_array_1, task_array_2, task_array_3 } };
  }
}

/**
 * The season also picks the pack, so a festival needs a pack under the name of its season.
 */
function festival(id: number, name: string, season: SeasonName, rows: TrackRow[]): Activity {
  return { id, name, season, join: (entry) => new SignInTrack(entry, rows, packs[season]) };
}

export const activities: Activity[] = [
  { id: 19, name: "夏日狂欢", season: "summer", join: (entry) => new SummerPass(entry) },
  festival(23, "甜蜜七夕", "qixi", rowsOf(7, 2)),
  festival(29, "国庆狂欢", "national", rowsOf(8, 3)),
  festival(34, "万圣鬼混夜", "halloween", rowsOf(7, 4)),
  festival(38, "暖冬狂欢", "winter", rowsOf(10, 5)),
  festival(43, "跨年狂欢", "newYear", rowsOf(12, 6)),
  festival(48, "新春签到", "lunarYear", rowsOf(14, 7)),
];
