/*
 * Plays the profile card, its editor and the like records in a simulated game, and checks the
 * screen as well as what the server's world holds afterwards. Each test starts a game of its own,
 * so nothing carries over between them. `game.faults` scripts refusals, delays and fixed answers
 * for single routes, which is how the slow and failing cases are brought about.
 */
import { expect, test } from "vitest";
import type { List } from "client/Scripts/Component/List/List";
import { Friends } from "server/features/friends/friends";
import { stageRoom } from "server/features/party/testing";
import { Likes } from "server/features/profile/likes";
import { play, type Game } from "testing";

const [STAR, STRANGER] = [40_000_001, 10_000_002];
/**
 * Label markup as a nickname: the editor test expects it to be stored and shown as literal text.
 */
const HOSTILE = "<color=#f00><b>x";

/**
 * The point is derived from the stage's height, so it keeps its distance from that edge in any
 * window.
 */
const closeCard = (game: Game) => game.tapAt({ x: 375, y: game.engine.stage.size.height - 20 });

test("a stranger's card: one like a day, a friend request, and a gift that shows on return", async () => {
  const game = await play();
  const likes = game.world.part(Likes).of(STRANGER).length;
  // A single classic entry with a count of 0. The first column must show that 0 as a number, and
  // the other three, which have no entry, must show dashes.
  game.faults.answer("/game_api/get_win_rate", {
    win_rate_array: [{ rate_item: [{ win_rate: "50%", game_count: 0 }] }],
  });
  await game.open("Profile", STRANGER);
  expect(game.texts("Profile/actions")).toEqual(["加好友", "送礼物"]);
  expect(game.findAll("column").map((column) => game.texts(column).slice(1))).toEqual([
    ["50%", "0"],
    ...Array.from({ length: 3 }, () => ["--", "--"]),
  ]);
  // The stranger has no mate, is not the player himself and is not met in a party room, so none of
  // these parts may show.
  expect(["head/lover", "head/edit", "seatActions"].filter((part) => game.shows(part))).toEqual([]);

  // A double tap and a later third tap may raise the count by one only; the last toast tells that
  // today's like is spent.
  await game.tap("head/like", { times: 2 });
  await game.tap("head/like");
  expect([game.texts("head/like"), game.toasts.at(-1)]).toEqual([[`${likes + 1}`], "今天已经点过赞了～"]);
  await game.tap("加好友");
  expect(game.world.part(Friends).of(STRANGER).applicants).toContain(game.uid);

  // Taken before the gift, so that the card can be compared with the old value plus one.
  const { charm } = game.world.players.get(STRANGER);
  await game.tap("送礼物");
  await game.tap("赠送");
  await game.until(`${charm + 1}`, { in: "Profile/head" });
});

test("a card opens by short id, not for nobody, and keeps its own player under another card", async () => {
  const game = await play();
  // No player has this short id, so the toast appears and the home page stays on top.
  await game.finish(game.services.uiManager.open("Profile", 1234));
  expect([game.toasts.at(-1), game.top]).toEqual(["用户不存在", "TabRoot"]);

  await game.open("Profile", game.world.players.get(STAR).short_uid);
  expect(game.texts("Profile")).toEqual(expect.arrayContaining(["ID: 8888", "王者", "x12", "发消息"]));
  // Another card is opened over the first and closed again. The first card's second tab is made
  // only when it is tapped afterwards, and it must still be filled for the player of that first
  // card.
  await game.open("Profile", 30_000_001);
  await closeCard(game);
  await game.tap("Profile/tab1");
  expect(game.shows("虚位以待")).toBe(false);
  expect(game.shows("ProfileGift/recent")).toBe(false);
});

test("a card opens although the server was busy for a moment", async () => {
  const game = await play();
  // The refusal happens once, so the card opens only if the request is repeated, and the empty
  // toast list shows that the player is not told.
  game.faults.plan("/user/get_toast_info", { refuse: { code: 500, msg: "忙" }, times: 1 });
  await game.open("Profile", STRANGER);
  expect(game.toasts).toEqual([]);
});

test.each([
  ["发消息", "IMConversation"],
  ["head/lover", "LoverHome"],
])("%s leads back to its page from a card that lies over it", async (way, page) => {
  const game = await play();
  // The second round opens the card over the page that the first round reached, and the same way
  // must bring that page to the top again.
  for (let time = 0; time < 2; time++) {
    await game.open("Profile", STAR);
    await game.tap(way);
    await game.until(() => game.top === page);
  }
});

test("the editor: the first change is free, then avatar and gender cost, and the card shows it all", async () => {
  const game = await play();
  // One round in the editor: change something, check the price that is shown, save, and compare
  // the client's coins with the server's. Saving is tapped twice because a double tap must not be
  // charged twice.
  const edit = async (change: () => Promise<unknown>, tip: string) => {
    await game.tap("head/edit");
    await change();
    expect(game.shows(tip)).toBe(true);
    await game.tap("保存", { times: 2 });
    await game.until(() => game.top === "Profile");
    await game.settle();
    expect(game.services.account.getCoin()).toBe(game.me.coin);
  };
  await game.open("Profile", game.uid);
  await edit(async () => {
    // `HOSTILE` is 16 characters long. The leading space and the "123" behind it must not reach
    // the stored nickname.
    await game.type("ProfileEdit/nickname", ` ${HOSTILE}123`, { enter: true });
    await game.type("ProfileEdit/bio", "一\n二三四五\n六");
    await game.tap("男");
  }, "本次修改免费");
  expect(game.me).toMatchObject({ nickname: HOSTILE, gender: 1, coin: 20_000 });
  expect(game.shows(HOSTILE, { in: "Profile/head" })).toBe(true);
  // Two of the three lines show while folded, and the second, 二三四五, loses its last two characters
  // to the dots. The expected texts are written without line breaks.
  expect(game.texts("Profile/bio")).toEqual(["一二三..."]);
  await game.tap("Profile/bio");
  expect(game.texts("Profile/bio")).toEqual(["一二三四五六"]);

  // Going to 女 and back to 男 leaves the gender as it was, so only the city is left to change, and
  // that costs nothing.
  await edit(async () => {
    await game.tap("女");
    await game.tap("男");
    await game.tap("ProfileEdit/city");
    await game.tap("确定");
  }, "本次修改免费");
  expect(game.me.coin).toBe(20_000);

  await edit(async () => {
    // Both files are turned down as soon as they are chosen: a video, and a picture of 10,485,761
    // bytes, one more than 10 × 1024 × 1024.
    const refused = [
      [new File(["video"], "a.mp4", { type: "video/mp4" }), "您的vip等级暂不支持动态头像"],
      [new File([new Uint8Array(10_485_761)], "a.png", { type: "image/png" }), "头像大小不能超过10MB"],
    ] as const;
    for (const [file, toast] of refused) {
      game.device.chosenFiles = [file];
      await game.tap("ProfileEdit/avatar");
      expect(game.toasts.at(-1)).toBe(toast);
    }
    game.device.chosenFiles = [new File(["picture"], "me", { type: "image/png" })];
    await game.tap("ProfileEdit/avatar");
    // The first save fails on the upload and leaves the editor open. The token is refused only
    // once, so the saving done by `edit` then goes through.
    game.faults.plan("/config_api/get_wx_oss_token", { refuse: { code: 500, msg: "忙" }, times: 1 });
    await game.tap("保存");
    expect(game.toasts.at(-1)).toBe("图片上传失败");
  }, "本次修改需要600金币");
  // One payment of 600 from 20,000 leaves 19,400. The chosen file is named "me", without an
  // extension, yet the stored picture must end in ".png".
  expect(game.me).toMatchObject({
    coin: 19_400,
    avatar: expect.stringMatching(/\/headimg\/989681\w+\.png$/),
  });
});

test("a host that lets nobody pick a picture says so", async () => {
  const game = await play({ host: { isOPPO: true, isPreview: false } });
  await game.open("ProfileEdit", game.me);
  await game.tap("ProfileEdit/avatar");
  expect(game.toasts).toEqual(["当前平台暂不支持更换头像"]);
});

test("a free change whose answer was lost closes the editor, so that the next one tells its price", async () => {
  const game = await play();
  await game.open("Profile", game.uid);
  await game.tap("head/edit");
  await game.tap("男");
  // The broken connection is reported as an error, which is declared as expected here.
  game.allowError(/^http\.error|cannot be reached/);
  game.device.network.lose("resets");
  await game.tap("保存");
  game.device.network.lose(null);
  await game.until(() => game.top === "Profile");
  await game.tap("head/edit");
  await game.tap("女");
  // The free change was spent although its answer never arrived, so the reopened editor has to
  // name the price.
  expect(game.shows("本次修改需要600金币")).toBe(true);
});

test("the like records come five at a time, and lead to who liked", async () => {
  const game = await play();
  const likes = game.world.part(Likes).of(game.uid);
  await game.open("Profile", game.uid);
  await game.tap("head/like");
  const list = game.component<List>("List", "LikeRecordAlert");
  expect(list.numItems).toBe(5);
  await game.tap("LikeRecordItem/Avatar", { nth: 0 });
  // Two profile cards are open by now, hence the choice among several matching tabs.
  await game.tap("Profile/tab1", { nth: -1 });
  await closeCard(game);
  // The next page takes two seconds, so further pulls come while it is still on its way. The final
  // count must match the server's likes, with no page added twice or left out.
  game.faults.plan("/user/get_user_be_like_info", { delay: 2000, times: 1 });
  for (let pull = 0; pull < 12; pull++) await game.drag("LikeRecordAlert/likes", { by: { y: 400 } });
  expect(list.numItems).toBe(likes.length);
});

test("in a party room the owner silences a guest and makes him stand", async () => {
  const game = await play();
  const room = stageRoom(game.world, game.uid, { guests: 1, seated: 1 });
  await game.open("Party", { rid: room.rid });
  // The first condition skips vacant seats, the second the owner's own.
  const guest = room.seats.find(({ uid }) => uid && uid !== game.uid)!.uid;
  await game.open("Profile", game.uid);
  expect(game.shows("seatActions")).toBe(false);
  await closeCard(game);
  // Each action closes the card, so every round opens it anew. 解除禁麦 can only be found if the
  // silencing before it took effect.
  for (const action of ["禁麦", "解除禁麦", "强制站起"]) {
    await game.open("Profile", guest);
    await game.tap(action, { in: "seatActions" });
    expect(game.top).toBe("Party");
  }
  expect(room.seatOf(guest)).toBeUndefined();
});

test("a card stays drawn while it is asked for again, and its second tab follows the window", async () => {
  const game = await play();
  await game.open("Profile", STRANGER);
  // Answers are slow from here on. When the upper card closes, the lower one must stay drawn
  // without the loading text.
  game.faults.plan("/user/get_toast_info", { delay: 2000 });
  await game.open("Profile", STAR);
  await closeCard(game);
  await game.advance(2000);
  expect([game.top, game.shows("加载中...")]).toEqual(["Profile", false]);
  await game.tap("Profile/tab1");
  // Turning the window resizes the slot, and the content that was already made must take the new
  // height and line up with it.
  await game.turn([390, 844]);
  await game.advance(100);
  const [card, wall] = ["Profile/slot", "ProfileGift/wall"].map((part) => game.find(part)!.worldBox);
  expect([wall!.y, card!.height > 1000]).toEqual([expect.closeTo(card!.y), true]);
});

test("who has stood up is not offered to be silenced on the card that is still open", async () => {
  const game = await play();
  const room = stageRoom(game.world, game.uid);
  await game.open("Party", { rid: room.rid });
  // The guest acts through his own requests and nobody touches the open card between the two
  // checks, so it has to redraw by itself.
  const guest = await game.other(STRANGER);
  guest.rid = room.rid;
  await guest.ask("tmproom.EnterRoomReq", {});
  await guest.ask("tmproom.SitReq", { seatNum: 3 });
  await game.open("Profile", STRANGER);
  expect(game.shows("禁麦")).toBe(true);
  await guest.ask("tmproom.UnSitReq", {});
  await game.advance(100);
  expect(game.shows("禁麦")).toBe(false);
});
