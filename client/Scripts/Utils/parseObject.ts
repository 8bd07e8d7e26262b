import { parseAnswer } from "./JSLang";

/** For the JSON texts that records carry along. Null for an empty or broken one, and for any other value. */
export function parseObject<Shape extends object>(text: string | undefined): Shape | null {
  try {
    const value = parseAnswer(text || "null");
    return typeof value === "object" ? (value as Shape) : null;
  } catch {
    return null;
  }
}
