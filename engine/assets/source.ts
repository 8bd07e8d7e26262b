import type { BundleManifest } from "./manifest";

/** How the build hands over a bundle: everything in it loads on demand. */
export interface BundleSource {
  manifest(): Promise<BundleManifest>;
  /** By path inside the bundle without extension, as "Prefab/Mode/Mode". Complete when the manifest has come. */
  prefabs: Record<string, () => Promise<{ default: unknown }>>;
  /** The bundle's own scripts, where it brings any. */
  code?: () => Promise<unknown>;
}
