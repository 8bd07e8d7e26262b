import { Api } from "client/Scripts/Service/Api";
import type { Person } from "client/Scripts/Service/routes/friend";
import { UserCache } from "client/Scripts/Store/UserCache";
import { PAGE_SIZE, type Source } from "client/Scripts/Utils/Pages";

/** The server lists all friends at once; their user records are fetched page by page. */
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
    const records = await UserCache.recordsOf(page);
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
  const records = await UserCache.recordsOf(page);
  return page.map((person) => ({ ...person, ...records.get(person.uid) }));
};
