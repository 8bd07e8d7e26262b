import { FILE_RETRIES, withRetries } from "engine/assets/flights";

export interface Late<T> {
  (): Promise<T>;
  /** Null until somebody has asked for it and it has arrived. */
  readonly loaded: T | null;
}

/**
 * Scripts that are downloaded when they are first needed. After a failure the next call tries again.
 *
 *     const chat = late(() => import("./Scripts/PushChat"));
 *     (await chat()).register();
 */
export function late<T>(load: () => Promise<T>): Late<T> {
  let coming: Promise<T> | null = null;
  const get: { (): Promise<T>; loaded: T | null } = () =>
    (coming ??= withRetries(FILE_RETRIES, load).then(
      (module) => (get.loaded = module),
      (error: unknown) => {
        coming = null;
        throw error;
      },
    ));
  get.loaded = null;
  return get;
}
