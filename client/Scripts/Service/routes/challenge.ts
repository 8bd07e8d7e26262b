import { command, request } from "../http";
import type { WithNewsId } from "../news";

export interface ChallengeInfo {
  match_type: number;
  total_reward: number;
  top_reward: number;
  /** 0 or less is free. */
  sign_up_coin: number;
  /** When the clans' contest is held. */
  desc?: string;
}

/** Players who have cleared a contest together. */
export interface ChallengePeakInfo {
  match_type: number;
  uid_array: number[];
  coin_array: number[];
}

export interface ChallengeRoundReward {
  /** 0 is first place. */
  rank: number;
  reward: number;
}

export interface ChallengeStatus extends WithNewsId {
  is_sign_up: boolean;
  /** Rounds cleared. */
  round: number;
  history_round_reward: ChallengeRoundReward[];
  /** The run is over, and the player has not seen its result. */
  pop_balance: boolean;
  user_total_reward: number;
  max_reward: number;
  is_time_out: boolean;
  is_defeat: boolean;
  sign_up_coin: number;
  round_reward_sum: number;
  pool_extra_reward: number;
}

export type ContestKind = { match_type: number; game_type: number };

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/challenge_api/get_challenge_info": {
      answer: { challenge_infos?: ChallengeInfo[]; peak_user_infos?: ChallengePeakInfo[] };
    };
    "/challenge_api/get_my_challenge_status": { fields: ContestKind; answer: ChallengeStatus };
    /** `reward` is what it has cost, and what the run begins with. */
    "/challenge_api/sign_up": { fields: ContestKind; answer: { reward: number } };
    "/challenge_api/quit_challenge": { fields: ContestKind; answer: { amount: number } & WithNewsId };
  }
}

export const challengeRoutes = {
  getChallengeInfo: () => request("/challenge_api/get_challenge_info"),
  signUpChallenge: (kind: ContestKind) => command("/challenge_api/sign_up", kind),
  getChallengeStatus: (kind: ContestKind) => request("/challenge_api/get_my_challenge_status", kind),
  quitChallenge: (kind: ContestKind) => command("/challenge_api/quit_challenge", kind),
  getContestInfo: () => request("/championship/get_contest_info"),
  getContestStat: (gameType: number) =>
    request("/championship/get_my_contest_status", { game_type: gameType }),
  signUpChallengeGame: (gameType: number) => command("/championship/sign_up", { game_type: gameType }),
  exitChallengeGame: (gameType: number) => command("/championship/quit_contest", { game_type: gameType }),
};
