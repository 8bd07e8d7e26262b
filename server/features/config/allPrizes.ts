import type { Prizes } from "./prizeDesigns";

const files = Object.values(import.meta.glob<Prizes>("../*/**/prizes.ts", { eager: true, import: "prizes" }));

/** Of all features, each id once, with all that any of them says about it. */
export function allPrizes<Kind extends keyof Prizes>(kind: Kind): NonNullable<Prizes[Kind]> {
  const rows = files.flatMap<{ id: number }>((prizes) => prizes[kind] ?? []);
  const merged = new Map<number, object>();
  for (const row of rows) merged.set(row.id, { ...merged.get(row.id), ...row });
  return [...merged.values()] as NonNullable<Prizes[Kind]>;
}
