// oxlint-disable-next-line typescript/no-explicit-any
type Callback = (name: string, ...args: any[]) => unknown;

class Listener {
  gone = false;

  constructor(
    readonly callback: Callback,
    readonly context: unknown,
  ) {}

  notify(...args: unknown[]): void {
    Reflect.apply(this.callback, this.context, args);
  }

  compar(context: unknown): boolean {
    return this.context === context;
  }
}

/** The in-process event registry. Listeners get the event's name first, then what was fired with it. */
export class Emitter {
  private static readonly listeners = new Map<string, Listener[]>();

  static register(name: string, callback: Callback, context?: unknown): void {
    const list = this.listeners.get(name);
    this.listeners.set(name, [...(list ?? []), new Listener(callback, context)]);
  }

  static remove(name: string, callback: Callback, context?: unknown): void {
    const list = this.listeners.get(name);
    const leaving = list?.find((one) => one.callback === callback && one.compar(context));
    if (!list || !leaving) return;
    leaving.gone = true;
    if (list.length === 1) this.listeners.delete(name);
    else
      this.listeners.set(
        name,
        list.filter((one) => one !== leaving),
      );
  }

  static fire(name: string, ...args: unknown[]): void {
    for (const listener of this.listeners.get(name) ?? []) {
      if (!listener.gone) listener.notify(name, ...args);
    }
  }
}
