import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { granted } from "client/Scripts/ZozAdaptor/showRefusal";

/** For a view over the page that needs an activity's own record afresh. A failure is toasted. */
export async function fetchStanding<Own>(actId: number): Promise<Own | undefined> {
  const config = await granted(ApiAct.getActUserInfo());
  const record = config?.act_array.find(({ act_id }) => act_id === actId);
  return (record as ActivityItem<Own> | undefined)?.special_act;
}
