export function safeJsonParse<T>(text: string, fallback: T): T {
  try {
    return JSON.parse(text) as T;
  } catch (error) {
    console.error("safeJsonParse", error);
    return fallback;
  }
}
