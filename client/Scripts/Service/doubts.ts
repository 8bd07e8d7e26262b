import { services } from "client/FirstScene/scripts/services";
import { runHooks } from "client/Scripts/hooks";
import { sleep } from "client/Scripts/Utils/util/time";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { ApiError, hasNoAnswer, TIMED_OUT } from "./ApiError";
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
/** The player's record when the first of them came into doubt. */
let purseBefore: Partial<UserInfo> | null = null;

const currencies = [
  ["金币", "coin"],
  ["钻石", "diamond"],
  ["战队币", "team_coin"],
] as const;

/** Whether a request may take, give or change something. The bounties are read and swapped by the same route. */
export function isCommand(path: string, { refresh }: Fields = {}): boolean {
  return !!refresh || !HARMLESS.some((names) => names.test(path));
}

/** How many commands have been carried out. What was asked for before the last one may be out of date. */
export let commandsDone = 0;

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
  const result = await send();
  clearTimeout(timer);
  const [error] = result;
  const wasLate = inDoubt.delete(command);
  if (hasNoAnswer(error)) void doubt(command);
  else if (error) noteRefusal(command);
  else {
    noteDone();
    if (wasLate) lookAgain();
  }
  return result;
}

/** No answer comes any more. What has happened shows when the server answers again, and all on screen has been asked. */
export async function doubt(command: string): Promise<void> {
  const { account } = services;
  inDoubt.add(command);
  account.doubtBalances();
  // What is paid goes by HTTP, but for a new hand of cards, which shows by itself.
  if (command.startsWith("/")) purseBefore ??= account.getUserInfo();
  do await sleep(SOON_MS);
  while (!(await account.refreshBalances()));
  tellPurse();
  await catchUp();
  inDoubt.delete(command);
  await sleep(LATER_MS);
  await catchUp();
}

/** What the player has and wears may be shown anywhere, so it is known before the screen asks again. */
async function catchUp(): Promise<void> {
  await Promise.all([services.account.updateUserInfo(), services.account.refreshBackpack()]);
  await runHooks("outdated");
}

/** The view that would have told what was paid or won has got no answer. */
function tellPurse(): void {
  const [before, now] = [purseBefore, services.account.getUserInfo()];
  purseBefore = null;
  if (!before || before.uid !== now.uid) return;
  const changes = currencies.flatMap(([name, currency]) => {
    const change = now[currency]! - before[currency]!;
    return change ? `${name}${change > 0 ? "+" : ""}${change}` : [];
  });
  if (changes.length) services.uiManager.toast(`余额有变化：${changes.join("，")}`);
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
