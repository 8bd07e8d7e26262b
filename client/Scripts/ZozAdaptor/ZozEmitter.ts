import { Events } from "engine";

/** The socket event bus: pushes under their full message names, and the connection's own events. */
export const ZozEmitter = Object.assign(new Events(), {
  EventType: {
    /** The background of the couple's home has changed. */
    LoverBgUpdate: "LoverBgUpdate",
  },
});

export const NetStateEvents = {
  /** The app went to the background, or an established connection ended by itself. */
  Disconnect: "disconnect",
  /** After every successful bind, the first one included. */
  ReconnectSuccess: "reconnect_success",
  /** The party room has synchronised itself again. */
  PartyReconnectSuccess: "party_reconnect_success",
} as const;
