import { deviceNow, stage, type Component } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";

type Method<This, Args extends unknown[], Result> = (this: This, ...args: Args) => Result;

/**
 * One call at a time for the method of the class, over all instances; a refused call resolves to nothing.
 * After `ms` a call that is still pending blocks no longer.
 */
export function noRepeat(ms = 0) {
  return <This, Args extends unknown[], Result>(method: Method<This, Args, Result>, _context?: unknown) => {
    let isRunning = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    return async function (this: This, ...args: Args): Promise<Awaited<Result> | undefined> {
      if (isRunning) {
        console.log("noRepeat:isRunning", ...args);
        return undefined;
      }
      isRunning = true;
      if (ms > 0) timer = setTimeout(() => (isRunning = false), ms);
      try {
        return await method.apply(this, args);
      } finally {
        clearTimeout(timer);
        isRunning = false;
      }
    } as unknown as Method<This, Args, Result>;
  };
}

/** Refuses calls that come less than `ms` after the last accepted one, over all instances. */
export function clickInterval(ms: number, callback?: () => void) {
  return <This, Args extends unknown[], Result>(method: Method<This, Args, Result>, _context?: unknown) => {
    let accepted = 0;
    return async function (this: This, ...args: Args): Promise<Awaited<Result> | undefined> {
      if (deviceNow() - accepted < ms) {
        callback?.();
        return undefined;
      }
      accepted = deviceNow();
      return await method.apply(this, args);
    } as unknown as Method<This, Args, Result>;
  };
}

/** Tries an asynchronous method again at once when it fails. */
export function retry(times = 3) {
  return <This, Args extends unknown[], Result>(
    method: Method<This, Args, Promise<Result>>,
    context: ClassMethodDecoratorContext<This, Method<This, Args, Promise<Result>>>,
  ) =>
    async function (this: This, ...args: Args): Promise<Result> {
      for (let attempts = 1; attempts <= times; attempts++) {
        try {
          return await method.apply(this, args);
        } catch (error) {
          const call = String(context.name);
          aliLogger.log(LogScope.ERROR, { call, msg: "错误重试", data: { error, attempts } });
          if (attempts === times) throw error;
        }
      }
      return undefined as Result;
    };
}

/** Spreads calls over frames: at most `n` run after each. */
export function throttleByFrame(n = 1) {
  return <This, Args extends unknown[], Result>(method: Method<This, Args, Result>, _context?: unknown) => {
    const pending: (() => Promise<void>)[] = [];
    let scheduled = false;
    const drain = async () => {
      for (let run = 0; run < n && pending.length; run++) await pending.shift()!();
      scheduled = pending.length > 0;
      if (scheduled) stage.nextFrameEnd().then(drain);
    };
    return function (this: This, ...args: Args): Promise<Awaited<Result>> {
      return new Promise((resolve, reject) => {
        pending.push(async () => {
          try {
            resolve(await method.apply(this, args));
          } catch (error) {
            reject(error);
          }
        });
        if (scheduled) return;
        scheduled = true;
        stage.nextFrameEnd().then(drain);
      });
    } as unknown as Method<This, Args, Result>;
  };
}

/** Only the last call of a burst runs, `ms` after it. */
export function debounce(ms: number) {
  return <This, Args extends unknown[], Result>(method: Method<This, Args, Result>, _context?: unknown) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    return function (this: This, ...args: Args): void {
      clearTimeout(timer);
      timer = setTimeout(() => method.apply(this, args), ms);
    } as Method<This, Args, Result>;
  };
}

/** Only the first call on an instance runs. */
export function runOnce() {
  return <This extends object, Args extends unknown[], Result>(
    method: Method<This, Args, Result>,
    context: ClassMethodDecoratorContext<This, Method<This, Args, Result>>,
  ) => {
    const flag = `$${String(context.name)}_executed`;
    return function (this: This, ...args: Args): Result | undefined {
      if (Reflect.get(this, flag)) return undefined;
      Reflect.set(this, flag, true);
      return method.apply(this, args);
    } as Method<This, Args, Result>;
  };
}

/** Calls made before the component's `onLoad` wait until it has run. */
export function afterOnLoad() {
  return <This extends Component, Args extends unknown[], Result>(
    method: Method<This, Args, Result>,
    context: ClassMethodDecoratorContext<This, Method<This, Args, Result>>,
  ) => {
    const ready = new WeakSet<Component>();
    const deferred = new WeakMap<Component, (() => void)[]>();
    context.addInitializer(function () {
      const component = this;
      // The subclass's own onLoad is looked up when it runs, so that later wrappers are not lost.
      const own = component.onLoad?.bind(component);
      component.onLoad = () => {
        const result = own?.();
        ready.add(component);
        for (const call of deferred.get(component) ?? []) call();
        deferred.delete(component);
        return result;
      };
    });
    return function (this: This, ...args: Args): Result | undefined {
      if (ready.has(this)) return method.apply(this, args);
      deferred.set(this, [...(deferred.get(this) ?? []), () => method.apply(this, args)]);
      return undefined;
    } as Method<This, Args, Result>;
  };
}

/** More than one finger counts while a component of this class is enabled. */
export function enableMultiTouch() {
  return <C extends abstract new (...args: never[]) => Component>(
    type: C,
    _context?: ClassDecoratorContext<C>,
  ): void => {
    const { onEnable, onDisable } = type.prototype as Component;
    const switchTo = (on: boolean) => {
      stage.multiTouch = on;
      console.log("多点触控", on);
    };
    type.prototype.onEnable = function (this: Component) {
      stage.multiTouch = true;
      const result = onEnable?.call(this);
      switchTo(true);
      return result;
    };
    type.prototype.onDisable = function (this: Component) {
      onDisable?.call(this);
      switchTo(false);
    };
  };
}
