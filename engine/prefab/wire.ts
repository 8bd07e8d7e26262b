import type { Component } from "../core/component";
import type { ComponentClass } from "../core/registry";
import { guarded } from "../core/report";

/** A field for the one, or a list that it joins. */
export type Ref<X> = Wire<X | X[]>;

/**
 * A named place in a component: a field to fill, or a method to call. Names instead of closures, because live
 * nodes get copied and the copy's names must lead into the copy.
 */
export class Wire<out V> {
  declare readonly value: V;

  constructor(
    readonly owner: ComponentClass,
    readonly key: string,
  ) {}
}

export type Wires<T> = { readonly [K in keyof T]-?: Wire<NonNullable<T[K]>> };

/** The fields and methods of a component class as typed names: `const $ = wire(HomePage)`. */
export function wire<T extends Component>(owner: ComponentClass<T>): Wires<T> {
  return new Proxy({} as Wires<T>, { get: (_, key) => new Wire(owner, String(key)) });
}

/** A method to call on a component, with a text that says which of its callers it was. */
export class Action {
  constructor(
    readonly target: Component,
    readonly method: string,
    readonly data = "",
  ) {}

  /** The method is looked up now: it may have been wrapped or replaced since. What goes wrong in it is logged. */
  run(...args: unknown[]): unknown {
    const { target } = this;
    const method = (target as unknown as Record<string, unknown>)[this.method];
    if (!target.valid || typeof method !== "function") return undefined;
    return guarded(
      () => `${target.className}.${this.method} of ${target.node.path}`,
      () => method.apply(target, this.data ? [...args, this.data] : args) as unknown,
    );
  }
}
