import type { Prizes } from "./prizeDesigns";

const files = Object.values(import.meta.glob<Prizes>("../*/**/prizes.ts", { eager: true, import: "prizes" }));

/** Of all features, each id once. */
export function allPrizes<Kind extends keyof Prizes>(kind: Kind): NonNullable<Prizes[Kind]> {
  const rows = files.flatMap<{ id: number }>((prizes) => prizes[kind] ?? []);
  return [...new Map(rows.map((row) => [row.id, row])).values()] as NonNullable<Prizes[Kind]>;
}
