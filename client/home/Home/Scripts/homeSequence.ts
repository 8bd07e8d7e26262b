import { withResolvers } from "client/Scripts/Utils/SyncPromise";

/**
 * What the home scene opens by itself comes in turn: first the place where the player belongs, then greetings and
 * news, in the order in which they were announced.
 */
class HomeSequence {
  private arrival = withResolvers<void>();
  private last: Promise<unknown> = this.arrival.promise;

  /** Starts over for a new scene, and drops the steps that the previous scene left waiting. */
  restart(): void {
    this.arrival = withResolvers();
    this.last = this.arrival.promise;
  }

  /** The routing is done, so the announced steps may run. */
  arrived(): void {
    this.arrival.resolve();
  }

  /** Runs `step` after the routing and after the steps announced before it. */
  announce(step: () => unknown): void {
    this.last = this.last.then(step).catch((error: unknown) => console.error("[home]", error));
  }
}

export const homeSequence = new HomeSequence();
