import { Api } from "client/Scripts/Service/Api";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { PAGE_SIZE, type Source } from "./Pages";

/** Somebody in a list: a friend, a player met in a game, or one who wants to be friends. */
export interface Person extends Partial<UserInfo> {
  uid: number;
  /** Of a player met in a game: nothing or 0 while nobody has asked to be friends. */
  status?: number;
}

/** The server names all friends at once; who they are is asked for page by page. */
export function friends(tellApplications: (count: number) => void): Source<Person> {
  let all: readonly Person[] = [];
  return async (offset) => {
    if (offset === 0) {
      const [error, answer] = await Api.getMyFriends();
      if (error) return null;
      all = answer.friend_infos ?? [];
      tellApplications(answer.apply_num ?? 0);
    }
    const page = all.slice(offset, offset + PAGE_SIZE);
    const records = await recordsOf(page);
    return page.map((friend) => ({ ...records.get(friend.uid), ...friend }));
  };
}

export const recentPlayers: Source<Person> = async (offset) => {
  const [error, answer] = await Api.getRecentPlayers(offset);
  return error ? null : (answer.friend_infos ?? []);
};

export const applicants: Source<Person> = async (offset) => {
  const [error, answer] = await Api.getFriendApplyList(offset);
  if (error) return null;
  const page: readonly Person[] = answer.friend_infos ?? [];
  const records = await recordsOf(page);
  return page.map((person) => ({ ...person, ...records.get(person.uid) }));
};

/** Without uids the cache would give everybody it knows. */
async function recordsOf(page: readonly Person[]): Promise<ReadonlyMap<number, UserInfo>> {
  return page.length ? UserCache.getUserInfos(page.map(({ uid }) => uid)) : new Map();
}
