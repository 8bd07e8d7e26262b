/*
 * Defines the weekly and the limited packs and keeps each player's stock of them. `pack` works out
 * the contents from the price, `stock` turns the definitions into shelves with their own choices
 * and counts, and `packOnSale` finds the entry that routes and purchases then change in place.
 * First-charge buyers are kept apart, in one set for the whole world.
 */
import type { ActReward } from "client/Scripts/Service/ActReward";
import type { GiftPack } from "client/Scripts/Service/giftPacks";
import { goods } from "server/economy";
import { Programme } from "server/features/activities/programme";
import { PerPlayer } from "server/perPlayer";
import type { World } from "server/world";

type PackConfig = GiftPack["pack_config"];

const { avatarBox, bubble, coins, diamonds, gameCard, giftCard, partyAnim, propCard, scene, title } = goods;

/** Its options are worth about the same, and grow with the price. */
function pack(id: number, price: number, discount: string, picks: number, most: number, dress: ActReward[]) {
  // The yardstick is 6 yuan: 30 gives 5 and thus 7500 coins, 68 gives 11, and 45 gives 7.5,
  // rounded up to 8.
  const times = Math.round(price / 6);
  const options = [
    coins(1500 * times),
    giftCard(2001, 15 * times),
    giftCard(2010, times),
    propCard(1202, 3 * times),
    propCard(1203, 2 * times),
    propCard(1, 5 * times),
    ...dress,
  ];
  // `uniqueId` comes from the pack and the option's place in the list: pack 2 has 200 to 207.
  // Stored choices refer to these numbers, so new options belong at the end.
  return {
    pack_id: id,
    goods_id: 3000 + id,
    name: `${price}元礼包`,
    price,
    discount,
    reward: diamonds(price * 10),
    reward_count: picks,
    reward_array: options.map((option, index) => ({ ...option, uniqueId: id * 100 + index })),
    max_count: most,
  } satisfies PackConfig;
}

export const weeklyPacks = [
  pack(1, 6, "value_150", 1, 1, [bubble(11007, 7), title(10907, 7)]),
  pack(2, 30, "value_200", 2, 1, [avatarBox(3004, 30), partyAnim(12005, 15)]),
  pack(3, 68, "value_250", 3, 1, [scene(4002), gameCard(14008)]),
];

/** On sale while a season runs. */
export const limitedPacks = [
  pack(11, 12, "value_200", 2, 3, [bubble(11006, 15), title(10906, 15)]),
  pack(12, 45, "value_250", 3, 2, [avatarBox(3005, 30), partyAnim(12006, 30)]),
  pack(13, 98, "/files/packs/best.png", 3, 1, [scene(4003), gameCard(14026)]),
];

/**
 * All shelves share the same `pack_config` objects, so these must not be changed for one player.
 * The choices and the remaining count are made anew for each shelf.
 */
const stock = (configs: PackConfig[]): GiftPack[] =>
  configs.map((pack_config) => ({ pack_config, select_rewards: {}, remain_count: pack_config.max_count }));

export class WeeklyShelves extends PerPlayer<GiftPack[]> {
  protected override readonly lasts = "week";
  protected create = () => stock(weeklyPacks);
}

export class LimitedShelves extends PerPlayer<GiftPack[]> {
  protected create = () => stock(limitedPacks);
}

/**
 * Outside a season the limited packs count as unknown, even if the player has a shelf of them.
 * Weekly packs are searched first, so the two lists must not share an id.
 */
export function packOnSale(world: World, uid: number, packId: number): GiftPack | undefined {
  const limited = world.part(Programme).isRunning ? world.part(LimitedShelves).of(uid) : [];
  const packs = [...world.part(WeeklyShelves).of(uid), ...limited];
  return packs.find(({ pack_config }) => pack_config.pack_id === packId);
}

/** Who has bought the first-charge pack. */
export class FirstBuyers {
  readonly uids = new Set<number>();
}
