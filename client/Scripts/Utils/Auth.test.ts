import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { patiently } from "engine/testing";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { standIn } from "client/standIn";
import { signInAtServer } from "client/testing";
import { services } from "client/FirstScene/scripts/services";
import type { UserInfoButton } from "client/Scripts/MiniPlatform/hostTypes";
import { Account } from "client/Scripts/Store/Account";
import { Auth } from "./Auth";

const server = await signInAtServer();
afterAll(() => server.close());

/**
 * Keeps the listener so that a test can tap by calling `tap`. Once `offTap` has run there is
 * nothing left to call.
 */
class Button implements UserInfoButton {
  tap: ((result: { errMsg: string }) => void) | null = null;
  destroyed = false;
  onTap = (listener: (result: { errMsg: string }) => void) => void (this.tap = listener);
  offTap = () => void (this.tap = null);
  destroy = () => void (this.destroyed = true);
}

let buttons: Button[] = [];
let authSetting: Record<string, boolean> = {};
let agree: (() => void) | undefined;
const toast = vi.fn();

beforeEach(() => {
  buttons = [];
  authSetting = {};
  standIn(uiManager, { toast });
  standIn(platform, {
    platform_name: "WECHAT",
    isWeChat: true,
    hasPermissionSystem: true,
    onNeedPrivacyAuthorization() {},
    requirePrivacyAuthorize: ({ success }) => success?.(),
    // Reads the variable at each call, so a test can change the player's decision midway by
    // assigning `authSetting`.
    getSetting: async () => ({ authSetting }),
    getUserInfo: async () => ({ encryptedData: "data", iv: "iv" }),
    createUserInfoButton() {
      buttons.push(new Button());
      return buttons.at(-1)!;
    },
  });
});

test("each place has one button of the host, and a new one replaces it", async () => {
  await Auth.checkAuth("home");
  await Auth.checkAuth("home");
  await Auth.checkAuth("invitation");
  // The second "home" destroyed the first; "invitation" has a key of its own and leaves "home"
  // alone.
  expect(buttons.map(({ destroyed }) => destroyed)).toEqual([true, false, false]);
  Auth.clearButton("home");
  expect(buttons.map(({ destroyed }) => destroyed)).toEqual([true, true, false]);
  // A refusal is a decision too: only the presence of the key counts, so no fourth button appears.
  authSetting = { "scope.userInfo": false };
  await Auth.checkAuth("home");
  expect(buttons).toHaveLength(3);
});

test("a place that goes while the player reads the privacy terms gets no button", async () => {
  // Holds the consent back, which keeps `checkAuth` waiting at the privacy terms until `agree` is
  // called.
  services.platform.requirePrivacyAuthorize = ({ success }) => void (agree = success);
  const asking = Auth.checkAuth("alert");
  // The place is registered only after the settings have been read. Clearing it before that would
  // remove nothing, and the button would still be made.
  await vi.waitFor(() => expect(agree).toBeDefined(), patiently);
  Auth.clearButton("alert");
  agree!();
  await asking;
  expect(buttons).toEqual([]);
});

test("the button takes one tap, whatever comes of it", async () => {
  const [onSuccess, onFail] = [vi.fn(), vi.fn()];
  await Auth.checkAuth("home", onSuccess, onFail);
  // The login passes and the request for the user after it is refused once, which ends in a toast
  // and calls neither callback.
  server.faults.plan("/user/get_user_info", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  buttons[0]!.tap!({ errMsg: "getUserInfo:ok" });
  // Checked without waiting: the button goes before any request is sent.
  expect(buttons[0]!.destroyed).toBe(true);
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith("稍后再试"), patiently);

  await Auth.checkAuth("home", onSuccess, onFail);
  buttons[1]!.tap!({ errMsg: "getUserInfo:ok" });
  await vi.waitFor(() => expect(onSuccess).toHaveBeenCalledOnce(), patiently);
  // The spies serve all three rounds, so these counts also cover the refused one: one success and
  // no failure so far.
  expect([buttons[1]!.destroyed, onFail.mock.calls.length]).toEqual([true, 0]);
  expect(Account.getNickName()).toBeTruthy();

  await Auth.checkAuth("home", onSuccess, onFail);
  // The message lacks "ok", so `onFail` runs at once and no profile is requested.
  buttons[2]!.tap!({ errMsg: "getUserInfo:fail auth deny" });
  expect([buttons[2]!.destroyed, onFail.mock.calls.length]).toEqual([true, 1]);
});
