import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";

/** Counts the taps on the entries of one screen: `const track = tapsOn("发现页")`, then `track("每日签到")`. */
export function tapsOn(screen: string): (button: string) => void {
  return (button) => thinkingDataUtil.track(TDEvent.AppClick, { screen_name: screen, btn_name: button });
}
