import type { Tween } from "engine";

/**
 * The steps of one presentation, written as an async function that awaits each of them through this. Once it is
 * dropped no step ever ends, so the rest of that function does not run.
 */
export class MicroQueue {
  private wasDropped = false;

  /** With an owner, it is also dropped when that is destroyed. */
  constructor(private readonly owner: { readonly valid: boolean } = { valid: true }) {}

  get isDropped(): boolean {
    return this.wasDropped || !this.owner.valid;
  }

  step<T>(work: T | Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      Promise.resolve(work).then((result) => !this.isDropped && resolve(result), reject);
    });
  }

  /** Starts the tweens together, and ends with the last of them. */
  async move(...tweens: Pick<Tween<object>, "promise">[]): Promise<void> {
    await this.step(Promise.all(tweens.map((one) => one.promise())));
  }

  yieldTime(ms: number): Promise<void> {
    return this.step(new Promise((resolve) => setTimeout(resolve, ms)));
  }

  drop(): void {
    this.wasDropped = true;
  }
}
