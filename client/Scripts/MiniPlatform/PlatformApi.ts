import { registerCustomerServicePlatform } from "client/Scripts/CustomerService/CustomerService";
import { Log } from "client/FirstScene/scripts/Log";
import { provide } from "client/FirstScene/scripts/services";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { PlatformBase } from "./PlatformBase";
import { Web } from "./web/Web";

interface Host {
  isHere(): boolean;
  Adapter: new () => PlatformBase;
}

/**
 * The first host that is here wins, so the order matters: ByteDance, QQ, WeChat, OPPO, Android. QQ stands before
 * WeChat because it runs on the same runtime. The browser is what remains.
 */
const hosts: Host[] = [{ isHere: () => true, Adapter: Web }];

/** The one way to the host that the client runs in. */
export const platform = new (hosts.find((host) => host.isHere())!.Adapter)();

Log.logger = platform.realtimeLogger;
thinkingDataUtil.origin = platform.origin;

declare module "client/FirstScene/scripts/services" {
  interface Services {
    platform: PlatformBase;
  }
}
provide("platform", platform);
registerCustomerServicePlatform((options) => platform.openCustomerService(options));
