import { report } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { runHooks } from "client/Scripts/hooks";
import { Api } from "client/Scripts/Service/Api";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { DAY_MS } from "../util/time";
import { countOf, haveCome } from "./countOf";
import { sendPayLog } from "./payLog";

/**
 * Milliseconds for which a page waits for the host alone. Who can tap a second time after that has no payment before him,
 * and some hosts never say how one has ended.
 */
export const HOST_MS = 30_000;

/** Goods that the player pays for at the host, until they have come. */
interface Debt {
  uid: number;
  goodsId: number;
  /** What the bill calls them. */
  name: string;
  /** In ms of the server's clock. From then on the money only pays for what is bought next. */
  until: number;
  /** The host has said so. Without it, the player may have given the payment up by ending the app. */
  isPaid?: boolean;
  /** How many there were before an order that may have been carried out; null where that look has failed. */
  had?: number | null;
}

let timer: ReturnType<typeof setTimeout> | undefined;

/** The player's. Devices may hold some of an older form, which are over. */
function openDebts(): Debt[] {
  const debts = StorageUtil.getItem<Debt[]>(StorageType.PaidOrders) ?? [];
  return debts.filter(({ uid, until }) => uid === Account.getUid() && until > serverNow());
}

export const openDebt = (goodsId: number) => openDebts().find((debt) => debt.goodsId === goodsId);

/** Whether these goods are owed and none of their orders can have been carried out. */
export function isRefused(goodsId: number): boolean {
  const debt = openDebt(goodsId);
  return !!debt && debt.had === undefined;
}

/** The goods have come, or nobody can tell. Then the money pays for what is bought next. */
export function settle(goodsId: number): void {
  keep(openDebts().filter((debt) => debt.goodsId !== goodsId));
}

export function setDebt(debt: Debt): void {
  keep([...openDebts().filter(({ goodsId }) => goodsId !== debt.goodsId), debt]);
}

function keep(debts: Debt[]): void {
  if (debts.length) StorageUtil.setItem(StorageType.PaidOrders, debts);
  else StorageUtil.removeItem(StorageType.PaidOrders);
}

export function owe(goodsId: number, name: string): void {
  const isPaid = openDebt(goodsId)?.isPaid;
  setDebt({ uid: Account.getUid(), goodsId, name, isPaid, until: serverNow() + DAY_MS });
}

/** The goods may have come meanwhile. */
function amend(goodsId: number, change: Partial<Debt>): void {
  const debt = openDebt(goodsId);
  if (debt) setDebt({ ...debt, ...change });
}

export function notePaid(goodsId: number): void {
  amend(goodsId, { isPaid: true });
}

/**
 * An order goes out, and the app may end before its answer comes. If an earlier order is still open, the count from before
 * that one stays.
 */
function noteOrder(goodsId: number, count: number): void {
  amend(goodsId, { had: openDebt(goodsId)?.had ?? count });
}

/** The server has surely not carried out the order. */
function forgetOrder(goodsId: number): void {
  amend(goodsId, { had: undefined });
}

/**
 * Has the server take what lies at the host for the goods. Null once they have come. Where the answer is lost, their number
 * tells: it was `counted` before.
 */
export async function sendOrder(goodsId: number, counted: Promise<number>): Promise<ApiError | null> {
  if (openDebt(goodsId)) noteOrder(goodsId, await counted);
  const [error] = await Api.createMiPay(goodsId);
  if (!error) settle(goodsId);
  if (!error || !(error.outcome || openDebt(goodsId))) return error;

  let count = NaN;
  error.look = async () => {
    const had = openDebt(goodsId)?.had ?? (await counted);
    count = await countOf(goodsId);
    return haveCome(goodsId, had, count);
  };
  // A refusal of what was paid can mean that an earlier order was carried out late.
  const isDone = error.outcome ? await error.outcome : !!(await error.look());
  if (isDone === false) forgetOrder(goodsId);
  // After a look that has failed `deliver` takes another.
  else if (isDone || !Number.isNaN(count)) settle(goodsId);
  return isDone ? null : error;
}

/** Orders again what is owed, after pauses that double, in ms. */
export function deliverLater(pause = 5000): void {
  clearTimeout(timer);
  if (openDebts().length) timer = setTimeout(() => deliverDebts().then(() => deliverLater(2 * pause)), pause);
}

/**
 * Also before other goods are `bought`, as these would be paid with that money. The timer rests meanwhile. What the host has
 * confirmed as paid goes first, then the newest: any other payment may have been given up, and must not take that money.
 */
export async function deliverDebts(bought?: number): Promise<void> {
  clearTimeout(timer);
  const debts = openDebts().toSorted((one, other) => other.until - one.until);
  const paid = debts.filter(({ isPaid }) => isPaid);
  for (const debt of paid) if (debt.goodsId !== bought) await deliver(debt);
  if (openDebts().some(({ isPaid }) => isPaid)) return;
  for (const debt of debts) if (!debt.isPaid && debt.goodsId !== bought) await deliver(debt);
}

async function deliver({ goodsId, name, uid, had }: Debt): Promise<void> {
  const count = await countOf(goodsId);
  if (Number.isNaN(count) || !openDebt(goodsId)) return;
  // What may have come is not ordered again before a look has shown that it has not.
  const isDone = had === undefined ? false : haveCome(goodsId, had, count);
  if (isDone !== false) settle(goodsId);
  if (isDone === undefined) return;
  const error = isDone ? null : await sendOrder(goodsId, Promise.resolve(count));
  const failure = error && { errCode: error.getCode(), errMsg: error.getMessage() };
  const data = { goodsId, uid, ...failure };
  sendPayLog("Api.createMiPay", error ? "补发订单失败" : "补发订单成功", data);
  if (!error) tell(name).catch((cause: unknown) => report(cause, "A late delivery"));
}

/** The page that sold the goods may be gone, and so may the whole run of the app. */
async function tell(name: string): Promise<void> {
  await Promise.all([Account.updateUserChargeInfo(), Account.refreshBalances()]);
  void runHooks("outdated");
  const notice = {
    title: "购买成功",
    desc: `您购买的${name}已到账`,
    showCancel: false,
    confirmText: "我知道了",
  };
  await uiManager.confirm({ ...notice, isMessage: true });
}
