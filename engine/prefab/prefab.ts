import type { ComponentProps } from "./jsx-runtime";
import type { Component } from "../core/component";
import type { Node } from "../core/node";
import type { ConcreteClass } from "../core/registry";
import type { Ref } from "./wire";
import { createNode } from "./create";
import { flatten, type Content, type NodeProps, type NodeSpec } from "./spec";

const nodeProps = new Set<string>([
  ..."name ref x y size anchor scale angle opacity color zIndex active".split(" "),
] satisfies string[]);

/**
 * A tree of nodes to make copies of. Used as a tag it stands in another prefab, with node and component
 * properties of its own.
 */
// oxlint-disable-next-line typescript/no-explicit-any
export interface Prefab<T extends Component = any> {
  (
    props: NodeProps &
      Omit<ComponentProps<T>, "ref"> & {
        /** Where `ref` takes the root node, this takes the component on it. */
        component?: Ref<T>;
        children?: Content;
      },
  ): NodeSpec;
  readonly spec: NodeSpec;
  /** Of the component on its root. */
  readonly type: ConcreteClass<T>;
  /** Addresses of the assets that must be loaded before the first copy is made. */
  readonly assets: readonly string[];
  create(): Node;
}

/** The content's single root node becomes the view, with a component of class `type` on it. */
export function prefab<T extends Component>(
  type: ConcreteClass<T>,
  props: ComponentProps<T>,
  content: Content,
): Prefab<T> {
  const [root, ...others] = flatten(content);
  if (root?.kind !== "node" || others.length)
    throw new Error(`The prefab of ${type.name} needs one root node`);
  const main = { kind: "component", type, props } as const;
  const spec: NodeSpec = { ...root, children: [main, ...root.children] };
  let assets: string[] | null = null;
  const use = (given: Record<string, unknown>): NodeSpec => {
    const ofNode: Record<string, unknown> = {};
    const ofComponent: Record<string, unknown> = {};
    for (const [key, value] of Object.entries(given)) {
      if (value === undefined) continue;
      if (key === "component") ofComponent["ref"] = value;
      else if (key !== "children") (nodeProps.has(key) ? ofNode : ofComponent)[key] = value;
    }
    return {
      ...spec,
      props: { ...spec.props, ...ofNode },
      children: [
        { ...main, props: { ...props, ...ofComponent } },
        ...root.children,
        ...flatten(given["children"] as Content),
      ],
    };
  };
  return Object.assign(use as unknown as Prefab<T>, {
    spec,
    type,
    create: () => createNode(spec),
    get assets() {
      return (assets ??= [...addressesIn(spec)]);
    },
  });
}

/** Every text of the form "Bundle|path" that a component is given. */
function addressesIn(spec: NodeSpec, found = new Set<string>()): Set<string> {
  for (const child of spec.children) {
    if (child.kind === "node") addressesIn(child, found);
    else for (const value of Object.values(child.props)) collect(value, found);
  }
  return found;
}

function collect(value: unknown, found: Set<string>): void {
  if (typeof value === "string") {
    if (/^\w+\|[^|\n]+$/.test(value)) found.add(value);
  } else if (Array.isArray(value) || (value instanceof Object && value.constructor === Object)) {
    for (const one of Object.values(value)) collect(one, found);
  } else if (typeof value === "function" && "spec" in value) {
    addressesIn((value as unknown as Prefab).spec, found);
  }
}
