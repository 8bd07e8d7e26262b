import type { PlatformBase } from "./PlatformBase";
import { Web } from "./web/Web";

/**
 * The preview's adapter. A host's package is built with `adapter.mini.ts` or `adapter.android.ts` in place of this
 * file.
 */
export function createAdapter(): PlatformBase {
  return new Web();
}
