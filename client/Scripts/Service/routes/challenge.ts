import type { Fields } from "../form";
import { request } from "../http";

export interface Contest {
  sign_up_coin: number;
  match_type: number;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/challenge_api/get_my_challenge_status": {
      fields: { match_type: number; game_type: number };
      answer: { round: number };
    };
    "/challenge_api/get_challenge_info": { answer: { challenge_infos?: Contest[] } };
  }
}

export const challengeRoutes = {
  getChallengeInfo: () => request("/challenge_api/get_challenge_info"),
  signUpChallenge: (fields: Fields = {}) => request("/challenge_api/sign_up", fields),
  getChallengeStatus: (fields: { match_type: number; game_type: number }) => request("/challenge_api/get_my_challenge_status", fields),
  quitChallenge: (fields: Fields = {}) => request("/challenge_api/quit_challenge", fields),
  getContestInfo: () => request("/championship/get_contest_info"),
  getContestStat: (gameType: number) =>
    request("/championship/get_my_contest_status", { game_type: gameType }),
  signUpChallengeGame: (gameType: number) => request("/championship/sign_up", { game_type: gameType }),
  exitChallengeGame: (gameType: number) => request("/championship/quit_contest", { game_type: gameType }),
};
