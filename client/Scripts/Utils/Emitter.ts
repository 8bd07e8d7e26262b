import type { EventArgs, Listener } from "engine";

/** What `Emitter` carries, name → arguments. Each feature adds its own, as `Service/messages` does. */
// oxlint-disable-next-line typescript/no-empty-interface
export interface EmitterEvents {}

type EventName = keyof EmitterEvents;
type Args<Name extends EventName> = EventArgs<EmitterEvents, Name>;
type Callback<Name extends EventName> = (name: Name, ...args: Args<Name>) => unknown;

interface Entry {
  callback: (...args: never) => unknown;
  context: unknown;
  gone: boolean;
}

/** The in-process event registry. Components hear it by `listen`. */
export class Emitter {
  declare static readonly eventTable?: EmitterEvents;
  private static readonly listeners = new Map<EventName, Entry[]>();

  /** The callback gets the event's name first, then what was fired with it. */
  static register<Name extends EventName>(name: Name, callback: Callback<Name>, context?: unknown): void {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), { callback, context, gone: false }]);
  }

  static remove<Name extends EventName>(name: Name, callback: Callback<Name>, context?: unknown): void {
    const list = this.listeners.get(name) ?? [];
    const leaving = list.find((one) => one.callback === callback && one.context === context);
    if (!leaving) return;
    leaving.gone = true;
    const staying = list.filter((one) => one !== leaving);
    if (staying.length) this.listeners.set(name, staying);
    else this.listeners.delete(name);
  }

  /** The handler gets only what was fired. Answers the function that ends the subscription. */
  static subscribe<Name extends EventName>(name: Name, handler: Listener<EmitterEvents, Name>): () => void {
    const callback: Callback<Name> = (_, ...args) => handler(...args);
    this.register(name, callback);
    return () => this.remove(name, callback);
  }

  static fire<Name extends EventName>(name: Name, ...args: Args<Name>): void {
    for (const listener of this.listeners.get(name) ?? []) {
      if (!listener.gone) Reflect.apply(listener.callback, listener.context, [name, ...args]);
    }
  }
}
