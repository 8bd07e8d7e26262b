const flights = new Map<string, Promise<unknown>>();

/** Concurrent calls with one key share one promise. A failure is not cached, so the next call starts again. */
export function shared<T>(key: string, start: () => Promise<T>): Promise<T> {
  let flight = flights.get(key) as Promise<T> | undefined;
  if (!flight) {
    flight = start().finally(() => flights.delete(key));
    flights.set(key, flight);
  }
  return flight;
}

/** Retries for a single file; a bundle's manifest gets more. */
export const FILE_RETRIES = 2;
const FIRST_PAUSE_MS = 200;
const LONGEST_PAUSE_MS = 2000;

/** Tries again after a failure, with longer and longer pauses. */
export async function withRetries<T>(retries: number, work: () => Promise<T>): Promise<T> {
  for (let failed = 0; ; failed++) {
    try {
      return await work();
    } catch (error) {
      if (failed >= retries) throw error;
    }
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** failed, LONGEST_PAUSE_MS);
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
}
