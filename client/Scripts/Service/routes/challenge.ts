import type { Fields } from "../form";
import { request } from "../http";

export const challengeRoutes = {
  getChallengeInfo: () => request("/challenge_api/get_challenge_info"),
  signUpChallenge: (fields: Fields = {}) => request("/challenge_api/sign_up", fields),
  getChallengeStatus: (fields: Fields = {}) => request("/challenge_api/get_my_challenge_status", fields),
  quitChallenge: (fields: Fields = {}) => request("/challenge_api/quit_challenge", fields),
  getContestInfo: () => request("/championship/get_contest_info"),
  getContestStat: (gameType: number) =>
    request("/championship/get_my_contest_status", { game_type: gameType }),
  signUpChallengeGame: (gameType: number) => request("/championship/sign_up", { game_type: gameType }),
  exitChallengeGame: (gameType: number) => request("/championship/quit_contest", { game_type: gameType }),
};
