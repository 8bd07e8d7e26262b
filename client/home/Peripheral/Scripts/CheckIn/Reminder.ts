import { Settings } from "client/FirstScene/scripts/Settings";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { SubscribeMessageType } from "client/Scripts/Service/Constant";

/** The host's message that reminds of tomorrow's check-in. */
export class Reminder {
  private readonly template = Settings.SignTmplId[platform.isWeChat ? "weChat" : "others"];
  private isAccepted = false;

  /** Reads the host's settings in advance, because a subscription may be requested only directly after a tap. */
  constructor() {
    platform.getSetting(true).then(
      ({ subscriptionsSetting }) => this.take(subscriptionsSetting?.itemSettings),
      (error: unknown) => console.warn("The host's subscriptions are unknown:", error),
    );
  }

  /** Never rejects: the check-in does not depend on it. */
  async subscribe(): Promise<void> {
    try {
      if (!this.isAccepted) this.take(await platform.requestSubscribeMessage([this.template]));
    } catch (error) {
      console.warn("No reminder to check in:", error);
    }
    if (this.isAccepted) Api.reportSubscribeMessage(SubscribeMessageType.SIGN);
  }

  private take(answers: Record<string, string> = {}): void {
    this.isAccepted ||= answers[this.template] === "accept";
  }
}
