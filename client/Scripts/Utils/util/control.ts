import { elapsedMs, type Component } from "engine";

const locked = new Set<string>();

/** Runs `fn` at once and drops further calls under the same key for `ms`. */
export function preventMoreTap(fn: () => void, key: string, ms = 2000): void {
  if (locked.has(key)) return;
  locked.add(key);
  setTimeout(() => locked.delete(key), ms);
  fn();
}

/** A function whose `n`-th call calls `done`. */
export function mollocCountFunc(n: number, done: () => void): () => void {
  let left = n;
  return () => {
    if (--left === 0) done();
  };
}

/** Runs an iterator to its end in slices of `budgetMs`, so that no frame waits much longer than that. */
export function executePreFrame(iterator: Iterator<unknown>, budgetMs = 4): Promise<null> {
  return new Promise((resolve, reject) => {
    const slice = () => {
      const from = elapsedMs();
      try {
        while (!iterator.next().done) {
          if (elapsedMs() - from <= budgetMs) continue;
          setTimeout(slice, 0);
          return;
        }
        resolve(null);
      } catch (error) {
        reject(error);
      }
    };
    slice();
  });
}

/** Calls on a destroyed component give null without running. */
export function SafeMethod<This extends Component, Args extends unknown[], Result>(
  method: (this: This, ...args: Args) => Result,
  _context: unknown,
) {
  return function (this: This, ...args: Args): Result {
    return this.valid ? method.apply(this, args) : (null as Result);
  };
}
