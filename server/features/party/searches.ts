import { RodUroGameConst } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import { tmproom } from "client/Scripts/Service/protobuf";
import { GUESTS } from "server/bots";
import { Refusal } from "server/feature";
import { admit } from "server/features/match/stakes";
import { together } from "server/features/match/together";
import type { Cancel } from "server/timers";
import type { World } from "server/world";
import { namesFor } from "./regulars";
import type { Room } from "./room";
import { Rooms } from "./rooms";

const { GAMER_COUNT } = RodUroGameConst;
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
  /** The room into which each player's last search has brought him. */
  private readonly found = new Map<number, Room>();

  constructor(private readonly world: World) {}

  has(uid: number): boolean {
    return !!this.of(uid);
  }

  /** Those for whom this player would search: everybody at the same table. */
  companyOf(uid: number): number[] {
    const room = this.tableAt(uid);
    return room ? playersIn(room) : [uid];
  }

  start(uid: number, betLevel: number): void {
    admit(this.world.players.get(uid), betLevel);
    const [room, here] = [this.tableAt(uid), this.world.part(Rooms).of(uid)];
    if (room?.isGaming) throw new Refusal(500, "游戏已经开始");
    if (!room && here?.owner === uid) throw new Refusal(500, "你是房主，退出房间后才可匹配");
    // A client that is in a room takes every search for the room's, so it could not cancel one of its own.
    if (!room && here) throw new Refusal(500, "退出当前房间后才可匹配");
    room?.game.checkSearch?.(uid);
    const uids = this.companyOf(uid);
    const stop = this.world.timers.after(SEARCH_MS, () => this.succeed(this.tableOf(search)));
    const search: Search = { uids, room, betLevel, stop };
    this.running.add(search);

    const startMatchTime = this.world.calendar.seconds;
    const match_info = { game_type: RodUro, bet_level: betLevel, update_time: startMatchTime };
    if (room) room.startMatchTime = startMatchTime;
    else this.world.whereabouts(uid).match_info = match_info;
    for (const one of room?.people ?? uids)
      this.world.push(one, "tmproom.PushStartMatch", { startMatchTime });
    const table = this.tableOf(search);
    if (table.flatMap((one) => one.uids).length === GAMER_COUNT) this.succeed(table);
  }

  /** For a player who goes elsewhere. The others at his table search on. */
  leave(uid: number): void {
    const search = this.of(uid);
    if (search && search.uids.length > 1) search.uids = search.uids.filter((one) => one !== uid);
    else this.cancel(uid);
  }

  /** For everybody at the player's table, who read by whom. Does nothing for a player who is not searching. */
  cancel(uid: number): void {
    const search = this.of(uid);
    if (!search) return;
    for (const one of this.end(search)) this.world.push(one, "tmproom.PushCancelMatch", {});
    const { room, uids } = search;
    if (uids.length > 1) room?.say({ msgContent: `${room.nameOf(uid)}取消了匹配` });
  }

  /** The player's own wish. One that comes late takes him out of the room that was found, unless the game has begun. */
  giveUp(uid: number): void {
    if (this.has(uid)) return this.cancel(uid);
    const rooms = this.world.part(Rooms);
    const room = this.found.get(uid);
    if (room && room === rooms.of(uid) && !room.isGaming) rooms.leave(uid);
  }

  private of(uid: number): Search | undefined {
    return [...this.running].find(({ uids }) => uids.includes(uid));
  }

  /** The room at whose table this player waits. */
  private tableAt(uid: number): Room | null {
    const room = this.world.part(Rooms).of(uid);
    return room?.type === RodUro && room.seatOf(uid)?.isJoinGame ? room : null;
  }

  /** Those who play together if the search ends now. At most one of their rooms has to stay where it is. */
  private tableOf(search: Search): Search[] {
    const others = [...this.running].filter(({ betLevel }) => betLevel === search.betLevel);
    const host = isRooted(search) ? search : others.find(isRooted);
    const fitting = others.filter((other) => other === host || !isRooted(other));
    return together(search, fitting, GAMER_COUNT, ({ uids }) => uids.length);
  }

  /** The players meet in the room of those who have waited longest, or else in a bot's. */
  private succeed(table: Search[]): void {
    const searches = [...this.running].filter((search) => table.includes(search));
    const host = searches.find(isRooted) ?? searches.find(({ room }) => room);
    const room = host?.room ?? this.idleRoom();
    const uids = searches.flatMap((search) => search.uids);
    const people = searches.flatMap((search) => this.end(search));
    const strangers = uids.filter((uid) => !room.members.has(uid));
    this.world.part(Rooms).bring(strangers, room);
    for (const uid of uids) this.found.delete(uid);
    for (const uid of strangers) this.found.set(uid, room);
    for (const uid of people) this.world.push(uid, "tmproom.PushMatchSuccess", { rid: room.rid });
    room.game.matched?.(uids, searches[0]!.betLevel);
  }

  /** Answers the people who must be told of the end. */
  private end(search: Search): number[] {
    search.stop();
    this.running.delete(search);
    for (const uid of search.uids) delete this.world.whereabouts(uid).match_info;
    if (search.room) search.room.startMatchTime = 0;
    return search.room?.people ?? search.uids;
  }

  private idleRoom(): Room {
    const { chance } = this.world;
    const rooms = this.world.part(Rooms);
    return (
      rooms.list(RodUro).find(({ people, isGaming }) => !people.length && !isGaming) ??
      rooms.create(chance.pick(GUESTS), {
        roomName: chance.pick(namesFor(RodUro)),
        roomType: RodUro,
        roomBg: "",
      })
    );
  }
}

function playersIn(room: Room): number[] {
  return room.people.filter((uid) => room.seatOf(uid)?.isJoinGame);
}

/** People who do not play would be left behind. */
function isRooted({ room, uids }: Search): boolean {
  return !!room?.people.some((uid) => !uids.includes(uid));
}
