import { Settings } from "./Settings";
import { StorageType } from "./StorageType";
import { StorageUtil } from "./StorageUtil";

/** Which servers the client talks to. Chosen once, by a flag in local storage, before the first request. */
export class Enviroment {
  static dev = false;
  static apiDomainList: string[] = [];
  /** The API server at which the last login succeeded. */
  static apiDomain = "";
  static h5Domain = "";
  static wsDomain2 = "";
  static uploadDomain = Settings.uploadDomain;
  static downloadDomain = Settings.downloadDomain;
  static showAd = true;
  static readonly signSecret = Settings.signSecret;
  static readonly clientVersion = Settings.clientVersion;

  static async setEnv(): Promise<void> {
    this.dev = !!StorageUtil.getItem(StorageType.isDev);
    Object.assign(this, this.dev ? Settings.development : Settings.online);
  }

  /**
   * The API server at that index (the last one beyond the list); without an index, the one of the last login.
   */
  static getApiDomain(index = -1): string {
    const list = this.apiDomainList;
    if (index >= 0) return list[Math.min(index, list.length - 1)] ?? "";
    if (this.apiDomain) return this.apiDomain;
    const stored = StorageUtil.getItem<string>(StorageType.ApiDomain);
    return stored && list.includes(stored) ? stored : (list[0] ?? "");
  }

  static onApiDomainLoginSucc(domain: string): void {
    if (!this.apiDomainList.includes(domain)) return;
    this.apiDomain = domain;
    StorageUtil.setItem(StorageType.ApiDomain, domain);
  }
}
