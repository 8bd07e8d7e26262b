import type { Result } from "client/Scripts/Service/http";
import type { Answer } from "client/Scripts/Utils/need";
import { UserCache } from "./UserCache";
import type { UserInfo } from "./UserInfo";

/** Adds the record of its player to each row. If the records do not come, the rows have those that are known. */
export async function withRecords<Row extends { uid: number }>([error, given]: Result<
  readonly Row[] | null | undefined
>): Promise<Answer<(Partial<UserInfo> & Row)[]>> {
  if (error) return [error, null];
  const rows = given ?? [];
  const [lack] = await UserCache.recordsOf(rows);
  const found = rows.map((row) => ({ ...UserCache.getUserInfo(row.uid), ...row }));
  return lack ? [lack, found] : [null, found];
}
