/*
 * Shows a face or a gift to a room. `giftLine` just writes the chat line; `Company` calls
 * `sendGift` beside it for the gift itself.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { catalogue } from "server/features/config/catalogue";
import type { Deeds } from "server/progress";
import type { Room } from "./room";

/** Every number of a face's outcomes, from 1 to 6, divides this. */
const OUTCOMES = 60;

export function showFace(room: Room, uid: number, faceId: number): void {
  // Rolled once here and pushed to the room as one value: 60 values give 6 outcomes ten each.
  const randValue = room.chance.between(1, OUTCOMES);
  room.push("tmproom.PushSendFaceAnim", { rid: room.rid, uid, faceId, randValue });
}

type Gift = Pick<Deeds["sentGift"], "to" | "giftId" | "num" | "charm">;

export function giftLine(room: Room, sendUid: number, { to, giftId, num, charm }: Gift): void {
  const { nickname } = room.world.players.get(to);
  const msgContent = `送给 ${nickname} ${catalogue.gift[giftId]?.name ?? "礼物"}x${num}`;
  // No charm, or 0, leaves the description empty.
  const giftDesc = charm ? `魅力值+${charm}` : "";
  room.say({ msgType: tmproom.RoomMsgType.Gift, sendUid, msgContent, giftId, giftDesc });
}
