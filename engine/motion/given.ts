import type { Address, Asset, AssetClass } from "../assets/asset";
import { loaded } from "../assets/asset";
import { reportOnce } from "../core/report";

/** What a component is given to draw: the asset itself, or the address of one that should be in memory. */
export function givenAsset<T extends Asset>(type: AssetClass<T>, value: T | Address | null): T | null {
  const asset = typeof value === "string" ? loaded.get(value) : value;
  if (asset instanceof type) return asset;
  if (value !== null)
    reportOnce(new Error(`${String(value)} is not in memory, or of another type`), type.name);
  return null;
}
