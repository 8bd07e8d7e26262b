/** Features name served files as "/files/…". A copy of the value in which they are whole addresses at `host`. */
export function withAddresses<T>(value: T, host: string): T;
export function withAddresses(value: unknown, host: string): unknown {
  if (typeof value === "string") return value.startsWith("/files/") ? `http://${host}${value}` : value;
  if (Array.isArray(value)) return value.map((entry) => withAddresses(entry, host));
  if (typeof value !== "object" || !value || value instanceof Uint8Array) return value;
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, withAddresses(entry, host)]));
}
