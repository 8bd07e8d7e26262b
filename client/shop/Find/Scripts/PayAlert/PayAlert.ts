import { component, type Button, type Label, type TouchEvent } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { askAgain } from "client/Scripts/Utils/need";

export enum PayType {
  Alipay = 1,
  WeChat = 2,
}

/** Milliseconds. The payment service tells the server, which credits the goods some time after the app's answer. */
const CREDITED_MS = [5000, 15_000, 30_000];

interface Purchase {
  goodsId: number;
  /** Called once. */
  callback(isPaid: boolean): void;
}

/** In the native app the player chooses how to pay, and the app does the rest. */
@component("PayAlert")
export class PayAlert extends UIView<Purchase> {
  title!: Label;
  buttons: Button[] = [];
  private isAnswered = false;

  /** One payment at a time for this purchase; a purchase that is begun anew has a chooser of its own. */
  async onPay(_touch: TouchEvent, payType: string): Promise<void> {
    this.allow(false);
    const { goodsId } = this.route.params;
    const onPaidLate = () => this.paid(true);
    const [error] = await platform.requestPayment({ goodsId, payType: Number(payType), onPaidLate });
    if (!error) return this.paid();
    this.answer(false);
    if (!this.valid) return;
    uiManager.toast(typeof error === "string" ? error : (error.errMsg ?? ""));
    this.allow(true);
  }

  override onDestroy(): void {
    this.answer(false);
  }

  /** Whoever opened a chooser that is closed, or has waited too long, takes the purchase for given up. */
  private paid(isLate = !this.valid): void {
    if (isLate) uiManager.toast("支付成功，商品即将到账");
    this.answer(true);
    Account.updateUserChargeInfo();
    Account.refreshBalancesSoon();
    for (const ms of CREDITED_MS) setTimeout(askAgain, ms);
    if (this.valid) this.close();
  }

  private allow(isAllowed: boolean): void {
    this.title.text = isAllowed ? "选择支付方式" : "等待支付结果";
    for (const button of this.buttons) Object.assign(button, { greyed: true, interactable: isAllowed });
  }

  private answer(isPaid: boolean): void {
    if (!this.isAnswered) this.route.params.callback(isPaid);
    this.isAnswered = true;
  }
}
