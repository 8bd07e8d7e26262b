/*
 * Lets a player win coins or diamonds by turning one of three cards, either for free or after a
 * video. `CardTables` holds the cards and the count of flips; both ways go through `flip` and
 * share that count, and each checks its own limit first. The free route then sets a rest, and
 * `nextFlipAt` gives the moment that both this route and the home status compare with the clock.
 */
import { CoinMultipleType } from "client/Scripts/Service/Constant";
import { CurrencyType, VideoType } from "client/Scripts/Service/Enums";
import type { CardDeal, Money } from "client/Scripts/Service/freeRewards";
import type { Additions } from "server/additions";
import { grant } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { TenTimes } from "server/features/checkIn/tenTimes";
import { videoRewards } from "server/features/videos/rewards";
import { PerPlayer } from "server/perPlayer";
import type { World } from "server/world";
import { asGoods, coins, diamonds } from "./money";

/**
 * Both limits are compared with the same `flips`, so 20 is the total and not 20 on top of the 3.
 */
const FLIPS_A_DAY = { free: 3, forVideos: 20 };
const REST_SECONDS = 600;

/** One card of each line makes a deal. */
const decks = [[100, 120, 150].map(coins), [200, 300, 500].map(coins), [2, 3, 5, 8].map(diamonds)];

/** The three cards before each player. They stay until one is turned, so nobody can shop for a better deal. */
export class CardTables extends PerPlayer<{ flips: number; restsUntil: number; cards: Money[] | null }> {
  protected override readonly lasts = "today";

  protected create() {
    return { flips: 0, restsUntil: 0, cards: null };
  }

  deal(uid: number): Required<CardDeal> {
    const [table, { chance }] = [this.of(uid), this.world];
    // Without the shuffle the diamonds would always be the third card.
    table.cards ??= chance.shuffled(decks.map((deck) => chance.pick(deck)));
    return { today_random_card_count: table.flips, reward_cards: table.cards };
  }

  flip(uid: number): Money {
    // `deal` lays out cards first if the player never asked to see them. The win is picked at
    // random here; the request has no say in it.
    const won = this.world.chance.pick(this.deal(uid).reward_cards);
    const table = this.of(uid);
    table.flips++;
    table.cards = null;
    grant(this.world, uid, asGoods(won));
    return won;
  }
}

/** In seconds. */
function nextFlipAt(world: World, uid: number): number {
  const { flips, restsUntil } = world.part(CardTables).of(uid);
  return flips < FLIPS_A_DAY.free ? restsUntil : world.calendar.startOf(world.calendar.today + 1);
}

export const routes: Routes = {
  "/user/get_random_card": ({ world, uid }) => world.part(CardTables).deal(uid),
  "/user/get_random_card_v2": ({ world, uid }) => world.part(CardTables).deal(uid),
  "/user/open_card": ({ world, uid }) => {
    const [tables, { seconds }] = [world.part(CardTables), world.calendar];
    // This check comes before the rest check: after three flips `nextFlipAt` gives the start of
    // tomorrow, and the player would merely be told to rest.
    if (tables.of(uid).flips >= FLIPS_A_DAY.free) throw new Refusal(500, "每天只能翻3次，请明天再来吧");
    if (seconds < nextFlipAt(world, uid)) throw new Refusal(500, "休息一下，稍后再来翻牌吧");
    const { amount, currency_type } = tables.flip(uid);
    // A flip at second 1000 lets the next free one through from second 1600. Flips for videos
    // leave this time alone.
    tables.of(uid).restsUntil = seconds + REST_SECONDS;
    world
      .part(TenTimes)
      .offer(uid, CoinMultipleType.FLIP_CARD, currency_type === CurrencyType.Coin ? amount : 0);
    return { currency_type, changed: amount };
  },
};

videoRewards[VideoType.FlipCard] = ({ world, uid }) => {
  const tables = world.part(CardTables);
  if (tables.of(uid).flips >= FLIPS_A_DAY.forVideos) throw new Refusal(500, "今天翻得够多啦，请明天再来吧");
  const { amount, currency_type } = tables.flip(uid);
  return { type: currency_type, num: amount };
};

export const additions: Additions = {
  homeStatus({ world, uid }) {
    const time_point = nextFlipAt(world, uid);
    return { card_status: { in_point: world.calendar.seconds < time_point, time_point } };
  },
};
