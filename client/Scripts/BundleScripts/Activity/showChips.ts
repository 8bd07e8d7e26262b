import { showReceived } from "client/Scripts/Utils/showReceived";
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

/** Shows the chips that the player has just got. */
export function showChips(ids: readonly number[]): void {
  const rewardArray = ids.flatMap((id) => (ChipConfig[id] ? [{ ...ChipConfig[id], num: 1 }] : []));
  showReceived(rewardArray);
}
