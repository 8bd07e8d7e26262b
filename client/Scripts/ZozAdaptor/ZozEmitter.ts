import { Events, type Lifetime } from "engine";
import type { MessageName } from "client/Scripts/Service/protobuf";
import type { SocketAnswer } from "./DataSerializer";

type Pushes = { [Name in MessageName]: [push: SocketAnswer<Name>] };

/** What `ZozEmitter` carries, name → arguments. Each feature adds its own, as `Service/messages` does. */
export interface ZozEvents extends Pushes {
  [NetStateEvents.Disconnect]: [];
  [NetStateEvents.Reachable]: [isReachable: boolean];
  [NetStateEvents.ReconnectSuccess]: [silentMs: number];
  [NetStateEvents.PartyReconnectSuccess]: [];
  [NetStateEvents.MoveFailed]: [];
  [NetStateEvents.TableOutdated]: [];
  [NetStateEvents.SignedOut]: [reason: string];
  LoverBgUpdate: [url: string];
  /** An action at the table of the classic game. */
  quarrow_game_ction: [event: number, message: unknown];
  /** An action at the table of Duver Izu, by its number. */
  [action: `net:${number}`]: [message: unknown];
}

/** The socket event bus: pushes under their full message names, and the connection's own events. */
export const ZozEmitter = Object.assign(new Events<ZozEvents>(), {
  EventType: {
    /** The background of the couple's home has changed. */
    LoverBgUpdate: "LoverBgUpdate",
  } as const,
});

/** Emits a decoded push. Only the socket calls it, since the name is known at run time only. */
export function emitPush(push: SocketAnswer): void {
  ZozEmitter.emit(push.action as MessageName, ...([push] as Pushes[MessageName]));
}

/** A handler for each push that somebody cares about. */
export type PushHandlers = { [Name in MessageName]?: (push: SocketAnswer<Name>) => unknown };

/** Hears every push of the table, for as long as `owner` lives; without one, for good. */
export function listenToPushes(handlers: PushHandlers, owner?: Pick<Lifetime, "listen">): void {
  for (const [name, handler] of Object.entries(handlers) as [MessageName, () => unknown][]) {
    if (owner) owner.listen(ZozEmitter, name, handler);
    else ZozEmitter.on(name, handler);
  }
}

export const NetStateEvents = {
  /** The app went to the background, or an established connection ended by itself. */
  Disconnect: "disconnect",
  /** False at every sign that the connection is lost; true once when it works again. */
  Reachable: "reachable",
  /** After every successful bind, the first one included. Tells for how many milliseconds no push could come. */
  ReconnectSuccess: "reconnect_success",
  /** The party room has synchronised itself again. */
  PartyReconnectSuccess: "party_reconnect_success",
  /** A command that moves the player was refused or not answered, so he may be elsewhere than the client believes. */
  MoveFailed: "move_failed",
  /** The answer to a move at a card table is late: the move may be lost, or what has come of it. */
  TableOutdated: "table_outdated",
  /** The server does not accept the sign-in any more. The connection is not opened again. */
  SignedOut: "signed_out",
} as const;
