import { nameOf } from "./registry";
import { guarded } from "./report";

// oxlint-disable-next-line typescript/no-explicit-any
export type Handler = (...args: any[]) => unknown;

interface Listener {
  handler: Handler;
  target: object | undefined;
  once: boolean;
  gone: boolean;
}

/**
 * Calls its listeners synchronously, in the order in which they came. The same name, handler and target
 * count once; a listener that leaves while an event is under way is not called any more.
 */
export class Events {
  private readonly lists = new Map<string, Listener[]>();

  on(name: string, handler: Handler, target?: object): void {
    this.join(name, handler, target, false);
  }

  once(name: string, handler: Handler, target?: object): void {
    this.join(name, handler, target, true);
  }

  /** Without a handler, every listener of that name leaves. */
  off(name: string, handler?: Handler, target?: object): void {
    this.leave(name, (listener) => !handler || (listener.handler === handler && listener.target === target));
  }

  targetOff(target: object): void {
    for (const name of [...this.lists.keys()]) this.leave(name, (listener) => listener.target === target);
  }

  clear(): void {
    for (const name of [...this.lists.keys()]) this.leave(name, () => true);
  }

  has(name: string): boolean {
    return this.lists.has(name);
  }

  emit(name: string, ...args: unknown[]): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (const listener of [...list]) {
      if (listener.gone) continue;
      if (listener.once) this.leave(name, (other) => other === listener);
      guarded(
        () => `event ${name}${listener.target ? ` of ${nameOf(listener.target.constructor)}` : ""}`,
        () => listener.handler.apply(listener.target, args),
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

  private leave(name: string, leaves: (listener: Listener) => boolean): void {
    const list = this.lists.get(name);
    if (!list) return;
    const staying = list.filter((listener) => !(leaves(listener) && (listener.gone = true)));
    if (staying.length) this.lists.set(name, staying);
    else this.lists.delete(name);
  }
}
