import type { Node } from "../core/node";

/** "Bundle|path/in/the/bundle", without extension; or a web address. */
export type Address = string;

/** Everything in memory, by address. */
export const loaded = new Map<Address, Asset>();

/**
 * Loaded data. An asset that nobody retains stays in memory; one that was retained is freed with its last release.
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

  /** Releases one use but leaves `kept` set. For prefabs and copies that retained it as one of their parts. */
  releasePart(): void {
    if (this.uses > 0 && --this.uses === 0 && !this.kept) this.destroy();
  }

  get useCount(): number {
    return this.uses;
  }

  /** Frees the asset even if it is still in use. */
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

/** Retains the asset until the node is destroyed. If the node is destroyed already, nothing is retained. */
export function hold<T extends Asset>(node: Node, asset: T): T {
  if (!node.valid) return asset;
  asset.retain();
  node.whenGone(() => asset.release());
  return asset;
}
