/*
 * Plays whole visits to party rooms against a simulated server and checks both sides of the wire.
 * A test starts a game, usually through inRoom, then acts on the page, on the server's room
 * object, or through another player's connection from guest. What counts afterwards is the top
 * page, the toasts, the voice state and the pushes that others received. Order matters: a fault is
 * planned just before the request it should hit, and the clock has to move before anything delayed
 * can be expected.
 */
import { expect, test, vi } from "vitest";
import type { InviteAlert } from "client/home/MainAb/Scripts/Invite/InviteAlert";
import { GiftSource, SendGiftType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS } from "server/bots";
import { Wardrobes } from "server/economy";
import { sendGift } from "server/features/gifts/sending";
import { Bans, REVIEWER } from "server/features/party/bans";
import { showFace } from "server/features/party/lines";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import { LOOKED_AGAIN_MS, play, type Game } from "testing";
import type { PartyEmojiShower } from "./Scripts/Seat/PartyEmojiShower";
import { absences } from "./testing";

const [BOB, CLEO] = [10_000_002, 10_000_003];
const [BOT = 0] = BOTS;
const DIE = 12;
const SILENT_REFUSAL = { code: 500, msg: "" };
const HOW_TO_SIT = "系统：点击空麦位可上麦交流";
const HOW_TO_STAND = /站起围观/;

/** In a quiet room of that owner, who is the player unless named. */
async function inRoom(owner?: number, options: Parameters<typeof play>[0] = {}) {
  const game = await play(options);
  // The default owner can be read only after play has made the game. With another owner the player
  // comes in as a visitor without a seat, which the tests about sitting and being kicked build on.
  const room = stageRoom(game.world, owner ?? game.uid);
  await game.open("Party", { rid: room.rid });
  return { game, room };
}

async function guest(game: Game, rid: number, uid = BOB) {
  const other = await game.other(uid);
  // The request carries no room number, so the connection has to know its room before it asks to
  // enter. The guest enters without sitting down; tests that need him on a seat send SitReq
  // themselves.
  other.rid = rid;
  await other.ask("tmproom.EnterRoomReq", {});
  return other;
}

/**
 * Takes a snapshot by subscribing and unsubscribing at once. This works because the service hands
 * its present state to a new listener synchronously; otherwise the empty object would come back
 * and the expectations would fail.
 */
function voice(game: Game) {
  let state = {};
  game.services.voip.onStateChange((now) => (state = now)).unsubscribe();
  return state;
}

const nameOf = (game: Game, uid: number) => game.world.players.get(uid).nickname;
const hasBubble = (game: Game) => game.shows("DragNode");

/**
 * Has to run before that player enters, since the entrance banner, "… 进来了", belongs to the moment
 * of arrival.
 */
function wearEntrance({ world }: Game, uid: number): void {
  world.part(Wardrobes).of(uid).putOn(12001);
}

test("a visitor comes from the list, sits, is lifted off, and finds the bots alive", async () => {
  const game = await play();
  await game.tap("深夜电台，聊聊今天的小事");
  const room = game.world.part(Rooms).of(game.uid)!;
  expect(game.texts("Header")).toEqual([room.look.roomName, "连麦聊", `ID：${room.rid}`, "在线：13"]);
  expect(game.texts("MsgList")).toContain(HOW_TO_SIT);
  // Filtering the names, rather than checking each one, makes a failure say which control was
  // shown to a visitor who has no seat.
  expect(["mic_open", "Footer/emoji", "Footer/setting"].filter((name) => game.shows(name))).toEqual([]);

  room.changeSeat(8, { isForbidSit: true });
  await game.tap("seat8/empty");
  // The count of 0 proves that the page turned the tap down itself, without asking the server for
  // the seat.
  expect([game.toasts.at(-1), game.asked("tmproom.SitRsp")]).toEqual(["座位已被封禁", 0]);
  await game.tap("seat6/empty");
  expect(game.texts("seat6")).toEqual([game.me.nickname]);
  expect(voice(game)).toMatchObject({ rid: expect.stringMatching(`party_${room.rid}$`), isMicOn: true });
  // Moving from seat 6 to seat 7 is no second sitting down: the hint about standing up must be in
  // the list exactly once.
  await game.tap("seat7/empty");
  const lines = () => game.services.partyStore.msgList;
  expect(lines().filter(({ msgContent = "" }) => HOW_TO_STAND.test(msgContent))).toHaveLength(1);

  // The emoji page is open when the server lifts the player off. Party being on top afterwards
  // means that page was closed along with the loss of the seat.
  await game.tap("Footer/emoji");
  room.stand(game.uid);
  await game.settle();
  expect([game.top, voice(game)]).toMatchObject(["Party", { isMicOn: false }]);

  await game.advance(60_000);
  // Lines without a sender are filtered out before counting, so at least three different people
  // must have written within the minute.
  expect(
    new Set(
      lines()
        .map(({ sendUid }) => sendUid)
        .filter(Boolean),
    ).size,
  ).toBeGreaterThan(2);
});

test("an owner creates a room once, makes an entrance, and changes its look", async () => {
  const game = await play();
  wearEntrance(game, game.uid);
  game.world.part(Rooms).isLively = false;
  // The suggested name arrives after 2000 ms, while the player has already typed his own. Waiting
  // 2500 ms lets the late answer land before the test goes on. The same race is run again below
  // with the refresh button, and the room must still end up with the typed name.
  game.faults.plan("tmproom.RandRoomNameRsp", { delay: 2000, times: 1 });
  await game.open("PartyCreate");
  await game.type("PartyCreate/name", "我的小屋");
  await game.advance(2500);
  await game.tap("PartyCreate/clear");
  await game.tap("确定");
  expect([game.top, game.toasts.at(-1)]).toEqual(["PartyCreate", "请输入房间名称"]);

  game.faults.plan("tmproom.RandRoomNameRsp", { delay: 2000, times: 1 });
  await game.tap("PartyCreate/refresh");
  await game.type("PartyCreate/name", "我的小屋");
  await game.advance(2500);
  // The answer is held for 300 ms so that the second tap falls into the time when the first
  // request is still open.
  game.faults.plan("tmproom.CreateRoomRsp", { delay: 300, times: 1 });
  await game.tap("确定", { times: 2 });
  await game.until(`${game.me.nickname} 进来了`);
  const room = game.world.part(Rooms).of(game.uid)!;
  expect([room.look.roomName, game.asked("tmproom.CreateRoomRsp")]).toEqual(["我的小屋", 2]);
  expect(voice(game)).toMatchObject({ isMicOn: true });

  await game.tap("Footer/setting");
  await game.tap("设置");
  await game.tap("森林");
  await game.tap("types/FindMate");
  await game.tap("确定");
  // Cancelling sends nothing to the server but keeps the choices on the page: the next
  // confirmation, now with Chat, still brings the forest background chosen before, and needs no
  // answer to the dialog.
  await game.tap("PartySwitchConfirm/cancel");
  expect(game.asked("tmproom.ChangeRoomInfoRsp")).toBe(0);
  await game.tap("types/Chat");
  await game.tap("确定");
  expect(room.look).toMatchObject({ roomType: tmproom.RoomType.Chat, roomBg: "/files/party/forest.png" });
  expect(game.texts("Header")).toContain(room.look.roomName);
});

test("two people write, send faces and gifts; what they write is never markup", async () => {
  const { game, room } = await inRoom();
  // A nickname full of markup. It has to appear letter for letter in the entrance banner, the gift
  // line and the system line; if it were parsed as rich text, the tags would vanish from the texts
  // compared below.
  const sly = "<color=#f00 click='x'>贼";
  game.world.players.set(BOB, { nickname: sly });
  wearEntrance(game, BOB);
  const bob = await guest(game, room.rid);
  await game.until(`${sly} 进来了`);
  await bob.ask("tmproom.SitReq", { seatNum: 2 });
  await bob.ask("tmproom.SendMsgReq", { msgType: 1, msgContent: "你好" });
  sendGift(game.world, BOB, { to: game.uid, giftId: 2001, num: 3 });
  room.say({ msgContent: `<b>恭喜</b>${sly}` });
  await game.type("Footer/input", "欢迎", { enter: true });
  expect(bob.pushes("tmproom.PushRoomMsg").at(-1)).toMatchObject({ sendUid: game.uid, msgContent: "欢迎" });
  const gift = `${sly}：送给 ${game.me.nickname} 玫瑰x3`;
  // The list may hold other lines and any order; only the presence of these four counts. Trimming
  // removes padding around the text.
  expect(game.texts("MsgList").map((text) => text.trim())).toEqual(
    expect.arrayContaining(["你好", "欢迎", gift, `系统：<b>恭喜</b>${sly}`]),
  );
  expect(game.texts("Footer")).not.toContain("欢迎");

  await game.tap("Footer/emoji");
  await game.tap("骰子");
  // The fallback lets a missing push fail in the comparison below, as faceId 0 instead of 12,
  // rather than throw while destructuring.
  const [{ randValue, faceId } = { randValue: 0, faceId: 0 }] = bob.pushes("tmproom.PushSendFaceAnim");
  const shower = game.component<PartyEmojiShower>("PartyEmojiShower", "ownerSeat");
  expect([faceId, shower.clip, shower.isPlaying()]).toEqual([
    DIE,
    `outcome${((randValue - 1) % 6) + 1}`,
    true,
  ]);
  await game.advance(2400);
  expect(shower.isPlaying()).toBe(false);

  // Bob now counts as a player of the running game, and the face shown to him next must not appear
  // on his seat.
  game.services.partyStore.setPartyGamer(tmproom.RoomType.RodUro, [{ uid: BOB }]);
  showFace(room, BOB, DIE);
  // The second report restarts the wave's time. It is still there 1900 ms after that report, about
  // 3400 ms after the first, and gone 200 ms later, so one report lasts roughly two seconds.
  for (const pause of [1500, 1900]) {
    await bob.ask("tmproom.UploadSpeakerChangeReq", { speakerUid: BOB });
    await game.advance(pause);
    expect([game.shows("seat2/wave"), game.shows("seat2/emoji")]).toEqual([true, false]);
  }
  await game.advance(200);
  expect(game.shows("seat2/wave")).toBe(false);
});

test("every face of a long list can be sent", async () => {
  const { game, room } = await inRoom();
  const { ConfigStore } = await import("client/Scripts/Store/ConfigStore");
  const faces = ConfigStore.getEmojiList();
  // The seven copies get the ids 13 to 19, following the die's 12, and unique names to tap them
  // by.
  const more = Array.from({ length: 7 }, (_, index) => ({
    ...faces[0]!,
    id: 13 + index,
    name: `新${index}`,
  }));
  vi.spyOn(ConfigStore, "getEmojiList").mockReturnValue([...faces, ...more]);
  const bob = await guest(game, room.rid);
  await game.tap("Footer/emoji");
  // One opening of the panel serves all three taps. They go from the first added face to the last
  // and then back to 大笑, whose id is 1, so sending one face must not block the next.
  for (const name of ["新0", "新6", "大笑"]) await game.tap(name);
  expect(game.asked("tmproom.SendFaceAnimRsp")).toBe(3);
  expect(bob.pushes("tmproom.PushSendFaceAnim").at(-1)).toMatchObject({ faceId: 1 });
});

test("what another person does is seen: a face, a gift, the owner's seats, a kick", async () => {
  const { game, room } = await inRoom(BOB);
  const [bob, cleo] = [await guest(game, room.rid), await guest(game, room.rid, CLEO)];
  await cleo.ask("tmproom.SitReq", { seatNum: 2 });
  await game.until(nameOf(game, CLEO), { in: "seat2" });
  await cleo.ask("tmproom.SendFaceAnimReq", { faceId: DIE });
  await game.until("seat2/emoji");
  // The page must show the outcome that the server drew. Bob's copy of the push tells which one
  // that was, so both viewers are held to the same result.
  const { randValue } = bob.pushes("tmproom.PushSendFaceAnim")[0]!;
  const { clip } = game.component<PartyEmojiShower>("PartyEmojiShower", "seat2");
  expect(clip).toBe(`outcome${((randValue - 1) % 6) + 1}`);

  await cleo.post("/user_api/send_gift", {
    gift_id: 2001,
    num: 2,
    to_uid: BOB,
    send_type: GiftSource.Buy,
    rec_type: SendGiftType.User,
  });
  await game.until(`${nameOf(game, CLEO)}：送给 ${nameOf(game, BOB)} 玫瑰x2`);

  await bob.ask("tmproom.ForbidSeatReq", { seatNum: 3, isForbid: true });
  await game.tap("seat3/empty");
  // Three are online: Bob, Cleo and the player. After Cleo is thrown out the header has to fall to
  // two and her seat has to be empty again.
  expect([game.toasts.at(-1), game.shows("在线：3")]).toEqual(["座位已被封禁", true]);
  await bob.ask("tmproom.KickUserReq", { uidList: [CLEO] });
  await game.until("在线：2");
  expect([game.shows("seat2/empty"), game.shows("seat2/user")]).toEqual([true, false]);
  await bob.ask("tmproom.KickUserReq", { uidList: [game.uid] });
  await game.settle();
  expect([game.top, game.toasts.at(-1)]).toEqual(["TabRoot", "你被房主踢出房间"]);
});

test.each(absences)("what passes by during a look at %s is not played afterwards", async (_, leave) => {
  const { game, room } = await inRoom();
  // Without an entrance to wear, Cleo's arrival would have no banner, and its absence below would
  // prove nothing.
  wearEntrance(game, CLEO);
  const bob = await guest(game, room.rid);
  await bob.ask("tmproom.SitReq", { seatNum: 2 });
  await game.settle();
  // Each kind of absence returns the function that ends it, so everything between here and
  // comeBack happens while the player is not looking.
  const comeBack = await leave(game);
  await bob.ask("tmproom.SendFaceAnimReq", { faceId: DIE });
  sendGift(game.world, BOB, { to: game.uid, giftId: 2001, num: 1 });
  await guest(game, room.rid, CLEO);
  await game.advance(10_000);
  await comeBack();
  const overlays = game.services.uiUtil.node;
  // Something played late could be short, so the page is sampled every 100 ms, 20 times over two
  // seconds. The gift's line in the message list has to survive: only the effects are dropped.
  for (let ms = 0; ms < 2000; ms += 100) {
    expect([game.shows("seat2/emoji"), game.shows(`${nameOf(game, CLEO)} 进来了`)]).toEqual([false, false]);
    expect(overlays.children.map(({ name }) => name)).not.toContain("gift");
    await game.advance(100);
  }
  expect(game.texts("MsgList").join()).toContain("玫瑰x1");
});

test("a room that changes its game shows nothing of the old one, and tries until the new one has come", async () => {
  const { game, room } = await inRoom();
  const { AssetsHandler } = await import("client/Scripts/AssetsManager/AssetsHandler");
  // The real loader is bound before the spy replaces it; fetched afterwards, it would be the mock
  // calling itself.
  const load = AssetsHandler.loadPrefab.bind(AssetsHandler);
  let attempts = 0;
  vi.spyOn(AssetsHandler, "loadPrefab").mockImplementation(async (bundle, ...rest) => {
    // The counter rises only for the game's own bundle. Attempts 1 and 2 fail after a second each
    // and attempt 3 reaches the real loader; other bundles load normally throughout.
    if (bundle === "RodUro" && ++attempts < 3) {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      throw new Error("offline");
    }
    return load(bundle, ...rest);
  });
  game.allowError(/No main view/);
  room.change({ ...room.look, roomType: tmproom.RoomType.RodUro });
  // At 700 ms the first attempt, which takes 1000 ms to fail, is still running: the old seats must
  // be gone already and the loading sign must stand in for them.
  await game.advance(700);
  expect([game.shows("ownerSeat"), game.shows("Loading")]).toEqual([false, true]);
  await game.until("加入对局", { within: 15_000 });
  expect(game.shows("Loading")).toBe(false);
});

test("a record that comes late is not shown on a seat that somebody else has taken", async () => {
  const { game, room } = await inRoom();
  const [bob, cleo] = [await guest(game, room.rid), await guest(game, room.rid, CLEO)];
  // Settling first lets the lookups caused by the two arrivals finish. Otherwise one of them could
  // use up the fault, which works only once, and Cleo's record would not be the late one.
  await game.settle();
  game.faults.plan("/user/multi_get_user_info", { delay: 3000, times: 1 });
  await cleo.ask("tmproom.SitReq", { seatNum: 2 });
  await game.settle();
  expect(game.shows("seat2/user"), "while her record is on its way").toBe(true);
  // The seat changes hands while Cleo's record is still on its way. Her answer, due after 3000 ms,
  // lands within the 4000 ms below and must not put her name over Bob's.
  room.stand(CLEO);
  await bob.ask("tmproom.SitReq", { seatNum: 2 });
  await game.advance(4000);
  expect(game.texts("seat2")).toEqual([nameOf(game, BOB)]);
});

test("the owner closes seats and throws members out", async () => {
  const { game, room } = await inRoom();
  const bob = await guest(game, room.rid);
  await game.tap("seat3/empty");
  await game.tap("封禁座位");
  // Closing a seat is enforced by the server as well, so a client that asks anyway is refused; the
  // same goes for a guest who tries to throw out the owner.
  await expect(bob.ask("tmproom.SitReq", { seatNum: 3 })).rejects.toThrow("座位已被封禁");
  await expect(bob.ask("tmproom.KickUserReq", { uidList: [game.uid] })).rejects.toThrow("只有房主");
  // The refused request must leave the page open with the seat still closed, so that the owner can
  // try again or cancel.
  game.faults.plan("tmproom.ForbidSeatRsp", { refuse: SILENT_REFUSAL, times: 1 });
  await game.tap("seat3/empty");
  await game.tap("解封座位");
  expect([game.top, game.toasts.at(-1)]).toEqual(["PartySeatManage", "操作失败"]);
  await game.tap("取消");
  await game.tap("seat4/empty");
  // Bob takes the seat while the owner has its page open. The page has lost its purpose and closes
  // by itself.
  await bob.ask("tmproom.SitReq", { seatNum: 4 });
  await game.settle();
  expect(game.top, "the seat is not empty any more").toBe("Party");

  const bot = room.bringBot();
  await game.tap("RoomInfo");
  expect(game.shows("房间成员（3人）")).toBe(true);
  await game.tap("管理");
  await game.tap("踢出");
  expect(game.toasts.at(-1)).toBe("请先选择成员");
  // The third tap takes back the second: the bot is picked and dropped again, so only Bob, picked
  // first, is thrown out.
  for (const nth of [1, 2, 2]) await game.tap("member/radio", { nth });
  await game.tap("踢出");
  expect([...room.members]).toEqual([game.uid, bot]);
  expect(bob.pushes("tmproom.PushKickUser")).toMatchObject([{ uid: BOB }]);
  expect([game.top, game.shows("在线：2")]).toEqual(["Party", true]);
});

test("a busy server costs nobody his line", async () => {
  const { game, room } = await inRoom();
  game.allowError(/pushMsg|忙/);
  const bob = await guest(game, room.rid);
  // Only the first lookup of a user record is refused. Bob's line depends on a record that could
  // not be fetched at once, yet must still appear within five seconds.
  game.faults.plan("/user/multi_get_user_info", { refuse: { code: 500, msg: "忙" }, times: 1 });
  await bob.ask("tmproom.SendMsgReq", { msgType: 1, msgContent: "有人吗" });
  await game.advance(5000);
  expect(game.shows(/有人吗/)).toBe(true);
});

test("the link to share names the room", async () => {
  const { game, room } = await inRoom();
  await game.tap("Share");
  await game.tap(game.component<InviteAlert>("InviteAlert").shareButton);
  // The clipboard holds words around the link, so the pattern cuts out the part from "http" to the
  // next space. Query values are strings, hence String(room.rid) in the comparison.
  const query = Object.fromEntries(new URL(/http\S+/.exec(game.device.clipboard)![0]).searchParams);
  expect(query).toMatchObject({ type: "PartyShare", rid: String(room.rid) });
});

test("an invitation into the present room leads back to its page", async () => {
  const { game, room } = await inRoom();
  // This leaves the share dialog open above the room. The invitation names the same room, so the
  // dialog has to go and the page beneath come forward, with no new entry.
  await game.tap("Share");
  game.allowError(/resume bgm failed/);
  await game.show({ type: "PartyShare", inviter: BOB, rid: room.rid });
  expect([game.top, game.shows("InviteAlert")]).toEqual(["Party", false]);
});

test("the microphone follows the owner's ban", async () => {
  const { game, room } = await inRoom(BOB);
  const bob = await guest(game, room.rid);
  await game.tap("seat1/empty");
  await game.advance(2000);
  await bob.ask("tmproom.ForbidSpeakReq", { seatNum: 1, isForbid: true });
  await game.tap("mic_open");
  expect([game.toasts.at(-1), voice(game)]).toMatchObject(["您已被房主禁言", { isMicDisabled: true }]);
  // Lifting the ban gives the microphone back switched on, as it was before the ban.
  await bob.ask("tmproom.ForbidSpeakReq", { seatNum: 1, isForbid: false });
  await game.settle();
  expect(voice(game)).toMatchObject({ isMicDisabled: false, isMicOn: true });
  await game.tap("mic_open", { times: 2 });
  await game.tap("ear_open");
  // After the taps above, a ban that comes and goes at once must not switch the microphone or the
  // sound on again.
  for (const isForbid of [true, false]) await bob.ask("tmproom.ForbidSpeakReq", { seatNum: 1, isForbid });
  await game.settle();
  expect(voice(game)).toMatchObject({ isMicDisabled: false, isMicOn: false, isEarOn: false });
  await bob.ask("tmproom.ForceUnSitReq", { seatNum: 1 });
  await game.settle();
  expect([game.toasts.at(-1), game.shows("mic_open")]).toEqual(["您已被房主从麦位上抱起", false]);
});

test("the bubble holds the room over a reload and a cut, until it is dragged away", async () => {
  const { game, room } = await inRoom(BOT);
  await game.type("Footer/input", "待会儿见", { enter: true });
  expect(hasBubble(game)).toBe(false);
  await game.tap("icon_back");
  await game.drag("DragNode", { by: { y: -400 } });
  await game.tap("DragNode");
  // Coming back through the bubble finds the old lines in place, and the count of 1 shows that the
  // room was not entered a second time.
  expect([game.shows("待会儿见"), game.asked("tmproom.EnterRoomRsp")]).toEqual([true, 1]);

  game.cut();
  // This happens while the line is cut, so no push can bring it. The page has to catch up with the
  // seats once the connection is mended.
  room.sit(room.bringBot(), 4);
  await game.mend();
  await game.until(nameOf(game, room.seats[4]!.uid), { in: "seat4" });

  await game.reload();
  await game.tap("DragNode");
  expect([game.shows(`ID：${room.rid}`), game.shows(/文明聊天/)]).toEqual([true, true]);
  await game.tap("icon_back");

  // The distance is chosen so that the drag ends at y = 100, where letting go leaves the room;
  // from y = 600 it would be -500. It is measured once and used twice, so the bubble has to return
  // to its place after the refused exit.
  const down = { by: { y: 100 - game.find("DragNode").worldPosition.y } };
  game.faults.plan("tmproom.ExitRoomRsp", { refuse: SILENT_REFUSAL, times: 1 });
  await game.drag("DragNode", down);
  expect([game.toasts.at(-1), game.shows("exit_room_guide_tooltip")]).toEqual(["退出房间失败", true]);
  await game.drag("DragNode", down);
  expect([hasBubble(game), room.members.has(game.uid), voice(game)]).toMatchObject([
    false,
    false,
    { rid: null },
  ]);

  // Here the rid comes as a string, and the page must accept that too. The tooltip about leaving
  // has been seen by now and does not return with the new bubble.
  await game.open("Party", { rid: String(room.rid) });
  await game.tap("icon_back");
  expect([hasBubble(game), game.shows("exit_room_guide_tooltip")]).toEqual([true, false]);
});

test("on a slow line the bubble does not show on the way into the room", async () => {
  const game = await play();
  const room = stageRoom(game.world, BOT, { roomType: tmproom.RoomType.DiziVive });
  game.slowScripts(300);
  // Not awaited yet: the listener below has to be in place while the page is still loading.
  const entering = game.open("Party", { rid: room.rid });
  let hasShown = false;
  // Checked at the end of every frame and remembered, because a bubble that flashes for a single
  // frame would be gone by the final check.
  game.engine.stage.events.on("frame-end", () => (hasShown ||= hasBubble(game)));
  await entering;
  expect([game.top, hasShown]).toEqual(["Party", false]);
});

test("the bubble leaves the buttons at the edge of other pages free", async () => {
  const { game } = await inRoom(BOT);
  await game.tap("icon_back");
  await game.open("GiftWeeklyRule");
  expect([hasBubble(game), game.shows("exit_room_guide_tooltip")]).toEqual([true, false]);
  // Tapping the position instead of the name sends the touch to whatever lies on top there. If the
  // bubble covered the button, the page would stay open.
  await game.tapAt(game.find("GiftWeeklyRule/close").worldPosition);
  expect(game.top).toBe("TabRoot");
});

test("slow answers strand nobody: a room that is left closes its page, and a new one opens over another page", async () => {
  const { game, room } = await inRoom(BOT);
  await game.tap("icon_back");
  // The exit is answered only after 3000 ms, and in the meantime the player taps the bubble and
  // returns to the page. When the answer comes, the page must close rather than show a room he is
  // no longer in.
  game.faults.plan("tmproom.ExitRoomRsp", { delay: 3000, times: 1 });
  await game.drag("DragNode", { by: { y: 100 - game.find("DragNode").worldPosition.y } });
  await game.tap("DragNode");
  expect(game.top).toBe("Party");
  await game.advance(4000);
  expect([game.top, hasBubble(game), room.members.has(game.uid)]).toEqual(["TabRoot", false, false]);

  await game.open("PartyCreate");
  await game.type("PartyCreate/name", "我的小屋");
  game.faults.plan("tmproom.CreateRoomRsp", { delay: 1500, times: 1 });
  await game.tap("确定");
  game.services.uiManager.back();
  await game.advance(400);
  // The two answers are interleaved: the room is made 1500 ms after the confirmation, while the
  // backpack, tapped at about 400 ms, gets its data near 2900 ms. The room's page must still end
  // on top, and 5000 ms cover both.
  game.faults.plan("/prop/get_package", { delay: 2500, times: 1 });
  await game.tap("menu/Backpack");
  await game.advance(5000);
  expect([game.top, game.services.partyStore.rid]).toEqual([
    "Party",
    game.world.part(Rooms).of(game.uid)!.rid,
  ]);
});

test.each(["kicked", "dismissed", "kicked while cut off"])("a member who is %s ends at home", async (how) => {
  const { game, room } = await inRoom(BOT);
  // A page above the room is open when the membership ends, so it has to close together with the
  // room.
  await game.tap("RoomInfo");
  if (how.endsWith("cut off")) game.cut();
  if (how === "dismissed") {
    game.world.part(Rooms).close(room, "主动退出");
    await game.tap("我知道了");
  } else {
    room.leave(game.uid, "tmproom.PushKickUser");
    if (how.endsWith("cut off")) await game.mend();
    // The wording tells how the news arrived: the first is the answer to the push, the second is
    // what the client says when it learns of the kick only after reconnecting.
    await game.until(() => game.toasts.includes(how === "kicked" ? "你被房主踢出房间" : "您已被踢出房间"));
  }
  await game.settle();
  expect([game.top, hasBubble(game), voice(game)]).toMatchObject(["TabRoot", false, { rid: null }]);
});

test("a failed entry keeps the old room; a slow one shows the new, without the old one's banners", async () => {
  const { game, room } = await inRoom(BOT);
  const store = game.services.partyStore;
  await game.tap("icon_back");
  wearEntrance(game, BOB);
  await guest(game, room.rid);
  game.faults.plan("tmproom.EnterRoomRsp", { refuse: SILENT_REFUSAL, delay: 1000, times: 1 });
  await game.tap("找个固定队友一起上分");
  // Bob sits down in the old room while the entry into the other one is pending. As that entry
  // fails, the store must still hold the old room, including this change.
  room.sit(BOB, 4);
  await game.advance(1500);
  expect([game.toasts.at(-1), store.roomInfo]).toMatchObject([
    "进入房间失败",
    { rid: room.rid, roomType: room.type },
  ]);
  expect(store.roomInfo.seatList[4]!.uid, "who sat down meanwhile").toBe(BOB);

  // The server moves the player at once but its answer takes 5000 ms. During that gap the new page
  // is up, and neither Bob's entrance banner nor the bubble of the old room may show on it.
  game.faults.plan("tmproom.EnterRoomRsp", { delay: 5000, times: 1 });
  await game.tap("深夜电台，聊聊今天的小事");
  await game.until(() => game.top === "Party");
  await game.advance(1000);
  expect([room.members.has(game.uid), game.shows(/进来了/), hasBubble(game)]).toEqual([false, false, false]);
});

test("the home page's music stays out of a room that is entered right after another", async () => {
  const { game, room } = await inRoom(BOT);
  const next = stageRoom(game.world, BOB);
  // Being thrown out leads home, where music would start. The next room is entered only 100 ms
  // later, so a start still under way must not reach it.
  room.leave(game.uid, "tmproom.PushKickUser");
  await game.advance(100);
  await game.open("Party", { rid: next.rid });
  await game.advance(1000);
  expect([game.top, game.engine.music.clip]).toEqual(["Party", null]);
});

test("after a lost answer the player is where the server says, and hears of no kick", async () => {
  const { game, room } = await inRoom(BOT, { latency: 100 });
  const next = stageRoom(game.world, BOB);
  // Two ways to lose an exchange. In the first the server has already moved the player when the
  // line is cut, so he belongs to the new room. In the second, 10 ms of a 100 ms latency have
  // passed, the request never arrives, and he stays where the first case left him. Both therefore
  // expect the same room.
  const entries = [
    { lost: "answer", rid: next.rid, underway: () => game.until(() => next.members.has(game.uid)) },
    { lost: "request", rid: room.rid, underway: () => game.advance(10) },
  ];
  for (const { lost, rid, underway } of entries) {
    // Not awaited, because the line has to be cut while the page is still opening.
    game.services.uiManager.open("Party", { rid });
    await underway();
    game.cut();
    await game.mend();
    await game.advance(15_000);
    const { roomInfo } = game.services.partyStore;
    expect([roomInfo, game.top, hasBubble(game), voice(game)], lost).toMatchObject([
      { rid: next.rid, owner: BOB },
      "TabRoot",
      true,
      { rid: expect.stringMatching(`party_${next.rid}$`) },
    ]);
  }
  // Comparing the whole list shows two timeouts and nothing else, so moving between rooms was
  // never reported as a kick.
  expect(game.toasts).toEqual(["连接超时", "连接超时"]);
});

test("a room that was made after its owner had given up waiting is found at the next attempt", async () => {
  const game = await play();
  await game.open("PartyCreate");
  await game.type("PartyCreate/name", "我的小屋");
  // The answer takes 11 seconds, longer than the client waits. By the second confirmation the room
  // exists on the server, so the player is told that he is an owner and gets the bubble that leads
  // to it.
  game.faults.plan("tmproom.CreateRoomRsp", { delay: 11_000, times: 1 });
  await game.tap("确定");
  await game.advance(12_000);
  await game.tap("确定");
  expect([game.toasts.at(-1), hasBubble(game)]).toEqual(["你是房主，退出房间后才可进入其他房间", true]);
});

test("an owner stays out of other rooms, and ends the own one without a notice", async () => {
  const { game, room } = await inRoom();
  const bob = await guest(game, room.rid);
  await game.tap("icon_back");
  await game.tap("深夜电台，聊聊今天的小事");
  expect(game.toasts.at(-1)).toBe("你是房主，退出房间后才可进入其他房间");
  // Dropping the bubble at y = 100 ends the room, since its owner leaves. No dialog has to be
  // dismissed on his side, whereas Bob is told by a push.
  await game.drag("DragNode", { by: { y: 100 - game.find("DragNode").worldPosition.y } });
  expect([game.top, hasBubble(game)]).toEqual(["TabRoot", false]);
  expect(bob.pushes("tmproom.PushRoomDismiss")).toMatchObject([{ owner: game.uid }]);
});

test("long lists keep few rows: 70 rooms, 200 lines", async () => {
  const game = await play({
    // The rooms are added before the client starts, so its first look at the list already finds
    // them.
    prepare(world) {
      for (let count = 1; count <= 61; count++) stageRoom(world, BOT).look.roomName = `房间${count}号`;
    },
  });
  await game.scrollTo("房间61号", "TabRoot");
  expect(game.find("PartyList/list").children.length).toBeLessThan(14);
  await game.tap("房间61号");
  const room = game.world.part(Rooms).of(game.uid)!;
  for (let line = 1; line <= 200; line++) room.say({ msgType: 1, sendUid: BOT, msgContent: `第${line}句` });
  await game.advance(1500);
  const newest = game.find("第200句").worldPosition.y;
  // A precision of -2 allows a difference of less than 100 / 2 = 50, so the newest line must lie
  // between -20 and 80 from the list's own position, which means the list has followed to its end.
  expect(newest - game.find("MsgList").worldPosition.y).toBeCloseTo(30, -2);
  expect(game.find("MsgList/content").children.length).toBeLessThan(14);
});

test("only a reviewer bans an owner, once, and the room leaves the list", async () => {
  const game = await play({ uid: REVIEWER });
  const fields = { target_uid: BOT, punish: "警告", ban_type: "涉政", room_info: "" };
  await expect((await game.other(BOB)).post("/risk_api/ban_user", fields)).rejects.toThrow("没有权限");
  await game.tap("审核");
  await game.tap("谩骂攻击");
  await game.tap("封禁3天");
  game.faults.plan("/risk_api/ban_user", { delay: 200, times: 1 });
  await game.tap("确定", { times: 2 });
  await game.settle();
  // The array must match in length too, so the double tap during the 200 ms delay has left a
  // single ban.
  expect(game.world.part(Bans).of(BOT)).toMatchObject([{ punish: "封禁3天", ban_type: "谩骂攻击" }]);
  expect([game.top, game.shows("深夜电台，聊聊今天的小事")]).toEqual(["TabRoot", false]);
});

test("from inside a room a gift goes to somebody on a seat, and one's own card stands one up", async () => {
  const { game, room } = await inRoom(BOT);
  await game.tap("seat1/empty");
  await game.tap("Footer/gift");
  await game.tap("玫瑰", { in: "shelves" });
  await game.tap("receiver/button");
  await game.tap(nameOf(game, BOT), { in: "receiver/menu" });
  // The balance is copied before the gift is sent; one rose costs 100.
  const { coin } = game.me;
  await game.tap("赠送");
  await game.until(new RegExp(`送给 ${nameOf(game, BOT)} 玫瑰x1`));
  expect(game.me.coin).toBe(coin - 100);

  await game.advance(6000);
  await game.tap("seat1/Avatar");
  await game.tap("站起围观");
  // An undefined seat means that the player has stood up on the server as well, while the page
  // stays open.
  expect([game.top, room.seatOf(game.uid), voice(game)]).toMatchObject([
    "Party",
    undefined,
    { isMicOn: false },
  ]);
});

test("who has refused the microphone is led to the host's settings, and is heard afterwards", async () => {
  let isAllowed = false;
  // The variable is read anew at each call, so setting isAllowed later changes what the host
  // reports, as if the player had flipped the switch in its settings. Asking directly is refused
  // throughout, which leaves the settings as the only way.
  const getSetting = async () => ({ authSetting: { "scope.record": isAllowed, "scope.camera": isAllowed } });
  const authorize = () => Promise.reject(new Error("auth deny"));
  const { game } = await inRoom(undefined, { host: { getSetting, authorize, openSetting: getSetting } });
  await game.tap("panel/confirm");
  expect(voice(game)).toMatchObject({ isMicDisabled: true, isEarDisabled: true });

  // The first trip to the settings changes nothing there, so the sound must remain disabled. Only
  // the second trip, after isAllowed is set, gives both back.
  await game.tap("ear_open");
  await game.tap("去设置");
  expect([game.top, voice(game)]).toMatchObject(["Party", { isEarDisabled: true }]);
  await game.tap("mic_open");
  isAllowed = true;
  await game.tap("去设置");
  await game.advance(1500);
  await game.tap("mic_open");
  expect(voice(game)).toMatchObject({
    isMicOn: true,
    isMicDisabled: false,
    isEarOn: true,
    isEarDisabled: false,
  });
});

test("following a friend from above a room's page replaces that page", async () => {
  const { game } = await inRoom(BOT);
  await game.open("IMConversation", { chatId: BOB, isGroup: false });
  // The old room's page lies beneath the conversation. One step back has to reach the home page,
  // which shows that neither the old room nor the conversation was left in between.
  await game.open("Party", { rid: stageRoom(game.world, BOB).rid });
  expect(hasBubble(game)).toBe(false);
  await game.tap("Party/icon_back");
  expect([game.top, hasBubble(game)]).toEqual(["TabRoot", true]);
});

test("a player who reads older lines is not thrown down by a new one, but by his own", async () => {
  const { game, room } = await inRoom();
  for (let line = 0; line < 30; line++) room.say({ msgContent: `第${line}条` });
  await game.advance(1000);
  // The offset at the very end of the list, kept as the mark for both checks below. It grows
  // towards newer lines, so reading older ones means a smaller value.
  const { offset: end } = game.find("MsgList").get(game.engine.ScrollView)!;
  await game.drag("MsgList", { by: { y: -400 } });
  await game.advance(2000);
  const place = () => Math.round(game.find("MsgList").get(game.engine.ScrollView)!.offset.y);
  const here = place();
  expect(here).toBeLessThan(end.y - 200);
  room.say({ msgContent: "新的一条" });
  await game.advance(1000);
  // A line from somebody else must not move the list at all. The player's own line brings him past
  // the old end, because the list has grown by then.
  expect(place()).toBe(here);
  await game.type("Footer/input", "回来", { enter: true });
  await game.advance(1000);
  expect(place()).toBeGreaterThan(end.y);
});

test("the list of members grows with the room", async () => {
  const { game, room } = await inRoom();
  await game.open("PartyMemberList");
  await game.until("房间成员（1人）");
  await guest(game, room.rid);
  await game.until("房间成员（2人）");
});

test("rooms that open and close appear on the home page and in a game's lobby, and vanish again", async () => {
  const game = await play();
  const rooms = game.world.part(Rooms);
  for (const one of rooms.list()) rooms.close(one, "test");
  // Nothing is tapped to refresh the page; it has to look again by itself within this time.
  await game.until("还没有人开派对，来当第一个吧", { within: LOOKED_AGAIN_MS });
  const room = stageRoom(game.world, BOB, { roomType: tmproom.RoomType.RodUro });
  await game.until(room.look.roomName, { within: LOOKED_AGAIN_MS });
  await game.open("VEzevMatch", { roomType: room.type });
  await game.until(room.look.roomName);
  rooms.close(room, "test");
  // A function is passed because the wait is for the name to vanish; a plain text would wait for
  // it to appear.
  await game.until(() => !game.shows(room.look.roomName));
});
