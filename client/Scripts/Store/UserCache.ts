import { Api } from "client/Scripts/Service/Api";
import { Account } from "./Account";
import type { UserInfo } from "./UserInfo";

/** The records of other players, as screens have asked for them. */
class UserCacheStore {
  private readonly users = new Map<number, UserInfo>();

  /** Reads the cache without a request. The player's own record always comes from the account. */
  getUserInfo(uid: number): UserInfo | undefined {
    return Account.isSelf(uid) ? (Account.getUserInfo() as UserInfo) : this.users.get(uid);
  }

  /** Null when there is no such player or no answer. */
  async asyncGetUserInfo(uid: number, force = false): Promise<UserInfo | null> {
    const known = this.users.get(uid);
    if (known && !force) return known;
    if (!uid) return null;
    const [error, records] = await Api.getOthersUserInfo([uid]);
    const record: UserInfo | undefined = error ? undefined : records?.[0];
    if (!record) return null;
    this.users.set(uid, record);
    return record;
  }

  /** Fetches all these records anew; empty if that fails. Without uids it answers the whole cache. */
  async getUserInfos(uids: readonly number[] = []): Promise<ReadonlyMap<number, UserInfo>> {
    if (!uids.length) return this.users;
    const [error, records] = await Api.getOthersUserInfo(uids);
    const found = new Map<number, UserInfo>();
    for (const record of error ? [] : (records ?? [])) {
      this.users.set(record.uid, record);
      found.set(record.uid, record);
    }
    return found;
  }

  /** Fetches the records of the players in these rows anew. */
  async recordsOf(rows: readonly { uid: number }[]): Promise<ReadonlyMap<number, UserInfo>> {
    return rows.length ? this.getUserInfos([...new Set(rows.map(({ uid }) => uid))]) : new Map();
  }

  clear(): void {
    this.users.clear();
  }
}

export const UserCache = new UserCacheStore();
