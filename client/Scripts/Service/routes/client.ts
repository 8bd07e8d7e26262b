import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { services } from "client/FirstScene/scripts/services";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";

/** Some routes name the player and the client among their own fields. */
export function client() {
  return {
    uid: services.account.getUid(),
    platform: services.platform.platform_name,
    app_version: Enviroment.clientVersion,
  };
}

/** The server's number for a host that pays by videos; the others have none. */
export function adPlatformCode(): number | undefined {
  const { isAdPlatform, isQQ, isOPPO } = services.platform;
  if (isAdPlatform) return isQQ ? 3 : isOPPO ? 9 : 10;
  return undefined;
}

/** On hosts with ads, where a video doubles the check-in, the request names the host. */
export function adFields() {
  const platform = adPlatformCode();
  return platform ? { platform, is_video: true } : {};
}

/** The server answers a config section anew only when its version is not the stored one. */
export function versioned(key: string) {
  return { ...client(), md5_version: StorageUtil.getItem<string>(key) };
}
