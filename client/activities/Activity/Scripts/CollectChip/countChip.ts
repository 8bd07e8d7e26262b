import type { ChipRecord } from "client/activities/ActCollectChip/Scripts/records";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Result } from "client/Scripts/Service/http";

/** How many of a chip the player has now. */
export async function countChip(actId: number, chipId: number): Promise<Result<number>> {
  const [error, answer] = await ApiAct.getActUserInfo();
  if (error) return [error, null];
  const record = answer.act_array.find(({ act_id }) => act_id === actId) as ChipRecord | undefined;
  return [null, record?.combine_cat_act?.chip_array?.find(({ id }) => id === chipId)?.count ?? 0];
}
