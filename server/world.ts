import type { MessageName, Messages, Partly } from "client/Scripts/Service/protobuf";
import { Players } from "./players";
import { Reports } from "./reports";
import { Uploads } from "./uploads";

/** The messages that nobody asked for. */
export type Push = Extract<MessageName, `${string}.Push${string}`>;

/** Where a player is, so that a client that starts again can go back there. Zeros mean nowhere. */
export interface Whereabouts {
  team_info: { tid: number };
  game_info: { rid: number; game_type: number };
  party_info: { rid: number; [field: string]: unknown };
  match_info?: object;
}

/** Everything the server remembers. Each feature keeps its own part of it, made at first use. */
export class World {
  readonly players = new Players();
  readonly reports = new Reports();
  readonly uploads = new Uploads();
  private readonly places = new Map<number, Whereabouts>();
  private readonly parts = new Map<object, unknown>();

  /** Sends a message to one player, where connected; `action` is the message's full name. */
  push: <A extends Push>(uid: number, action: A, message: Partly<Messages[A]>) => void = () => {};

  /** Who is connected now. */
  online: () => number[] = () => [];

  /** Features write into it what they know. */
  whereabouts(uid: number): Whereabouts {
    let place = this.places.get(uid);
    if (!place) {
      place = { team_info: { tid: 0 }, game_info: { rid: 0, game_type: 0 }, party_info: { rid: 0 } };
      this.places.set(uid, place);
    }
    return place;
  }

  part<T>(type: new (world: World) => T): T {
    let part = this.parts.get(type) as T | undefined;
    if (!part) this.parts.set(type, (part = new type(this)));
    return part;
  }
}
