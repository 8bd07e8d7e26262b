import { gameEvents } from "engine";

let isHidden = false;

gameEvents.on("hide", () => (isHidden = true));
gameEvents.on("show", () => (isHidden = false));

/** False while the app is in the background. Frames stop there: what passes by would play at the return, all at once. */
export function isInFront(): boolean {
  return !isHidden;
}
