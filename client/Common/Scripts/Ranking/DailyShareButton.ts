/*
 * Hands the daily message to the platform's share call, asking TeamStore for it anew at each
 * share.
 */
import { component, Component } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { TeamStore } from "client/Scripts/Store/TeamStore";

/** Shares the day's card. */
@component("DailyShareButton")
export class DailyShareButton extends Component {
  onShare(): void {
    platform.shareAppMessage(TeamStore.getDailyShareMsg());
  }
}
