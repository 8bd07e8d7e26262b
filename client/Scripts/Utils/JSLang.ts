/** For whatever a server has written: some write an empty list as null, which counts as absent. */
export function parseAnswer(text: string): unknown {
  return JSON.parse(text, (_key, value: unknown) => value ?? undefined);
}

/** Text that is no JSON gives the fallback, with a report. */
export function safeJsonParse<T>(text: string, fallback: T): T {
  try {
    return parseAnswer(text) as T;
  } catch (error) {
    console.error("safeJsonParse", text, error);
    return fallback;
  }
}
