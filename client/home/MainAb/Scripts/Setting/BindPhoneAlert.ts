import { component, deviceNow, type Button, type EditBox, type Label } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";

const RESEND_MS = 60_000;
const [WAITING, READY] = [0xa28dd2, 0xde5a00];

/** Binds a phone number to the account, proved by a code that is sent to it. */
@component("BindPhoneAlert")
export class BindPhoneAlert extends UIView {
  title!: Label;
  phone!: EditBox;
  captcha!: EditBox;
  captchaButton!: Button;
  captchaLabel!: Label;

  override onLoad(): void {
    this.title.text = Account.getBindPhone() ? "更换手机号" : "手机号绑定";
    this.offerCaptcha(0);
  }

  @noRepeat()
  async onGetCaptcha(): Promise<void> {
    if (!hasDigits(this.phone, 11, "手机号")) return;
    const [error] = await Api.getCaptcha(this.phone.text);
    uiManager.toast(error?.getMessage() ?? "验证码发送成功");
    if (!error && this.valid) this.offerCaptcha(deviceNow() + RESEND_MS);
  }

  /** From that time on. It comes nearer also while the player is away, reading the text message. */
  private offerCaptcha(time: number): void {
    const seconds = Math.max(0, Math.ceil((time - deviceNow()) / 1000));
    this.captchaButton.interactable = !seconds;
    this.captchaLabel.text = seconds ? `重新获取${seconds}s` : "获取验证码";
    this.captchaLabel.node.color = seconds ? WAITING : READY;
    if (seconds) this.timeout(1000, () => this.offerCaptcha(time));
  }

  @noRepeat()
  async onSave(): Promise<void> {
    if (!hasDigits(this.phone, 11, "手机号") || !hasDigits(this.captcha, 4, "验证码")) return;
    const phone = this.phone.text;
    const isDone = () => Account.getBindPhone() === phone;
    if (!(await carriedOut(Api.bindPhone(phone, this.captcha.text), { isDone }))) return;
    Account.setBindPhone(phone);
    this.close();
  }
}

/** Whether the box holds exactly `count` digits; if not, a toast asks for a valid `what`. */
function hasDigits({ text }: EditBox, count: number, what: string): boolean {
  const isRight = text.length === count && /^\d+$/.test(text);
  if (!isRight) uiManager.toast(`请输入正确的${what}`);
  return isRight;
}
