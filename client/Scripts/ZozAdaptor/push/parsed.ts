/** A record that travelled as JSON; null when it is none. */
export function parsed<T extends object>(text: string): T | null {
  try {
    return JSON.parse(text) as T;
  } catch (error) {
    console.error("A push carries no JSON:", text, error);
    return null;
  }
}
