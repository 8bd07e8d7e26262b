import type { Component } from "./component";

// oxlint-disable-next-line typescript/no-explicit-any
export type ComponentClass<T extends Component = Component> = abstract new (...args: any[]) => T;
export type ConcreteClass<T extends Component = Component> = new () => T;

export interface ComponentOptions {
  /** Lower loads earlier within one activation. */
  order?: number;
  /** Added to the node together with this one where missing. */
  requires?: ConcreteClass[];
}

const byName = new Map<string, ComponentClass>();
const names = new WeakMap<object, string>();
const options = new WeakMap<object, ComponentOptions>();

/** Gives a component class the name it is found by, which survives minification. */
export function component(name: string, settings: ComponentOptions = {}) {
  return <C extends ComponentClass>(type: C, _context?: ClassDecoratorContext<C>): void => {
    if (byName.has(name)) throw new Error(`Two components are called ${name}`);
    byName.set(name, type);
    names.set(type, name);
    options.set(type, settings);
  };
}

export function classNamed(name: string): ComponentClass | undefined {
  return byName.get(name);
}

export function nameOf(type: object): string {
  return names.get(type) ?? (type as { name: string }).name;
}

/** Options are inherited: the nearest class that was given any decides. */
export function optionsOf(type: object): ComponentOptions {
  for (let at: object | null = type; at; at = Object.getPrototypeOf(at) as object | null) {
    const found = options.get(at);
    if (found) return found;
  }
  return {};
}
