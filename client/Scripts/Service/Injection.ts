export const InjectionKeys = {
  /** The user whom the profile shows. */
  profile: Symbol("profile"),
  /** Where the couple flow stands, and the way to its next stage. */
  loverHome: Symbol("loverHome"),
  /** The function that returns from the couple-type chooser. */
  LoverTypeChoose: Symbol("LoverTypeChoose"),
} as const;

const provided = new Map<symbol, unknown>();

/** Hands a record to the views that a view opens. The newest one under a key counts. */
export function provide(key: symbol, value: unknown): void {
  provided.set(key, value);
}

export function inject<T>(key: symbol): T | undefined {
  return provided.get(key) as T | undefined;
}
