import { services } from "client/FirstScene/scripts/services";
import { runHooks } from "client/Scripts/hooks";
import { pauseAfter, sleep } from "client/Scripts/Utils/util/time";
import { ApiError, isUnanswered, TIMED_OUT } from "./ApiError";
import { belongings, changesSince, type Belongings } from "./belongings";
import type { Result } from "./http";

/** Milliseconds after which the player is told that an answer is late. */
const LATE_MS = 5000;
/** Milliseconds that the server may need to carry out a command whose answer is lost. */
const SOON_MS = 3000;
/** Milliseconds for which another refusal of the same command tells nothing new. */
const SAME_MS = 10_000;

/** Commands whose answer is late or lost: the server may have carried them out. */
const inDoubt = new Set<string>();
const refused = new Set<string>();
/** How many commands are on their way, or lost and not told about yet, and what the player had before the first. */
let untold = 0;
let before: Belongings;

/** How many commands have been carried out. What was asked for before the last one may be out of date. */
export let commandsDone = 0;

/**
 * For a request that takes, gives or changes something. While it is in doubt whether the server has carried it out, the
 * same command is not sent again, so that no further tap pays again.
 */
export async function sendCommand(command: string, send: () => Promise<Result>): Promise<Result> {
  if (inDoubt.has(command)) return [new ApiError(TIMED_OUT, "正在确认上一次的结果，请稍候"), null];
  const timer = setTimeout(() => {
    inDoubt.add(command);
    services.uiManager.toast("网络较慢，正在等待结果");
  }, LATE_MS);
  if (!untold++) before = belongings();
  const result = await send();
  clearTimeout(timer);
  const wasLate = inDoubt.delete(command);
  const [error] = result;
  if (error && isUnanswered(error)) {
    error.outcome = doubt(command, error);
    return result;
  }
  untold--;
  if (error) noteRefusal(command);
  else {
    commandsDone++;
    // It may have paid or cost something, and few answers carry the new balances.
    services.account.refreshBalancesSoon();
    // Whoever has waited so long may have closed the view that would show it.
    if (wasLate) void runHooks("outdated");
  }
  return result;
}

/** No answer comes any more. Ends when all on screen knows what has come of it. */
async function doubt(command: string, error: ApiError): Promise<boolean | undefined> {
  const { account } = services;
  const { message } = error;
  // A view toasts it at once, when nobody knows yet whether the command has failed.
  error.message = "网络不稳定，请稍后查看结果";
  inDoubt.add(command);
  await sleep(SOON_MS);
  for (let failures = 1; !(await account.refreshBalances()); failures++) {
    // A view that waits for the outcome has told nothing yet.
    if (error.look && failures === 1) services.uiManager.toast(error.message);
    await sleep(pauseAfter(failures));
  }
  await Promise.all([account.updateUserInfo(), account.refreshBackpack()]);
  const isDone = await error.look?.();
  if (isDone === false) error.message = message;
  const hasWon = tellChanges(isDone !== undefined);
  await runHooks("outdated");
  inDoubt.delete(command);
  return error.look ? isDone : hasWon;
}

/** The view that would have shown what was paid or won has got no answer. True if anything was won. */
function tellChanges(isToldElsewhere: boolean): boolean {
  const { gains, texts } = changesSince(before);
  // Else the gains include those of an earlier command, which the player has seen already.
  const isExact = before.asOf === commandsDone;
  if (!isToldElsewhere && isExact && gains.length) services.showReceived(gains);
  else if (!isToldElsewhere && texts.length) services.uiManager.toast(`余额有变化：${texts.join("，")}`);
  before = belongings();
  untold--;
  return gains.length > 0;
}

/**
 * Things are not as the screen shows them: another player or device was first, or the purse is empty. What a view sends
 * by itself may be refused each time that it has asked again, which must not go on for ever.
 */
export function noteRefusal(command: string): void {
  if (refused.has(command)) return;
  refused.add(command);
  setTimeout(() => refused.delete(command), SAME_MS);
  services.account.refreshBalancesSoon();
  void runHooks("outdated");
}
