import { bytesOf, textOf } from "engine/portable";

/** The byte with which a record begins. */
const OPEN = 0x7b;

/** What the client makes use of where a server sends it, and what servers know nothing of that keep to the protocol. */
const EXTRAS = new Set([
  "has_replaced",
  "is_awaited",
  "missed_results",
  "news_id",
  "own_result",
  "peek",
  "zado_positions",
]);

/** A message as such a server would write it: without the extras, and with null for each empty list, as some do. */
export function plainly(value: unknown): unknown {
  if (value instanceof Uint8Array) return value[0] === OPEN ? bytesOf(plainText(textOf(value))) : value;
  if (typeof value === "string") return plainText(value);
  if (Array.isArray(value)) return value.length ? value.map(plainly) : null;
  if (typeof value !== "object" || !value) return value;
  const fields = Object.entries(value).filter(([name]) => !EXTRAS.has(name));
  return Object.fromEntries(fields.map(([name, field]) => [name, plainly(field)]));
}

/** Some texts hold a record. */
function plainText(text: string): string {
  return text.startsWith('{"') ? JSON.stringify(plainly(JSON.parse(text))) : text;
}
