import { report } from "engine";
import { ApiError } from "client/Scripts/Service/ApiError";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { reasonOf } from "./SocketError";

/** For what `zozSocket` rejects with: a refused request changes nothing, and the player reads why. */
export function showRefusal(refusal: unknown, fallback = ""): void {
  uiManager.toast(reasonOf(refusal) || fallback);
}

/** For a refusal that the player need not read: the button stays, or the same is asked again. */
export function logRefusal(refusal: unknown): void {
  if (refusal instanceof ApiError) console.warn("Not granted:", refusal);
  else report(refusal, "request");
}
