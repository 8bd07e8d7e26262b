import { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS } from "server/bots";
import { Refusal } from "server/feature";
import { admit } from "server/features/match/stakes";
import type { Cancel } from "server/timers";
import type { World } from "server/world";
import { namesFor } from "./regulars";
import type { Room } from "./room";
import { Rooms } from "./rooms";

const { RodUro } = tmproom.RoomType;

/** After this time a search ends, and bots take the free places. */
export const SEARCH_MS = 5000;

interface Search {
  uids: number[];
  /** Where the players wait at their table; null for somebody alone in the lobby. */
  room: Room | null;
  betLevel: number;
  stop: Cancel;
}

/** Who waits for others to play a party game with. */
export class Searches {
  private readonly running = new Set<Search>();

  constructor(private readonly world: World) {}

  start(uid: number, betLevel: number): void {
    if (this.of(uid)) throw new Refusal(500, "已经在匹配中了");
    admit(this.world.players.get(uid), betLevel);
    const here = this.world.part(Rooms).of(uid);
    const room = here?.type === RodUro && here.seatOf(uid)?.isJoinGame ? here : null;
    if (room?.isGaming) throw new Refusal(500, "游戏已经开始");
    if (!room && here?.owner === uid) throw new Refusal(500, "你是房主，退出房间后才可匹配");
    // A client that is in a room takes every search for the room's, so it could not cancel one of its own.
    if (!room && here) throw new Refusal(500, "退出当前房间后才可匹配");
    const uids = room ? playersIn(room) : [uid];
    const search: Search = {
      uids,
      room,
      betLevel,
      stop: this.world.timers.after(SEARCH_MS, () => this.succeed(search)),
    };
    this.running.add(search);

    const startMatchTime = this.world.calendar.seconds;
    const match_info = { game_type: RodUro, bet_level: betLevel, update_time: startMatchTime };
    if (room) room.startMatchTime = startMatchTime;
    else this.world.whereabouts(uid).match_info = match_info;
    for (const one of room?.people ?? uids)
      this.world.push(one, "tmproom.PushStartMatch", { startMatchTime });
  }

  /** Does nothing for a player who is not searching. */
  cancel(uid: number): void {
    const search = this.of(uid);
    if (search) this.giveUp(search);
  }

  private of(uid: number): Search | undefined {
    return [...this.running].find(({ uids }) => uids.includes(uid));
  }

  private giveUp(search: Search): void {
    for (const uid of this.end(search)) this.world.push(uid, "tmproom.PushCancelMatch", {});
  }

  private succeed(search: Search): void {
    const room = search.room ?? this.roomFor(search.uids[0]!);
    const uids = search.room ? playersIn(search.room) : search.uids;
    if (room.isGaming || !uids.length) return this.giveUp(search);
    for (const uid of this.end(search)) this.world.push(uid, "tmproom.PushMatchSuccess", { rid: room.rid });
    room.game.matched?.(uids, search.betLevel);
  }

  /** Returns the people who must be told of the end. */
  private end(search: Search): number[] {
    search.stop();
    this.running.delete(search);
    for (const uid of search.uids) delete this.world.whereabouts(uid).match_info;
    if (search.room) search.room.startMatchTime = 0;
    return search.room?.people ?? search.uids;
  }

  /** Brings the player into an idle bot's room. */
  private roomFor(uid: number): Room {
    const { chance } = this.world;
    const rooms = this.world.part(Rooms);
    const room =
      rooms.list(RodUro).find(({ people, isGaming }) => !people.length && !isGaming) ??
      rooms.create(chance.pick(BOTS), {
        roomName: chance.pick(namesFor(RodUro)),
        roomType: RodUro,
        roomBg: "",
      });
    rooms.enter(uid, room);
    return room;
  }
}

function playersIn(room: Room): number[] {
  return room.people.filter((uid) => room.seatOf(uid)?.isJoinGame);
}
