import type { ApiError, Look } from "client/Scripts/Service/ApiError";
import { PropAccess } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import type { Goods } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { withSpinner } from "./util/spinner";

interface Ways {
  /** Tells it by what the server has said since: the player's record, purse and backpack are new by then. */
  isDone: Look;
  tell?(error: ApiError): unknown;
}

/**
 * Whether a command was carried out; if not, the player reads why. For a view that closes or moves on with it: where the
 * answer was lost, it waits until the server has shown whether it may.
 */
export async function carriedOut(
  command: Promise<readonly [ApiError | null, unknown]>,
  { isDone, tell = (error) => uiManager.toast(error.getMessage()) }: Ways,
): Promise<boolean> {
  // The way back stays free.
  const [error] = await withSpinner(command, 0);
  if (!error) return true;
  error.look = isDone;
  if (error.outcome && (await withSpinner(error.outcome, 0))) return true;
  tell(error);
  return false;
}

/** The answer of a request to the HTTP service, also if it is empty. A failure is toasted, and answers null. */
export async function granted<T>(
  request: Promise<readonly [error: ApiError | null, answer: T]>,
): Promise<(T & object) | null> {
  const [error, answer] = await request;
  if (!error) return (answer || {}) as T & object;
  uiManager.toast(error.getMessage());
  return null;
}

type Currency = "coin" | "diamond" | "team_coin";

/** For `isDone`: the price has left the purse since. If anything else has changed it too, that does not show. */
export function hasPaid(currency: Currency, price: number): Look {
  const balance = () => Account.getUserInfo()[currency] ?? 0;
  const before = balance();
  return () => {
    const paid = before - balance();
    return paid ? paid === price || undefined : false;
  };
}

const currencies: { readonly [access in PropAccess]?: Currency } = {
  [PropAccess.Coin]: "coin",
  [PropAccess.Diamond]: "diamond",
  [PropAccess.TEAMCOIN]: "team_coin",
};

export function hasPaidFor({ access, price }: Pick<Goods, "access" | "price">): Look {
  return hasPaid(currencies[access] ?? "coin", price);
}
