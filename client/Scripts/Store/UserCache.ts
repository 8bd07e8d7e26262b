import { compareStructural, createAtom, reaction, transaction, when, type IAtom } from "mobx";
import { Api } from "client/Scripts/Service/Api";
import { ApiError, TIMED_OUT } from "client/Scripts/Service/ApiError";
import { commandsDone } from "client/Scripts/Service/doubts";
import type { Result } from "client/Scripts/Service/http";
import { isInFront } from "client/Scripts/Utils/inFront";
import type { Answer } from "client/Scripts/Utils/need";
import { around } from "client/Scripts/Utils/util/numbers";
import { pauseAfter } from "client/Scripts/Utils/util/time";
import { Account } from "./Account";
import type { UserInfo } from "./UserInfo";

/** Milliseconds between two looks at those who are drawn, on average. */
const PAUSE = 200_000;
/** The same while somebody is drawn whose record did not come. It doubles up to the other. */
const RETRY = 2000;
/** Comes with the records when one is still to come. */
const INCOMPLETE = new ApiError(TIMED_OUT, "服务器繁忙");

/**
 * The records of other players. Whatever draws a player inside `observe` draws again when the record comes or changes,
 * and one that is missing there is asked for until it comes:
 *
 *     observe(this, () => (this.nameLabel.text = UserCache.getUserInfo(uid)?.nickname ?? ""));
 *
 * Nobody tells that a player has changed his name or picture, so all who are drawn are looked at anew every few minutes,
 * and at once where people gather: `renew(uids)`.
 */
class UserCacheStore {
  private readonly users = new Map<number, UserInfo>();
  /** What draws a player follows that player's atom. */
  private readonly atoms = new Map<number, IAtom>();
  /** Those who are drawn now. */
  private readonly shown = new Set<number>();
  /** Those whose record is good enough to draw, but is to be asked for anew. */
  private readonly old = new Set<number>();
  /** The newest request that is on its way for each player. */
  private readonly asked = new Map<number, Promise<unknown>>();
  /** So many looks in a row have left somebody without a record: failures side by side count once. */
  private failures = 0;
  private soon: ReturnType<typeof setTimeout> | undefined;
  private next: ReturnType<typeof setTimeout> | undefined;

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
    if (record && record.uid !== uid) this.users.set(uid, record);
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

  clear(): void {
    const known = [...this.users.keys()];
    this.users.clear();
    this.tell(known);
    this.askSoon();
  }

  private async fetch(uids: readonly number[]): Promise<Result<Map<number, UserInfo>>> {
    const commands = commandsDone;
    const request = Api.getOthersUserInfo(uids);
    for (const uid of uids) {
      this.asked.set(uid, request);
      this.old.delete(uid);
    }
    const [error, records] = await request;
    // Answers may overtake each other.
    const current = uids.filter((uid) => this.asked.get(uid) === request && this.asked.delete(uid));
    const found = new Map((records ?? []).map((record) => [record.uid, record]));
    const changed = current.filter(
      (uid) => found.has(uid) && !compareStructural(this.users.get(uid), found.get(uid)),
    );
    for (const uid of changed) this.users.set(uid, found.get(uid)!);
    this.note(uids.every((uid) => found.has(uid)));
    if (error) return [error, null];
    const own = found.get(Account.getUid());
    // What the player has changed meanwhile is not in it.
    if (own && commands === commandsDone) Account.updateLook(own);
    this.tell(changed);
    return [null, found];
  }

  /** Only who is missing is asked for again soon, and an answer about others does not put that off. */
  private note(isComplete: boolean): void {
    const isMissing = [...this.shown].some((uid) => this.isMissing(uid));
    const failures = isMissing ? this.failures || Number(!isComplete) : 0;
    if (failures === this.failures) return;
    this.failures = failures;
    this.lookLater();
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
      if (this.isWanted(uid)) this.askSoon();
      if (!this.next) this.lookLater();
    };
    const atom = createAtom(`user ${uid}`, appear, () => this.shown.delete(uid));
    this.atoms.set(uid, atom);
    return atom;
  }

  private lookLater(): void {
    clearTimeout(this.next);
    const pause = this.failures ? pauseAfter(this.failures, RETRY, PAUSE) : around(PAUSE);
    this.next = setTimeout(() => {
      this.next = undefined;
      if (isInFront()) {
        if (this.failures) this.failures++;
        this.renew(this.shown);
      }
      if (this.shown.size) this.lookLater();
    }, pause);
  }

  /** All who are drawn in one moment go into one request. */
  private askSoon(): void {
    this.soon ??= setTimeout(() => {
      this.soon = undefined;
      const wanted = [...this.shown].filter((uid) => this.isWanted(uid));
      if (wanted.length) void this.fetch(wanted);
    });
  }

  private isWanted(uid: number): boolean {
    return uid > 0 && !this.asked.has(uid) && (this.old.has(uid) || this.isMissing(uid));
  }

  private isMissing(uid: number): boolean {
    return uid > 0 && !this.users.has(uid) && !Account.isSelf(uid);
  }
}

export const UserCache = new UserCacheStore();

/** Whoever takes a seat there is looked at anew. */
export function renewAtChange(seats: () => readonly { uid: number }[]): void {
  reaction(
    () => seats().map(({ uid }) => uid),
    (now, before = []) => UserCache.renew(now.filter((uid) => !before.includes(uid))),
    { equals: compareStructural },
  );
}
