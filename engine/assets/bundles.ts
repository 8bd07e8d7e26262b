import type { BundleManifest } from "./manifest";
import type { BundleSource } from "./source";
import { host } from "../host";
import { resolveUrl, textOf } from "../portable";
import { Asset, type Address } from "./asset";
import { Bundle } from "./bundle";
import { withRetries, shared } from "./flights";

const BUNDLE_RETRIES = 6;

let sources: Record<string, BundleSource> = {};
const ready = new Map<string, Bundle>();

/** Tells which bundles there are. Called once at start. */
export function installBundles(all: Record<string, BundleSource>): void {
  sources = all;
  ready.clear();
}

export const bundles = {
  /**
   * Loads a bundle by its name. A remote bundle, which cannot have prefabs, is named by the web address of its
   * manifest, and the addresses in it are relative to that.
   */
  async load(name: string, retries = BUNDLE_RETRIES): Promise<Bundle> {
    return ready.get(name) ?? shared(`bundle ${name}`, () => open(name, retries));
  },

  /** Whether there is one of that name, loaded or not. */
  has(name: string): boolean {
    return Object.hasOwn(sources, name);
  },

  /** Null until it is loaded. */
  get(name: string): Bundle | null {
    return ready.get(name) ?? null;
  },
};

async function open(name: string, retries: number): Promise<Bundle> {
  const source = Object.hasOwn(sources, name) ? sources[name] : /^https?:\/\//.test(name) && remote(name);
  if (!source) throw new Error(`There is no bundle "${name}"`);
  try {
    const manifest = await withRetries(retries, () => source.manifest());
    if (source.code) await withRetries(retries, source.code);
    const bundle = new Bundle(manifest.name, manifest, source.prefabs, loadPart);
    ready.set(name, bundle);
    // The assets' addresses use the name in the manifest, so the bundle is registered under that name too.
    if (!Object.hasOwn(sources, bundle.name)) ready.set(bundle.name, bundle);
    return bundle;
  } catch (cause) {
    throw new Error(
      `Bundle "${name}" did not load: ${cause instanceof Error ? cause.message : String(cause)}`,
      {
        cause,
      },
    );
  }
}

function remote(address: string): BundleSource {
  const at = (url: string) => resolveUrl(url, address);
  const allAt = <T extends { url: string }>(items: Record<string, T>) =>
    Object.fromEntries(Object.entries(items).map(([path, item]) => [path, { ...item, url: at(item.url) }]));
  return {
    prefabs: {},
    async manifest() {
      const text = textOf(await host().loadBytes(address));
      const manifest = JSON.parse(text) as BundleManifest;
      const { name, sheets, frames, sounds = {}, files = {} } = manifest;
      return { name, sheets: sheets.map(at), frames, sounds: allAt(sounds), files: allAt(files) };
    },
  };
}

/**
 * An unknown part gives null, and the component that shows it reports that. A known part that fails to load rejects.
 */
async function loadPart(address: Address, wantedBy: readonly Address[]): Promise<Asset | null> {
  const [name = "", path = ""] = address.split("|");
  const bundle = ready.get(name) ?? (Object.hasOwn(sources, name) ? await bundles.load(name) : null);
  return bundle?.has(path) ? bundle.load(path, Asset, undefined, wantedBy) : null;
}
