import { gameEvents, type Component } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { ApiError, isUnanswered } from "client/Scripts/Service/ApiError";
import { hooks } from "client/Scripts/hooks";
import { commandsDone } from "client/Scripts/Service/doubts";
import type { Question, Result } from "client/Scripts/Service/http";
import { serverDay, serverNow, startOfDay } from "client/Scripts/Service/serverTime";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { isInFront } from "./inFront";
import { GONE, Latest } from "./latest";
import { around } from "./util/numbers";
import { withSpinner } from "./util/spinner";
import { sleep } from "./util/time";

/** Seconds until an answer is asked for again, on average: others may change it, and mostly no push tells of that. */
const SELDOM = 150;
/** The same where the player waits for just that. */
const AWAITED = 20;
/** Seconds until what did not come is asked for again, on average. They double with each failure. */
const RETRY = 3;
/** After so many failures in a row what was asked for may have ended. */
const MOST_FAILURES = 2;
/** Seconds over which the requests of all players spread when something changes for all of them. At midnight most does. */
const [SPREAD, MIDNIGHT_SPREAD] = [10, 60];

/** An answer that lacks a part, such as the players' names, comes with the error: it is shown and asked for again. */
export type Answer<T> = Result<T> | [error: ApiError, part: T];

export interface NeedOptions<T = never> {
  /** A refusal is toasted while there is nothing to show. */
  tells?: boolean;
  /** The spinner turns until the first answer has come. It does so by itself where a refusal is told. */
  spins?: boolean;
  /** The player waits for just this from others, and no push tells of it: it is asked for every 10 to 30 s. */
  awaited?: boolean;
  /** It changes with the day or at `changesAt` only: until then, nothing but `ask` asks again. */
  once?: boolean;
  /** It is known already, so the first look needs no request. */
  known?: boolean;
  /** Others can end what it asks for, such as a clan. Its view then says so and closes. */
  ends?: boolean;
  /** When something in the answer next begins, ends or runs out, in ms: it is asked for again then. See `firstOf`. */
  changesAt?(answer: T): number | undefined;
}

/** The needs of all that is on screen. */
const seen = new Set<Pick<Need<unknown>, "isDue" | "isBehind" | "refresh">>();

/**
 * What a component needs from the server, said once, as a field. It is asked for whenever the component comes into
 * view, the app or the connection is back, a new day begins, or a card or popup closes on which something was changed;
 * and every few minutes in between. What does not come is asked for again after growing pauses. Nothing is asked for a
 * component that is covered.
 *
 *     private readonly playing = new Need(this, () => ApiFriend.getInGameFriends(), this.show, { tells: true });
 *
 * `show` runs on the component with each answer, so it must leave alone what the player has scrolled, chosen or typed.
 */
export class Need<T> {
  /** The last answer that came. */
  answer: T | null = null;
  /** A request is on its way. */
  isPending = false;
  /** It is to be asked for again. */
  isDue: boolean;

  /** So many requests in a row have brought nothing. */
  private failures = 0;
  /** When the answer is out of date, in ms by the server's clock. */
  private until = 0;
  /** How many commands had been carried out at its last request. */
  private commandsSeen = 0;
  private asking: Promise<void> | null = null;
  private readonly newest: Latest;

  constructor(
    private readonly owner: Component,
    /** Null when there is nothing to ask for at present. */
    private readonly request: () => Question<Answer<T>> | null,
    private readonly show: (answer: T) => unknown,
    private readonly options: NeedOptions<T> = {},
  ) {
    this.isDue = !options.known;
    this.newest = new Latest(owner);
    owner.whileEnabled.atStart(() => this.comeIntoView());
  }

  /**
   * Asks now: after a change, or in `beforeEnter`, for a view that is to open with its data. Calls of one moment share
   * a request; an older one that is still on its way no longer counts.
   */
  ask(): Promise<void> {
    [this.failures, this.until] = [0, 0];
    return this.send();
  }

  /** Asks for another thing, as when another tab was chosen. Nothing is known of it yet, so a refusal is told. */
  askAnew(): Promise<void> {
    this.drop();
    return this.ask();
  }

  /** Asks if the answer may have changed by itself. */
  refresh(): Promise<void> | undefined {
    const isOld = this.answer === null || this.until <= serverNow();
    return isOld || !this.options.once ? this.ask() : undefined;
  }

  /** Forgets the answer, and the one that is on its way. */
  drop(): void {
    this.newest.drop();
    this.owner.stopTimer(this.retry);
    this.isPending = false;
    this.answer = null;
  }

  /** Something was changed since it was asked for. */
  get isBehind(): boolean {
    return this.commandsSeen < commandsDone;
  }

  private comeIntoView(): void {
    seen.add(this);
    this.owner.whileEnabled.atEnd(() => {
      seen.delete(this);
      this.isDue = true;
    });
    if (this.isDue) this.refresh();
    else if (this.options.known) this.holdUntil();
  }

  private send(): Promise<void> {
    this.isDue = false;
    this.isPending = true;
    this.owner.stopTimer(this.retry);
    // A view's `init` and `onTop` follow its `onEnable` at once and may ask too: one request serves them all.
    return (this.asking ??= Promise.resolve().then(() => {
      this.asking = null;
      return this.fetch();
    }));
  }

  private readonly retry = () => void this.send();

  private async fetch(): Promise<void> {
    this.commandsSeen = commandsDone;
    const request = this.request();
    if (!request) {
      this.drop();
      // There may be something to ask for then: an event has begun, or the player has joined a clan.
      return this.askLater();
    }
    const isFirst = this.answer === null && !this.failures;
    const { tells, spins = tells } = this.options;
    const result = await this.newest.of(isFirst && spins ? withSpinner(request, 0) : request);
    if (result === GONE) return;
    this.isPending = false;
    const [error, answer] = result;
    if (!error) this.holdUntil(this.options.changesAt?.(answer));
    else if (await this.hasEnded(error)) return this.end(error);
    // Where nothing is known to have changed, the next regular look is soon enough for a busy server.
    else if (this.until > serverNow() && !this.options.ends) this.askLater();
    else this.askLater(Math.min(RETRY * 2 ** this.failures++, SELDOM));
    if (!error || answer !== null) await this.show.call(this.owner, (this.answer = answer as T));
    else if (isFirst && tells) services.uiManager.toast(error.getMessage());
  }

  /** What is known holds until its next change, and at most for the day. */
  private holdUntil(change = Infinity): void {
    this.failures = 0;
    const midnight = startOfDay(serverDay() + 1);
    this.until = Math.min(change, midnight);
    // What changes on a full minute changes for all players.
    const most = this.until === midnight ? MIDNIGHT_SPREAD : this.until % 60_000 < 2000 ? SPREAD : 0;
    const seconds = (this.until - serverNow()) / 1000 + 1 + most * Math.random();
    this.askLater(this.options.once ? Infinity : undefined, seconds);
  }

  private askLater(seconds = this.options.awaited ? AWAITED : SELDOM, atLatest = Infinity): void {
    this.owner.after(Math.min(around(seconds), atLatest), this.retry);
  }

  /** A busy server also refuses what has not ended, but then it refuses the purse too. */
  private async hasEnded(refusal: ApiError): Promise<boolean> {
    const isLikely = this.options.ends && this.failures >= MOST_FAILURES && !isUnanswered(refusal);
    return !!isLikely && services.account.refreshBalances();
  }

  private end(refusal: ApiError): void {
    services.uiManager.toast(refusal.getMessage());
    services.uiManager.closeViewOf(this.owner.node);
  }
}

/** For a request that rejects, as those of the socket do: `() => resultOf(SocketParty.getRoomMembers())`. */
export async function resultOf<T>(request: Question<T>): Promise<Result<T>> {
  try {
    return [null, await request];
  } catch (refusal) {
    if (refusal instanceof ApiError) return [refusal, null];
    throw refusal;
  }
}

/**
 * All that is on screen asks again, what was opened last first, and so many milliseconds apart on average: many players
 * may have come back at this moment. Resolves when all has been answered.
 */
export async function askAgain(pause = 500): Promise<void> {
  const needs = [...seen].toReversed();
  for (const need of needs) need.isDue = true;
  const answers: unknown[] = [];
  for (const need of needs) {
    if (need.isDue && seen.has(need) && isInFront()) answers.push(need.refresh());
    await sleep(around(pause));
  }
  await Promise.all(answers);
}

// A page is not covered by what lies above it as a card or popup, so it does not come into view again.
hooks.viewsClosed.push(() => Promise.all([...seen].map((need) => need.isBehind && need.refresh())));
// The pauses are shorter: mostly only this player asks, and he waits for what has come of his command.
hooks.outdated.push(() => askAgain(150));
ZozEmitter.on(NetStateEvents.ReconnectSuccess, () => askAgain());
gameEvents.on("show", () => askAgain());
