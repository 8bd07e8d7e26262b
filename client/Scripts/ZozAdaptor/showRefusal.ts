import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { SocketAnswer } from "./DataSerializer";

/** For what `zozSocket` rejects with: a refused request changes nothing, and the player reads why. */
export function showRefusal(refusal: unknown, fallback = ""): void {
  uiManager.toast((refusal as SocketAnswer).desc || fallback);
}
