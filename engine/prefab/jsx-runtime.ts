import type { Asset } from "../assets/asset";
import type { Action, Wire, Ref } from "./wire";
import { Component } from "../core/component";
import type { ConcreteClass } from "../core/registry";
import { flatten, type Content, type NodeProps, type Source } from "./spec";

type Props = Record<string, unknown> & { children?: Content };
type Tag = "node" | ConcreteClass<Component> | ((props: Props) => Content);

/** Turns a tag into prefab data; building blocks are called on the spot. */
export function jsx(tag: Tag, props: Props, key?: unknown, source?: Source): Content {
  if (tag === "node") {
    const { children, ...rest } = props;
    return { kind: "node", props: rest, children: flatten(children), source };
  }
  // The compiler takes `key` out of the attributes, but here it is a field like any other.
  const given = key === undefined ? props : { ...props, key };
  return isComponentClass(tag) ? { kind: "component", type: tag, props: given, source } : tag(given);
}

export const jsxs = jsx;

export function Fragment(props: Props): Content {
  return props.children;
}

function isComponentClass(tag: Tag): tag is ConcreteClass<Component> {
  return typeof tag === "function" && tag.prototype instanceof Component;
}

/** What a field takes from a tag: its value, a wire to it, assets by address, or a method to call. */
type Given<V> =
  | V
  | Wire<NonNullable<V>>
  | (NonNullable<V> extends Asset ? string : never)
  | (NonNullable<V> extends readonly Asset[] ? readonly (NonNullable<V>[number] | string)[] : never)
  // oxlint-disable-next-line typescript/no-explicit-any
  | (NonNullable<V> extends Action ? Wire<(...args: any[]) => unknown> : never);

// oxlint-disable-next-line typescript/no-explicit-any
type IsMethod<V> =
  NonNullable<V> extends { create: unknown } // a prefab can be called, too
    ? false
    : // oxlint-disable-next-line typescript/no-explicit-any
      NonNullable<V> extends (...args: any[]) => unknown
      ? true
      : false;

type FieldsOf<T> = {
  [K in keyof T as K extends keyof Component ? never : IsMethod<T[K]> extends true ? never : K]?: Given<T[K]>;
};

export type ComponentProps<T> = FieldsOf<T> & { enabled?: boolean; ref?: Ref<T> };

// oxlint-disable-next-line typescript/no-namespace
export namespace JSX {
  export type Element = Content;
  export type ElementType = "node" | ConcreteClass<Component> | ((props: never) => Content);
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export interface IntrinsicElements {
    node: NodeProps & { children?: Content };
  }
  export type LibraryManagedAttributes<C, P> = C extends new () => infer T
    ? T extends Component
      ? ComponentProps<T>
      : P
    : P;
}
