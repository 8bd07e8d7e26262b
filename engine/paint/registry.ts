import type { Container } from "pixi.js";
import type { Picture } from "./picture";
import type { Component } from "../core/component";
import type { ComponentClass } from "../core/registry";

/**
 * What one component shows. All coordinates are its node's: design units, y up, counted from the node's
 * anchor point (`node.box` is the node's rectangle in them).
 */
export interface View {
  /** Drawn first, in this order, together with all other pictures of the scene. May be another list each time. */
  readonly pictures?: readonly Picture[];
  /** Anything else that PixiJS can show, above the pictures and below the node's children. Always the same object. */
  readonly display?: Container;
  /**
   * Called before the first painting and after each change: `Mark.content` was set on the node, or its size,
   * anchor or colour changed, or `screen.density` did.
   */
  update(): void;
  /** The node is gone for good: frees what was made for it. */
  destroy?(): void;
}

export type ViewFactory<T extends Component> = (component: T) => View;

const factories = new Map<ComponentClass, ViewFactory<Component>>();

/** Says how components of a class, and of classes derived from it, are shown. */
export function paints<T extends Component>(type: ComponentClass<T>, factory: ViewFactory<T>): void {
  factories.set(type, factory as unknown as ViewFactory<Component>);
}

export function viewFor(component: Component): View | null {
  let type: object | null = component.constructor;
  while (type) {
    const factory = factories.get(type as ComponentClass);
    if (factory) return factory(component);
    type = Object.getPrototypeOf(type) as object | null;
  }
  return null;
}

/** Device pixels for one design unit: how finely letters and shapes are worth drawing. */
export const screen = { density: 1 };
