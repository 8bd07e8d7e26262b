/*
 * Answers what clients ask about seats: sitting, standing up, swapping, and the owner's power to
 * remove, lock or mute. Each handler first finds the room through roomOf, or ownRoomOf where only
 * the owner may act, and both refuse by throwing. The change itself is left to the room or its
 * SeatWishes, and all but the swap request answer with the room's seats.
 */
import { Refusal, type Handlers } from "server/feature";
import { roomWidgets } from "./parts";
import type { Room } from "./room";
import { ownRoomOf, roomOf } from "./rooms";
import { SeatWishes } from "./seatWishes";

roomWidgets.push(SeatWishes);

const seats: Handlers = {
  "tmproom.SitRsp": (ask) => {
    const room = roomOf(ask);
    room.askToSit(ask.uid, ask.message.seatNum);
    return { seatList: room.seats };
  },
  "tmproom.UnSitRsp": (ask) => {
    const room = roomOf(ask);
    if (ask.uid === room.owner) throw new Refusal(500, "房主不能下麦");
    room.checkAware(ask.uid);
    room.stand(ask.uid);
    return { seatList: room.seats };
  },
  "tmproom.SwitchSeatRsp": (ask) => roomOf(ask).part(SeatWishes).ask(ask.uid, ask.message.seatNum),
  "tmproom.AcceptSwitchRsp": (ask) => {
    const [room, { fromUid, isAccept }] = [roomOf(ask), ask.message];
    // The one who answers comes first, then the one who asked. A wish that has lapsed is refused
    // even if the answer is no.
    room.part(SeatWishes).answer(ask.uid, fromUid, isAccept);
    return { seatList: room.seats };
  },
  "tmproom.ForceUnSitRsp": (ask) => {
    const room = ownRoomOf(ask);
    // Read before the person stands, since the push below still needs to know whom to tell.
    const { uid } = guestSeat(room, ask.message.seatNum);
    if (!uid) throw new Refusal(500, "座位上没有人");
    room.checkSpare([uid], ask.uid);
    room.stand(uid);
    room.world.push(uid, "tmproom.PushForceUnSit", { rid: room.rid });
    return { seatList: room.seats };
  },
  "tmproom.ForbidSeatRsp": (ask) => {
    const [room, { seatNum, isForbid }] = [ownRoomOf(ask), ask.message];
    // Only locking needs an empty seat; unlocking passes whoever sits there.
    if (guestSeat(room, seatNum).uid && isForbid) throw new Refusal(500, "座位上已经有人了");
    room.changeSeat(seatNum, { isForbidSit: isForbid });
    return { seatList: room.seats };
  },
  "tmproom.ForbidSpeakRsp": (ask) => {
    const [room, { seatNum, isForbid }] = [ownRoomOf(ask), ask.message];
    const { uid } = guestSeat(room, seatNum);
    room.changeSeat(seatNum, { isForbidSpeak: isForbid });
    room.world.push(uid, "tmproom.PushForbidSpeak", { rid: room.rid, isForbid });
    return { seatList: room.seats };
  },
};

export const requests = { tmproom: seats };

/** Refuses the owner's seat and seats that do not exist. */
function guestSeat(room: Room, seatNum: number) {
  // A number outside the list finds nothing. With five seats, 1 to 4 pass.
  const seat = room.seats[seatNum];
  if (!seat || seatNum === 0) throw new Refusal(400, "座位不存在");
  return seat;
}
