import type { SkeletonUrls } from "./manifest";
import { loaded, type Asset, type AssetClass } from "./asset";
import type { SkeletonFiles } from "./files";
import { shared } from "./flights";
import { fileKind, kindOf, makeSkeleton } from "./makers";

/**
 * A file from anywhere. What it becomes follows its ending, unless a type is asked for. It stays in memory,
 * for the next one who asks, until its last release or until it is destroyed.
 */
export function loadRemote(url: string): Promise<Asset>;
export function loadRemote<T extends Asset>(url: string, type: AssetClass<T>): Promise<T>;
export async function loadRemote(url: string, type?: AssetClass): Promise<Asset> {
  const name = kindOf(url, type);
  const kind = fileKind(name);
  const present = loaded.get(url);
  if (present instanceof kind.type) return present;
  return shared(`${name} ${url}`, async () => {
    const asset = await kind.make(url, url);
    loaded.set(url, asset);
    return asset;
  });
}

/** The skeleton is not cached: the caller owns it and must release it. */
export function loadRemoteSkeleton(urls: SkeletonUrls): Promise<SkeletonFiles> {
  return makeSkeleton(urls.json, urls);
}
