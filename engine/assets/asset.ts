import type { Node } from "../core/node";

/** "Bundle|path/in/the/bundle", without extension; or a web address. */
export type Address = string;

/** Everything in memory, by address. */
export const loaded = new Map<Address, Asset>();

/**
 * Loaded data. Nobody needs to count uses of what may stay in memory; but whatever was retained is freed with
 * its last release.
 */
export abstract class Asset {
  valid = true;
  /** Loaded by name and not yet released: stays when a prefab that also shows it goes. */
  kept = false;
  private uses = 0;

  constructor(readonly address: Address) {}

  retain(): this {
    this.uses++;
    return this;
  }

  release(): void {
    this.kept = false;
    this.releasePart();
  }

  /** For what retained it as a part of itself. */
  releasePart(): void {
    if (this.uses > 0 && --this.uses === 0 && !this.kept) this.destroy();
  }

  get useCount(): number {
    return this.uses;
  }

  /** Frees it whoever still uses it. */
  destroy(): void {
    if (!this.valid) return;
    this.valid = false;
    if (loaded.get(this.address) === this) loaded.delete(this.address);
    this.free();
  }

  protected abstract free(): void;
}

// oxlint-disable-next-line typescript/no-explicit-any
export type AssetClass<T extends Asset = Asset> = abstract new (...args: any[]) => T;

/** Keeps the asset as long as the node lives. An asset that comes too late for its node is left alone. */
export function hold<T extends Asset>(node: Node, asset: T): T {
  if (!node.valid) return asset;
  asset.retain();
  node.whenGone(() => asset.release());
  return asset;
}
