/*
 * Finds out whether the host can take a payment on iOS, and opens customer service for when it
 * cannot. The two exported functions do not call each other: the caller goes by the boolean. Both
 * log under the same goods, player and host version.
 */
import { Settings } from "client/FirstScene/scripts/Settings";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { GoodsId2Desc } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { sendPayLog } from "./payLog";

/** On iOS devices WeChat may refuse virtual payment. */
export async function checkIsSupportIOSMidasPayment(goodsId: number): Promise<boolean> {
  const log = (msg: string, more?: object) =>
    sendPayLog("wx.checkIsSupportMidasPayment", msg, { ...about(goodsId), ...more });
  log("检查IOS IAP支付能力");
  if (!platform.checkPaymentSupport) {
    log("当前环境缺少IAP支付能力检查接口");
    return false;
  }
  const [failure, result] = await platform.checkPaymentSupport();
  // A failure handed back here counts as no support, so the caller needs no third case.
  if (failure) {
    log("IOS支付环境检查失败", failure);
    return false;
  }
  // An answer without `data` or without the flag gives false.
  const allowPay = !!result?.data?.allow_pay;
  log(allowPay ? "当前环境支持IAP支付" : "当前环境不支持IAP支付", { allowPay, result });
  return allowPay;
}

/** Where it does, customer service sends the player a link to pay by. */
export function onIOSBuyGoods(goodsId: number, goodsDesc = GoodsId2Desc[goodsId]): void {
  sendPayLog("BuyHandler.onIOSBuyGoods", "当前环境不支持IAP，回退客服充值", { ...about(goodsId), goodsDesc });
  Api.sendGoodsLink(goodsId);
  // This does not wait for `sendGoodsLink`. Goods without a description leave the title at "我要充值".
  platform.openCustomerService({
    showMessageCard: true,
    sendMessageTitle: `我要充值${goodsDesc ?? ""}`,
    sendMessagePath: `/pay?goods_id=${goodsId}`,
    sendMessageImg: Settings.paymentCardImage,
  });
}

function about(goodsId: number) {
  return { goodsId, uid: Account.getUid(), wechatVersion: platform.getWechatVersion() };
}
