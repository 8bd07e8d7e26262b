/*
 * Answers what clients ask of party rooms: finding, creating, entering, changing and leaving them,
 * talking in them, and playing their game. A handler first finds the room, through `roomOf`,
 * `ownRoomOf` or `Rooms`, then makes its checks, and only then changes anything, because a thrown
 * `Refusal` undoes nothing. The state lives in `Room` and its parts, which also push the news to
 * the other members. Entering and creating go through `Places`.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { Refusal, type Handlers } from "server/feature";
import { catalogue } from "server/features/config/catalogue";
import { Places } from "server/features/places/places";
import type { Listeners } from "server/progress";
import { backdrops } from "./backdrops";
import { Bans } from "./bans";
import { Company } from "./company";
import { giftLine, showFace } from "./lines";
import { roomWidgets } from "./parts";
import { namesFor } from "./regulars";
import type { Room, RoomLook } from "./room";
import { ownRoomOf, roomOf, Rooms } from "./rooms";

const PAGE_SIZE = 50;
/** In characters. */
const LONGEST = { name: 15, line: 100 };

// Must run before the first room is made: a room builds its widgets once, in its constructor, and
// without this one `room.part(Company)` would refuse.
roomWidgets.push(Company);

const rooms: Handlers = {
  "tmproom.GetRoomListRsp": ({ world, message: { page, roomType } }) => {
    // Pages count from 1, and a lower number is taken as 1. Page 3 starts at index 100; a page
    // past the end is an empty list.
    const first = (Math.max(page, 1) - 1) * PAGE_SIZE;
    const all = world.part(Rooms).list(roomType);
    return { roomList: all.slice(first, first + PAGE_SIZE).map(listItem) };
  },
  "tmproom.RandRoomNameRsp": ({ world, message: { roomType, lastName } }) => {
    // Leaves out the name shown last, so that asking again gives another one. Each known type has
    // several names, so the list is empty only for an unknown type.
    const names = namesFor(roomType).filter((name) => name !== lastName);
    if (!names.length) throw new Refusal(400, "参数错误: room_type");
    return { roomName: world.chance.pick(names) };
  },
  "tmproom.CreateRoomRsp": ({ world, uid, message }) => {
    const { is_verified, is_adult } = world.players.get(uid).privacy_info ?? {};
    if (!is_verified || !is_adult) throw new Refusal(403, "实名认证的成年用户才可创建派对房间");
    if (world.part(Bans).isBanned(uid)) throw new Refusal(403, "封禁期间无法创建派对房间");
    // Checked before `enterRoom`, so that a bad name or background is refused while the player is
    // still where he was.
    const look = checked(message);
    const room = world.part(Places).enterRoom(uid, () => world.part(Rooms).create(uid, look));
    return { roomInfo: room.info };
  },
  "tmproom.ChangeRoomInfoRsp": (ask) => {
    const [room, look] = [ownRoomOf(ask), checked(ask.message)];
    // Another type makes the room drop its game and clear the seats, so it has to wait. Name and
    // background may change during a game.
    if (room.isBusy && look.roomType !== room.type) throw new Refusal(500, "游戏进行中，不能切换玩法");
    room.change(look);
    return { roomInfo: room.info };
  },

  "tmproom.EnterRoomRsp": ({ world, uid, rid }) => {
    const room = world.part(Rooms).find(rid);
    if (!room) throw new Refusal(500, "房间不存在或已解散");
    return enter(uid, room);
  },
  "tmproom.QuickEnterRsp": ({ world, uid, message: { roomType } }) => {
    // A room the player is in already comes first, then one without a running game, then simply
    // the first in the list.
    const open = world.part(Rooms).list(roomType);
    const room =
      open.find(({ members }) => members.has(uid)) ?? open.find(({ isGaming }) => !isGaming) ?? open[0];
    if (!room) throw new Refusal(500, "暂时没有可以加入的房间");
    return enter(uid, room);
  },
  "tmproom.SyncRoomRsp": (ask) => ({ roomInfo: roomOf(ask).info }),
  /** Succeeds also for a player who is out already, so that the client can drop the room. */
  "tmproom.ExitRoomRsp": ({ world, uid, rid }) => {
    const room = world.part(Rooms).of(uid);
    // A late request for a room he has left must not take him out of the one he is in now.
    if (room?.rid !== rid) return;
    room.checkAware(uid);
    world.part(Rooms).leave(uid);
  },
  /** Changes nothing: a room stays open while its owner is connected. */
  "tmproom.OnBackgroundRsp": (ask) => void roomOf(ask),

  "tmproom.GetRoomUserRsp": (ask) => ({ uidList: [...roomOf(ask).members] }),
  "tmproom.KickUserRsp": (ask) => {
    const room = ownRoomOf(ask);
    if (ask.message.uidList.includes(room.owner)) throw new Refusal(400, "不能踢出房主");
    // The whole list is checked before anybody goes, so one player in a running game keeps all of
    // them in the room.
    room.checkSpare(ask.message.uidList, ask.uid);
    for (const uid of ask.message.uidList) room.leave(uid, "tmproom.PushKickUser");
  },
  "tmproom.OpenMusicWidgetRsp": (ask) => ownRoomOf(ask).toggleMusicWidget(ask.message.isOpen),

  "tmproom.SendMsgRsp": (ask) => {
    const [room, msgContent] = [roomOf(ask), ask.message.msgContent.trim()];
    if (ask.message.msgType !== tmproom.RoomMsgType.Text) throw new Refusal(400, "参数错误: msg_type");
    if (!msgContent) throw new Refusal(400, "不能发送空白消息");
    // Spreading counts code points, so a simple emoji is one character here, where `length` would
    // count two.
    if ([...msgContent].length > LONGEST.line) throw new Refusal(400, "消息太长了");
    room.say({ msgType: tmproom.RoomMsgType.Text, sendUid: ask.uid, msgContent });
    room.part(Company).heard();
    return { msgContent };
  },
  "tmproom.SendFaceAnimRsp": (ask) => {
    const room = roomOf(ask);
    if (!catalogue.emoji[ask.message.faceId]) throw new Refusal(400, "表情不存在");
    if (!room.seatOf(ask.uid)) throw new Refusal(500, "上麦后才能发送表情");
    showFace(room, ask.uid, ask.message.faceId);
  },
  "tmproom.UploadSpeakerChangeRsp": (ask) => {
    const [room, { speakerUid }] = [roomOf(ask), ask.message];
    // For a speaker who has no seat, or whose seat is muted, nothing is pushed and nothing is
    // refused.
    const seat = room.seatOf(speakerUid);
    if (seat && !seat.isForbidSpeak) room.push("tmproom.PushSpeakerChange", { rid: room.rid, speakerUid });
  },

  "tmproom.JoinGameRsp": (ask) => {
    // Reading `game` throws in a room whose type has none, so that refusal comes before the check
    // in `Places`.
    const { game } = roomOf(ask);
    ask.world.part(Places).checkFree([ask.uid]);
    game.join(ask.uid, ask.message.gridId);
  },
  /** Only the lobbies offer it. */
  "tmproom.LeaveGameRsp": (ask) => {
    const room = roomOf(ask);
    // The asker is also the player here, so the refusal says that the game has begun instead of
    // naming him.
    room.checkSpare([ask.uid], ask.uid);
    room.game.leave(ask.uid);
  },
  "tmproom.GameReadyRsp": (ask) => roomOf(ask).game.ready(ask.uid, true),
  "tmproom.GameUnReadyRsp": (ask) => roomOf(ask).game.ready(ask.uid, false),
  "tmproom.StartGameRsp": (ask) => roomOf(ask).game.start(ask.uid),
};

export const requests = { tmproom: rooms };

export const listeners: Listeners = {
  sentGift: ({ world, uid, ...gift }) => {
    const room = world.part(Rooms).of(uid);
    // The line appears only if the receiver is in the giver's room; a giver who is in no room is
    // passed over.
    if (room?.members.has(gift.to)) giftLine(room, uid, gift);
  },
};

function enter(uid: number, room: Room) {
  const isAlreadyInRoom = room.members.has(uid);
  const { world } = room;
  // A member who asks again, perhaps from another device, just gets the room's state: no second
  // entrance is announced. The state is read after entering, so a newcomer finds himself counted
  // in it.
  if (!isAlreadyInRoom) world.part(Places).enterRoom(uid, () => world.part(Rooms).enter(uid, room));
  return { roomInfo: room.info, isAlreadyInRoom };
}

function listItem({ rid, owner, look, members, isGaming }: Room) {
  const { roomName, roomType } = look;
  return {
    rid,
    owner,
    roomName,
    roomType,
    userCount: members.size,
    gameState: isGaming ? "游戏中" : "等待中",
  };
}

/** Every member's client fetches the background, so it must be one of ours. */
function checked({ roomName, roomType, roomBg }: RoomLook): RoomLook {
  const name = roomName.trim();
  if (!name) throw new Refusal(400, "请输入房间名称");
  // Measured after trimming, so spaces around the name do not count towards the 15.
  if ([...name].length > LONGEST.name) throw new Refusal(400, "房间名称太长了");
  if (!namesFor(roomType).length) throw new Refusal(400, "参数错误: room_type");
  // The client may send a longer path that ends in one of our images. What is kept is our own
  // `img`, never the text that came in. Sending no background is allowed.
  const chosen = backdrops.find(({ img }) => roomBg.endsWith(img));
  if (roomBg && !chosen) throw new Refusal(400, "参数错误: room_bg");
  return { roomName: name, roomType, roomBg: chosen?.img ?? "" };
}
