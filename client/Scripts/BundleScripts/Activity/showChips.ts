import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { UIOption } from "client/Scripts/UI2/UIType";
import { ChipConfig } from "./ChipData";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/receive_chip": {
      fields: { act_id: number; chip_id: number; give_chip_uid: number; mid: number | string };
      answer: object;
    };
    "/act_api/receive_invite_reward": {
      fields: { act_id: number; task_id: number };
      answer: { chip_array?: { id: number }[] };
    };
  }
}

/**
 * Shows the chips that the player has just got. Those that come by a push are a message, and stand under the plate
 * "成功触发". Null if it does not open.
 */
export function showChips(ids: readonly number[], options: Partial<UIOption> = {}): Promise<unknown> {
  const rewardArray = ids.flatMap((id) => (ChipConfig[id] ? [{ ...ChipConfig[id], num: 1 }] : []));
  return uiManager.openInQueue(
    UI.ActRewardPreviewer,
    { rewardArray, taskState: TaskState.FINISHED, extra: { showDecoration: !!options.isMessage } },
    options,
  );
}
