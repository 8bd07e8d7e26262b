import type { PlatformBase } from "./PlatformBase";
import { Web } from "./web/Web";

/** The preview's. A host's package is built with the file beside this one that has its kind in the name. */
export function createAdapter(): PlatformBase {
  return new Web();
}
