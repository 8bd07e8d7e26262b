import { RewardType } from "client/Scripts/Service/ActReward";
import { CardSkinToType, vipDressUpTo } from "client/Scripts/Service/Constant";
import type { Dress } from "client/Scripts/Store/account/backpack";
import { isBot } from "../bots";
import { DAY_SECONDS } from "../calendar";
import { Refusal } from "../feature";
import { PerPlayer } from "../perPlayer";
import { isNewcomer } from "../players";
import type { World } from "../world";
import { FOR_GOOD } from "./rewards";

/** The kinds of dress, by the thousands of their ids: 3001 is an avatar frame. */
const kinds: Readonly<Record<number, RewardType>> = {
  3: RewardType.AvatarBox,
  4: RewardType.Scenes,
  10: RewardType.Title,
  11: RewardType.Bubble,
  12: RewardType.PartyAnim,
  13: RewardType.TimerAnim,
  14: RewardType.GameCard,
};

/** Of the other kinds a player wears one at a time. */
const wornTogether = new Set([RewardType.Title, RewardType.GameCard]);

const FIRST_SCENE = 4001;
const REGULARS_OWN = [3001, 3002, 10001, 11001, 12001, 13001, 14001];

export function dressKind(id: number): RewardType | undefined {
  return kinds[Math.floor(id / 1000)];
}

export function isDress(type: RewardType): boolean {
  return Object.values(kinds).includes(type);
}

type Owned = Required<Pick<Dress, "dress_id" | "expire_time" | "in_use">>;

/** What one player has to wear. A dress whose days are over is gone. */
export class Wardrobe {
  private dresses: Owned[] = [];
  private readonly fragments = new Map<number, number>();

  constructor(
    private readonly world: World,
    private readonly uid: number,
  ) {}

  owned(kind?: RewardType): Owned[] {
    const { seconds } = this.world.calendar;
    const isOver = ({ expire_time }: Owned) => expire_time !== FOR_GOOD && expire_time <= seconds;
    for (const dress of this.dresses.filter(isOver)) this.wear(dress, false);
    this.dresses = this.dresses.filter((dress) => !isOver(dress));
    return this.dresses.filter(({ dress_id }) => kind === undefined || dressKind(dress_id) === kind);
  }

  find(id: number): Owned | undefined {
    return this.owned().find(({ dress_id }) => dress_id === id);
  }

  /** The ids of the dresses that are worn. */
  worn(kind?: RewardType): number[] {
    return this.owned(kind).flatMap(({ dress_id, in_use }) => (in_use ? [dress_id] : []));
  }

  /** Gives a dress for `days`, which are added to any time that is left on it. */
  add(id: number, days = FOR_GOOD): void {
    let dress = this.find(id);
    if (!dress) {
      dress = { dress_id: id, expire_time: this.world.calendar.seconds, in_use: false };
      this.dresses.push(dress);
    }
    const forGood = days <= 0 || dress.expire_time === FOR_GOOD;
    dress.expire_time = forGood ? FOR_GOOD : dress.expire_time + days * DAY_SECONDS;
  }

  /** Adds fragments. Once there are `needed` of them, they turn into the permanent dress. */
  addFragments(id: number, count: number, needed: number): void {
    const held = (this.fragments.get(id) ?? 0) + count;
    const isComplete = held >= needed && this.find(id)?.expire_time !== FOR_GOOD;
    if (isComplete) this.add(id);
    this.fragments.set(id, isComplete ? held - needed : held);
  }

  /** The backpack's list for a kind with fragments. A dress of which the player has only fragments expires at 0. */
  withFragments(kind: RewardType): Dress[] {
    const begun = [...this.fragments.keys()].filter((id) => dressKind(id) === kind && !this.find(id));
    const dresses = [...this.owned(kind), ...begun.map((dress_id) => ({ dress_id, expire_time: 0 }))];
    return dresses.map((dress) => ({
      ...dress,
      expire: dress.expire_time,
      fragment_num: this.fragments.get(dress.dress_id) ?? 0,
    }));
  }

  putOn(id: number): void {
    const [dress, kind] = [this.find(id), dressKind(id)];
    if (!dress || !kind) throw new Refusal(500, "还没有这件装扮");
    // Card skins go together unless they are for the same card.
    const card = CardSkinToType[id];
    const givesWay = ({ dress_id }: Owned) =>
      !wornTogether.has(kind) || (card && CardSkinToType[dress_id] === card);
    for (const other of this.owned(kind).filter(givesWay)) this.wear(other, false);
    this.wear(dress, true);
  }

  takeOff(id: number): void {
    const dress = this.find(id);
    if (dress) this.wear(dress, false);
  }

  /** Everybody sees the frame, so the player's record names it too. */
  private wear(dress: Owned, isWorn: boolean): void {
    if (dress.in_use !== isWorn && dressKind(dress.dress_id) === RewardType.AvatarBox)
      this.world.players.set(this.uid, { avatar_box: isWorn ? dress.dress_id : 0 });
    dress.in_use = isWorn;
  }
}

/** One for each level of VIP, so that skins are seen at the table. */
function cardSkinsOfBot(uid: number, vipLevel: number): number[] {
  const skins = Object.keys(CardSkinToType).map(Number);
  return Array.from({ length: vipLevel }, (_, index) => skins[(uid * 7 + index) % skins.length]!);
}

export class Wardrobes extends PerPlayer<Wardrobe> {
  protected create(uid: number): Wardrobe {
    const wardrobe = new Wardrobe(this.world, uid);
    for (const id of [FIRST_SCENE, ...(isNewcomer(uid) ? [] : REGULARS_OWN)]) wardrobe.add(id);
    wardrobe.putOn(FIRST_SCENE);
    const { vip_level } = this.world.players.get(uid);
    for (const id of [...vipDressUpTo(vip_level), ...(isBot(uid) ? cardSkinsOfBot(uid, vip_level) : [])]) {
      wardrobe.add(id);
      if (isBot(uid)) wardrobe.putOn(id);
    }
    return wardrobe;
  }
}
