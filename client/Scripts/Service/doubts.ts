import { services } from "client/FirstScene/scripts/services";
import { runHooks } from "client/Scripts/hooks";
import { sleep } from "client/Scripts/Utils/util/time";
import { ApiError, hasNoAnswer, TIMED_OUT } from "./ApiError";
import { belongings, changesSince, type Belongings } from "./belongings";
import type { Fields } from "./form";
import type { Result } from "./http";

/** Milliseconds after which the player is told that an answer is late. */
const LATE_MS = 5000;
/** Milliseconds that the server may need after a lost answer: most are done after the first, the last after the other. */
const [SOON_MS, LATER_MS] = [3000, 20_000];
/** Milliseconds for which another refusal of the same command tells nothing new. */
const SAME_MS = 10_000;

/** Requests that only read or report. Nothing is lost with their answers. */
const HARMLESS = [
  /\/(multi_)?get_|^\/login\/|_generate_sid$/,
  /_(info|page|ranks|list|depot|sig)$/,
  /\/(search_short_uid|notify_\w+|do_pop_window|update_last_act_time|update_cold_info|upload_invite_data)$/,
];

/** An order has an id, and the server delivers it once, however often it comes. */
const ORDER = "/order/create_mi_pay";

/** Commands whose answer is late or lost: the server may have carried them out. */
const inDoubt = new Set<string>();
const refused = new Set<string>();
/** How many requests have been sent of which the player does not know yet what they have brought. */
let untold = 0;
/** What he had when the first of them was sent. */
let before: Belongings | null = null;

/** Whether a request may take, give or change something. The bounties are read and swapped by the same route. */
export function isCommand(path: string, { refresh }: Fields = {}): boolean {
  return !!refresh || !HARMLESS.some((names) => names.test(path));
}

/** How many commands have been carried out. What was asked for before the last one may be out of date. */
export let commandsDone = 0;
/** Those that may have changed the purse or the backpack. */
export let dealsDone = 0;

export function noteDone(): void {
  commandsDone++;
}

/**
 * For a request that takes, gives or changes something. While it is in doubt whether the server has carried it out, the
 * same command is not sent again, so that no further tap pays again.
 */
export async function sendCommand(command: string, send: () => Promise<Result>): Promise<Result> {
  if (inDoubt.has(command) && !command.startsWith(ORDER))
    return [new ApiError(TIMED_OUT, "正在确认上一次的结果，请稍候"), null];
  const timer = setTimeout(() => {
    inDoubt.add(command);
    services.uiManager.toast("网络较慢，正在等待结果");
  }, LATE_MS);
  untold++;
  before ??= belongings();
  const result = await send();
  clearTimeout(timer);
  const [error] = result;
  const wasLate = inDoubt.delete(command);
  if (error && hasNoAnswer(error)) {
    error.outcome = doubt(command).then(() => tellChanges(error));
    return result;
  }
  if (error) noteRefusal(command);
  else {
    noteDone();
    dealsDone++;
    // The view tells what it has brought, which another one that gets lost must not tell again.
    before!.isExact = false;
    // It may have paid or cost something, and few answers carry the new balances.
    services.account.refreshBalancesSoon();
    // The view has shown by then what the answer has told.
    if (wasLate) setTimeout(() => runHooks("outdated"));
  }
  noteTold();
  return result;
}

/** No answer comes any more. Ends when it is known again what the player has, and all on screen has asked again. */
export async function doubt(command: string): Promise<void> {
  inDoubt.add(command);
  do await sleep(SOON_MS);
  while (!(await services.account.refreshBalances()));
  await renewBelongings();
  setTimeout(() => renewBelongings().then(() => runHooks("outdated")), LATER_MS);
  await runHooks("outdated");
  inDoubt.delete(command);
}

/** What the player has and wears may be shown anywhere. */
async function renewBelongings(): Promise<void> {
  await Promise.all([services.account.updateUserInfo(), services.account.refreshBackpack()]);
}

/** The view that would have shown what was paid or won has got no answer. */
function tellChanges({ isToldElsewhere }: ApiError): boolean {
  const { gains, texts } = changesSince(before!);
  if (!isToldElsewhere && before!.isExact && gains.length) services.showReceived(gains);
  else if (!isToldElsewhere && texts.length) services.uiManager.toast(`余额有变化：${texts.join("，")}`);
  before = belongings();
  noteTold();
  return texts.length > 0;
}

function noteTold(): void {
  if (!--untold) before = null;
}

/**
 * Things are not as the screen shows them: another player or device was first, or the purse is empty. What a view sends
 * by itself may be refused each time that it has asked again, which must not go on for ever.
 */
export function noteRefusal(command: string): void {
  if (refused.has(command)) return;
  refused.add(command);
  setTimeout(() => refused.delete(command), SAME_MS);
  lookAgain();
}

function lookAgain(): void {
  services.account.refreshBalancesSoon();
  void runHooks("outdated");
}
