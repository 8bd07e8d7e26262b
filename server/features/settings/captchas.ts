import { Refusal } from "server/feature";
import type { World } from "server/world";

const RESEND_SECONDS = 60;
const VALID_SECONDS = 300;
const MOST_TRIES = 5;

/** The codes that prove a phone number. This server sends no text messages: it prints them. */
export class Captchas {
  private readonly sent = new Map<string, { code: string; second: number; tries: number }>();

  constructor(private readonly world: World) {}

  /** The code that was last sent to this number. */
  codeOf(phone: string): string | undefined {
    return this.sent.get(phone)?.code;
  }

  send(phone: string): void {
    if (this.ageOf(phone) < RESEND_SECONDS) throw new Refusal(500, "发送太频繁，请稍后再试");
    const code = String(this.world.chance.between(1000, 9999));
    this.sent.set(phone, { code, second: this.world.calendar.seconds, tries: 0 });
    console.info(`Text message to ${phone}: 验证码 ${code}`);
  }

  /** A code is good once. */
  redeem(phone: string, code: string): void {
    const sent = this.sent.get(phone);
    if (!sent || this.ageOf(phone) > VALID_SECONDS || ++sent.tries > MOST_TRIES)
      throw new Refusal(500, "验证码已失效，请重新获取");
    if (sent.code !== code) throw new Refusal(500, "验证码错误");
    this.sent.delete(phone);
  }

  private ageOf(phone: string): number {
    return this.world.calendar.seconds - (this.sent.get(phone)?.second ?? -Infinity);
  }
}
