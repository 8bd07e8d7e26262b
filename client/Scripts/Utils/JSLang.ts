/** Text that is no JSON gives the fallback, with a report. */
export function safeJsonParse<T>(text: string, fallback: T): T {
  try {
    return JSON.parse(text) as T;
  } catch (error) {
    console.error("safeJsonParse", text, error);
    return fallback;
  }
}
