import { compareStructural, createAtom, reaction, transaction, when, type IAtom } from "mobx";
import { Api } from "client/Scripts/Service/Api";
import { ApiError, TIMED_OUT } from "client/Scripts/Service/ApiError";
import { commandsDone } from "client/Scripts/Service/doubts";
import type { Result } from "client/Scripts/Service/http";
import { isInFront } from "client/Scripts/Utils/inFront";
import { seen, type Answer } from "client/Scripts/Utils/need";
import { Account } from "./Account";
import type { UserInfo } from "./UserInfo";

/** Milliseconds until records that did not come are asked for again. */
const PAUSE = 4000;
/** Milliseconds between two looks at those who are drawn. */
const NEWS_PAUSE = 20_000;
/** Whoever is missing in so many answers is unknown to the server. Fewer can be the omissions of a busy one. */
const MOST_OMISSIONS = 3;
/** Comes with the records when one is still to come. */
const INCOMPLETE = new ApiError(TIMED_OUT, "服务器繁忙");

/**
 * The records of other players. Whatever draws a player inside `observe` draws again when the record comes or changes,
 * and one that is missing there is asked for until it comes:
 *
 *     observe(this, () => (this.nameLabel.text = UserCache.getUserInfo(uid)?.nickname ?? ""));
 *
 * Nobody tells that a player has changed his name or picture, so all who are drawn are looked at anew now and then,
 * whenever the needs on the screen ask again, and at once where people gather: `renew(uids)`.
 */
class UserCacheStore {
  private readonly users = new Map<number, UserInfo>();
  /** What draws a player follows that player's atom. */
  private readonly atoms = new Map<number, IAtom>();
  /** Those who are drawn now. */
  private readonly shown = new Set<number>();
  /** Those whom a request on its way asks for. */
  private readonly asked = new Set<number>();
  /** In how many answers somebody was missing. */
  private readonly omissions = new Map<number, number>();
  /** Those whose record is good enough to draw, but is asked for anew. */
  private readonly old = new Set<number>();
  private requests = 0;
  /** With which request each record came. */
  private readonly origins = new Map<number, number>();
  /** How many commands had been carried out when all who are drawn were last looked at. */
  private commandsSeen = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private newsTimer: ReturnType<typeof setTimeout> | undefined;

  /** Sends no request by itself, except inside `observe`. The player's own record always comes from the account. */
  getUserInfo(uid: number): UserInfo | undefined {
    this.atomOf(uid).reportObserved();
    return Account.isSelf(uid) ? (Account.getUserInfo() as UserInfo) : this.users.get(uid);
  }

  /** For words that must name somebody, such as a question: his number until the record comes. */
  nameOf(uid: number): string {
    return this.getUserInfo(uid)?.nickname ?? `ID：${uid}`;
  }

  /** Null when there is no such player or no answer. */
  async asyncGetUserInfo(uid: number, force = false): Promise<UserInfo | null> {
    const known = this.users.get(uid);
    if (known && !force) return known;
    if (!uid) return null;
    const [, found] = await this.fetch([uid]);
    // A short number brings the record of the long one.
    const [record = null] = found?.values() ?? [];
    if (record) this.users.set(uid, record);
    return record;
  }

  /** Waits for the record, however long it takes. */
  async whenKnown(uid: number): Promise<UserInfo> {
    await when(() => !!this.getUserInfo(uid));
    return this.getUserInfo(uid)!;
  }

  /** Fetches all these records anew; empty if that fails. Without uids it answers the whole cache. */
  async getUserInfos(uids: readonly number[] = []): Promise<ReadonlyMap<number, UserInfo>> {
    if (!uids.length) return this.users;
    const [, found] = await this.fetch(uids);
    return found ?? new Map();
  }

  /** Fetches the records of the players in these rows anew. An answer may lack some that the server has. */
  async recordsOf(rows: readonly { uid: number }[]): Promise<Answer<ReadonlyMap<number, UserInfo>>> {
    if (!rows.length) return [null, new Map()];
    const [error, found] = await this.fetch([...new Set(rows.map(({ uid }) => uid))]);
    if (error) return [error, null];
    return rows.some(({ uid }) => this.isMissing(uid)) ? [INCOMPLETE, found] : [null, found];
  }

  /** Who of them is drawn inside `observe` is asked for anew, in one request; the others when they are drawn next. */
  renew(uids: Iterable<number>): void {
    for (const uid of uids) this.old.add(uid);
    this.askSoon();
  }

  /** Looks anew at all who are drawn, and at everybody else as soon as he is. */
  refresh(): void {
    this.commandsSeen = commandsDone;
    this.renew([...this.shown, ...this.users.keys()]);
  }

  /** Something was changed since, such as a friendship on a card. */
  get isBehind(): boolean {
    return this.commandsSeen < commandsDone;
  }

  clear(): void {
    const known = [...this.users.keys()];
    this.users.clear();
    this.omissions.clear();
    this.tell(known);
    this.askSoon();
  }

  private async fetch(uids: readonly number[]): Promise<Result<Map<number, UserInfo>>> {
    for (const uid of uids) {
      this.asked.add(uid);
      this.old.delete(uid);
    }
    const [request, commands] = [++this.requests, commandsDone];
    const [error, records] = await Api.getOthersUserInfo(uids);
    for (const uid of uids) this.asked.delete(uid);
    if (error) {
      for (const uid of uids) this.old.add(uid);
      this.askSoon(PAUSE);
      return [error, null];
    }
    const found = new Map((records ?? []).map((record) => [record.uid, this.newest(record, request)]));
    const missing = uids.filter((uid) => !found.has(uid));
    for (const uid of missing) this.omissions.set(uid, (this.omissions.get(uid) ?? 0) + 1);
    const changed = [...found].filter(([uid, record]) => !compareStructural(this.users.get(uid), record));
    for (const [uid, record] of changed) this.users.set(uid, record);
    const own = found.get(Account.getUid());
    // What the player has changed meanwhile is not in it.
    if (own && commands === commandsDone) Account.updateLook(own);
    this.tell(changed.map(([uid]) => uid));
    // Some may have been looked at anew meanwhile.
    this.askSoon(missing.length ? PAUSE : 0);
    return [null, found];
  }

  /** Answers may overtake each other, and the record of a later request stays. */
  private newest(record: UserInfo, request: number): UserInfo {
    const { uid } = record;
    const known = this.users.get(uid);
    if (known && this.origins.get(uid)! > request) return known;
    this.origins.set(uid, request);
    return record;
  }

  private tell(uids: readonly number[]): void {
    transaction(() => {
      for (const uid of uids) this.atoms.get(uid)?.reportChanged();
    });
  }

  private atomOf(uid: number): IAtom {
    const known = this.atoms.get(uid);
    if (known) return known;
    const appear = () => {
      this.shown.add(uid);
      if (this.isDue(uid)) this.askSoon();
      this.newsTimer ??= setTimeout(this.lookAnew, NEWS_PAUSE);
    };
    const atom = createAtom(`user ${uid}`, appear, () => this.shown.delete(uid));
    this.atoms.set(uid, atom);
    return atom;
  }

  private readonly lookAnew = () => {
    if (isInFront()) this.refresh();
    this.newsTimer = this.shown.size ? setTimeout(this.lookAnew, NEWS_PAUSE) : undefined;
  };

  /** All who are drawn in one moment go into one request. */
  private askSoon(ms = 0): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      const due = [...this.shown].filter((uid) => this.isDue(uid));
      if (due.length) void this.fetch(due);
    }, ms);
  }

  private isDue(uid: number): boolean {
    return uid > 0 && !this.asked.has(uid) && (this.old.has(uid) || this.isMissing(uid));
  }

  private isMissing(uid: number): boolean {
    const isKnown = uid <= 0 || this.users.has(uid) || Account.isSelf(uid);
    return !isKnown && (this.omissions.get(uid) ?? 0) < MOST_OMISSIONS;
  }
}

export const UserCache = new UserCacheStore();
seen.add(UserCache);

/** All who sit there are looked at anew whenever others take the seats. */
export function renewAtChange(seats: () => readonly { uid: number }[]): void {
  reaction(
    () =>
      seats()
        .map(({ uid }) => uid)
        .join(),
    () => UserCache.renew(seats().map(({ uid }) => uid)),
  );
}
