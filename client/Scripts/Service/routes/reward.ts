/*
 * Claims what the player has earned: check-ins, videos, shares, tasks, levels and invitations.
 * Reads mostly go through `request` and claims through `command`. Calls that report something
 * already done, such as a share, pass through `reportDeed`, which may send the same command a
 * second time after a pause. The other calls are sent once from here, and their result goes
 * straight to the caller.
 */
import { services } from "client/FirstScene/scripts/services";
import type { LevelRewardInfo, NewbieTaskInfo } from "client/Scripts/Store/account/Progress";
import { sleep } from "client/Scripts/Utils/util/time";
import type { CheckRecord, DailyClaim, DailyTaskRecord, WeekPoints } from "../dailyRewards";
import type { InviteeRow } from "../inviteRecords";
import { isUnanswered } from "../ApiError";
import { command, request, type Result } from "../http";
import type { NoviceTaskStatus } from "../Constant";
import type { FieldsOf } from "../RouteTable";

/**
 * Both levels are optional, so a reader has to allow for a missing `daily_task_info` as well as
 * for a missing `task` or `week_points` within it.
 */
export interface DailyTasks {
  daily_task_info?: { task?: DailyTaskRecord[]; week_points?: WeekPoints };
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/user/get_check_record": {
      /**
       * Both are optional because `adFields()` gives `{ platform: 9, is_video: true }` on OPPO
       * with ads, but `{}` on a host without them.
       */
      fields: { platform?: number; is_video?: boolean };
      answer: CheckRecord;
    };
    "/user/check": { fields: { platform?: number; is_video: boolean }; answer: CheckRecord };
    "/user/receive_daily_task": { fields: { receive_type: DailyClaim; receive_id: number }; answer: object };
    "/user/receive_tyro_task_reward": { fields: { type: number }; answer: { reward: { num: number } } };
    "/task_api/recv_task_reward": { fields: { task_id: number; act_id: number }; answer: object };
    "/task_api/get_my_invite_user": { answer: { user_array?: InviteeRow[] } };
    "/user/video_reward": {
      fields: { video_type: number; prop_id: number; platform?: number | undefined };
      answer: { type: number; num: number };
    };
    "/user/multiply_power_receive": { fields: { receive_type: number }; answer: object };
    "/user/get_tyro_task_status": { answer: { sub_status?: NoviceTaskStatus[] } };
    "/user/get_level_reward_status": { answer: LevelRewardInfo };
    "/user/get_tiktok_share_state": { answer: { shared: boolean } };
    "/user/tiktok_share": { answer: object };
    "/user/daily_task_info": { answer: DailyTasks };
    "/user/daily_task_share": { fields: { share_uid: number }; answer: object };
    "/task_api/get_new_user_task": { answer: NewbieTaskInfo };
    "/task_api/do_pop_window": { fields: { is_old_user: boolean }; answer: object };
    "/task_api/do_complete_task": { fields: { task_id: number }; answer: object };
    "/share_api/recv_share_prop": { answer: object };
  }
}

/** Milliseconds after which a server that was busy is asked again. */
const BUSY_MS = 3000;

/** For what the player has done already, such as a share: a first refusal may come from a server that is only busy. */
async function reportDeed<Answer extends Result>(report: () => Promise<Answer>): Promise<Answer> {
  // `report` is a function and not a promise, since a promise could not be run again: calling it
  // anew is what sends a second command.
  const answer = await report();
  // The first element of a result is its error, empty on success. An error that `isUnanswered`
  // recognises is returned at once too, so just the remaining refusals lead to a second try.
  if (!answer[0] || isUnanswered(answer[0])) return answer;
  // The caller's promise stays pending meanwhile, so a refused report takes at least three seconds
  // to settle.
  await sleep(BUSY_MS);
  // The second result is final, whatever it is: a refusal, the 3000 ms wait and another refusal
  // give the caller that last refusal. There are never more than two tries.
  return report();
}

export const rewardRoutes = {
  // Without an argument the request carries no fields, which suits a host where no video doubles
  // the check-in.
  getCheckInInfo: (fields: FieldsOf<"/user/get_check_record"> = {}) =>
    request("/user/get_check_record", fields),
  checkIn: (isVideo: boolean, platform?: number) => command("/user/check", { is_video: isVideo, platform }),
  // The host is looked at on each call, not when the module loads, so `services.platform` need not
  // be ready at import.
  getRandomCard: () =>
    request(services.platform.isAdPlatform ? "/user/get_random_card_v2" : "/user/get_random_card"),
  openCard: () => command("/user/open_card"),
  shareSendCoin: (actId = 0) => reportDeed(() => command("/user/share", { act_id: actId })),
  // `propId` stays 0 for a video that is not tied to a prop, because the route requires the field.
  sendVideoReward: (videoType: number, propId = 0, platform?: number) =>
    command("/user/video_reward", { video_type: videoType, prop_id: propId, platform }),
  getUserStrength: () => request("/user/strength_supply_depot"),
  receiveCoinInMultiple: (receiveType: number) =>
    command("/user/multiply_power_receive", { receive_type: receiveType }),
  buyStrength: () => command("/user/buy_strength"),
  getNoviceTaskStatus: () => request("/user/get_tyro_task_status"),
  getNoviceTaskReward: (type: number) => command("/user/receive_tyro_task_reward", { type }),
  getLevelRewardStatus: () => request("/user/get_level_reward_status"),
  receiveLevelReward: (level: number) => command("/user/receive_level_reward", { level }),
  // Shares its path with `swapMoneyTasks`. `refresh` is the whole difference: false reads the
  // present tasks, true asks for others, so a mere look must keep it false.
  getMoneyTaskInfo: () => request("/user/bounty_task_info", { refresh: false }),
  swapMoneyTasks: () => command("/user/bounty_task_info", { refresh: true }),
  receiveMoneyTask: (taskId: number, type: number) =>
    command("/user/receive_bounty", { task_id: taskId, type }),
  getTiktokShareState: () => request("/user/get_tiktok_share_state"),
  getTiktokShareReward: () => command("/user/tiktok_share"),
  getDailyTaskInfo: () => request("/user/daily_task_info"),
  // The id is read together with `receive_type`, a `DailyClaim`, so the two must be passed as a
  // matching pair.
  getDailyTaskReward: (receiveType: number, receiveId: number) =>
    command("/user/receive_daily_task", { receive_type: receiveType, receive_id: receiveId }),
  postDailyTaskShare: (shareUid: number) =>
    reportDeed(() => command("/user/daily_task_share", { share_uid: shareUid })),
  getNewbieTaskList: () => request("/task_api/get_new_user_task"),
  reportUserExperience: (fields: FieldsOf<"/task_api/do_pop_window">) =>
    request("/task_api/do_pop_window", fields),
  receiveTaskReward: (fields: FieldsOf<"/task_api/recv_task_reward">) =>
    command("/task_api/recv_task_reward", fields),
  // A busy server may thus get the same `task_id` twice, three seconds apart.
  doCompleteTask: (taskId: number) =>
    reportDeed(() => command("/task_api/do_complete_task", { task_id: taskId })),
  getTaskInviteInfo: () => request("/task_api/get_my_invite_user"),
  shareForProp: () => reportDeed(() => command("/share_api/recv_share_prop")),
};
