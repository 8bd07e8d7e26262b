import { deviceNow } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { eachNewDay } from "client/Scripts/Utils/newDay";

/** Milliseconds until balances that may be out of date are fetched. Failures in a row double it up to the other. */
const [SOON_MS, SELDOM_MS] = [3000, 48_000];
/** Milliseconds: for how long balances are fetched after the player has left a running game, and how often. */
const [FOLLOW_MS, FOLLOW_PAUSE_MS] = [600_000, 20_000];
/** Milliseconds: for how long a command whose answer was lost may still charge the player. */
const DOUBT_MS = 120_000;

/** Decides when the balances are fetched, for the changes that the server makes without a push. */
export class BalanceTimers {
  private pending: ReturnType<typeof setTimeout> | undefined;
  /** When the pending fetch begins, by the device's clock. */
  private due = Infinity;
  private pause = SOON_MS;
  private following: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly fetchBalances: () => void) {}

  /** Goes on following a game that was left in an earlier run, and fetches the prizes of each midnight. */
  start(): void {
    this.follow(followedUntil());
    eachNewDay(() => this.soon());
  }

  soon(): void {
    this.fetchIn(SOON_MS);
  }

  /** What came of a fetch. */
  answered(isDone: boolean): void {
    this.pause = isDone ? SOON_MS : Math.min(this.pause * 2, SELDOM_MS);
    if (!isDone) this.fetchIn(this.pause);
  }

  /** For a command without an answer: the server may carry it out later than the first fetch. */
  doubt(): void {
    this.soon();
    this.follow(Math.max(followedUntil(), deviceNow() + DOUBT_MS));
  }

  /** Fetches again and again until that time (by the device's clock), which is stored for the next run. */
  follow(until = deviceNow() + FOLLOW_MS): void {
    clearTimeout(this.following);
    if (deviceNow() >= until) return StorageUtil.removeItem(StorageType.FollowBalancesUntil);
    // The device's clock may have been far ahead when that time was stored.
    until = Math.min(until, deviceNow() + FOLLOW_MS);
    StorageUtil.setItem(StorageType.FollowBalancesUntil, until);
    this.following = setTimeout(() => {
      this.soon();
      this.follow(until);
    }, FOLLOW_PAUSE_MS);
  }

  /** One fetch serves all who want one until then. */
  private fetchIn(ms: number): void {
    if (deviceNow() + ms >= this.due) return;
    clearTimeout(this.pending);
    this.due = deviceNow() + ms;
    this.pending = setTimeout(() => {
      this.due = Infinity;
      this.fetchBalances();
    }, ms);
  }
}

function followedUntil(): number {
  return StorageUtil.getItem<number>(StorageType.FollowBalancesUntil) ?? 0;
}
