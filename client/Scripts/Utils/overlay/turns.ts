import { report } from "engine";
import { AsyncQueue } from "../AsyncQueue";

/** Shows one thing after another. A failure is reported, and the next one takes its turn. */
export class Turns {
  private readonly queue = new AsyncQueue();

  constructor(private readonly name: string) {}

  /** Of those that wait, the highest priority goes first. */
  add(show: () => Promise<unknown>, priority = 0): void {
    this.queue.push(
      async (next) => {
        try {
          await show();
        } catch (error) {
          report(error, this.name);
        }
        next();
      },
      null,
      priority,
    );
    this.queue.play();
  }
}
