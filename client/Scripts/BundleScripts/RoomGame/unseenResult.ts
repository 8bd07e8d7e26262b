import type { MessageName } from "client/Scripts/Service/protobuf";

interface Result {
  /** The push that brought it. */
  name: MessageName;
  push: object;
  /** The game as it ended. The server has gone on to the next lobby. */
  info: object | null;
}

/** How the last game of the player's room has ended, until they have seen it. */
class UnseenResult {
  /** Null when there is nothing to tell. */
  current: Result | null = null;
  /** The push of the last result that they have seen. The server repeats it until it is sure of that. */
  private seen = "";

  /** False for a result that they have seen. */
  hear(result: Result): boolean {
    if (JSON.stringify(result.push) === this.seen) return false;
    this.current = result;
    return true;
  }

  noteSeen(): void {
    if (this.current) this.seen = JSON.stringify(this.current.push);
    this.current = null;
  }

  /** The next game may end in the same way. */
  forget(): void {
    this.current = null;
    this.seen = "";
  }
}

export const unseenResult = new UnseenResult();
