import type { ActReward } from "client/Scripts/Service/ActReward";
import type { MatchType } from "client/Scripts/Service/Constant";
import type { World } from "./world";

export type GameMode = "classic" | "duverIzu" | "rodUro" | "diziVive";

/** `coins`, `diamonds` and `charm` are the worth of all `num`, bought or from the backpack. */
export interface SentGift {
  giftId: number;
  num: number;
  coins: number;
  diamonds: number;
  charm: number;
}

/**
 * What players do that counts for tasks, passes and activities: `world.report(uid, "shared", {})`.
 * A feature adds its own kinds with `declare module "server/progress"`.
 */
export interface Deeds {
  /** Once for each person, when the game is settled for them. */
  played: {
    mode: GameMode;
    matchType: MatchType;
    /** 0 where nothing is at stake. */
    betLevel: number;
    won: boolean;
    /** The player's place, counted from 1. */
    rank: number;
    /** The others on the player's side, bots included. */
    mates: number[];
    opponents: number[];
    /** Those who came to the table with the player, as a team or a room. */
    companions: number[];
    /** Won, or lost where negative. */
    coins: number;
  };
  /** Once for each receiver. */
  sentGift: SentGift & {
    to: number;
    /** The kind of screen that it was sent from, and the clan chat if one was open. */
    scene: string;
    gid: number;
    /** The diamonds that the receiver got out of it. */
    rebate: number;
    word: string;
  };
  receivedGift: SentGift & { from: number };
  sentClanGift: SentGift & { tid: number };
  shared: object;
  /** A purchase with real money. */
  paid: { goodsId: number; yuan: number };
  /** Once a day, when the client first reads the player's record. */
  signedIn: object;
  /** Took the reward of the daily check-in. */
  checkedIn: object;
  /** Somebody new came by the player's invitation. */
  invited: { invitee: number };
  befriended: { friend: number };
  watchedVideo: object;
  /** `pay` reports these two. */
  spentCoins: { amount: number };
  spentDiamonds: { amount: number };
  /** `grant` reports each reward: this is how a feature hears of its own tokens. */
  granted: { reward: ActReward };
  /** `gainXp` reports each level that it reaches. */
  leveledUp: { level: number };
}

/** What happens to everybody. Days and weeks are the calendar's running numbers. */
export interface Occasions {
  dayEnded: { day: number };
  /** After the `dayEnded` of its Sunday. */
  weekEnded: { week: number };
}

export type DeedListeners = {
  [Kind in keyof Deeds]?: (report: { world: World; uid: number } & Deeds[Kind]) => void;
};

export type OccasionListeners = {
  [Kind in keyof Occasions]?: (occasion: { world: World } & Occasions[Kind]) => void;
};

/** What a feature exports as `listeners`, beside its `routes`. */
export type Listeners = DeedListeners & OccasionListeners;
