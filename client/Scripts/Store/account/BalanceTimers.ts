import { elapsedMs } from "engine/portable";
import { isInFront } from "client/Scripts/Utils/inFront";
import { around } from "client/Scripts/Utils/util/numbers";
import { pauseAfter } from "client/Scripts/Utils/util/time";

/** Milliseconds until balances that may be out of date are fetched. */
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
  private failures = 0;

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
    this.failures = isDone ? 0 : this.failures + 1;
    this.fetchIn(isDone ? around(REGULAR_MS) : pauseAfter(this.failures, 2 * SOON_MS, REGULAR_MS));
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
