import type { Component, ComponentClass, Node } from "engine";
import { PoolMgr } from "client/Scripts/Utils/PoolMgr";

type Components<Table> = { [Name in keyof Table]: Component };

interface LayerRegistry<Layers extends Components<Layers>> {
  /** Takes the first component of each class below the view. */
  init(view: Node, classes: { [Name in keyof Layers]: ComponentClass<Layers[Name]> }): void;
  clear(): void;
}

/**
 * A game's layers by their roles, for handlers and centers. The view names their classes, so that a layer can
 * reach the others without importing them.
 */
export function layerRegistry<Layers extends Components<Layers>>(): Layers & LayerRegistry<Layers> {
  let roles: string[] = [];
  const registry: LayerRegistry<Layers> & Record<string, unknown> = {
    init(view, classes) {
      roles = Object.keys(classes);
      for (const [role, type] of Object.entries<ComponentClass>(classes)) registry[role] = view.first(type);
    },
    clear() {
      for (const role of roles) delete registry[role];
    },
  };
  return registry as Layers & LayerRegistry<Layers>;
}

/** Typed access to the pools that a view makes of its `pooled` prefabs: the key, and the component on the root. */
export function nodePools<Pooled extends Components<Pooled>>() {
  return {
    take<Key extends keyof Pooled & string>(key: Key, parent: Node): Pooled[Key] {
      const node = PoolMgr.ins.getNode(key);
      if (!node) throw new Error(`No view has a pool of ${key}`);
      parent.append(node);
      return node.components[0] as Pooled[Key];
    },

    recycle<Key extends keyof Pooled & string>(
      key: Key,
      ...pieces: (Pooled[Key] | null | undefined)[]
    ): void {
      PoolMgr.ins.recycleNode(
        key,
        pieces.map((piece) => piece?.node),
      );
    },
  };
}
