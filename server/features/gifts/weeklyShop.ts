import { goods, grant } from "server/economy";
import { catalogue } from "server/features/config/catalogue";
import { PerPlayer } from "server/perPlayer";

const ON_OFFER = 2;
const MOST_HITS = 10;
const HIT_CHANCE = 0.2;

/** Two of the shop's gifts are on offer each week. Now and then sending one is a hit, which wins a card of it. */
export class WeeklyShop extends PerPlayer<{ send_count: number; double_count: number }> {
  protected override readonly lasts = "week";

  protected create() {
    return { send_count: 0, double_count: 0 };
  }

  get offer(): number[] {
    const ids = Object.values(catalogue.gift).flatMap(({ id, shop_gift }) => (shop_gift ? [id] : []));
    const first = (this.world.calendar.week * ON_OFFER) % ids.length;
    return [...ids.slice(first), ...ids.slice(0, first)].slice(0, ON_OFFER);
  }

  bought(uid: number, giftId: number, num: number): void {
    const counters = this.of(uid);
    counters.send_count += num;
    if (counters.double_count >= MOST_HITS || !this.world.chance.happens(HIT_CHANCE)) return;
    counters.double_count++;
    grant(this.world, uid, goods.giftCard(giftId));
  }
}
