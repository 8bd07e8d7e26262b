/*
 * Takes a purchase from the first tap to credited goods. `tryBuy` wraps `buy`, which sends native
 * players to the shell's dialog and unsupported iOS players to `onIOSBuyGoods`; the rest pass the
 * name check, and earlier debts are tried. `purchase` then orders from the balance, and only where
 * that is too little does it pay at the host and order again. A debt is opened before that payment
 * and outlives a failed delivery, so goods already paid for are not forgotten.
 */
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { GoodsId2Desc, GoodsId2Diamond, OrderError } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { clickInterval } from "./decorators";
import { retryBuyAfterRecharge } from "./purchase/BuyRetry";
import { checkIsSupportIOSMidasPayment, onIOSBuyGoods } from "./purchase/ios";
import { countOf } from "./purchase/countOf";
import {
  deliverDebts,
  deliverLater,
  isRefused,
  notePaid,
  openDebt,
  owe,
  sendOrder,
  setDebt,
  settle,
} from "./purchase/orders";
import { sendPayLog } from "./purchase/payLog";
import { UIUtil } from "./UIUtil";
import { withSpinner } from "./util/spinner";
import { sleep } from "./util/time";

/** The player closed the real-name dialog. */
export class PurchaseCancelled extends Error {}

/** The only way to spend real money. `buyQuantity` is in the host's currency: see `HOST_UNITS_PER_YUAN`. */
export class BuyHandler {
  /** True once the goods are paid and credited. Whatever went wrong has been shown. Views call this one. */
  static async tryBuy(goodsId: number, buyQuantity?: number, goodsDesc?: string): Promise<boolean> {
    try {
      // A repeat within 500 ms makes `buy` answer undefined, which counts as not bought here.
      return (await this.buy(goodsId, buyQuantity, goodsDesc)) === true;
    } catch (error) {
      // Closing the dialog is the player's choice and becomes a plain false; any other error goes
      // on to the caller.
      if (error instanceof PurchaseCancelled) return false;
      throw error;
    }
  }

  /** As `tryBuy`, but a quick repeat answers nothing, and a closed real-name dialog rejects. */
  @clickInterval(500)
  static async buy(goodsId: number, buyQuantity?: number, goodsDesc?: string): Promise<boolean | undefined> {
    log(goodsId, "BuyHandler.buy", "开始购买", { buyQuantity, goodsDesc });
    // The shell's dialog settles this path alone: the name check, debts and charge info below are
    // not reached.
    if (platform.isNative) return await payInShell(goodsId);
    if (Enviroment.dev && !(buyQuantity && goodsDesc)) goodConfigCheck(goodsId);
    if (platform.isWeChat && platform.isIOSSystem && !(await checkIsSupportIOSMidasPayment(goodsId))) {
      // Nothing is credited by this call as far as the caller can tell, so the answer is false.
      onIOSBuyGoods(goodsId, goodsDesc);
      return false;
    }
    // Stands before every order and payment below. A closed dialog throws through here instead of
    // answering false.
    if (!(await verifyName(goodsId))) return false;
    // Awaited, so that older debts have had their turn before a new order is sent.
    await withSpinner(deliverDebts(goodsId), 0);
    const isBought = await purchase(goodsId, buyQuantity, goodsDesc);
    // Runs after a failed purchase too, because one that was paid but not delivered leaves its
    // debt open.
    deliverLater();
    if (!isBought) return false;
    await withSpinner(Account.updateUserChargeInfo(), 0);
    log(goodsId, "Account.updateUserChargeInfo", "支付完成，用户充值信息已更新");
    return true;
  }
}

function payInShell(goodsId: number): Promise<boolean> {
  return new Promise((callback) => {
    // Without a view nobody would call `callback` and the promise would hang, so false is answered
    // here.
    uiManager.openWhenFree(UI.PayAlert, { goodsId, callback }).then((view) => view ?? callback(false));
  });
}

function goodConfigCheck(goodsId: number): void {
  if (!GoodsId2Desc[goodsId]) uiManager.toast("商品描述配置错误，请开发检查");
  if (!GoodsId2Diamond[goodsId]) uiManager.toast("商品钻石配置错误，请开发检查");
}

async function verifyName(goodsId: number): Promise<boolean> {
  if (Account.isVerified()) return true;
  log(goodsId, "BuyHandler.buy", "支付前需要实名认证");
  await UIUtil.getInstance()
    .showCertificationDialog("充值")
    .catch((cause: unknown) => {
      // A class of its own lets `tryBuy` tell the closed dialog from real failures.
      throw new PurchaseCancelled("The real-name dialog was closed", { cause });
    });
  // Asked again, since a dialog that ends without an error does not prove that the name was
  // accepted.
  const isVerified = Account.isVerified();
  log(goodsId, "BuyHandler.buy", isVerified ? "实名认证通过，继续支付" : "实名认证未通过，支付终止");
  if (!isVerified) uiManager.toast("实名认证失败");
  return isVerified;
}

/** Pays from what lies at the host, and by a payment there where that is too little. */
async function purchase(
  goodsId: number,
  buyQuantity?: number,
  name = GoodsId2Desc[goodsId] ?? "礼包",
): Promise<boolean> {
  const step = (msg: string, error?: ApiError | null, more?: object) => {
    const failure = error && { errCode: error.getCode(), errMsg: error.getMessage() };
    log(goodsId, "Api.createMiPay", msg, { ...more, ...failure });
  };

  step("调用后端支付接口");
  // Started before the first order, so that the count is from before any delivery. It stays a
  // promise, which the orders share.
  const counted = countOf(goodsId);
  const refusal = await withSpinner(sendOrder(goodsId, counted), 0);
  if (!refusal) return (step("后端支付成功"), true);
  // Only a balance that is too low leads on to a payment; any other refusal ends here, before the
  // player has spent money.
  if (refusal.getCode() !== OrderError.BalanceNotEnough) {
    step("后端支付失败", refusal);
    uiManager.toast(refusal.getMessage());
    return false;
  }
  if (!platform.isPaymentPlatform) {
    // Some offers are shown on every host.
    uiManager.toast("当前平台暂不支持充值");
    return false;
  }
  step("账户余额不足，准备调用支付平台充值", refusal);
  // Must be read before `owe`, so that an abandoned payment can put the earlier debt back.
  const older = openDebt(goodsId);
  // The app may end while the player pays.
  owe(goodsId, name);
  // Until the next order the goods are as they were, so a look that has failed is taken again.
  const surelyCounted = counted.then((count) => (Number.isNaN(count) ? countOf(goodsId) : count));
  // No payment means that this purchase owes nothing: the older debt returns, or the new one is
  // settled.
  if (!(await payAtHost(goodsId, buyQuantity))) {
    if (older) setDebt(older);
    else settle(goodsId);
    return false;
  }
  // Noted before the orders below, which may still fail although the money is spent.
  notePaid(goodsId);

  step("支付平台充值后再次调用后端支付接口");
  const ordered = retryBuyAfterRecharge<ApiError, unknown>({
    // A purchase that has begun meanwhile may have had them delivered.
    createMiPay: async () => [openDebt(goodsId) ? await sendOrder(goodsId, surelyCounted) : null, undefined],
    // Decided by the state of the debt, not by the error of the last attempt.
    isRetryable: () => isRefused(goodsId),
    maxAttempts: 3,
    delayMs: 5000,
    wait: sleep,
    onRetry: ({ error, ...retry }) => step("支付平台充值后，后端支付余额仍不足，等待重试", error, retry),
  });
  // No failure also covers a debt that was closed meanwhile, for which `createMiPay` sends no
  // order.
  const [failure] = await withSpinner(ordered, 0);
  if (!failure) return (step("支付平台充值后，后端支付成功"), true);
  step("支付平台充值后，后端支付仍失败", failure);
  // While the debt is open the player is told that the goods come later and not to pay again.
  uiManager.toast(openDebt(goodsId) ? "支付成功，商品稍后到账，请勿重复支付" : failure.getMessage());
  return false;
}

async function payAtHost(goodsId: number, buyQuantity = GoodsId2Diamond[goodsId]): Promise<boolean> {
  const paymentParams = {
    mode: "game",
    env: Enviroment.dev ? 1 : 0,
    currencyType: "CNY",
    platform: platform.isIOSSystem ? "ios" : "android",
    buyQuantity,
    goodsId,
    uid: Account.getUid(),
  };
  const step = (msg: string, more?: object) => {
    const data = { wechatVersion: platform.getWechatVersion(), ...more };
    sendPayLog("PlatformApi.requestPayment", msg, data, { paymentParams });
  };
  step("调用支付平台充值");
  const [error, result] = await platform.requestPayment(paymentParams);
  if (!error) {
    step("支付平台充值成功", { result });
    return true;
  }
  // The empty `errMsg` comes first, so an error object without one still has text for `replace`
  // below. "requestMidasPayment:fail cancel" is shown as " cancel".
  const failure = typeof error === "string" ? { errMsg: error } : { errMsg: "", ...error };
  step("支付平台充值失败", failure);
  uiManager.toast(failure.errMsg.replace("requestMidasPayment:fail", ""));
  return false;
}

function log(goodsId: number, call: string, msg: string, more?: object): void {
  sendPayLog(call, msg, { goodsId, uid: Account.getUid(), ...more });
}
