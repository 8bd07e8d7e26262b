import type { HostSocket } from "engine";

/** What the scripted tutorial game puts in the place of a connection. */
export interface MockSocket extends HostSocket {
  nextMessage(): void;
}
