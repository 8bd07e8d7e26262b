/**
 * The base of a manager class, with a slot of its own: `class PoolMgr extends Singleton<PoolMgr>() {}` is
 * reached through `PoolMgr.ins`. Assigning null empties the slot.
 */
export function Singleton<T extends object>() {
  let instance: T | null = null;

  return class {
    static get ins(): T {
      if (!instance) {
        instance = new this() as unknown as T;
        this.init();
      }
      return instance;
    }

    static set ins(value: T | null) {
      instance = value || null;
    }

    /** Called once after each creation. */
    static init(): void {}
  };
}
