import type {
  ActInviteeData,
  ActivityConfig,
  ActRankData,
  ActScoreLog,
  CareFriend,
  OpenState,
} from "../ActRecords";
import type { ActReward } from "../ActReward";

/** What can still be claimed in the activity. */
interface Dotted {
  red_dot_num?: number;
}

export interface ClaimAnswer extends Dotted {
  reward_info?: ActReward | ActReward[];
  /** How many the box gave, where the count is drawn at the claim. */
  reward_count?: number;
}

/** The answer to a draw; each activity uses only some of the fields. */
export interface LotteryAnswer extends Dotted {
  reward_info?: ActReward;
  reward_array?: ActReward[];
  /** What the die shows. */
  rand_num?: number;
  remain_lottery_count?: number;
}

type Act = { act_id: number };
type Claim = { fields: Act & { task_id: number }; answer: ClaimAnswer };
type ChipDeal = { fields: Act & { chip_id: number; target_uid: number }; answer: object };

// The routes that activities share. One that serves a single activity is entered in that activity's bundle.
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/get_act_open_state": { answer: OpenState };
    "/act_api/get_user_act_info": { answer: ActivityConfig };
    "/user/share": { fields: Act; answer: object };
    "/act_api/recv_reward": Claim;
    "/act_api/recv_task_reward": Claim;
    "/act_api/do_lottery": {
      fields: Act & { move_num?: number; lottery_count?: number };
      answer: LotteryAnswer;
    };
    "/act_api/do_exchange": { fields: Act & { exchange_id: number | string }; answer: LotteryAnswer };
    "/act_api/get_act_rank": { fields: Act; answer: { rank_array: ActRankData[]; self_rank: ActRankData } };
    "/act_api/get_act_score_log": {
      fields: Act;
      answer: { log_list: ActScoreLog[]; extra_info?: Record<string, number> };
    };
    "/act_api/get_lottery_log": { fields: Act; answer: { log_list: ActScoreLog[] } };
    "/act_api/get_invite_info": {
      fields: Act & { offset: number; limit: number };
      answer: { invitees?: ActInviteeData[] };
    };
    "/act_api/ask_for_chip": ChipDeal;
    "/act_api/give_chip": ChipDeal;
    "/act_api/act_10_invite_user": { fields: { target_uid: number }; answer: object };
    "/act_api/act_10_deal_invite": { fields: { target_uid: number; is_accept: boolean }; answer: object };
    "/act_api/act_10_exit_team": { answer: object };
    "/friend_api/get_friend_list_by_care": { answer: { friend_array: CareFriend[] } };
  }
}
