import type { GameState } from "client/Scripts/Service/routes/game";
import type { MessageName, Messages, Partly } from "client/Scripts/Service/protobuf";
import type { Additions, SharedRecords } from "./additions";
import { Calendar } from "./calendar";
import { Chance } from "./chance";
import { Players } from "./players";
import type { DeedListeners, Deeds, Listeners, OccasionListeners, Occasions } from "./progress";
import { Reports } from "./reports";
import { Timers } from "./timers";
import { Uploads } from "./uploads";

/** The names of the messages that the server sends unasked. */
export type Push = Extract<MessageName, `${string}.Push${string}`>;

/** Where a player is, so that a client that starts again can go back there. Zeros mean nowhere. */
type Whereabouts = GameState & Required<Pick<GameState, "team_info" | "game_info" | "party_info">>;

/** The place of who is in no party room. */
export const NO_ROOM = Object.freeze({ rid: 0, in_game: false });

/** How a feature takes part in what others do. */
export interface Hooks {
  listeners?: Listeners;
  additions?: Additions;
  /** For a feature whose tables say which deeds count. */
  everyDeed?<Kind extends keyof Deeds>(world: World, uid: number, kind: Kind, deed: Deeds[Kind]): void;
}

/** Everything the server remembers. Each feature keeps its own part of it, made at first use. */
export class World {
  readonly players: Players = new Players((uid, viewer) => this.added("userRecord", uid, viewer));
  readonly timers = new Timers();
  readonly calendar = new Calendar({
    day: (day) => this.announce("dayEnded", { day }),
    week: (week) => this.announce("weekEnded", { week }),
  });
  /** All of the server's chance comes from here, so that a seed repeats a run. */
  chance = new Chance(1);
  readonly reports = new Reports();
  readonly uploads = new Uploads();
  private readonly places = new Map<number, Whereabouts>();
  private readonly parts = new Map<object, unknown>();

  /** Sends a message to one player, where connected; `action` is the message's full name. */
  push: <A extends Push>(uid: number, action: A, message: Partly<Messages[A]>) => void = () => {};

  /** Who is connected now. */
  online: () => number[] = () => [];

  /** Whether this player was connected and is not any more. Whom a test has merely put somewhere never was. */
  isCutOff: (uid: number) => boolean = () => false;

  constructor(private readonly features: readonly Hooks[] = []) {}

  /** Tells every feature that listens what a player did. */
  report<Kind extends keyof Deeds>(uid: number, kind: Kind, deed: Deeds[Kind]): void {
    for (const feature of this.features) {
      const listeners: DeedListeners = feature.listeners ?? {};
      listeners[kind]?.({ world: this, uid, ...deed });
      feature.everyDeed?.(this, uid, kind, deed);
    }
  }

  private announce<Kind extends keyof Occasions>(kind: Kind, occasion: Occasions[Kind]): void {
    for (const feature of this.features) {
      const listeners: OccasionListeners = feature.listeners ?? {};
      listeners[kind]?.({ world: this, ...occasion });
    }
  }

  /** The fields that features add to a record. */
  added<Name extends keyof SharedRecords>(
    name: Name,
    uid: number,
    viewer = uid,
  ): Partial<SharedRecords[Name]> {
    const parts = this.features.map(({ additions }) => additions?.[name]?.({ world: this, uid, viewer }));
    return Object.assign({}, ...parts);
  }

  /** Where the player is; each feature fills in its own part. */
  whereabouts(uid: number): Whereabouts {
    let place = this.places.get(uid);
    if (!place) {
      place = { team_info: { tid: 0 }, game_info: { rid: 0, game_type: 0 }, party_info: NO_ROOM };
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
