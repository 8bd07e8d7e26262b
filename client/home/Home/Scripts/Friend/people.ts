/*
 * Supplies the page loader with rows from three origins, each answering with a pair of error and
 * rows. Friends are cut from one full answer kept in the closure, while recent players and
 * applicants are requested by offset.
 */
import { Api } from "client/Scripts/Service/Api";
import type { Person } from "client/Scripts/Service/routes/friend";
import { UserCache } from "client/Scripts/Store/UserCache";
import { withRecords } from "client/Scripts/Store/withRecords";
import { PAGE_SIZE, type Source } from "client/Scripts/Utils/Pages";

/** The server lists all friends at once; their user records are fetched page by page, and once. The rows follow them. */
export function friends(tellApplications: (count: number) => void): Source<Person> {
  let all: readonly Person[] = [];
  const known = new Set<number>();
  return async (offset) => {
    // Offset 0 starts over: it replaces the list and tells the number of applications again. Later
    // offsets cut from that same answer.
    if (offset === 0) {
      const [error, answer] = await Api.getMyFriends();
      if (error) return [error, null];
      all = answer.friend_infos ?? [];
      tellApplications(answer.apply_num ?? 0);
    }
    // With pages of 20, 45 friends come as 20, 20 and 5.
    const page = all.slice(offset, offset + PAGE_SIZE);
    const [lack] = await UserCache.recordsOf(page.filter(({ uid }) => !known.has(uid)));
    // The page is handed over along with the error. Its uids stay out of `known`, so the next call
    // for them asks for their records again.
    if (lack) return [lack, page];
    for (const { uid } of page) known.add(uid);
    return [null, page];
  };
}

export const recentPlayers: Source<Person> = async (offset) => {
  const [error, answer] = await Api.getRecentPlayers(offset);
  return error ? [error, null] : [null, answer.friend_infos ?? []];
};

export const applicants: Source<Person> = async (offset) => {
  const [error, answer] = await Api.getFriendApplyList(offset);
  return error ? [error, null] : await withRecords([null, answer.friend_infos]);
};
