import { Api } from "client/Scripts/Service/Api";
import type { GroupRanks } from "client/Scripts/Service/routes/group";
import type { GroupRankEntry } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

const SPINNER_LIMIT_MS = 5000;

type Ranks = GroupRanks & { members: GroupRankEntry[] };

/** Fetches a group's ranking and adds each member's user record. A failure is toasted. */
export function fetchRanks(groupId: number, week: number, flag = 0): Promise<Ranks | void> {
  const fetching = Api.getGroupRank(groupId, week, flag).then(async ([error, answer]) => {
    if (error) return uiManager.toast(error.getMessage());
    const { rank_list } = answer.rank_items;
    const users = await UserCache.recordsOf(rank_list);
    return { ...answer, members: rank_list.map((member) => ({ ...users.get(member.uid), ...member })) };
  });
  return withSpinner(fetching, SPINNER_LIMIT_MS);
}
