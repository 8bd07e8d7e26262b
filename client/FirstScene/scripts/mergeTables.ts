type Merged<T> = (T extends unknown ? (one: T) => void : never) extends (all: infer All) => void
  ? All
  : never;

/** Merges the features' tables into one. Throws when a name stands in two of them. */
export function mergeTables<const T extends readonly object[]>(...tables: T): Merged<T[number]> {
  const merged: Record<string, unknown> = {};
  for (const table of tables) {
    for (const [name, value] of Object.entries(table)) {
      if (name in merged) throw new Error(`"${name}" stands in two tables`);
      merged[name] = value;
    }
  }
  return merged as Merged<T[number]>;
}
