import { withResolvers } from "client/Scripts/Utils/SyncPromise";

/**
 * What the home scene opens by itself comes in turn: first the place where the player belongs, then greetings and
 * news, in the order in which they were announced.
 */
class HomeSequence {
  private arrival = withResolvers<void>();
  private last: Promise<unknown> = this.arrival.promise;

  /** For a new scene; what an earlier one still had to say is forgotten. */
  restart(): void {
    this.arrival = withResolvers();
    this.last = this.arrival.promise;
  }

  /** The player is where he belongs. */
  arrived(): void {
    this.arrival.resolve();
  }

  /** Views that a step puts into the queue of the view manager follow each other as well. */
  announce(step: () => unknown): void {
    this.last = this.last.then(step).catch((error: unknown) => console.error("[home]", error));
  }
}

export const homeSequence = new HomeSequence();
