/**
 * Hands out a promise together with the functions that settle it. withResolvers builds the three
 * and SyncPromise takes them over as its own fields. The first call of resolve or reject decides;
 * later ones change nothing.
 */
export interface Resolvers<T> {
  promise: Promise<T>;
  resolve: (value: T | PromiseLike<T>) => void;
  reject: (reason?: unknown) => void;
}

export function withResolvers<T>(): Resolvers<T> {
  // The promise runs its executor at once, so both are set before the return.
  let resolve!: Resolvers<T>["resolve"];
  let reject!: Resolvers<T>["reject"];
  const promise = new Promise<T>((yes, no) => {
    resolve = yes;
    reject = no;
  });
  return { promise, resolve, reject };
}

/** A promise that somebody outside settles, for views that answer their opener. */
export class SyncPromise<T = void> implements Resolvers<T> {
  readonly promise: Promise<T>;
  readonly resolve: Resolvers<T>["resolve"];
  readonly reject: Resolvers<T>["reject"];

  constructor() {
    ({ promise: this.promise, resolve: this.resolve, reject: this.reject } = withResolvers<T>());
  }
}
