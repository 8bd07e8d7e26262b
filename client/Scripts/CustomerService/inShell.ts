import { jsBridge } from "client/FirstScene/scripts/JsBridge";
import { nativeBridge } from "client/FirstScene/scripts/NativeBridge";
import { registerCustomerServiceShell } from "./CustomerService";

/** Joins customer service to the native app's bridge, from the first scene on. */
export function offerCustomerService(): void {
  const { openCustomerService, uploadFile, getAppInfo } = jsBridge;
  registerCustomerServiceShell({
    isAndroid: true,
    openCustomerService,
    uploadFile,
    getAppInfo,
    on: (methodName, handler) => nativeBridge.on(methodName, handler),
    response: (answer) => nativeBridge.response(answer),
  });
}
