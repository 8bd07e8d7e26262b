/*
 * Keeps for each player a circle of friends, open applications and recent companions. An
 * application is stored on both sides, in `asked` of one and `applicants` of the other, and
 * `answer` clears both before it may join the two. `of` builds a circle on first use, and the
 * other methods change the sets it returns in place.
 */
import { BOTS } from "server/bots";
import { Refusal } from "server/feature";
import { isNewcomer } from "server/players";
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

const [FRIENDS, APPLICANTS] = [12, 3];

/** Who knows whom. */
export class Friends {
  private readonly circles = new Map<number, Circle>();
  constructor(private readonly world: World) {}

  /** All but newcomers know some of the bots already. */
  of(uid: number): Circle {
    let circle = this.circles.get(uid);
    if (!circle) {
      // The first 12 bots become friends, the next 3 applicants, and the rest are people met,
      // followed by three of the friends. Just this player's circle is filled; the bots' circles
      // do not name the player in return.
      const others = isNewcomer(uid) ? [] : BOTS.filter((other) => other !== uid);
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

  meet(uid: number, others: readonly number[]): void {
    const circle = this.of(uid);
    // A set keeps the first of two equal entries, so somebody met again moves to the front: [7, 9]
    // before [5, 7] gives 7, 9, 5.
    circle.met = new Set([...others, ...circle.met]);
  }

  join(one: number, other: number): void {
    this.of(one).friends.add(other);
    this.of(other).friends.add(one);
  }

  part(uid: number, other: number): void {
    if (!this.of(uid).friends.delete(other)) throw new Refusal(500, "你们还不是好友");
    this.of(other).friends.delete(uid);
  }

  answer(uid: number, other: number, agree: boolean): void {
    const [mine, theirs] = [this.of(uid), this.of(other)];
    // `delete` tells whether the application was still there, so it can be answered just once.
    if (!mine.applicants.delete(other)) throw new Refusal(500, "申请已失效");
    theirs.asked.delete(uid);
    if (agree) {
      this.join(uid, other);
      this.world.report(uid, "befriended", { friend: other });
      this.world.report(other, "befriended", { friend: uid });
    }
  }
}
