import { report } from "engine";
import { hasNoAnswer, type ApiError } from "client/Scripts/Service/ApiError";
import { OrderError } from "client/Scripts/Service/Constant";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { askAgain } from "../need";
import { earlierOrders, endRun, forgetOrder, isRunning, leftOrders, sendOrder, type Order } from "./orders";
import { sendPayLog } from "./payLog";

/** Seconds until the orders that are left are sent again. The last pause repeats. */
const PAUSES = [5, 10, 20, 40, 80, 160, 320];
/** Milliseconds after which money that the host has not confirmed will not come any more. */
const UNSURE_MS = { none: 0, failed: 600_000, asked: 86_400_000, done: Infinity };

/** For who has paid and has not got the goods yet. */
export const STILL_COMING = "支付成功，商品稍后到账，请勿重复支付";

let rounds = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Sends what was paid and not delivered: now, and after growing pauses until the server has delivered each order. */
export async function repeatOrders(): Promise<void> {
  clearTimeout(timer);
  for (const order of leftOrders()) {
    const error = await deliver(order);
    const mayBePaid = serverNow() - order.since < UNSURE_MS[order.payment];
    if (wasNotPaid(order, error) && !mayBePaid) forgetOrder(order);
  }
  repeatLater();
}

/** For a purchase that gives up while it is not certain what has become of its order. */
export function leaveOrder(order: Order): void {
  endRun(order);
  repeatLater();
}

function repeatLater(): void {
  clearTimeout(timer);
  if (!leftOrders().length) return void (rounds = 0);
  const pause = PAUSES[Math.min(rounds++, PAUSES.length - 1)]!;
  timer = setTimeout(repeatOrders, pause * 1000);
}

/**
 * Before a payment begins, the earlier ones get their goods: nobody pays again for what is only late, and no older
 * order takes the new money. False when these very goods were paid before, which the player has been told.
 */
export async function settleEarlierOrders(goodsId: number): Promise<boolean> {
  for (const order of earlierOrders()) {
    if (order.payment === "asked") endRun(order);
    const error = await deliver(order);
    if (wasNotPaid(order, error)) forgetOrder(order);
    else if (order.goodsId === goodsId) {
      if (error) uiManager.toast(order.payment === "done" ? STILL_COMING : error.getMessage());
      return false;
    }
  }
  return true;
}

async function deliver(order: Order): Promise<ApiError | null> {
  const { goodsId, uid } = order;
  const [error] = await sendOrder(order);
  const failure = error && { errCode: error.getCode(), errMsg: error.getMessage() };
  sendPayLog("Api.createMiPay", error ? "补发订单失败" : "补发订单成功", { goodsId, uid, ...failure });
  // A purchase that still runs tells of its goods itself.
  if (!error && !isRunning(order) && forgetOrder(order))
    tell(order).catch((cause: unknown) => report(cause, "A late delivery"));
  return error;
}

/** Before the host was asked for money, every refusal tells it, such as that of goods which the player has by now. */
function wasNotPaid({ payment }: Order, error: ApiError | null): boolean {
  if (payment === "none") return !!error && !hasNoAnswer(error);
  return payment !== "done" && error?.getCode() === OrderError.BalanceNotEnough;
}

/** The page that sold the goods may be gone, and so may the whole run of the app. */
async function tell({ name }: Order): Promise<void> {
  await Promise.all([Account.updateUserChargeInfo(), Account.refreshBalances()]);
  askAgain();
  const notice = {
    title: "购买成功",
    desc: `您购买的${name}已到账`,
    showCancel: false,
    confirmText: "我知道了",
  };
  await uiManager.confirm({ ...notice, isMessage: true });
}

ZozEmitter.on(NetStateEvents.ReconnectSuccess, () => {
  rounds = 0;
  if (leftOrders().length) repeatOrders();
});
