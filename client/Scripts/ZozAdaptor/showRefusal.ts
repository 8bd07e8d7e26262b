import { services } from "client/FirstScene/scripts/services";
import type { SocketAnswer } from "./DataSerializer";

/** For what `zozSocket` rejects with: a refused request changes nothing, and the player reads why. */
export function showRefusal(refusal: unknown): void {
  services.uiManager.toast((refusal as SocketAnswer).desc);
}
