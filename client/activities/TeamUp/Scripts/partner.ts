import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Result } from "client/Scripts/Service/http";

/** The one with whom the player has teamed up for the season; 0 for none. */
export async function fetchPartner(): Promise<Result<number>> {
  const [error, answer] = await ApiAct.getActUserInfo();
  if (error) return [error, null];
  const teams = answer.act_array as ActivityItem<{ cp_uid?: number }>[];
  return [null, teams.map(({ special_act }) => special_act?.cp_uid).find(Boolean) ?? 0];
}
