import { Zone } from "client/Scripts/Service/groupRules";
import type { GroupMember, GroupMessage } from "client/Scripts/Service/routes/group";
import { Chance } from "server/chance";
import { RESIDENTS } from "server/features/leaderboards/standings";

const RESIDENT_COUNT = 29;
const SMALL_TALK = [
  "新的一周，大家加油！",
  "有没有一起开双人赛的？",
  "刚才连炸三把，心态崩了",
  "前三名也太卷了吧",
  "这周一定要升段！",
  "保段就行，佛系玩家路过",
  "拆弹卡留到最后才是真理，千万别一上来就被人要走了",
  "晚上八点挑战赛见",
  "第一名是住在游戏里了吗",
];
const SEEDED_MESSAGES = 26;

/** Players of one tier, ranked for a week by the coins that they win. */
export class Group {
  /** The newest first. */
  readonly messages: GroupMessage[] = [];
  /** How each person's rank last changed. */
  readonly trends = new Map<number, Zone>();
  private readonly scores = new Map<number, number>();
  private readonly chance: Chance;

  constructor(
    readonly id: number,
    readonly week: number,
    readonly tier: number,
    now: number,
  ) {
    const chance = (this.chance = new Chance(id));
    const residents = chance.shuffled(RESIDENTS).slice(0, RESIDENT_COUNT);
    for (const uid of residents) this.scores.set(uid, 0);
    this.liveADay();
    const lines = chance.shuffled(SMALL_TALK);
    for (let count = 0, time = now; count < SEEDED_MESSAGES; count++) {
      time -= chance.between(40, 700) * 1000;
      this.messages.push({ uid: chance.pick(residents), msg: lines[count % lines.length]!, time });
    }
  }

  get people(): number[] {
    return [...this.trends.keys()];
  }

  /** The best first. */
  get members(): GroupMember[] {
    return [...this.scores].map(([uid, score]) => ({ uid, score })).toSorted((a, b) => b.score - a.score);
  }

  /** The rank from 1; 0 for a player outside the group. */
  rankOf(uid: number): number {
    return this.members.findIndex((member) => member.uid === uid) + 1;
  }

  scoreOf(uid: number): number {
    return this.scores.get(uid) ?? 0;
  }

  admit(uid: number): void {
    this.scores.set(uid, 0);
    this.trends.set(uid, Zone.Keep);
  }

  add(uid: number, coins: number): void {
    const before = this.people.map((person) => [person, this.rankOf(person)] as const);
    this.scores.set(uid, this.scoreOf(uid) + coins);
    for (const [person, rank] of before) {
      const now = this.rankOf(person);
      if (now !== rank) this.trends.set(person, now < rank ? Zone.Up : Zone.Down);
    }
  }

  /** Gives each resident a day's random winnings, which are larger at higher tiers. */
  liveADay(): void {
    for (const uid of this.scores.keys()) {
      if (!this.trends.has(uid))
        this.add(uid, 10 + Math.round(this.chance.next() ** 3 * 900 * (this.tier + 1)));
    }
  }
}
