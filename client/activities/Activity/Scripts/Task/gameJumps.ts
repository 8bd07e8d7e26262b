/*
 * Pairs views with the parameters they open with, in the shape that `jumpTo` takes. An activity
 * can lay an entry over a task, as `TaskListPopup` does by task id, and the entry then replaces
 * the server's jump.
 */
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { UI } from "client/Scripts/UI2/UIOptions";

export type Jump = Pick<TaskItem, "jump_url" | "jump_params">;

/** Where tasks are done, for the activities' own tables. */
export const jumps = {
  classic: { jump_url: UI.Mode, jump_params: { type: GamePlayType.Diru } },
  diziVive: { jump_url: UI.VEzevMatch, jump_params: { roomType: tmproom.RoomType.DiziVive } },
  rodUro: { jump_url: UI.VEzevMatch, jump_params: { roomType: tmproom.RoomType.RodUro } },
  recharge: { jump_url: UI.Store, jump_params: { tab: "Resource" } },
} satisfies Record<string, Jump>;
