/** A fake takes what the real one takes, and answers only as much as the test needs. */
type Fake<Real> = {
  [Key in keyof Real]?: NonNullable<Real[Key]> extends (...args: infer Args) => unknown
    ? (...args: Args) => unknown
    : Partial<Real[Key]>;
};

const takenBack = new WeakMap<object, () => void>();

/**
 * For the test of a single module: lays `fake` over one of the client's singletons, in place of the fake before it.
 * The test may go on changing `fake`. A feature is tested by `play`, without any of this.
 */
export function standIn<Real extends object>(real: Real, fake: Fake<Real>): void {
  takenBack.get(real)?.();
  const before = Object.getOwnPropertyDescriptors(real);
  const keys = Object.keys(fake);
  for (const key of keys) {
    Object.defineProperty(real, key, {
      configurable: true,
      get: () => Reflect.get(fake, key),
      set(value: unknown) {
        Reflect.set(fake, key, value);
      },
    });
  }
  takenBack.set(real, () => {
    for (const key of keys) {
      const own = before[key];
      if (own) Object.defineProperty(real, key, own);
      else Reflect.deleteProperty(real, key);
    }
  });
}
