import { BOTS } from "server/bots";
import { goods, grant } from "server/economy";
import { Programme } from "server/features/activities/mechanics";
import { sendMail } from "server/features/mail/mailboxes";
import type { World } from "server/world";

const WINNERS = 20;
const PRIZE_COINS = 10_000;

/** Each midnight's winners among those who checked in that day. The bots check in every day. */
export class LuckyDraws {
  /** Both by the activity's day. */
  private readonly entries = new Map<number, number[]>();
  private readonly winners = new Map<number, number[]>();

  constructor(private readonly world: World) {}

  enter(day: number, uid: number): void {
    this.entries.set(day, [...(this.entries.get(day) ?? []), uid]);
  }

  /** Nobody has won before the day is over. */
  winnersOf(day: number): number[] {
    if (day < 1 || day >= this.world.part(Programme).day) return [];
    if (!this.winners.has(day)) {
      const drawn = this.world.chance.shuffled([...BOTS, ...(this.entries.get(day) ?? [])]);
      this.winners.set(day, drawn.slice(0, WINNERS));
    }
    return this.winners.get(day)!;
  }

  payOut(day: number): void {
    for (const uid of this.entries.get(day) ?? []) {
      if (!this.winnersOf(day).includes(uid)) continue;
      grant(this.world, uid, goods.coins(PRIZE_COINS));
      const content = `恭喜你成为夏日打卡的幸运玩家，${PRIZE_COINS}金币已到账！`;
      sendMail(this.world, uid, { title: "幸运大奖", content });
    }
  }
}
