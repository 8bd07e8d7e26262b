import type { Chance } from "server/chance";
import type { Control } from "./controls";

/** The share of a control's worth that the control before it inherits. */
const INHERITED = 0.8;

/** Prefers the controls that were tried least, and those that lead to such controls. */
export class Curiosity {
  private readonly tries = new Map<string, number>();
  private readonly promises = new Map<string, number>();
  private last = "";

  constructor(private readonly chance: Chance) {}

  /** The most promising first, give or take some luck. */
  rank(controls: Control[]): Control[] {
    const luck = new Map(controls.map(({ name }) => [name, 0.7 + 0.3 * this.chance.next()]));
    const score = (control: Control) => this.worthOf(control) * luck.get(control.name)!;
    return this.chance.shuffled(controls).sort((one, other) => score(other) - score(one));
  }

  /** Notes the best control that was within reach. */
  chose(control: Control): void {
    this.promises.set(this.last, INHERITED * this.worthOf(control));
    this.tries.set(control.name, (this.tries.get(control.name) ?? 0) + 1);
    this.last = control.name;
  }

  private worthOf({ name, kind }: Control): number {
    const novelty = (kind === "backdrop" ? 0.3 : 1) / (1 + 4 * (this.tries.get(name) ?? 0));
    return Math.max(novelty, this.promises.get(name) ?? 0);
  }
}
