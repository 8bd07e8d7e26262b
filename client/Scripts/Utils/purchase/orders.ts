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

/** Goods that the player has paid for at the host, and that have not been seen to come. */
interface Debt {
  uid: number;
  goodsId: number;
  /** What the bill calls them. */
  name: string;
  /** In ms of the server's clock. From then on the money only pays for what is bought next. */
  until: number;
  /** While the server may be delivering them: their count before, null where it is not known. */
  had?: number | null;
}

let timer: ReturnType<typeof setTimeout> | undefined;

/** The player's. Devices may hold some of an older form, which are over. */
function openDebts(): Debt[] {
  const debts = StorageUtil.getItem<Debt[]>(StorageType.PaidOrders) ?? [];
  return debts.filter(({ uid, until }) => uid === Account.getUid() && until > serverNow());
}

export const openDebt = (goodsId: number) => openDebts().find((debt) => debt.goodsId === goodsId);

/** What is owed of these goods from now on: nothing, once they have come. */
export function setDebt(goodsId: number, debt?: Debt): void {
  const debts = openDebts().filter((one) => one.goodsId !== goodsId);
  if (debt) debts.push(debt);
  if (debts.length) StorageUtil.setItem(StorageType.PaidOrders, debts);
  else StorageUtil.removeItem(StorageType.PaidOrders);
}

export function owe(goodsId: number, name: string): void {
  setDebt(goodsId, { uid: Account.getUid(), goodsId, name, until: serverNow() + DAY_MS });
}

/** Without `had` none of their orders is on its way. */
function noteCount(goodsId: number, had?: number): void {
  const debt = openDebt(goodsId);
  if (debt) setDebt(goodsId, { ...debt, had });
}

/**
 * Pays from what lies at the host. Null once the goods have come. Where the answer is lost, that shows in their count, which
 * was `counted` before. What is still owed after an error was surely refused.
 */
export async function sendOrder(goodsId: number, counted: Promise<number>): Promise<ApiError | null> {
  // The app may end before the answer comes.
  if (openDebt(goodsId)) noteCount(goodsId, await counted);
  const [error] = await Api.createMiPay(goodsId);
  if (!error) setDebt(goodsId);
  // Who has paid may also be refused because a lost order was carried out late.
  if (!error || !(error.outcome || openDebt(goodsId))) return error;

  const look = async () => haveCome(goodsId, await counted, await countOf(goodsId));
  error.look = look;
  const isDone = error.outcome ? await error.outcome : !!(await look());
  // Where nobody can tell, the money pays for what is bought next.
  if (isDone === false) noteCount(goodsId);
  else setDebt(goodsId);
  return isDone ? null : error;
}

/** Orders again what is owed, after pauses that double, in ms. */
export function deliverLater(pause = 5000): void {
  clearTimeout(timer);
  if (openDebts().length) timer = setTimeout(() => deliverDebts().then(() => deliverLater(2 * pause)), pause);
}

/** Also before other goods are `bought`, as these would be paid with that money. The timer rests meanwhile. */
export async function deliverDebts(bought?: number): Promise<void> {
  clearTimeout(timer);
  for (const debt of openDebts()) if (debt.goodsId !== bought) await deliver(debt);
}

async function deliver({ goodsId, name, uid, had }: Debt): Promise<void> {
  const count = await countOf(goodsId);
  if (Number.isNaN(count) || !openDebt(goodsId)) return;
  // What may have come is not ordered again before a look has shown that it has not.
  const isDone = had === undefined ? false : haveCome(goodsId, had, count);
  if (isDone !== false) setDebt(goodsId);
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
