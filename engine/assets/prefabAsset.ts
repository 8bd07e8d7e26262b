/*
 * Ties the lifetime of a prefab's parts to this asset: they are retained on construction and given
 * back when it is freed, while `create` leaves the copying to the prefab.
 */
import type { Node } from "../core/node";
import type { Prefab } from "../prefab/prefab";
import { Asset, type Address } from "./asset";

/** A loaded prefab together with everything that its copies show. */
export class PrefabAsset extends Asset {
  constructor(
    address: Address,
    readonly prefab: Prefab,
    private readonly parts: readonly Asset[],
  ) {
    super(address);
    for (const part of parts) part.retain();
  }

  create(): Node {
    return this.prefab.create();
  }

  protected free(): void {
    for (const part of this.parts) part.releasePart();
  }
}
