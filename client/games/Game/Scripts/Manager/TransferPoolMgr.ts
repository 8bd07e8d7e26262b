import type { Node } from "engine";
import { PoolMgr } from "client/Scripts/Utils/PoolMgr";
import { Singleton } from "client/Scripts/Utils/Singleton";
import type { Template } from "../seams";

const keyOf = (propId: number) => (propId ? `skinTransfer_${propId}` : "normalTransfer");

/** The nodes of the transfer effect at a seat: a pool for each skin. Prop id 0 is the default effect. */
export class TransferPoolMgr extends Singleton<TransferPoolMgr>() {
  private readonly keys = new Set<string>();

  getTransNode(propId: number, prefab: Template): Node {
    const key = keyOf(propId);
    if (!this.keys.has(key)) PoolMgr.ins.newNodePool(key, prefab);
    this.keys.add(key);
    return PoolMgr.ins.getNode(key)!;
  }

  recycleTransNode(propId: number, node: Node): void {
    PoolMgr.ins.recycleNode(keyOf(propId), node);
  }

  clear(): void {
    for (const key of this.keys) PoolMgr.ins.clearNodePool(key);
    this.keys.clear();
  }
}
