/*
 * Drives a simulated game to the states of the party pages that are worth a picture. An entry
 * opens its page, mostly by way of a room staged on the server, then taps, types or pushes server
 * events until the wanted state is reached. Entries with several states call picture with a label
 * in between, after advancing the clock where something has to play first.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS } from "server/bots";
import { backdrop } from "server/features/party/backdrops";
import { giftLine, showFace } from "server/features/party/lines";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import type { Game } from "testing";
import { moments } from "testing/moments";

/**
 * The room is staged before the page opens, because the page is opened by the rid that staging
 * yields. The player owns it, so the owner's controls are within reach.
 */
async function ownRoom(game: Game) {
  const room = stageRoom(game.world, game.uid, { guests: 8, seated: 3 });
  await game.open("Party", { rid: room.rid });
  return room;
}

export default moments({
  async "party rooms"(game) {
    await game.drag("ModeZado", { by: { y: 1100 }, ms: 3000 });
    await game.advance(1500);
  },

  async "Party lively"(game) {
    await game.open("Party", { rid: game.world.part(Rooms).list()[0]!.rid });
    await game.tap("seat6/empty");
    await game.advance(30_000);
  },

  async "Party lines"(game, picture) {
    const room = await ownRoom(game);
    // The first member is skipped; the next two become the giver of the gift and the writer of the
    // lines.
    const [, first = 0, second = 0] = room.members;
    room.changeSeat(8, { isForbidSit: true });
    room.changeSeat(2, { isForbidSpeak: true });
    await game.type("Footer/input", "欢迎大家！今晚聊聊各自最难忘的一局牌，想说话的直接点空麦位就好", {
      enter: true,
    });
    giftLine(room, first, { to: game.uid, giftId: 2003, num: 10, charm: 100 });
    const say = (msgContent: string) =>
      room.say({ msgType: tmproom.RoomMsgType.Text, sendUid: second, msgContent });
    say("来啦");
    showFace(room, first, 4);
    room.push("tmproom.PushSendFaceAnim", { rid: room.rid, uid: game.uid, faceId: 12, randValue: 5 });
    room.push("tmproom.PushSpeakerChange", { rid: room.rid, speakerUid: room.seats[3]!.uid });
    await game.advance(1400);
    await picture("talk");
    // Spreading the present look keeps the name and type, so only the background changes.
    room.change({ ...room.look, roomBg: backdrop("beach") });
    // The bot has to leave first, so that entering again counts as a fresh arrival.
    room.leave(BOTS[0]!);
    room.enter(BOTS[0]!);
    await game.advance(1500);
    await picture("entrance");
    say("今晚的月亮真好看，大家有没有抬头看一看呀？我在阳台上拍了好几张照片");
    say("看到啦");
    say("好圆");
    await game.advance(8000);
    await picture("full");
  },

  async "party bubble"(game, picture) {
    await ownRoom(game);
    await game.tap("icon_back");
    await picture("at rest");
    const from = game.find("DragNode").worldPosition;
    // The touch starts where the bubble rests and is not ended, so the second picture catches the
    // bubble while it is still held.
    game.engine.touches.start(1, from);
    game.engine.touches.move(1, { x: 560, y: 270 });
    await game.advance(400);
    await picture("dragged");
  },

  PartyCreate: (game) => game.open("PartyCreate"),

  async PartySetting(game) {
    await ownRoom(game);
    await game.tap("Footer/setting");
  },

  async PartySwitchConfirm(game, picture) {
    await ownRoom(game);
    // The page opens in edit mode over the player's own room. Confirming a different type asks
    // first, and that question is the second picture.
    await game.open("PartyCreate", { isEdit: true });
    await game.tap("森林");
    await game.tap("types/FindMate");
    await picture("settings");
    await game.tap("确定");
    await picture("asked");
  },

  async PartyMemberList(game) {
    await ownRoom(game);
    await game.tap("RoomInfo");
    await game.tap("管理");
    await game.tap("member/radio", { nth: 2 });
  },

  async PartySeatManage(game) {
    await ownRoom(game);
    await game.tap("seat5/empty");
  },

  async PartyEmojiList(game) {
    await ownRoom(game);
    await game.tap("Footer/emoji");
  },

  PartyUnsitConfirm: (game) => game.open("PartyUnsitConfirm", {}),
});
