/*
 * Takes a snapshot of what the player owns and tells what has changed since an earlier one. A
 * caller keeps the result of belongings() and later hands it to changesSince(), which takes a
 * second snapshot and compares the two by type and id. Everything is read from the account and
 * config stores at that moment, and nothing is stored here.
 */
import { services } from "client/FirstScene/scripts/services";
import type { Dress } from "client/Scripts/Store/account/backpack";
import { RewardType, type ActReward, type ShownReward } from "./ActReward";
import { serverNow } from "./serverTime";

/** Something that the player has, as the reward that would bring it. Dress has days in place of a number. */
type Thing = ShownReward & { name: string | undefined };

export interface Belongings {
  purse: Thing[];
  /** Null before the backpack has come. */
  goods: Thing[] | null;
  /** How many of the commands that were carried out show in them. */
  asOf: number;
}

interface Changes {
  gains: ShownReward[];
  /** Each change, such as "金币-500" and "玫瑰+1". */
  texts: string[];
}

/**
 * An expiry of -1 means that the dress never runs out.
 */
const [FOR_GOOD, DAY_MS] = [-1, 86_400_000];

export function belongings(): Belongings {
  const { account } = services;
  const { coin = 0, diamond = 0, team_coin = 0 } = account.getUserInfo();
  return {
    purse: [
      { type: RewardType.Coin, id: 0, name: "金币", num: coin },
      { type: RewardType.Diamond, id: 0, name: "钻石", num: diamond },
      { img: "Common|Texture/Store/teamcoin", name: "战队币", num: team_coin },
    ],
    goods: account.getUserBackpackInfo() && goods(),
    asOf: account.belongingsAsOf,
  };
}

export function changesSince(before: Belongings): Changes {
  const now = belongings();
  // Goods are compared only if both snapshots have them. Otherwise a backpack that arrived in
  // between would make everything in it look newly gained.
  const [had, has] = before.goods && now.goods ? [before.goods, now.goods] : [[], []];
  const changes = compare([...before.purse, ...had], [...now.purse, ...has]);
  // A gain carries the difference and not the total: coins going from 500 to 800 give num 300 and
  // the text "金币+300". Dress has no num and keeps its days. Losses appear only in the texts, where
  // the number brings its own minus sign.
  return {
    gains: changes.flatMap(({ thing, change }) =>
      change > 0 ? { ...thing, ...(thing.num && { num: change }) } : [],
    ),
    texts: changes.map(({ thing, change }) => `${thing.name}${change > 0 ? "+" : ""}${change}`),
  };
}

function compare(before: Thing[], now: Thing[]) {
  // The team coin has neither type nor id, so it matches only another thing that lacks both. A
  // second such entry would be confused with it.
  const same =
    ({ type, id }: Thing) =>
    (one: Thing) =>
      one.type === type && one.id === id;
  // An absent thing counts 0 and one without a number counts 1. Dress therefore shows as +1 or -1
  // when it comes or goes, and a mere change of its days is no change.
  const count = (thing?: Thing) => (thing ? (thing.num ?? 1) : 0);
  // Things that are no longer listed must be added, or using up the last one would go unnoticed.
  const gone = before.filter((thing) => !now.some(same(thing)));
  return [...now, ...gone].flatMap((thing) => {
    const change = count(now.find(same(thing))) - count(before.find(same(thing)));
    return change ? { thing, change } : [];
  });
}

function goods(): Thing[] {
  const { account, configStore } = services;
  const { Prop, GiftCard, Ring, AvatarBox, Scenes, Title, Bubble, PartyAnim, GameCard } = RewardType;
  const thing = (reward: ActReward, entry?: { name: string }): Thing => ({ ...reward, name: entry?.name });
  const dress = (type: RewardType, list: Dress[]) =>
    // Some the player has only in fragments.
    list.flatMap(({ dress_id: id, expire_time: end }) =>
      end ? thing({ type, id, days: daysUntil(end) }, configStore.getDressConfig(id) ?? undefined) : [],
    );
  return [
    ...account
      .getUserPropsList()
      .map(({ id, num }) => thing({ type: Prop, id, num }, configStore.getPropInfo(id))),
    ...account
      .getUserGiftCardsList()
      .map(({ id, num }) => thing({ type: GiftCard, id, num }, configStore.getGiftInfo(id))),
    ...account
      .getUserRingList()
      .map(({ ring_id: id, count: num }) => thing({ type: Ring, id, num }, configStore.getRingConfig(id))),
    ...dress(AvatarBox, account.getUserAvatarBoxList()),
    ...dress(Scenes, account.getUserSceneList()),
    ...dress(Title, account.getUserTitleList()),
    ...dress(Bubble, account.getUserChatBubbleList()),
    ...dress(PartyAnim, account.getUserEnterEffectList()),
    ...dress(GameCard, account.getUserGameCardList()),
  ];
}

/**
 * A started day counts in full: 36 hours left are 1.5 days and give 2. The expiry is in seconds,
 * while the division is in milliseconds.
 */
function daysUntil(seconds: number): number {
  return seconds === FOR_GOOD ? FOR_GOOD : Math.ceil((seconds * 1000 - serverNow()) / DAY_MS);
}
