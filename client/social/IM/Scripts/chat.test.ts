/*
 * Plays private chats and the clan's chat from end to end in a test game. A test starts a client
 * with play(), lets other players act through game.other() or writes straight into game.world, and
 * then reads what the screen shows: rows, texts, toasts and the unread number. Time moves when a
 * test advances or settles the game, so the waits are part of what is tested. Several expected
 * numbers build on the 46 unread things with which the default player starts, 40 of them in the
 * clan's chat.
 */
import { expect, test } from "vitest";
import { doomedTable } from "client/games/Game/Scripts/Ending/testing";
import type { List } from "client/Scripts/Component/List/List";
import { LinkType } from "client/Scripts/Service/chatLinks";
import { TeamHandle, TeamRoleType } from "client/Scripts/Service/Constant";
import { Partners } from "server/features/activities/mechanics";
import { ClanChats } from "server/features/chat/clanChats";
import { PrivateChats, sendLink } from "server/features/chat/privateChats";
import { ChipPost } from "server/features/chips/chipPost";
import { holdChips } from "server/features/chips/testing";
import { Clans } from "server/features/clans/clans";
import { Friends } from "server/features/friends/friends";
import { stageRoom } from "server/features/party/testing";
import { LOOKED_AGAIN_MS, play, type TestGame } from "testing";

const [BOB, OUTSIDER, STAR, HOME_CLAN] = [10_000_002, 10_000_004, 40_000_001, 1002];
/**
 * Looks like rich text markup. The tests expect it back letter for letter, both as a message and
 * as a nickname.
 */
const MARKUP = "<color=#f00><b>x";
const refuse = { code: 500, msg: "稍后再试" };

/**
 * The last text on the tab page that consists of digits alone; NaN when there is none, which fails
 * a comparison with a number.
 */
const dot = (game: TestGame) => Number(game.texts("TabRoot").findLast((text) => /^\d+$/.test(text)));
/**
 * Gives the texts of the row with that name, or undefined if it is not listed. An unread number,
 * where there is one, comes before the name.
 */
const rowOf = (game: TestGame, name: string) =>
  game
    .findAll("IMConversationItem")
    .map((row) => game.texts(row))
    .find((texts) => texts.includes(name));
const count = (game: TestGame) => game.component<List>("ScrollList").numItems;
const leave = (game: TestGame) => game.tap("IMConversation/back");

/**
 * Taps send twice on purpose: the tests that use it expect a single message, or a single refusal,
 * from the two taps.
 */
async function say(game: TestGame, text: string): Promise<void> {
  await game.type("bar/input", text);
  await game.tap("bar/send", { times: 2 });
}

/**
 * Scrolls to the top first, as the drag is meant to ask for older messages, and answers how many
 * items the list has afterwards.
 */
async function pull(game: TestGame): Promise<number> {
  game.component<List>("ScrollList").scrollView!.scrollToTop();
  await game.drag("sheet/messages", { by: { y: -300 } });
  await game.settle();
  return count(game);
}

test("two players write to each other: counts, the echo, a refusal, and what a reload keeps", async () => {
  const game = await play();
  const bob = await game.other(BOB);
  const write = (msgContent: string) =>
    bob.ask("chat.SendMsgReq", { recvUid: game.uid, msgType: 1, msgContent });
  expect(dot(game), "2 private, 40 of the clan, a mail, 3 applications").toBe(46);
  await game.tap("TabBar/friend");
  await write("在吗");
  await write(MARKUP);
  await game.settle();
  // The two new lines raise the number on the tab from 46 to 48 and stand as 2 in Bob's row.
  expect([rowOf(game, "糖果2"), dot(game)]).toEqual([["2", "糖果2", MARKUP, "刚刚"], 48]);

  await game.tap("糖果2");
  // The first attempt is refused: one toast, and still just Bob's two messages in the list. The
  // text stays in the field, so the later taps send it without typing it again.
  game.faults.plan("chat.SendMsgRsp", { refuse, times: 1 });
  await say(game, "在呀");
  expect([game.toasts, count(game)]).toEqual([[refuse.msg], 2]);
  await game.tap("bar/send", { times: 2 });
  await write("来一局");
  // A message from somebody else arrives while Bob's chat is open. It must not turn up there,
  // since the adapter lets through just those of its own peer.
  game.world.part(PrivateChats).write(STAR, game.uid, { msgContent: "别处的消息" });
  await game.settle();
  expect(game.texts("sheet/messages").slice(1)).toEqual(["在吗", MARKUP, "在呀", "来一局"]);
  // Bob is sent the answer once, and none of his own lines.
  expect(bob.pushes("chat.PushChatMsg").map(({ msgInfo }) => msgInfo!.msgContent)).toEqual(["在呀"]);

  // Gives the conversation file time to be written, as a burst of changes reaches it with a delay.
  await game.advance(1000);
  await game.reload();
  await game.tap("TabBar/friend");
  expect(rowOf(game, "糖果2"), "read, and known from the file alone").toEqual(["糖果2", "来一局", "刚刚"]);
});

const chats = [
  ["a friend's", { chatId: BOB, isGroup: false }],
  ["the clan's", { chatId: HOME_CLAN, isGroup: true }],
] as const;

test.each(chats)("what comes while %s chat is covered is unread until it is seen", async (_, chat) => {
  const game = await play();
  const bob = await game.other(BOB);
  // Opening the clan's chat reads its 40 messages, so they are taken off beforehand: 46 becomes 6
  // there and stays 46 for the friend's chat.
  const others = dot(game) - (chat.isGroup ? 40 : 0);
  await game.open("IMConversation", chat);
  // The store covers the chat, which stays open beneath it. A message that arrives now has not
  // been seen and has to count.
  await game.open("Store");
  if (chat.isGroup) await bob.ask("group.SendMsgReq", { gid: HOME_CLAN, msgContent: "在吗" });
  else await bob.ask("chat.SendMsgReq", { recvUid: game.uid, msgContent: "在吗" });
  await game.advance(20_000);
  game.services.uiManager.backTo("TabRoot");
  await game.settle();
  expect(dot(game)).toBe(others + 1);
  await game.open("IMConversation", chat);
  await leave(game);
  expect(dot(game)).toBe(others);
});

test.each(chats)("in %s chat a line whose answer was lost leaves the field", async (_, chat) => {
  const game = await play();
  await game.open("IMConversation", chat);
  await game.type("bar/input", "八点见");
  // The request still gets through and its answer does not. The client reports a timeout although
  // the server has the line.
  game.device.network.lose("answers");
  await game.tap("bar/send");
  await game.advance(8000);
  game.device.network.lose(null);
  await game.advance(4000);
  // By now the line has come back with the connection and the field is empty, so this tap must not
  // send it a second time. The text may stand once on the whole page, field included.
  await game.tap("bar/send");
  await game.advance(4000);
  expect([game.toasts, game.texts("IMConversation").filter((text) => text === "八点见")]).toEqual([
    ["连接超时"],
    ["八点见"],
  ]);
});

test("the own card leads to notes to oneself, listed once there are some, without anybody else's messages", async () => {
  const game = await play();
  const { CVSStore } = await import("client/Scripts/BundleScripts/IM/ConversationStore");
  const isListed = () => CVSStore.conversations.some(({ uid }) => uid === game.uid);
  await game.open("Profile", game.uid);
  await game.tap("发消息");
  // Opening the chat with oneself adds no row: clearUnread leaves out the empty row when the peer
  // is the player. The first note then brings the row.
  expect(isListed()).toBe(false);
  await say(game, "备忘");
  expect(isListed()).toBe(true);
  game.world.part(PrivateChats).write(BOB, game.uid, { msgContent: "在吗" });
  await game.settle();
  expect([game.toasts, game.texts("sheet/messages").slice(1)]).toEqual([[], ["备忘"]]);
});

test("older messages come page by page, and what was missed offline comes with the connection", async () => {
  const game = await play();
  const write = (msgContent: string) => game.world.part(PrivateChats).write(BOB, game.uid, { msgContent });
  for (let line = 1; line <= 25; line++) write(`第${line}句`);
  await game.open("IMConversation", { chatId: BOB, isGroup: false });
  expect([count(game), game.shows("第25句")]).toEqual([11, true]);
  game.faults.plan("chat.SyncMsgRsp", { refuse, times: 1 });
  // A refused page leaves the list as it was, and the next pull asks for the same messages again.
  expect([await pull(game), game.toasts]).toEqual([11, ["加载消息失败：稍后再试"]]);
  expect([await pull(game), game.shows("第14句")]).toEqual([22, true]);
  expect([await pull(game), await pull(game), await pull(game)]).toEqual([25, 25, 25]);
  expect(game.asked("chat.SyncMsgRsp")).toBe(5);

  await game.cut();
  write("断线时说的");
  await game.mend();
  // The missed line is added at the end, while the view stays where the reader was; the test has
  // to scroll to see it.
  expect([count(game), game.shows("第4句")], "the reader keeps the place").toEqual([26, true]);
  await game.scrollTo("断线时说的", "sheet/messages");
});

test("a gift shows on both sides, a bot answers, and deleting the friend closes the chat", async () => {
  const game = await play();
  await game.tap("TabBar/friend");
  await game.tap("Leo");
  await game.tap("bar/gift");
  await game.tap("赠送");
  await game.until("哇，谢谢你的礼物！");
  expect(game.findAll("GiftMsg").length).toBe(1);
  await game.advance(5000);
  // The gift panel may have closed by itself in the meantime, and a back step would then close the
  // chat instead.
  if (game.top === "GiftPanel") game.services.uiManager.back();
  await game.tap("IMessageItem/Avatar", { nth: 0 });
  await game.open("ReportOrDelete", 40_000_011);
  await game.tap("删除好友", { times: 2 });
  expect([game.top, game.toasts.at(-1), rowOf(game, "Leo")]).toEqual(["TabRoot", "删除成功", undefined]);
  expect(game.world.part(Friends).of(game.uid).friends.has(40_000_011)).toBe(false);
  // The sheet offers deletion for friends alone, so after the deletion just reporting and
  // cancelling are left.
  await game.open("ReportOrDelete", 40_000_011);
  expect(game.texts("ReportOrDelete")).toEqual(["举报用户", "取消"]);
});

test("a friend can be deleted though his card went before the sheet came", async () => {
  const game = await play();
  await game.open("Profile", 40_000_011);
  // The sheet's code takes three seconds to load, and the profile that asked for it is closed
  // meanwhile. The sheet must still come and work without it.
  game.slowScripts(3000);
  await game.tap("Profile/report", { settle: false });
  game.services.uiManager.back();
  await game.until(() => game.top === "ReportOrDelete");
  await game.settle();
  await game.tap("删除好友");
  expect(game.top).toBe("TabRoot");
});

test("above the clan's chat a gift is told to the friend alone, and deleting him closes his chat", async () => {
  const game = await play();
  const clan = game.world.part(Clans).of(game.uid)!;
  // Counts the clan's messages that carry a gift. The clan may have some from the start, so the
  // test compares with the number before.
  const gifts = () =>
    game.world
      .part(ClanChats)
      .after(clan, 0)
      .filter(({ giftId }) => giftId);
  const before = gifts().length;
  await game.open("IMConversation", { chatId: HOME_CLAN, isGroup: true });
  // Two chat pages now lie on top of each other, the clan's below the friend's.
  await game.open("IMConversation", { chatId: 40_000_011, isGroup: false });
  await game.tap("bar/gift");
  await game.tap("赠送");
  await game.until("哇，谢谢你的礼物！");
  expect([gifts().length - before, game.findAll("GiftMsg").length]).toEqual([0, 1]);
  await game.advance(5000);
  await game.closePopups();
  await game.open("ReportOrDelete", 40_000_011);
  await game.tap("删除好友");
  // Both pages have the same name, so the settings button tells that the clan's chat is the one
  // left.
  expect([game.top, game.shows("IMConversation/setting")]).toEqual(["IMConversation", true]);
});

test("what was read on another device is no longer unread here", async () => {
  const game = await play();
  await game.tap("TabBar/friend");
  game.world.part(PrivateChats).write(BOB, game.uid, { msgContent: "在吗" });
  await game.settle();
  const before = [rowOf(game, "糖果2"), dot(game)];
  // Stands for reading the message on another device: the server forgets the unread count without
  // telling this client, which learns of it when it next looks.
  game.world.part(PrivateChats).unreadOf(game.uid).delete(BOB);
  await game.advance(LOOKED_AGAIN_MS);
  expect([before, [rowOf(game, "糖果2"), dot(game)]]).toEqual([
    [["1", "糖果2", "在吗", "刚刚"], 47],
    [["糖果2", "在吗", "5分钟前"], 46],
  ]);
});

test("the clan's chat is kept on the device, counts what is new, and can be muted", async () => {
  const game = await play({ prepare: (world) => world.players.set(OUTSIDER, { nickname: MARKUP }) });
  const [bob, clans] = [await game.other(BOB), game.world.part(Clans)];
  const write = (msgContent: string) =>
    bob.ask("group.SendMsgReq", { gid: HOME_CLAN, msgType: 1, msgContent });
  await game.tap("TabBar/friend");
  await game.tap("闪电小分队");
  // The screen opens with eleven of the 40 stored messages. One page of up to 30 brings the other
  // 29, and a further pull finds nothing older.
  expect([count(game), await pull(game), await pull(game)]).toEqual([11, 40, 40]);
  await say(game, "大家好");
  clans.admit(clans.get(HOME_CLAN), OUTSIDER);
  await game.advance(1500);
  // The 40 messages are joined by the player's own line and the greeting for the new member, which
  // makes 42.
  expect([count(game), bob.pushes("group.PushGroupMsg")[0]!.msgContent]).toEqual([42, "大家好"]);
  expect(game.texts("greeting").join("")).toContain(MARKUP);
  await game.tap("greeting/text");
  expect(game.opened.at(-1)).toEqual(["Profile", OUTSIDER]);
  game.services.uiManager.back();

  await game.tap("IMConversation/setting");
  await game.tap("IMSetting/silent");
  await game.tap("IMSetting/back");
  await leave(game);
  const before = dot(game);
  for (const line of ["一", "二", "三"]) await write(line);
  await game.settle();
  // A muted clan still tells in its row how many lines are new, but no longer adds to the number
  // on the tab.
  expect([rowOf(game, "闪电小分队"), dot(game)]).toEqual([["闪电小分队", "[3条] 糖果2: 三", "刚刚"], before]);

  // As after a restart of the server, which has only what is said from now on.
  game.world.part(ClanChats).after = () => [];
  await game.reload();
  await game.open("IMConversation", { chatId: HOME_CLAN, isGroup: true });
  // The server has nothing to send any more, so the line can only come from the clan's file on the
  // device.
  expect(game.shows("大家好")).toBe(true);
});

test("a member's new role stands beside what he has written", async () => {
  const game = await play();
  const officer = await game.other(BOB);
  await officer.ask("group.SendMsgReq", { gid: HOME_CLAN, msgType: 1, msgContent: "晚上好" });
  await game.open("IMConversation", { chatId: HOME_CLAN, isGroup: true });
  const marks = () => game.findAll("IMessageItem/role").length;
  const before = marks();
  // Makes Bob a plain member, who has no mark beside his lines.
  const plain = { target_uid: BOB, type: TeamHandle.Appoint, role: TeamRoleType.Normal };
  await (await game.other(game.uid)).post("/team/manage", plain);
  await game.advance(LOOKED_AGAIN_MS);
  // Exactly one mark goes, that of Bob's line, though the line was written before the change and
  // the chat was open all the time.
  expect(marks()).toBe(before - 1);
});

test("the clan's messages are counted after a cut, and no longer once they were read as they came", async () => {
  const game = await play();
  const bob = await game.other(BOB);
  const write = (msgContent: string) =>
    bob.ask("group.SendMsgReq", { gid: HOME_CLAN, msgType: 1, msgContent });
  await game.tap("TabBar/friend");
  game.cut();
  await write("谁在线");
  await game.mend();
  // The row had 40 unread already, so more than 40 proves that the line written during the cut was
  // counted after it.
  await game.until(() => Number(rowOf(game, "闪电小分队")![0]) > 40);

  await game.tap("闪电小分队");
  // A clan mate answers the first line after a while.
  await game.advance(5000);
  await write("来一局");
  await game.until("来一局");
  await leave(game);
  // The row has no number in front: what came while the chat was open counts as read when the
  // player leaves.
  expect(rowOf(game, "闪电小分队")).toEqual(["闪电小分队", "糖果2: 来一局", "刚刚"]);
});

test("a dismissed clan ends its chat, and no outsider reads or writes in one", async () => {
  const game = await play({ uid: BOB });
  const [captain, outsider] = [await game.other(10_000_001), await game.other(OUTSIDER)];
  await expect(outsider.ask("group.SyncGroupReq", { gid: HOME_CLAN })).rejects.toThrow("你已不在该战队中");
  await expect(outsider.ask("group.SendMsgReq", { gid: HOME_CLAN, msgContent: "嗨" })).rejects.toThrow(
    "你已不在该战队中",
  );
  await game.tap("TabBar/friend");
  await game.tap("闪电小分队");
  await captain.post("/team/dismiss");
  // The notice of the dismissal has to be confirmed. The chat then closes, its row disappears, and
  // the news remains under the system messages.
  await game.tap("确认");
  expect([game.top, rowOf(game, "闪电小分队"), rowOf(game, "系统消息")]).toEqual([
    "TabRoot",
    undefined,
    expect.arrayContaining(["战队已解散"]),
  ]);
});

test("who is thrown out of the clan leaves its chat from the settings too", async () => {
  const game = await play({ uid: BOB });
  await game.open("IMConversation", { chatId: HOME_CLAN, isGroup: true });
  // The settings lie above the chat, so both pages have to close when the player is thrown out,
  // with one toast between them.
  await game.tap("IMConversation/setting");
  const kick = { target_uid: BOB, type: TeamHandle.Kick, role: 0 };
  await (await game.other(10_000_001)).post("/team/manage", kick);
  await game.advance(LOOKED_AGAIN_MS);
  expect([game.top, game.toasts]).toEqual(["TabRoot", ["加载消息失败：你已不在该战队中"]]);
});

test("the end of the clan is read though a game begins at that moment", async () => {
  const game = await play({ uid: BOB });
  await game.open("IMConversation", { chatId: HOME_CLAN, isGroup: true });
  await (await game.other(10_000_001)).post("/team/dismiss");
  await game.until("战队已解散");
  // Changes the scene while the notice is still unread. It must outlive the change, and confirming
  // it must not take the player out of the game.
  await doomedTable(game);
  await game.until(() => game.scene === "Game" && !game.isChangingScene);
  await game.tap("确认");
  expect([game.scene, game.shows("战队已解散")]).toEqual(["Game", false]);
});

test("links lead to their room or activity, and a chip is taken once", async () => {
  const game = await play({ season: "may" });
  // Takes the type of the extra from sendLink's fifth parameter, so that the two cannot drift
  // apart.
  const link = (extra: Parameters<typeof sendLink>[4]) =>
    sendLink(game.world, BOB, game.uid, "看看这个", extra);
  game.world.part(Friends).of(BOB).friends.add(game.uid);
  game.world.part(ChipPost).give(holdChips(game.world, BOB, [0, 1]), game.uid, 2);
  link({ extra_type: LinkType.PartnerInvite, act_id: 30 });
  link({ extra_type: LinkType.RoomInvite, rid: stageRoom(game.world, BOB).rid });
  // Replaces the extra with text that is not complete JSON. The bubble then falls back to the
  // general wording, and a tap on it does nothing.
  link({ extra_type: "broken" }).extra = "{";
  await game.open("IMConversation", { chatId: BOB, isGroup: false });
  await game.tap("点击查看");
  await game.tap("请前往确认组队");
  // The one toast comes from the partner's invitation: activity 30 is not running in this season.
  // The broken link has added none.
  expect([game.top, game.toasts]).toEqual(["IMConversation", ["活动已结束"]]);
  // Two quick taps lead to one request, and the wording changes as soon as the chip is granted.
  await game.tap("点击领取", { times: 2 });
  expect([game.top, game.asked("/act_api/receive_chip"), game.shows("已领取")]).toEqual([
    "ActRewardPreviewer",
    1,
    true,
  ]);
  await game.closePopups();
  await game.tap("点击跟房");
  expect(game.top).toBe("Party");
});

test("a partner's invitation leads to its answer, until it has been answered", async () => {
  const game = await play({ season: "winter" });
  const bob = await game.other(BOB);
  game.world.part(Friends).of(BOB).friends.add(game.uid);
  game.world.part(Friends).of(game.uid).friends.add(BOB);
  await bob.post("/act_api/act_10_invite_user", { target_uid: game.uid });
  await game.open("IMConversation", { chatId: BOB, isGroup: false });
  await game.tap("请前往确认组队");
  await game.until(() => game.top === "ActWinterAdventureInviterList");

  // Once the invitation is declined, the inviter is no longer in the activity's list of
  // invitations. The same message now leads to a toast instead of the page.
  game.world.part(Partners).answer(game.uid, BOB, false);
  game.services.uiManager.backTo("IMConversation");
  await game.tap("请前往确认组队");
  expect([game.top, game.toasts.at(-1)]).toEqual([
    "IMConversation",
    "该邀请已失效，请前往活动页面进行组队～",
  ]);
});

test("in a party room the clan's members are invited by a link in their chat", async () => {
  const game = await play();
  const bob = await game.other(BOB);
  const { rid } = stageRoom(game.world, game.uid);
  await game.open("Party", { rid });
  await game.tap("Party/Share");
  await game.tap("InviteAlert/tabs/Team");
  await game.tap("people/invite", { nth: 0 });
  await game.tap("people/invite", { nth: 1 });
  // Both are marked as invited, yet no match invitation was requested: clan members get a chat
  // message with a link.
  expect([game.findAll("已邀请").length, game.asked("kmatch.InviteFriendRsp")]).toEqual([2, 0]);
  expect(bob.pushes("chat.PushChatMsg")).toMatchObject([{ msgInfo: { rid, msgType: 3 } }]);
});

test("the files: damage is survived, a burst is written twice, and a player's number is not the clan's", async () => {
  const game = await play();
  const { platform } = await import("client/Scripts/MiniPlatform/PlatformApi");
  const { ConversationStore, CVSStore } = await import("client/Scripts/BundleScripts/IM/ConversationStore");
  const { GroupStore } = await import("client/Scripts/BundleScripts/IM/GroupStore");
  // Gives a private conversation the same number as the clan and deletes it again. The clan's row
  // must survive with its 40 unread, so the number alone does not identify a conversation.
  CVSStore.updateConversation(HOME_CLAN, 1, 1, "同号", 1);
  CVSStore.delConversation(HOME_CLAN);
  expect(CVSStore.conversations.filter(({ uid }) => uid === HOME_CLAN)).toMatchObject([
    { cType: 3, unReadNum: 40 },
  ]);

  // Lets the running game finish its own writes first, so that they do not replace the damaged
  // file.
  await game.advance(3000);
  const file = `/chat${game.uid}/conversation.json`;
  platform.writeUserFile(file, "[{");
  const store = new ConversationStore();
  const written = () => (JSON.parse(platform.readUserFile(file)) as unknown[]).length;
  for (let uid = 1; uid <= 10; uid++) store.updateConversation(uid, 0, 1, "", 0);
  // The first change is written at once and the other nine wait. The file has two rows now and
  // eleven after a second: the ten from the loop and one besides.
  expect(written()).toBe(2);
  await game.advance(1000);
  expect(written()).toBe(11);

  // These entries have a time as text, an extra as an object, and fields left out. The store must
  // bring them into the usual form when it reads them.
  platform.writeUserFile(
    "/group/7.json",
    JSON.stringify([{ offset: 1, msgTimeMs: "5", extra: { uid: 3 } }, { offset: 2 }]),
  );
  const [first] = GroupStore.getMsg(7, 2, 10);
  expect(first).toMatchObject({ msgTimeMs: 5, extra: '{"uid":3}', msgContent: "" });
  GroupStore.saveMsg(
    7,
    [2, 3].map((offset) => ({ ...first!, offset })),
  );
  // Offset 2 was saved again and still stands once. A start of 0 means the newest messages, while
  // 9, which is not stored, gives none.
  expect([GroupStore.getMsg(7, 0, 10).map(({ offset }) => offset), GroupStore.getMsg(7, 9, 10)]).toEqual([
    [1, 2, 3],
    [],
  ]);
  const lines = () => (JSON.parse(platform.readUserFile("/group/7.json")) as unknown[]).length;
  for (let offset = 4; offset <= 20; offset++) GroupStore.saveMsg(7, [{ ...first!, offset }]);
  // Still the three lines of the first write. The 17 that followed in a burst reach the file
  // together within the next second.
  expect(lines()).toBe(3);
  await game.advance(1000);
  expect(lines()).toBe(20);
});

test("the local logs of private messages read back what they wrote", async () => {
  const game = await play();
  const { StorageChat } = await import("client/Scripts/Store/StorageChat");
  const { MsgStore } = await import("client/Scripts/BundleScripts/IM/ChatStore");
  const messages = game.world.part(PrivateChats).between(game.uid, STAR);
  for (const message of messages) {
    StorageChat.addMessage(message);
    MsgStore.addUserMsg(STAR, message);
  }
  await game.hide();
  StorageChat.loadFromStorage();
  MsgStore.loadMsgPageIndex();
  const id = StorageChat.getConversationId(STAR, game.uid);
  // Passes over the newest message and gives the two before it, the newer first. The other log,
  // below, keeps the order of writing.
  expect(StorageChat.getMessages(id, 1, 2)).toEqual([messages.at(-2), messages.at(-3)]);
  expect(MsgStore.getUserMsg(STAR)).toEqual({ messages, page: 1 });
});
