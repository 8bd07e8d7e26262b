/*
 * Checks the offer of mail notices against a faked WeChat host. The steps of the one test share
 * the toast mock and the account's state, so their order matters: the accepted request comes last
 * because it ends the offer.
 */
import { expect, test, vi } from "vitest";
import "engine/testing";
import { Settings } from "client/FirstScene/scripts/Settings";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { standIn } from "client/standIn";
import { isMailNoticeOffered, subscribeToMail } from "./mailNotice";

const toast = vi.fn();
const ask = vi.fn();
standIn(uiManager, { toast });
standIn(platform, { isWeChat: true, requestSubscribeMessage: ask });
// A null error in the pair stands for a successful report, without which the last step could not
// return true.
vi.spyOn(Api, "reportSubscribeMessage").mockResolvedValue([null, {}] as never);
vi.spyOn(console, "warn").mockReturnValue();

const template = Settings.mailNoticeTemplate;
const how = "请点击右上角胶囊，在设置中打开订阅权限";

test("notices are offered until the player has them; whoever cannot is told how", async () => {
  // The elements are evaluated in order, so the toast and the offer are read after the attempt.
  const outcome = async () => [await subscribeToMail(), toast.mock.lastCall?.[0], isMailNoticeOffered()];
  ask.mockRejectedValueOnce({ errCode: 1 });
  expect(await outcome()).toEqual([false, undefined, true]);
  ask.mockRejectedValueOnce({ errCode: 20004 });
  expect(await outcome()).toEqual([false, how, true]);
  ask.mockResolvedValueOnce({ [template]: "reject" });
  expect(await outcome()).toEqual([false, `${how}，并勾选「新邮件通知」`, true]);
  ask.mockResolvedValueOnce({ [template]: "accept" });
  // No toast is expected here; `lastCall` still holds the one from the refusal before.
  expect(await outcome()).toEqual([true, expect.anything(), false]);
});
