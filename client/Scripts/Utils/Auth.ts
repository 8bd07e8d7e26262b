import type { Component } from "engine";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { CustomPrivacyHandler } from "client/Scripts/AuthorizePrivacy/CustomPrivacyHandler";
import type { UserInfoButton } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";

/** In the host's screen pixels, from the upper left. */
interface ButtonStyle {
  left: number;
  top: number;
  width: number;
  height: number;
  backgroundColor: string;
}

type Callback = (() => void) | null | undefined;

interface Place {
  /** The host's button; absent until the player has agreed to the privacy terms. */
  laid?: { button: UserInfoButton; func: (result: { errMsg: string }) => void };
}

/** Asks players on hosts with permissions for what the game may know: their name and picture, adding friends. */
class HostAuth {
  /** The host's own invisible buttons, by the place that each lies over. */
  private readonly userInfoButtonMap = new Map<string, Place>();

  /** Whether the player has decided, for or against. */
  async isAuth(scope: string, _flag?: unknown, prefix = "scope"): Promise<boolean> {
    if (platform.isNative) return true;
    try {
      const { authSetting } = await platform.getSetting();
      return `${prefix}.${scope}` in authSetting;
    } catch (error) {
      console.warn("getSetting", error);
      return false;
    }
  }

  /**
   * Asks for the user-info permission unless the player has decided already. Without a style the button
   * covers the screen.
   */
  async checkAuth(key = "", onSuccess?: Callback, onFail?: Callback, style?: ButtonStyle): Promise<void> {
    if (await this.isUndecided()) await this.askForProfile(key, onSuccess, onFail, style);
  }

  /** As `checkAuth`, for a page: the button is gone as soon as something covers or closes that. */
  async checkAuthOn(page: Component, key = "", onSuccess?: Callback): Promise<void> {
    let isInFront = page.running;
    page.whileEnabled.atEnd(() => {
      isInFront = false;
      this.clearButton(key);
    });
    if ((await this.isUndecided()) && isInFront) await this.askForProfile(key, onSuccess);
  }

  private async isUndecided(): Promise<boolean> {
    return platform.hasPermissionSystem && !(await this.isAuth("userInfo"));
  }

  private async askForProfile(
    key: string,
    onSuccess?: Callback,
    onFail?: Callback,
    style?: ButtonStyle,
  ): Promise<void> {
    if (platform.isByteDance) await this.takeProfile(onSuccess);
    else await this.createUserInfoButton(style, onSuccess, onFail, key);
  }

  async createUserInfoButton(
    style?: ButtonStyle,
    onSuccess?: Callback,
    onFail?: Callback,
    key = "",
  ): Promise<void> {
    this.clearButton(key);
    const place: Place = {};
    this.userInfoButtonMap.set(key, place);
    const remove = () => {
      if (this.userInfoButtonMap.get(key) === place) this.clearButton(key);
    };
    if (!(await CustomPrivacyHandler.ins.requireWxPrivacyAuthorize())) {
      remove();
      onFail?.();
      return;
    }
    // The button may have been cleared while the player read the privacy terms.
    if (this.userInfoButtonMap.get(key) !== place) return;
    const button = platform.createUserInfoButton(style);
    if (!button) return;
    const func = ({ errMsg }: { errMsg: string }) => {
      // Nobody sees it, so it must not take a second tap.
      remove();
      if (errMsg.includes("ok")) return void this.takeProfile(onSuccess);
      onFail?.();
      startAnalytics();
    };
    button.onTap(func);
    place.laid = { button, func };
  }

  clearButton(key = ""): void {
    const laid = this.userInfoButtonMap.get(key)?.laid;
    this.userInfoButtonMap.delete(key);
    laid?.button.offTap(laid.func);
    laid?.button.destroy();
  }

  async checkAuthAddFriend(callback?: (granted: boolean) => void): Promise<void> {
    if (!platform.isQQ || (await this.isAuth("addFriend", false, "setting"))) return;
    const granted = await platform.authorize("addFriend", "setting").then(
      () => true,
      () => false,
    );
    callback?.(granted);
  }

  /** Tells the server who the player is at the host. Only the server can read what the host gave. */
  async updateUserInfo(encryptedData: string, iv: string, onSuccess?: Callback): Promise<boolean> {
    const [loginError, record] = await Api.wxlogin({ encryptedData, iv });
    if (loginError) return failed(loginError.getMessage());
    Account.setAuthInfo(record);
    const [error, user] = await Api.getUserInfo();
    if (error) return failed(error.getMessage());
    Account.setUserInfo(user);
    startAnalytics();
    onSuccess?.();
    return true;
  }

  private async takeProfile(onSuccess: Callback): Promise<boolean> {
    try {
      const profile = await platform.getUserInfo();
      if (!profile) throw new Error("The host gave no profile");
      return await this.updateUserInfo(profile.encryptedData, profile.iv, onSuccess);
    } catch (error) {
      console.warn(error instanceof Error ? error.message : error);
      return false;
    }
  }
}

function failed(message: string): false {
  uiManager.toast(message);
  return false;
}

function startAnalytics(): void {
  try {
    thinkingDataUtil.init(Account.getUserInfo());
  } catch (error) {
    console.error(error);
  }
}

export const Auth = new HostAuth();
