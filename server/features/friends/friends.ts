import { Refusal } from "server/feature";
import type { World } from "server/world";

interface Circle {
  friends: Set<number>;
  /** Who waits for an answer of this player. */
  applicants: Set<number>;
  /** Whose answer this player waits for. */
  asked: Set<number>;
  /** In games, the last one first. */
  met: Set<number>;
  hearsOfMail: boolean;
}

/** The uids of people who only live on this server. */
const FIRST_LOCAL = 30_000_001;

const people: [nickname: string, face: string, tier: number, level: number, charm: number, vip: number][] = [
  ["星河入梦", "fox", 6, 62, 1_280_000, 9],
  ["橘子汽水", "tiger-face", 5, 48, 320_000, 6],
  ["爱吃鱼的猫", "cat-face", 5, 45, 172_000, 4],
  ["晚风轻轻", "rabbit-face", 4, 39, 96_000, 3],
  ["Momo酱", "hamster", 4, 36, 84_000, 0],
  ["拆弹小能手", "panda", 3, 33, 41_000, 2],
  ["一只小鹿", "deer", 3, 28, 33_000, 0],
  ["北海的鲸", "spouting-whale", 2, 24, 15_000, 1],
  ["奶油泡芙", "bear", 2, 21, 12_600, 0],
  ["熬夜冠军", "owl", 1, 17, 6_200, 0],
  ["Leo", "lion", 1, 14, 4_100, 0],
  ["今天不加班", "koala", 0, 9, 900, 0],
  ["草莓牛奶", "pig-face", 3, 27, 21_000, 2],
  ["山有木兮", "monkey-face", 2, 19, 8_800, 0],
  ["小太阳", "hatching-chick", 1, 12, 3_000, 0],
  ["不想洗碗", "raccoon", 4, 41, 110_000, 4],
  ["南瓜马车", "mouse-face", 2, 22, 13_500, 0],
  ["企鹅邮差", "penguin", 3, 30, 36_000, 1],
  ["Coco", "dog-face", 0, 7, 500, 0],
  ["青蛙王子", "frog", 5, 51, 260_000, 5],
  ["月亮打烊了", "wolf", 1, 16, 5_400, 0],
];
const [FRIENDS, APPLICANTS] = [12, 3];

/** Who knows whom. */
export class Friends {
  private readonly circles = new Map<number, Circle>();
  /** The people who live on this server, as uids. */
  readonly locals: readonly number[];

  constructor(private readonly world: World) {
    this.locals = people.map(([nickname, face, mmr, level, charm, vip_level], index) => {
      const avatar = `/files/avatar/${face}.png`;
      const group_mmr = { mmr, level: 1, star_num: mmr === 6 ? 12 : 0 };
      return world.players.set(FIRST_LOCAL + index, { nickname, avatar, level, charm, vip_level, group_mmr })
        .uid;
    });
  }

  /** Whoever comes new finds some people already. */
  of(uid: number): Circle {
    let circle = this.circles.get(uid);
    if (!circle) {
      const others = this.locals.filter((other) => other !== uid);
      circle = {
        friends: new Set(others.slice(0, FRIENDS)),
        applicants: new Set(others.slice(FRIENDS, FRIENDS + APPLICANTS)),
        asked: new Set(),
        met: new Set([...others.slice(FRIENDS + APPLICANTS), ...others.slice(4, 7)]),
        hearsOfMail: false,
      };
      this.circles.set(uid, circle);
    }
    return circle;
  }

  ask(uid: number, other: number): void {
    if (other <= 0 || other === uid) throw new Refusal(400, "参数错误: target_uid");
    const [mine, theirs] = [this.of(uid), this.of(other)];
    if (mine.friends.has(other)) throw new Refusal(500, "你们已经是好友了");
    // Each has asked the other.
    if (mine.applicants.has(other)) return this.answer(uid, other, true);
    mine.asked.add(other);
    theirs.applicants.add(uid);
  }

  answer(uid: number, other: number, agree: boolean): void {
    const [mine, theirs] = [this.of(uid), this.of(other)];
    if (!mine.applicants.delete(other)) throw new Refusal(500, "申请已失效");
    theirs.asked.delete(uid);
    if (agree) {
      mine.friends.add(other);
      theirs.friends.add(uid);
    }
  }
}
