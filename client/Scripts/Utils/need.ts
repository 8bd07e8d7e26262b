import { deviceNow, gameEvents, type Component } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { ApiError, hasNoAnswer } from "client/Scripts/Service/ApiError";
import { hooks } from "client/Scripts/hooks";
import { commandsDone } from "client/Scripts/Service/doubts";
import type { Result } from "client/Scripts/Service/http";
import { serverDay, serverNow } from "client/Scripts/Service/serverTime";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { isInFront } from "./inFront";
import { GONE, Latest } from "./latest";
import { eachNewDay } from "./newDay";
import { withSpinner } from "./util/spinner";

/** Seconds until an answer is asked for again: others may change it, and mostly no push tells of that. */
const REGULAR = 15;
/** Seconds until what did not come is asked for again. The last pause repeats. */
const PAUSES = [3, 6, 12, 24, 48, 96, 192];
/** Milliseconds. A return to the app mostly renews the connection too, and both together count once. */
const RECONNECT_MS = 3000;
/** Milliseconds for which a server may be too busy to answer. What it refuses for longer is over. */
const BUSY_MS = 8000;
/** Seconds. Frames are no exact clock and the server's time may be set right, so a long wait is looked at again. */
const LONGEST_WAIT = 60;

/** An answer that lacks a part, such as the players' names, comes with the error: it is shown and asked for again. */
export type Answer<T> = Result<T> | [error: ApiError, part: T];

export interface NeedOptions<T = never> {
  /** A refusal is toasted while there is nothing to show. */
  tells?: boolean;
  /** The spinner turns until the first answer has come. It does so by itself where a refusal is told. */
  spins?: boolean;
  /** It changes with the day or at `changesAt` only: until then, nothing but `ask` asks again. */
  once?: boolean;
  /** It is known already, so the first look needs no request. */
  known?: boolean;
  /** Others can end what it asks for, such as a clan. Its view then says so and closes. */
  ends?: boolean;
  /** When something in the answer next begins, ends or runs out, in ms: it is asked for again then. See `firstOf`. */
  changesAt?(answer: T): number | undefined;
}

/** All that is on screen: what its components need, and the people who are drawn there. */
export const seen = new Set<{ refresh(): unknown; isBehind: boolean }>();

/**
 * What a component needs from the server, said once, as a field. It is asked for whenever the component comes into
 * view, the app or the connection is back, a new day begins, or a card or popup closes on which something was changed;
 * and every few seconds in between. What does not come is asked for again after growing pauses. Nothing is asked for a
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

  /** The answer on the screen, as it came, and until when it holds. */
  private shown = { text: "", until: 0 };
  /** The next answer is shown even if it is the same. */
  private isWanted = false;

  private isDue: boolean;
  private failures = 0;
  /** The time of the first refusal since the last answer, 0 for none. */
  private refusedSince = 0;
  /** The server's day on which the answer came. */
  private day = 0;
  /** When it changes by itself, by the server's clock. */
  private change = Infinity;
  private asking: Promise<void> | null = null;
  /** How many commands had been carried out at its last request. */
  private commandsSeen = 0;
  private readonly newest: Latest;

  constructor(
    private readonly owner: Component,
    /** Null when there is nothing to ask for at present. */
    private readonly request: () => Promise<Answer<T>> | null,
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
    this.failures = 0;
    this.isWanted = true;
    return this.send();
  }

  /** Asks for another thing, as when another tab was chosen. Nothing is known of it yet, so a refusal is told. */
  askAnew(): Promise<void> {
    this.drop();
    return this.ask();
  }

  /** Asks if the answer may have changed by itself. */
  refresh(): Promise<void> | undefined {
    const isOld = this.answer === null || this.day !== serverDay() || this.change <= serverNow();
    return isOld || !this.options.once ? this.ask() : undefined;
  }

  /** Forgets the answer, and the one that is on its way. */
  drop(): void {
    this.newest.drop();
    this.stopWaiting();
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
    else if (this.options.known) this.askRegularly();
  }

  private send(): Promise<void> {
    this.isDue = false;
    this.isPending = true;
    this.stopWaiting();
    // A moment later: `init` and `onTop` of a view follow its `onEnable` at once.
    return (this.asking ??= Promise.resolve().then(() => {
      this.asking = null;
      return this.fetch();
    }));
  }

  private readonly retry = () => void this.send();

  private readonly awaitChange = () => {
    const seconds = (this.change - serverNow()) / 1000;
    // A moment after the change, so that the server has made it.
    if (seconds > -1) this.owner.after(Math.min(seconds + 1, LONGEST_WAIT), this.awaitChange);
    else this.retry();
  };

  private stopWaiting(): void {
    this.owner.stopTimer(this.retry);
    this.owner.stopTimer(this.awaitChange);
  }

  private async fetch(): Promise<void> {
    // Whoever sent a command may have changed what is shown, without waiting for the next answer.
    this.isWanted ||= this.isBehind;
    this.commandsSeen = commandsDone;
    if (!this.owner.valid) return this.drop();
    const request = this.request();
    if (!request) return this.lookLater();
    const isFirst = this.answer === null && !this.failures;
    const { tells, spins = tells } = this.options;
    // The way back stays free.
    const result = await this.newest.of(isFirst && spins ? withSpinner(request, 0) : request);
    if (result === GONE) return;
    this.isPending = false;
    const [error, answer] = result;
    if (this.isOver(error)) return this.endView(error!);
    if (error) this.retryLater();
    else this.askWhenItChanges(answer);
    if (!error && this.isOldNews(answer)) return;
    if (!error || answer !== null) await this.show.call(this.owner, (this.answer = answer as T));
    else if (isFirst && tells) services.uiManager.toast(error.getMessage());
  }

  /** There may be something to ask for then: an event has begun, or the player has joined a clan. */
  private lookLater(): void {
    this.drop();
    this.askRegularly();
  }

  private isOver(error: ApiError | null): boolean {
    this.refusedSince = !error || hasNoAnswer(error) ? 0 : this.refusedSince || deviceNow();
    const isRefused = this.refusedSince > 0 && deviceNow() - this.refusedSince > BUSY_MS;
    return !!this.options.ends && this.answer !== null && isRefused;
  }

  private endView(refusal: ApiError): void {
    services.uiManager.toast(refusal.getMessage());
    services.uiManager.closeViewOf(this.owner.node);
  }

  /** It has come again as it was, and nothing on the screen is to start anew. */
  private isOldNews(answer: T): boolean {
    const [before, { isWanted }] = [this.shown, this];
    this.shown = { text: JSON.stringify(answer), until: this.options.changesAt?.(answer) || Infinity };
    this.isWanted = false;
    return !isWanted && this.shown.text === before.text && serverNow() < before.until;
  }

  private askRegularly(): void {
    if (!this.options.once) this.owner.after(REGULAR, this.retry);
  }

  private askWhenItChanges(answer: T): void {
    this.failures = 0;
    this.day = serverDay();
    this.askRegularly();
    const change = this.options.changesAt?.(answer) ?? 0;
    // What has changed already came so.
    this.change = change > serverNow() ? change : Infinity;
    if (this.change < Infinity) this.awaitChange();
  }

  private retryLater(): void {
    this.shown.text = "";
    this.owner.after(PAUSES[this.failures]!, this.retry);
    this.failures = Math.min(this.failures + 1, PAUSES.length - 1);
  }
}

/** For a request that rejects, as those of the socket do: `() => resultOf(SocketParty.getRoomMembers())`. */
export async function resultOf<T>(request: Promise<T>): Promise<Result<T>> {
  try {
    return [null, await request];
  } catch (refusal) {
    if (refusal instanceof ApiError) return [refusal, null];
    throw refusal;
  }
}

/** Runs while the app is back and may still be renewing its connection. */
let timer: ReturnType<typeof setTimeout> | undefined;
/** The connection was lost since the last answers. The very first one has missed nothing. */
let hasMissed = false;

/** Everything on screen asks again, as when a new day has begun. Resolves when all has been answered. */
export async function askAgain(): Promise<void> {
  clearTimeout(timer);
  hasMissed = false;
  await Promise.all([...seen].map((need) => need.refresh()));
}

eachNewDay(askAgain);
// A page is not covered by what lies above it as a card or popup, so it does not come into view again.
hooks.viewsClosed.push(() => Promise.all([...seen].map((need) => need.isBehind && need.refresh())));
hooks.outdated.push(askAgain);

ZozEmitter.on(NetStateEvents.Disconnect, () => (hasMissed = true));
ZozEmitter.on(NetStateEvents.ReconnectSuccess, () => hasMissed && isInFront() && askAgain());
gameEvents.on("hide", () => clearTimeout(timer));
gameEvents.on("show", () => (timer = setTimeout(askAgain, RECONNECT_MS)));
