import type { MessageName } from "client/Scripts/Service/protobuf";

interface Result {
  /** The push that brought it. */
  name: MessageName;
  push: object;
  /** The game as it ended. The server has gone on to the next lobby. */
  info: object | null;
}

/** How the last game of the player's room has ended, until they have seen it. Null when there is nothing to tell. */
export const unseenResult = { current: null as Result | null };
