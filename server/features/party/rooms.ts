import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import type { World } from "server/world";
import { Room, type RoomLook } from "./room";
import { dressBots, furnishWithBots, regularRooms } from "./regulars";

const FIRST_ROOM = 880_001;

/** The client shows no notice to an owner who is told this. */
const OWNER_LEFT = "主动退出";

/** All open party rooms. A person is in one at most; the same bot may be met in several. */
export class Rooms {
  /** Whether bots talk, come and go by themselves. A test that counts heads switches it off. */
  isLively = true;
  private readonly open = new Map<number, Room>();
  private nextRid = FIRST_ROOM;

  constructor(private readonly world: World) {
    dressBots(world);
    for (const regular of regularRooms) {
      const room = this.create(regular.owner, regular.look);
      furnishWithBots(room, regular);
      if (regular.hasMusic) room.toggleMusicWidget(true);
    }
  }

  /** Those with people first, then the fuller ones. Type 0 is any. */
  list(type = 0): Room[] {
    const rooms = [...this.open.values()].filter((room) => !type || room.type === type);
    return rooms.toSorted((a, b) => b.people.length - a.people.length || b.members.size - a.members.size);
  }

  find(rid: number): Room | undefined {
    return this.open.get(rid);
  }

  /** The one that this person is in. */
  of(uid: number): Room | undefined {
    return this.open.get(this.world.whereabouts(uid).party_info.rid);
  }

  create(owner: number, look: RoomLook): Room {
    if (!isBot(owner)) this.moveOut(owner);
    const room = new Room(this.world, this.nextRid++, owner, look);
    this.open.set(room.rid, room);
    room.welcome(owner);
    return room;
  }

  enter(uid: number, room: Room): void {
    if (room.members.has(uid)) return;
    this.moveOut(uid);
    room.enter(uid);
  }

  /** Brings players into another room. A room of theirs closes behind them, without a word to its owner. */
  bring(uids: readonly number[], room: Room): void {
    const before = new Set(uids.flatMap((uid) => this.of(uid) ?? []));
    for (const uid of uids) this.of(uid)?.leave(uid);
    for (const left of before) if (uids.includes(left.owner)) this.close(left, OWNER_LEFT);
    for (const uid of uids) room.enter(uid);
  }

  /** A room closes when its owner goes. Where a game runs, it is played to its end first: everybody pays his stake. */
  leave(uid: number): void {
    const room = this.of(uid);
    const isPlayed = room?.people.some((one) => room.isPlaying(one));
    if (room?.owner === uid && !isPlayed) this.close(room, OWNER_LEFT);
    else room?.leave(uid);
  }

  close(room: Room, source: string): void {
    this.open.delete(room.rid);
    room.close(source);
  }

  private moveOut(uid: number): void {
    if (this.of(uid)?.owner === uid) throw new Refusal(500, "你是房主，退出房间后才可进入其他房间");
    this.leave(uid);
  }
}

interface Asker {
  world: World;
  uid: number;
  rid: number;
}

/** The room that a request names. The word "房间" in the refusal makes a client that synchronises give it up. */
export function roomOf({ world, uid, rid }: Asker): Room {
  const room = world.part(Rooms).find(rid);
  if (!room) throw new Refusal(500, "房间不存在");
  if (!room.members.has(uid)) throw new Refusal(500, "你已不在房间中");
  return room;
}

/** The same, for what only the owner may do. */
export function ownRoomOf(asker: Asker): Room {
  const room = roomOf(asker);
  if (room.owner !== asker.uid) throw new Refusal(403, "只有房主可以操作");
  return room;
}
