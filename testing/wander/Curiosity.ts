import type { Chance } from "server/chance";
import type { Control } from "./controls";

/** The share of a place's worth that a control inherits by leading there. */
const INHERITED = 0.6;

/** Prefers the controls that were tried least, and those that lead to places with such controls. */
export class Curiosity {
  /** By control, by family and by place. */
  private readonly tries = new Map<string, number>();
  /** By control: the other place to which it led last time. */
  private readonly goals = new Map<string, string>();
  /** By place: what its best control was worth at the last visit. */
  private readonly worths = new Map<string, number>();

  constructor(private readonly chance: Chance) {}

  /** The most promising first, give or take some luck. */
  rank(controls: Control[]): Control[] {
    const luck = new Map(controls.map(({ name }) => [name, 0.6 + 0.4 * this.chance.next()]));
    const score = (control: Control) => this.worthOf(control) * luck.get(control.name)!;
    return this.chance.shuffled(controls).toSorted((one, other) => score(other) - score(one));
  }

  /** Notes the best control that was within reach, and where the player is after using it. */
  used(control: Control, placeAfter: string): void {
    const { name, family, place } = control;
    this.worths.set(place, this.worthOf(control));
    for (const key of [name, family, place]) this.tries.set(key, this.triesOf(key) + 1);
    if (placeAfter === place) this.goals.delete(name);
    else this.goals.set(name, placeAfter);
  }

  private worthOf({ name, family, place, kind }: Control): number {
    const wear = (1 + 3 * this.triesOf(name) + this.triesOf(family) / 2) * (1 + this.triesOf(place) / 100);
    const beyond = this.worths.get(this.goals.get(name) ?? "") ?? 0;
    return Math.max((kind === "backdrop" ? 0.3 : 1) / wear, INHERITED * beyond);
  }

  private triesOf(key: string): number {
    return this.tries.get(key) ?? 0;
  }
}
