import { Refusal } from "server/feature";
import type { Cancel } from "server/timers";
import type { Room } from "./room";

/**
 * What goes on in one room besides sitting and talking: its game, or a widget. It is made with the room, also with
 * one that only bots are in, so it starts its timers when a person has `entered`.
 */
export abstract class RoomPart {
  private hasEnded = false;

  constructor(protected readonly room: Room) {}

  /** Bots come and go as people do. */
  entered?(uid: number): void;
  /** For a member who had a seat, `stoodUp` is called first. */
  left?(uid: number): void;
  /** Throws a `Refusal` to keep a person from a seat. `room.sit` does not ask. */
  checkSit?(uid: number, seatNum: number): void;
  sat?(uid: number, seatNum: number): void;
  stoodUp?(uid: number, seatNum: number): void;
  musicWidgetToggled?(isOpen: boolean): void;
  /** Whether its next game is agreed on, and begins in a moment. */
  isDue?(): boolean;

  /** The room has closed, or has another type now. */
  end(): void {
    this.hasEnded = true;
  }

  /** `delay` is in milliseconds. The action is dropped once the part has ended. */
  protected after(delay: number, action: () => void): Cancel {
    return this.room.world.timers.after(delay, () => {
      if (!this.hasEnded) action();
    });
  }
}

/** A game that members join at its table. Each method throws a `Refusal` for what it does not allow. */
export abstract class RoomGame extends RoomPart {
  abstract join(uid: number, gridId: number): void;
  abstract leave(uid: number): void;
  abstract ready(uid: number, isReady: boolean): void;
  abstract start(uid: number): void;
  /** Whether a game runs that still needs this member. */
  abstract isPlaying(uid: number): boolean;
  /** Whether a game for a stake has begun so lately that its players may not have seen it. */
  hasJustBegun?(): boolean;
  /** May this member let the room search for the players it lacks? */
  checkSearch?(uid: number): void;
  /** Matching has ended for these members: those who have not joined do so, bots fill the table, and it begins. */
  matched?(uids: number[], betLevel: number): void;

  /** Only members on a microphone play. */
  protected ensureSeat(uid: number): void {
    if (this.room.seatOf(uid)) return;
    const seat = this.room.freeSeat();
    if (!seat) throw new Refusal(500, "麦位已满，暂时不能加入");
    this.room.sit(uid, seat.seatNum);
  }

  /** Shows on the room's seats who plays. */
  protected markPlayers(uids: readonly number[], isReady: (uid: number) => boolean): void {
    for (const seat of this.room.seats) {
      const isJoinGame = uids.includes(seat.uid);
      const marks = { isJoinGame, isReady: isJoinGame && isReady(seat.uid) };
      if (seat.isJoinGame !== marks.isJoinGame || seat.isReady !== marks.isReady)
        this.room.changeSeat(seat.seatNum, marks);
    }
  }
}

export type PartClass<Part extends RoomPart = RoomPart> = new (room: Room) => Part;

export interface RoomTypeRules {
  /** With the owner's, which is number 0. */
  seats: number;
  /** Who only comes to talk sits on this seat or a later one. */
  firstTalkSeat: number;
  part?: PartClass;
}

const PLAIN: RoomTypeRules = { seats: 9, firstTalkSeat: 1 };
const roomTypes = new Map<number, RoomTypeRules>();

/** Every room has one of each. A feature adds its own from its `requests.ts`. */
export const roomWidgets: PartClass[] = [];

/** A feature calls this from its `requests.ts`. */
export function defineRoomType(type: number, rules: Partial<RoomTypeRules>): void {
  roomTypes.set(type, { ...PLAIN, ...rules });
}

export function rulesOf(type: number): RoomTypeRules {
  return roomTypes.get(type) ?? PLAIN;
}
