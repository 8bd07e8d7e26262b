/*
 * Fetches a group's ranking for one week and joins its listed members with their user records,
 * giving the outcome as an error-first pair.
 */
import { Api } from "client/Scripts/Service/Api";
import type { GroupRankEntry, GroupRanks } from "client/Scripts/Service/routes/group";
import { withRecords } from "client/Scripts/Store/withRecords";
import type { Answer } from "client/Scripts/Utils/need";

export type Ranks = GroupRanks & { members: GroupRankEntry[] };

/** A group's ranking, with each member's user record. */
export async function fetchRanks(groupId: number, week: number, flag = 0): Promise<Answer<Ranks>> {
  const [error, answer] = await Api.getGroupRank(groupId, week, flag);
  if (error) return [error, null];
  const [lack, members] = await withRecords([null, answer.rank_items.rank_list]);
  // `lack` takes the error's place, while the rest of the answer is kept and `members` is never
  // null.
  return [lack, { ...answer, members: members ?? [] }] as Answer<Ranks>;
}
