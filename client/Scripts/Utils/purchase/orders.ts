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
import { countOf } from "./countOf";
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

export const keep = (debt: Debt) => StorageUtil.setItem(StorageType.PaidOrders, debt);
export const settle = () => StorageUtil.removeItem(StorageType.PaidOrders);

export function owe(goodsId: number, name: string): void {
  keep({ uid: Account.getUid(), goodsId, name, until: serverNow() + DAY_MS });
}

/** The player's last one. Devices may hold a list of an older form, which is over. */
export function openDebt(): Debt | null {
  const debt = StorageUtil.getItem<Debt>(StorageType.PaidOrders);
  return debt?.uid === Account.getUid() && debt.until > serverNow() ? debt : null;
}

/**
 * Pays from what lies at the host. Null once the goods have come. Where the answer is lost, that shows in their count, which
 * was `counted` before.
 */
export async function sendOrder(goodsId: number, counted: Promise<number>): Promise<ApiError | null> {
  const debt = openDebt();
  const isOwed = debt?.goodsId === goodsId;
  // The app may end before the answer comes.
  if (isOwed) keep({ ...debt, had: await counted });
  const [error] = await Api.createMiPay(goodsId);
  /** NaN where nobody can tell. */
  let gain = error ? 0 : 1;
  if (error?.outcome) {
    error.isToldElsewhere = true;
    const hasChanged = await error.outcome;
    gain = (await countOf(goodsId)) - (await counted);
    if (Number.isNaN(gain) && hasChanged) gain = 1;
  }
  if (isOwed && gain > 0) settle();
  if (isOwed && gain <= 0) keep({ ...debt, had: undefined });
  return gain > 0 ? null : error;
}

/** Orders again what is owed, after pauses that double, in ms. */
export function deliverLater(pause = 5000): void {
  clearTimeout(timer);
  if (openDebt()) timer = setTimeout(() => deliverDebt().then(() => deliverLater(2 * pause)), pause);
}

/** Also before other goods are `bought`, as these would be paid with that money. The timer rests meanwhile. */
export async function deliverDebt(bought?: number): Promise<void> {
  clearTimeout(timer);
  const debt = openDebt();
  if (!debt || debt.goodsId === bought) return;
  const { goodsId, name, had } = debt;
  const count = await countOf(goodsId);
  const gain = had === undefined ? 0 : count - (had ?? NaN);
  // What may have come is not ordered again before a look has shown that it has not.
  if (Number.isNaN(gain)) return;
  if (gain > 0) settle();
  const error = gain > 0 ? null : await sendOrder(goodsId, Promise.resolve(count));
  const failure = error && { errCode: error.getCode(), errMsg: error.getMessage() };
  const data = { goodsId, uid: debt.uid, ...failure };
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
