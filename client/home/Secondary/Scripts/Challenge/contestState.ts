import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import { ApiClanChallenge } from "client/Scripts/Service/ApiClanChallenge";
import { GamePlayType, MatchType, PRIZE_TYPE } from "client/Scripts/Service/Constant";
import { ROUNDS } from "client/Scripts/Service/contestRules";
import type { Result } from "client/Scripts/Service/http";
import { noteShown, type WithNewsId } from "client/Scripts/Service/news";
import type { ChallengeStatus } from "client/Scripts/Service/routes/challenge";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";

/** The player's state in any contest. The clan contest has a `score` and never a pending settlement. */
export type ContestState = ChallengeStatus & { score?: number };

const noRun = {
  is_sign_up: false,
  round: 0,
  history_round_reward: [],
  pop_balance: false,
  user_total_reward: 0,
  is_time_out: false,
  is_defeat: false,
  round_reward_sum: 0,
  pool_extra_reward: 0,
} satisfies Partial<ContestState>;

const kindOf = (match_type: MatchType) => ({ match_type, game_type: GamePlayType.Diru });

export async function fetchState(kind: MatchType): Promise<Result<ContestState>> {
  const [error, answer] = await (kind === MatchType.Clan3v3
    ? ApiClanChallenge.getClan3v3Info()
    : Api.getChallengeStatus(kindOf(kind)));
  if (error) return [error, null];
  rememberRound(kind, answer.round);
  return [null, { ...noRun, max_reward: 0, sign_up_coin: 0, ...answer }];
}

// The requests below toast a failure and then resolve to nothing.

/** Answers the state at the start of the new run. */
export async function signUp(kind: MatchType, before: ContestState): Promise<ContestState | void> {
  const answer = await granted(
    kind === MatchType.Clan3v3
      ? ApiClanChallenge.signUpCLan3v3Challenge()
      : Api.signUpChallenge(kindOf(kind)),
  );
  if (!answer) return;
  const price = "reward" in answer ? Number(answer.reward) : 0;
  Account.addCoin(-price);
  rememberRound(kind, 0);
  return { ...before, ...noRun, is_sign_up: true, user_total_reward: price };
}

/** Answers the coins that are paid out. Where the answer is lost, the server tells how the run ended once more. */
export async function quit(kind: MatchType): Promise<({ amount: number } & WithNewsId) | null> {
  const answer = Api.quitChallenge(kindOf(kind));
  const [error] = await answer;
  if (error) error.look = () => true;
  return await granted(answer);
}

export function isSignedUp(kind: MatchType, state: ContestState): boolean {
  const { is_sign_up, is_defeat, is_time_out, pop_balance, round } = state;
  if (kind === MatchType.Clan3v3) return is_sign_up && !is_defeat && round >= 0 && round < ROUNDS;
  return is_sign_up && !is_defeat && !is_time_out && !pop_balance;
}

export function withoutRun(state: ContestState): ContestState {
  return { ...state, ...noRun };
}

/** Shows how the last run ended. After a time-out it resolves when the player has confirmed the dialog. */
export async function showResult(state: ChallengeStatus): Promise<void> {
  const { round, user_total_reward: count, is_time_out, is_defeat } = state;
  // The coins came with the result.
  if (count) Account.refreshBalancesSoon();
  const [isMessage, isReceipt] = [true, true];
  if (round >= ROUNDS) await uiManager.openWhenFree(UI.ChallengeRewardAlert, state, { isMessage, isReceipt });
  else if (count && is_time_out) {
    const desc = `当前已挑战至第${round}轮，奖励为${count}金币`;
    const question = { title: "挑战赛已结束", desc, showCancel: false, confirmText: "领取奖励", isMessage };
    if (await uiManager.confirm(question)) showCoins(count);
  } else if (is_defeat) await uiManager.openWhenFree(UI.ChallengeFailed, { round }, { isMessage, isReceipt });
  noteShown(state);
}

export function showCoins(count: number): void {
  uiManager.openWhenFree(UI.RewardAlert, { count, type: PRIZE_TYPE.COIN, isShowCurrency: true });
}

/** Stores the round, from which the classic game works out the price of a new hand. */
function rememberRound(kind: MatchType, round: number): void {
  StorageUtil.setItem(`${StorageType.ChallengeRound}_${kind}`, round);
}
