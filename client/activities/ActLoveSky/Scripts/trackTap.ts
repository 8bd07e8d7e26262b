/*
 * Reports a button tap on the star page, with the couple if given.
 */
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";

export function trackTap(btn_name: string, more: { cp_couple?: string } = {}): void {
  thinkingDataUtil.track(TDEvent.AppClick, { screen_name: "誓言星空页", btn_name, ...more });
}
