import { services } from "client/FirstScene/scripts/services";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

type Callback = (connected: boolean) => void;

/** Milliseconds until a changing network has settled. */
const SETTLING_MS = 300;

/**
 * Shows the no-network hint while the device is offline, and calls the callbacks when it is online again. Each change, as
 * from Wi-Fi to the mobile network, renews the connection.
 */
export class Network {
  private static isConnected = true;
  private static type: string | undefined;
  private static networkChangeCallbacks: Callback[] = [];
  private static renewal: ReturnType<typeof setTimeout> | undefined;

  static setup(): void {
    platform.onNetworkStatusChange(({ isConnected, networkType }) => {
      // A host that tells no type reports only changes.
      const isBackOrGone = isConnected !== this.isConnected;
      if (!isBackOrGone && networkType && networkType === this.type) return;
      this.isConnected = isConnected;
      this.type = networkType;
      this.renewSoon();
      if (isBackOrGone) this.networkChange();
    });
  }

  private static renewSoon(): void {
    clearTimeout(this.renewal);
    if (this.isConnected) this.renewal = setTimeout(() => zozSocket.changeNetwork(), SETTLING_MS);
  }

  static setNetworkChangeCallback(callback: Callback): void {
    this.networkChangeCallbacks.push(callback);
  }

  static removeNetworkChangeCallback(callback: Callback): void {
    const index = this.networkChangeCallbacks.indexOf(callback);
    if (index >= 0) this.networkChangeCallbacks.splice(index, 1);
  }

  private static networkChange(): void {
    if (!this.isConnected) {
      services.uiUtil.showNoNetworkHint();
      return;
    }
    services.uiUtil.hideNoNetworkHint();
    for (const callback of [...this.networkChangeCallbacks]) callback(true);
  }
}
