import type { Deeds } from "server/progress";
import type { Entrant } from "../entrant";

/** What each deed is worth: `{ shared: 1 }`, `{ played: ({ won }) => won }`, `{ paid: ({ yuan }) => yuan }`. */
export type Counts = { [Kind in keyof Deeds]?: number | ((deed: Deeds[Kind]) => number | boolean) };

/** Calls `add` with the worth of each deed that counts. */
export function count(entrant: Entrant, counts: Counts, add: (worth: number) => void): void {
  const hear = <Kind extends keyof Deeds>(kind: Kind) =>
    entrant.on(kind, (deed) => {
      const rule: Counts[Kind] = counts[kind];
      const worth = Number(typeof rule === "function" ? rule(deed) : rule);
      if (worth > 0) add(worth);
    });
  for (const kind of Object.keys(counts)) hear(kind as keyof Deeds);
}

/** A number that grows with the player's deeds. A daily one is 0 again each midnight. */
export class Tally {
  private sum = 0;
  private day = 0;

  constructor(
    private readonly entrant: Entrant,
    counts: Counts = {},
    private readonly isDaily = false,
  ) {
    count(entrant, counts, (worth) => (this.value += worth));
  }

  get value(): number {
    return this.isDaily && this.day !== this.entrant.world.calendar.today ? 0 : this.sum;
  }

  set value(value: number) {
    this.sum = value;
    this.day = this.entrant.world.calendar.today;
  }
}
