import { Api } from "client/Scripts/Service/Api";
import { TaskState } from "client/Scripts/Service/Constant";
import { NEWBIE_ACT_ID, type SHARE_ACT_ID } from "client/Scripts/Service/dailyRewards";
import { Account } from "client/Scripts/Store/Account";
import type { NewbieTask } from "client/Scripts/Store/account/Progress";
import { granted } from "client/Scripts/Utils/carriedOut";

/** Marks the task as claimed, also in the account's record, which the home page reads. A refusal is shown. */
export async function claimTask(
  act_id: typeof NEWBIE_ACT_ID | typeof SHARE_ACT_ID,
  task: NewbieTask,
): Promise<boolean> {
  if (!(await granted(Api.receiveTaskReward({ task_id: task.task_id, act_id })))) return false;
  task.state = TaskState.CLAIMED;
  const list = act_id === NEWBIE_ACT_ID ? "new_user_task_array" : "invite_task_array";
  const known = Account.getNewbieTaskInfo()?.[list] ?? [];
  Account.setNewbieTaskInfo({ [list]: known.map((one) => (one.task_id === task.task_id ? task : one)) });
  return true;
}
