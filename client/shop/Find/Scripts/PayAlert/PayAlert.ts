import { component, type TouchEvent } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";

export enum PayType {
  Alipay = 1,
  WeChat = 2,
}

interface Purchase {
  goodsId: number;
  /** Called once. */
  callback(isPaid: boolean): void;
}

/** In the native app the player chooses how to pay, and the app does the rest. */
@component("PayAlert")
export class PayAlert extends UIView<Purchase> {
  private isAnswered = false;

  @noRepeat()
  async onPay(_touch: TouchEvent, payType: string): Promise<void> {
    const { goodsId } = this.route.params;
    const [error] = await platform.requestPayment({ goodsId, payType: Number(payType) });
    this.answer(!error);
    if (error) return uiManager.toast(typeof error === "string" ? error : (error.errMsg ?? ""));
    Account.updateUserChargeInfo();
    this.close();
  }

  override onDestroy(): void {
    this.answer(false);
  }

  private answer(isPaid: boolean): void {
    if (!this.isAnswered) this.route.params.callback(isPaid);
    this.isAnswered = true;
  }
}
