import { nameOf } from "./registry";
import { guarded } from "./report";

/** A table of events is an interface: name → the tuple of its arguments. */
export type EventName<Table> = keyof Table & string;
export type EventArgs<Table, Name extends keyof Table> = Extract<Table[Name], unknown[]>;
export type Listener<Table, Name extends keyof Table> = (...args: EventArgs<Table, Name>) => unknown;

/** What a component can `listen` to. */
export interface EventSource<Table> {
  /** For the compiler only: it never has a value. */
  readonly eventTable?: Table;
  /** Answers the function that ends the subscription. */
  subscribe<Name extends EventName<Table>>(
    name: Name,
    handler: Listener<Table, Name>,
    target?: object,
  ): () => void;
}

type Handler = (...args: never) => unknown;

interface Entry {
  handler: Handler;
  target: object | undefined;
  once: boolean;
  gone: boolean;
}

/**
 * Calls its listeners synchronously, in the order in which they came. The same name, handler and target
 * count once; a listener that leaves while an event is under way is not called any more.
 */
export class Events<Table> implements EventSource<Table> {
  declare readonly eventTable?: Table;
  private readonly lists = new Map<string, Entry[]>();

  on<Name extends EventName<Table>>(name: Name, handler: Listener<Table, Name>, target?: object): void {
    this.join(name, handler, target, false);
  }

  once<Name extends EventName<Table>>(name: Name, handler: Listener<Table, Name>, target?: object): void {
    this.join(name, handler, target, true);
  }

  subscribe<Name extends EventName<Table>>(
    name: Name,
    handler: Listener<Table, Name>,
    target?: object,
  ): () => void {
    this.on(name, handler, target);
    return () => this.off(name, handler, target);
  }

  /** Without a handler, every listener of that name leaves. */
  off<Name extends EventName<Table>>(name: Name, handler?: Listener<Table, Name>, target?: object): void {
    this.leave(name, (listener) => !handler || (listener.handler === handler && listener.target === target));
  }

  targetOff(target: object): void {
    for (const name of [...this.lists.keys()]) this.leave(name, (listener) => listener.target === target);
  }

  clear(): void {
    for (const name of [...this.lists.keys()]) this.leave(name, () => true);
  }

  has(name: EventName<Table>): boolean {
    return this.lists.has(name);
  }

  emit<Name extends EventName<Table>>(name: Name, ...args: EventArgs<Table, Name>): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (const listener of [...list]) {
      if (listener.gone) continue;
      if (listener.once) this.leave(name, (other) => other === listener);
      guarded(
        () => `event ${name}${listener.target ? ` of ${nameOf(listener.target.constructor)}` : ""}`,
        () => Reflect.apply(listener.handler, listener.target, args),
      );
    }
  }

  private join(name: string, handler: Handler, target: object | undefined, once: boolean): void {
    const list = this.lists.get(name);
    if (!list) this.lists.set(name, [{ handler, target, once, gone: false }]);
    else if (!list.some((other) => other.handler === handler && other.target === target)) {
      list.push({ handler, target, once, gone: false });
    }
  }

  private leave(name: string, leaves: (listener: Entry) => boolean): void {
    const list = this.lists.get(name);
    if (!list) return;
    const staying = list.filter((listener) => !(leaves(listener) && (listener.gone = true)));
    if (staying.length) this.lists.set(name, staying);
    else this.lists.delete(name);
  }
}
