/*
 * Binds the activity and gift pack calls to their server paths and turns plain arguments into the
 * named fields that each path expects. The calls go through `request` or `command`, and the
 * methods keep no state between them. Only the activity list is reworked on its way back; the
 * other methods hand on what the call returns.
 */
import type { ActivityConfig } from "./ActRecords";
import type { GiftPackInfo } from "./giftPacks";
import { command, request, type Result } from "./http";

/**
 * Merges the two gift pack paths into the shared `RouteTable` type; this has no effect at run
 * time.
 */
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/gift_pack/get_pack_info": { answer: GiftPackInfo };
    "/gift_pack/select_reward": {
      fields: { pack_id: number; position: number; unique_id: number };
      answer: object;
    };
  }
}

/** The activities' part of the servers. */
export const ApiAct = {
  getActOpenState: () => request("/act_api/get_act_open_state"),
  /** Where nothing runs, many a server leaves the list out. */
  async getActUserInfo(): Promise<Result<ActivityConfig>> {
    // The answer is a pair of error and value, so the error is looked at before `config` is
    // spread. A missing list becomes an empty one in a copy, and callers can loop over `act_array`
    // without a check.
    const [error, config] = await request("/act_api/get_user_act_info");
    return error ? [error, null] : [null, { ...config, act_array: config.act_array ?? [] }];
  },
  receiveActReward: (act_id: number, task_id: number) => command("/act_api/recv_reward", { act_id, task_id }),
  receiveActTaskReward: (act_id: number, task_id: number) =>
    command("/act_api/recv_task_reward", { act_id, task_id }),
  // Tests for undefined and not for falsiness: `doLottery(5)` sends only `act_id`, while
  // `doLottery(5, 0)` also sends a `move_num` of 0.
  doLottery: (act_id: number, move_num?: number) =>
    command("/act_api/do_lottery", move_num === undefined ? { act_id } : { act_id, move_num }),
  // Shares its path with `doLottery` but sends a count of draws in place of `move_num`.
  doLotteryLimiteStore: (act_id: number, lottery_count: number) =>
    command("/act_api/do_lottery", { act_id, lottery_count }),
  // Sends the id as text, 12 as "12", while `shopExchange` sends a number to the same path. The
  // two are not interchangeable on the wire.
  doExchange: (act_id: number, id: number) =>
    command("/act_api/do_exchange", { act_id, exchange_id: String(id) }),
  shopExchange: (act_id: number, exchange_id: number) =>
    command("/act_api/do_exchange", { act_id, exchange_id }),
  getActRankData: (act_id: number) => request("/act_api/get_act_rank", { act_id }),
  getActScoreLog: (fields: { act_id: number }) => request("/act_api/get_act_score_log", fields),
  getActLotteryLog: (fields: { act_id: number }) => request("/act_api/get_lottery_log", fields),
  getInviteInfo: (act_id: number, offset: number, limit: number) =>
    request("/act_api/get_invite_info", { act_id, offset, limit }),
  receiveInviteReward: (act_id: number, task_id: number) =>
    command("/act_api/receive_invite_reward", { act_id, task_id }),

  // ---- partners

  getFriendListByCare: () => request("/friend_api/get_friend_list_by_care"),
  // This path and the next two name their activity themselves, so no `act_id` is passed.
  InviteUser10: (fields: { target_uid: number }) => command("/act_api/act_10_invite_user", fields),
  dealInvite10: (fields: { target_uid: number; is_accept: boolean }) =>
    command("/act_api/act_10_deal_invite", fields),
  exitTeam10: () => command("/act_api/act_10_exit_team"),
  /** -1 asks for the newest page of these two. */
  getHeartbeatDetails: (last_log_id: number) => request("/act_api/get_520_love_value_log", { last_log_id }),
  getPlayPairsIntegralDetails: (last_log_id: number) =>
    request("/act_api/get_520_score_log", { last_log_id }),

  // ---- chips

  combineChip: (act_id: number) => command("/act_api/combine_chip", { act_id }),
  // Three plain numbers in a row: swapped arguments still compile, so callers must keep to
  // activity, chip, player.
  askChip: (act_id: number, chip_id: number, target_uid: number) =>
    command("/act_api/ask_for_chip", { act_id, chip_id, target_uid }),
  giveChip: (act_id: number, chip_id: number, target_uid: number) =>
    command("/act_api/give_chip", { act_id, chip_id, target_uid }),
  /** `mid` is the chat message that brought it. */
  receiveChip: (act_id: number, chip_id: number, give_chip_uid: number, mid: number | string) =>
    command("/act_api/receive_chip", { act_id, chip_id, give_chip_uid, mid }),

  // ---- stars and blessings

  matchBlessWord: (word: string) => command("/act_api/act_77_start_match", { word }),
  nameStar: (name: string) => command("/act_api/act_77_set_star_name", { name }),
  // Carries no name, unlike the calls that set or reset one.
  confirmNameStar: () => command("/act_api/act_77_confirm_star_name"),
  renameStar: (name: string) => command("/act_api/act_77_reset_star_name", { name }),
  receiveStarDiamond: (fields: { target_cp_uid: number; target_uid: number }) =>
    command("/act_api/act_77_click_star", fields),

  // ---- calendar, grids, dice, lanterns, the return store

  getLotteryResult: (index: number) => request("/act_api/get_lottery_result", { index }),
  enjoyMoon: () => command("/act_api/act_10_enjoy_moon"),
  turnOverCard: () => command("/act_api/act_10_do_lottery"),
  /** With 0 the server throws the die. */
  doMoveStep: (act_id: number, move_num: number) => command("/act_api/do_move_step", { act_id, move_num }),
  // The shorthand makes parameter names into field names. Renaming `uniqueId` to match its
  // neighbours would change what is sent.
  useLantern: (lantern_type: number, words: string, uniqueId: number) =>
    command("/act_api/act_02_use_lantern", { lantern_type, words, uniqueId }),
  getLanterns: () => request("/act_api/act_02_get_lanterns"),
  setLotteryReward: (act_id: number, reward_id: number) =>
    command("/act_api/act_resell_set_lottery_reward", { act_id, reward_id }),

  // ---- gift packs

  getGiftPackInfo: () => request("/gift_pack/get_pack_info"),
  // The three fields must agree with the route's declaration at the top, which lists them again.
  selectGiftPackReward: (fields: { pack_id: number; position: number; unique_id: number }) =>
    command("/gift_pack/select_reward", fields),
};
