import { component, type Button, type Label, type TouchEvent } from "engine";
import { runHooks } from "client/Scripts/hooks";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { DiamondGoodsId } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { countOf, haveCome } from "client/Scripts/Utils/purchase/countOf";
import { sleep } from "client/Scripts/Utils/util/time";

export enum PayType {
  Alipay = 1,
  WeChat = 2,
}

/** Seconds between the looks for the goods. The payment service tells the server some time after it has told the app. */
const PAUSES = [1, 2, 3, 4, 6, 8, 10, 20, 40, 60];
const ON_THE_WAY = "支付成功，商品即将到账";

/** Goods that were paid for and have not come yet. Nobody pays for them again meanwhile. */
const onTheWay = new Set<number>();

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
  /** How many of the goods there were before. */
  private counted!: Promise<number>;

  override beforeEnter(): boolean {
    const { goodsId } = this.route.params;
    this.counted = countOf(goodsId);
    if (onTheWay.has(goodsId)) uiManager.toast(ON_THE_WAY);
    return !onTheWay.has(goodsId);
  }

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
    if (isLate) uiManager.toast(ON_THE_WAY);
    this.answer(true);
    Account.updateUserChargeInfo();
    void this.awaitGoods(this.route.params.goodsId);
    this.close();
  }

  private async awaitGoods(goodsId: number): Promise<void> {
    // Of diamonds one may buy more at once.
    if (!(goodsId in DiamondGoodsId)) onTheWay.add(goodsId);
    let hasCome = false;
    for (let looks = 0; !hasCome && looks < PAUSES.length; looks++) {
      await sleep(PAUSES[looks]! * 1000);
      hasCome = !!haveCome(goodsId, await this.counted, await countOf(goodsId));
      await Promise.all([Account.refreshBalances(), runHooks("outdated")]);
    }
    onTheWay.delete(goodsId);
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
