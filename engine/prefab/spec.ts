/*
 * Describes a tree of nodes and components as plain data, from which real nodes can be made later.
 * Both kinds stand side by side in one `children` list and are told apart by `kind`; `flatten`
 * makes such a list from whatever was nested between tags.
 */
import type { Component } from "../core/component";
import type { Node } from "../core/node";
import type { ConcreteClass } from "../core/registry";
import type { Ref } from "./wire";

/** Where a tag stands in its file, for messages about it. */
export interface Source {
  fileName: string;
  lineNumber: number;
}

export interface NodeProps {
  name?: string;
  ref?: Ref<Node>;
  x?: number;
  y?: number;
  size?: readonly [width: number, height: number];
  anchor?: readonly [x: number, y: number];
  scale?: number | readonly [x: number, y: number];
  angle?: number;
  opacity?: number;
  color?: number;
  zIndex?: number;
  active?: boolean;
}

export interface NodeSpec {
  kind: "node";
  props: NodeProps;
  children: Spec[];
  source?: Source | undefined;
}

export interface ComponentSpec {
  kind: "component";
  type: ConcreteClass<Component>;
  props: Record<string, unknown>;
  source?: Source | undefined;
}

export type Spec = NodeSpec | ComponentSpec;
/** What may stand between tags. */
export type Content = Spec | Content[] | null | undefined | false;

/**
 * Order is kept at any depth and empty values vanish: [a, [null, [b]], false] gives [a, b].
 */
export function flatten(content: Content): Spec[] {
  if (!content) return [];
  return Array.isArray(content) ? content.flatMap(flatten) : [content];
}
