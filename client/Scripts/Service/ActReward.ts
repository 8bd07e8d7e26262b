/** What activities, passes and packs give. The home page's older `RewardType` has the same first numbers. */
export enum RewardType {
  /** A feature's own token, which that feature counts and draws. */
  UNDEFINED = -1,
  Coin = 1,
  Diamond = 2,
  Prop = 3,
  GiftCard = 4,
  AvatarBox = 5,
  Strength = 6,
  TreasureBoxKey = 7,
  Scenes = 8,
  Title = 9,
  Ring = 10,
  Bubble = 11,
  PartyAnim = 12,
  TimerAnim = 13,
  GameCard = 14,
  SpecialHeart = 520,
}

export interface ActReward {
  type: RewardType;
  /** In the catalogue of its kind; coins and diamonds have none. */
  id: number;
  num?: number;
  /** How long a dress lasts; -1 is for good. */
  days?: number;
  /** Wears the "new" badge. */
  new?: boolean;
}

/** A reward that no catalogue has, such as an activity's token. */
export interface ActCustomReward extends Pick<ActReward, "num" | "days" | "new"> {
  type?: undefined;
  id?: number;
  /** A web address or "Bundle|path". */
  img: string;
  name: string;
}

/** What a reward cell can draw. */
export type ShownReward = ActReward | ActCustomReward;

/** A feature's own points: no catalogue has them, and no purse. */
export function isPoints({ type }: ShownReward): boolean {
  return type === RewardType.UNDEFINED || type === RewardType.SpecialHeart;
}
