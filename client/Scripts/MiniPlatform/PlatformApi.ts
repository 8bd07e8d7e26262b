/*
 * Creates the host's adapter once, at the first import, and connects it to the logger, the
 * analytics, the services and customer service.
 */
import { registerCustomerServicePlatform } from "client/Scripts/CustomerService/CustomerService";
import { Log } from "client/FirstScene/scripts/Log";
import { provide } from "client/FirstScene/scripts/services";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { createAdapter } from "./adapter";
import type { PlatformBase } from "./PlatformBase";

/** The one way to the host that the client runs in. */
export const platform = createAdapter();

Log.logger = platform.realtimeLogger;
thinkingDataUtil.origin = platform.origin;

/**
 * Gives `services.platform` its type; `provide` below gives it its value.
 */
declare module "client/FirstScene/scripts/services" {
  interface Services {
    platform: PlatformBase;
  }
}
provide("platform", platform);
registerCustomerServicePlatform((options) => platform.openCustomerService(options));
