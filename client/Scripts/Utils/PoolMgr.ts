import {
  NodePool,
  type Component,
  type ComponentClass,
  type Node,
  type Prefab,
  type PrefabAsset,
  type Reusable,
} from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { Singleton } from "./Singleton";

type Source = Pick<Prefab | PrefabAsset, "create">;
type PoolHandler = ComponentClass<Component & Reusable>;

interface PoolOptions {
  key: string;
  prefab?: Source | null;
  /** Where the prefab is loaded from when none is given. */
  bundleName?: string;
  path?: string;
  /** The component that is told when its node is put away and taken out again. */
  poolHandlerComp?: PoolHandler;
  /** The loaded prefab stays in memory as long as this node. */
  bindObject?: Node | null;
}

/** Nodes that come and go in great numbers, by key. */
export class PoolMgr extends Singleton<PoolMgr>() {
  private readonly pools = new Map<
    string,
    { nodes: NodePool; prefab: Source; handler?: PoolHandler | undefined }
  >();

  /** Does nothing for a key that has a pool. */
  async createNodePool(options: PoolOptions): Promise<void> {
    const { key, bundleName = "", path = "", poolHandlerComp, bindObject } = options;
    if (this.hasNodePool(key)) return;
    const prefab = options.prefab ?? (await AssetsHandler.loadPrefab(bundleName, path, bindObject));
    if (prefab && !this.hasNodePool(key)) this.newNodePool(key, prefab, poolHandlerComp);
  }

  newNodePool(key: string, prefab: Source, handler?: PoolHandler): void {
    this.clearNodePool(key);
    this.pools.set(key, { nodes: new NodePool(handler), prefab, handler });
  }

  getNode(key: string): Node | null {
    const pool = this.pools.get(key);
    if (!pool) {
      console.log("对应节点对象池不存在", key);
      return null;
    }
    const pooled = pool.nodes.get();
    if (pooled) return pooled;
    const node = pool.prefab.create();
    if (pool.handler) node.get(pool.handler)?.reuse?.();
    return node;
  }

  recycleNode(
    key: string,
    nodeOrNodes: Node | null | undefined | readonly (Node | null | undefined)[],
  ): void {
    const pool = this.pools.get(key);
    for (const node of [nodeOrNodes].flat().toReversed()) {
      if (!node?.valid) continue;
      if (pool) pool.nodes.put(node);
      else node.destroy();
    }
  }

  clearNodePool(key: string): void {
    this.pools.get(key)?.nodes.clear();
    this.pools.delete(key);
  }

  hasNodePool(key: string): boolean {
    return this.pools.has(key);
  }
}
