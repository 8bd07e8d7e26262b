/** Receives the errors that the engine catches in components and listeners. */
export type Reporter = (error: unknown, where: string) => void;

let reporter: Reporter = (error, where) => console.error(`[${where}]`, error);

export function setReporter(next: Reporter): Reporter {
  const before = reporter;
  reporter = next;
  return before;
}

export function report(error: unknown, where: string): void {
  reporter(error, where);
}

const told = new Set<string>();

/** For faults that would repeat sixty times a second. */
export function reportOnce(error: unknown, where: string): void {
  const key = `${where}\n${error instanceof Error ? error.message : String(error)}`;
  if (told.has(key)) return;
  told.add(key);
  reporter(error, where);
}

/** Calls foreign code so that neither an exception nor a rejection gets further than the log. */
export function guarded(where: () => string, call: () => unknown): unknown {
  try {
    const result = call();
    if (result instanceof Promise) result.catch((error: unknown) => report(error, where()));
    return result;
  } catch (error) {
    report(error, where());
    return undefined;
  }
}
