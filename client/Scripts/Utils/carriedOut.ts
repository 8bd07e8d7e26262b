import type { ApiError } from "client/Scripts/Service/ApiError";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";

interface Ways {
  /** Tells by the player's record and backpack. Without it, money that has gone has paid for the command. */
  isDone?(): boolean | Promise<boolean>;
  tell?(error: ApiError): unknown;
}

/**
 * Whether a command was carried out; if not, the player reads why. For a view that closes or moves on with it: where the
 * answer was lost, it waits until the player's record, purse and backpack show whether it may.
 */
export async function carriedOut(
  command: Promise<readonly [ApiError | null, unknown]>,
  { isDone = hasPaidSince(balances()), tell = (error) => uiManager.toast(error.getMessage()) }: Ways = {},
): Promise<boolean> {
  const [error] = await command;
  if (!error) return true;
  tell(error);
  if (!error.outcome) return false;
  error.isToldElsewhere = true;
  await error.outcome;
  return isDone();
}

function hasPaidSince(before: number[]): () => boolean {
  return () => balances().some((amount, at) => amount < before[at]!);
}

function balances(): number[] {
  const { coin = 0, diamond = 0, team_coin = 0 } = Account.getUserInfo();
  return [coin, diamond, team_coin];
}
