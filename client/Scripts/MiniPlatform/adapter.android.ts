/*
 * Makes the Android adapter without asking which host is there.
 */
import { Android } from "./android/Android";
import type { PlatformBase } from "./PlatformBase";

export function createAdapter(): PlatformBase {
  return new Android();
}
