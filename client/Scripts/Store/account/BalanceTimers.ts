import { elapsedMs } from "engine/portable";
import { isInFront } from "client/Scripts/Utils/inFront";
import { around } from "client/Scripts/Utils/util/numbers";

/** Milliseconds until balances that may be out of date are fetched. Failures in a row double it. */
const SOON_MS = 3000;
/** Milliseconds between two fetches where nothing is known to have changed, on average. */
const REGULAR_MS = 200_000;

/**
 * Decides when the balances are fetched. The server also pays and charges by itself, and mostly no push tells of it: a
 * game that the player has left is settled, a week ends with prizes, a friend's gift or a lost command takes effect.
 */
export class BalanceTimers {
  private pending: ReturnType<typeof setTimeout> | undefined;
  /** When the pending fetch begins. Like the timer, this clock stands still while the device sleeps. */
  private due = Infinity;
  private pause = SOON_MS;

  constructor(private readonly fetchBalances: () => void) {}

  /** From now on the balances are fetched now and then, while the app is in front. */
  start(): void {
    this.fetchIn(around(REGULAR_MS));
  }

  /** For a change that is known, or likely. */
  soon(): void {
    this.fetchIn(SOON_MS);
  }

  /** What came of a fetch. */
  answered(isDone: boolean): void {
    this.pause = isDone ? SOON_MS : Math.min(this.pause * 2, REGULAR_MS);
    this.fetchIn(around(isDone ? REGULAR_MS : this.pause));
  }

  /** One fetch serves all who want one until then. */
  private fetchIn(ms: number): void {
    if (elapsedMs() + ms >= this.due) return;
    clearTimeout(this.pending);
    this.due = elapsedMs() + ms;
    this.pending = setTimeout(() => {
      this.due = Infinity;
      if (isInFront()) this.fetchBalances();
      else this.soon();
    }, ms);
  }
}
