import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Result } from "client/Scripts/Service/http";

/** How many of an activity's own things the player has now. Neither purse nor backpack holds them. */
export async function countOwn<Own>(
  countIn: (record: ActivityItem<Own>) => number | undefined,
): Promise<Result<number>> {
  const [error, answer] = await ApiAct.getActUserInfo();
  if (error) return [error, null];
  const counts = (answer.act_array as ActivityItem<Own>[]).map(countIn);
  return [null, counts.find((count) => count !== undefined) ?? 0];
}

/** For `carriedOut`: a request that spends one of them was carried out if fewer are left. */
export function hasFewerThan(had: number, count: () => Promise<Result<number>>): () => Promise<boolean> {
  return async () => {
    const [, left = had] = await count();
    return left !== null && left < had;
  };
}
