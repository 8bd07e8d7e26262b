/** Lists the files of one version. It lies among them, in the package and on the update server. */
export interface Manifest {
  version: string;
  /** By path from the page's folder. */
  assets: Record<string, { md5: string }>;
}

export const MANIFEST = "manifest.json";

/** Both become parts of paths on the device, so neither may lead out of a folder. */
export const VERSION = /^\d+(\.\d+)*$/;
const PLAIN_PATH = /^(\w[\w.@-]*\/)*\w[\w.@-]*$/;

/** Throws for a text that is no manifest, or that has an unsafe version or path. */
export function parseManifest(text: string): Manifest {
  const { version, assets } = JSON.parse(text) as Manifest;
  if (typeof version !== "string" || !VERSION.test(version)) throw new Error(`"${version}" is no version`);
  for (const [path, { md5 }] of Object.entries(assets)) {
    if (!PLAIN_PATH.test(path) || typeof md5 !== "string")
      throw new Error(`"${path}" is no file of the game`);
  }
  return { version, assets };
}

/** Below 0 when `b` is newer. Of two that are equal as far as `a` goes, a longer `b` is the newer one. */
export function versionCompare(a: string, b: string): number {
  console.log("热更新版本对比：", a, b);
  const [ours, theirs] = [partsOf(a), partsOf(b)];
  const difference = ours.map((part, index) => part - (theirs[index] ?? 0)).find(Boolean);
  return difference ?? (theirs.length > ours.length ? -1 : 0);
}

function partsOf(version: string): number[] {
  return version.split(".").map((part) => Number.parseInt(part) || 0);
}
