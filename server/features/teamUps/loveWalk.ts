/*
 * Runs the walk on which a couple collects tokens. Claiming a task adds its tokens to the score,
 * and the total then opens the event rewards. Claims are the only source here, so the base class
 * gets an empty list of sources, and it is told to let the score outlast a parting.
 */
import type { LoveWalkRecord } from "client/activities/ActLoveWalk/Scripts/ActLoveWalk";
import { goods } from "server/economy";
import { Tasks, Thresholds, type Entry, type Task } from "server/features/activities/mechanics";
import { gamesOf } from "./games";
import { Pair } from "./pair";

/**
 * Ids follow the position, so goal 20 has id 1 and goal 1314 has id 7. Moving a row would change
 * the ids of others.
 */
const events = [
  { goal: 20, rewards: [goods.coins(300)] },
  { goal: 77, rewards: [goods.giftCard(2093), goods.coins(500)] },
  { goal: 170, rewards: [goods.giftCard(2094), goods.diamonds(10)] },
  { goal: 300, rewards: [goods.giftCard(2091), goods.coins(1000)] },
  { goal: 520, rewards: [goods.giftCard(2095), goods.avatarBox(3266, 7)] },
  { goal: 777, rewards: [goods.giftCard(2092), goods.diamonds(77)] },
  { goal: 1314, rewards: [goods.ring(7), goods.title(10252, 30)] },
].map((event, at) => ({ ...event, id: at + 1, desc: `集齐${event.goal}个信物` }));

/**
 * The four daily tasks bring 60 tokens a day together, the other three 331 in all.
 */
const tasks: (Task & { tokens: number; jump?: string })[] = [
  { id: 1001, tokens: 10, desc: "每日登录游戏", counts: { signedIn: 1 }, daily: true },
  { id: 1002, tokens: 20, desc: "每日玩1局经典模式", counts: gamesOf("classic"), daily: true },
  { id: 1003, tokens: 20, desc: "每日玩1局派对游戏", counts: gamesOf("diziVive", "rodUro"), daily: true },
  { id: 1004, tokens: 77, desc: "累计玩20局经典模式", counts: gamesOf("classic"), goal: 20 },
  { id: 1005, tokens: 77, desc: "累计玩20局派对游戏", counts: gamesOf("diziVive", "rodUro"), goal: 20 },
  { id: 1006, tokens: 10, desc: "每日分享1次活动", counts: { shared: 1 }, daily: true, jump: "share" },
  { id: 1007, tokens: 177, desc: "使用1枚戒指", counts: { usedRing: 1 }, jump: "LoverHome" },
];

export class LoveWalk extends Pair {
  private readonly events = new Thresholds(this, () => this.total, events);
  /**
   * The last argument gives the reason why nothing can be claimed yet; undefined means that
   * claiming is open. Tokens are added on the claim, not when the task is fulfilled.
   */
  private readonly tasks = new Tasks(
    this,
    tasks.map((task) => ({ ...task, onClaim: () => this.score.add(task.tokens, task.desc!) })),
    () => (this.partner ? undefined : "请先绑定小窝玩伴"),
  );

  constructor(entry: Entry) {
    super(entry, { name: "七夕信物", bond: "lovers", sources: () => [], outlastsParting: true });
  }

  record(): { special_act: LoveWalkRecord } {
    // The records are matched to `tasks` by position, so both have to keep the same order. A task
    // without a jump gets an empty string.
    const task_array_2 = this.tasks.records().map((record, at) => {
      const { tokens, jump = "" } = tasks[at]!;
      return { ...record, reward_value: tokens, jump_url: jump, jump_params: { uid: this.uid } };
    });
    return { special_act: { ...this.standing(), task_array_1: this.events.records(), task_array_2 } };
  }
}
