import { tmproom } from "client/Scripts/Service/protobuf";
import type { World } from "server/world";
import { furnishWithBots } from "./regulars";
import type { Room } from "./room";
import { Rooms } from "./rooms";

interface Staging {
  roomType?: number;
  /** Bots besides the owner, and how many of them sit. */
  guests?: number;
  seated?: number;
}

/** For tests and moments: a new room of that owner. From then on no bot anywhere talks, comes or goes by itself. */
export function stageRoom(world: World, owner: number, staging: Staging = {}): Room {
  const { roomType = tmproom.RoomType.Chat, guests = 0, seated = 0 } = staging;
  const rooms = world.part(Rooms);
  rooms.isLively = false;
  const room = rooms.create(owner, { roomName: "周末茶话会", roomType, roomBg: "" });
  furnishWithBots(room, { guests, seated });
  return room;
}
