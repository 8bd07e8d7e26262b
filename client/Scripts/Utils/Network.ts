import { services } from "client/FirstScene/scripts/services";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

type Callback = (connected: boolean) => void;

/** Shows the no-network hint while the device is offline, and calls the callbacks when it is online again. */
export class Network {
  private static hasNetwork = true;
  private static networkChangeCallbacks: Callback[] = [];

  static setup(): void {
    platform.onNetworkStatusChange(({ isConnected }) => {
      if (isConnected === this.hasNetwork) return;
      this.hasNetwork = isConnected;
      this.networkChange();
    });
  }

  static setNetworkChangeCallback(callback: Callback): void {
    this.networkChangeCallbacks.push(callback);
  }

  static removeNetworkChangeCallback(callback: Callback): void {
    const index = this.networkChangeCallbacks.indexOf(callback);
    if (index >= 0) this.networkChangeCallbacks.splice(index, 1);
  }

  private static networkChange(): void {
    if (!this.hasNetwork) {
      services.uiUtil.showNoNetworkHint();
      return;
    }
    services.uiUtil.hideNoNetworkHint();
    for (const callback of [...this.networkChangeCallbacks]) callback(true);
  }
}
