import { deviceNow } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";

export interface AuthInfo {
  uid: number;
  /** Goes with every HTTP request as its `Authorization`. */
  sid: string;
  /** Goes with every HTTP request as a field. */
  sid_new: string;
  /** All accounts of this login, where there is a choice. */
  user_list?: unknown[];
}

export interface UserSetting {
  isOpenVoice: boolean;
  isOpenMusic: boolean;
  isOpenShake: boolean;
  /** 0 while friends may see what the player is doing. */
  StatusVisible: number;
}

const defaults: UserSetting = { isOpenVoice: true, isOpenMusic: true, isOpenShake: true, StatusVisible: 0 };

/** The sign-in record and the player's settings; both are stored between runs. */
export class SignIn {
  /** Set at sign-in. While it is true, iOS offers no purchases. */
  is_new_version = false;
  private authInfo = StorageUtil.getItem<AuthInfo>(StorageType.AuthInfo);
  private userSetting = { ...defaults, ...StorageUtil.getItem<UserSetting>(StorageType.UserSetUp) };
  private enterTimeStamp = deviceNow();

  isLogin(): boolean {
    return !!this.authInfo;
  }

  getAuthInfo(): AuthInfo | null {
    return this.authInfo;
  }

  setAuthInfo(record: AuthInfo): void {
    this.authInfo = record;
    StorageUtil.setItem(StorageType.AuthInfo, record);
  }

  /** 0 before sign-in. */
  getUid(): number {
    return this.authInfo?.uid ?? 0;
  }

  /** Neither this nor `setSid` is stored. */
  setUid(uid: number): void {
    this.authInfo = { sid: "", sid_new: "", ...this.authInfo, uid };
  }

  getSid(): string {
    return this.authInfo?.sid ?? "";
  }

  setSid(sid: string): void {
    if (this.authInfo) this.authInfo = { ...this.authInfo, sid };
  }

  getSidNew(): string {
    return this.authInfo?.sid_new ?? "";
  }

  hasMultipleAccount(): boolean {
    return (this.authInfo?.user_list?.length ?? 0) > 1;
  }

  getUserSetting(): UserSetting {
    return this.userSetting;
  }

  setUserSetting(setting?: UserSetting | null): void {
    if (!setting) return;
    this.userSetting = setting;
    StorageUtil.setItem(StorageType.UserSetUp, setting);
  }

  getEnterTimeStamp(): number {
    return this.enterTimeStamp;
  }

  setEnterTimeStamp(): void {
    this.enterTimeStamp = deviceNow();
  }
}
