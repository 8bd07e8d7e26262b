/*
 * Plays the client against a simulated server and follows gifts from the panel to the receiver's
 * purse, charm and records. The helpers open the panel, find a gift on the shelves and read the
 * player's balance. Time moves by game.advance, in milliseconds, and delays or lost connections
 * are planned before the tap they should hit.
 */
import { expect, test } from "vitest";
import { atTable } from "client/games/Game/Scripts/testing";
import type { List } from "client/Scripts/Component/List/List";
import { BetLevel, GamePlayType, SendGiftType } from "client/Scripts/Service/Constant";
import { Backpacks } from "server/economy";
import { Ledgers } from "server/features/gifts/ledger";
import { play, type Game } from "testing";

const [FRIEND, STRANGER] = [40_000_005, 10_000_002];
const SEND = "/user_api/send_gift";

/**
 * The first uid becomes the panel's userInfo, so the list must not be empty. Nicknames come from
 * the world, which lets tests compare them with what is on the screen.
 */
async function openPanel(game: Game, uids = [FRIEND]): Promise<void> {
  const users = uids.map((uid) => ({ uid, nickname: game.world.players.get(uid).nickname }));
  await game.open("GiftPanel", { userInfo: users[0]!, userInfoList: users });
}

/**
 * Looks only within the shelves, dragging left until the gift is in view. The name must be on a
 * shelf, as nothing else here ends the loop.
 */
async function select(game: Game, name: string): Promise<void> {
  while (!game.shows(name, { in: "shelves" })) await game.drag("shelves", { by: { x: -500 } });
  await game.tap(name, { in: "shelves" });
}

/**
 * Checks that the client's balance equals the one in game.me before returning it, so each use also
 * tests that the two agree.
 */
function purse(game: Game) {
  const { coin, diamond } = game.services.account.getUserInfo();
  expect({ coin, diamond }).toEqual({ coin: game.me.coin, diamond: game.me.diamond });
  return { coin, diamond };
}

test("the button that repeats a gift goes with the screen it was sent from", async () => {
  const game = await play();
  await game.open("Mode", { type: GamePlayType.Diru });
  await openPanel(game);
  await select(game, "蛋糕");
  await game.tap("赠送");
  await game.until("GiftDoubleHit");
  game.services.uiManager.back();
  // Half a second is far less than the ring's three, so the button can only have gone together
  // with its screen.
  await game.advance(500);
  expect([game.shows("Mode"), game.shows("GiftDoubleHit")]).toEqual([false, false]);
});

test("a gift whose page was left before the answer has no button on the next one", async () => {
  const game = await play();
  await game.open("Mode", { type: GamePlayType.Diru });
  await openPanel(game);
  game.faults.plan(SEND, { delay: 3000, times: 1 });
  await game.tap("赠送");
  game.services.uiManager.backTo("TabRoot");
  // The answer comes after 3000 ms, and a ring started by it would run until 6000. At 4000 a
  // wrongly made button would still be in view.
  await game.advance(4000);
  // The count of 1 proves that the gift was sent, so the missing button does not come from a tap
  // that did nothing.
  expect([game.asked(SEND), game.shows("GiftDoubleHit")]).toEqual([1, false]);
});

test("a card that was won lately can be given away at once", async () => {
  const game = await play();
  // Written after play has started, so the cards can show only if the client asks for the backpack
  // again.
  game.world.part(Backpacks).of(game.uid).giftCards = { 2001: 7 };
  await openPanel(game);
  await game.tap("背包", { in: "GiftPanel" });
  expect(game.texts("shelves")).toEqual(["玫瑰", "x7"]);
});

test("a gift is paid once, reaches the chosen receiver, and is repeated while the ring lasts", async () => {
  const game = await play();
  const other = await game.other(STRANGER);
  const receiver = game.world.players.get(STRANGER);
  // A copy, because receiver is the world's live record and changes when the gift arrives.
  const before = { ...receiver };
  await openPanel(game, [FRIEND, STRANGER]);
  await select(game, "蛋糕");
  expect(game.findAll("GiftListItem/selected").map(({ parent }) => game.texts(parent!))).toEqual([
    ["蛋糕", "10"],
  ]);
  await game.tap("amount/button");
  await game.tap("x 10");
  expect(game.shows("收礼人魅力值+200, 钻石+40")).toBe(true);
  await game.tap("receiver/button");
  await game.tap(receiver.nickname, { in: "receiver/menu" });

  // Holds the answer back for three seconds, so the second tap on the send button falls into the
  // wait and must not pay again.
  game.faults.plan(SEND, { delay: 3000, times: 1 });
  await game.tap("赠送");
  await game.advance(1000);
  await game.tap("赠送");
  await game.until("GiftDoubleHit");
  // A cake costs 10 diamonds, so ten cost 100 and leave 500 of 600. A second payment would leave
  // 400.
  expect(purse(game).diamond).toBe(500);
  expect(receiver).toMatchObject({ charm: before.charm + 200, diamond: before.diamond + 40 });
  expect(other.pushes("connector.PushSendGift")).toMatchObject([
    { fromUid: game.uid, giftId: 2004, num: 10 },
  ]);

  await game.advance(2000);
  // One of the ring's three seconds is left. Two quick taps must make one sending, from 500 to 400
  // diamonds, and start the ring afresh.
  await game.tap("again", { times: 2 });
  await game.advance(2000);
  // Two seconds after the repeat the button is still there, although the first ring would have
  // ended by now. One more second ends the new one.
  expect([game.shows("GiftDoubleHit"), purse(game).diamond]).toEqual([true, 400]);
  await game.advance(1000);
  expect(game.shows("GiftDoubleHit")).toBe(false);
  expect((await other.post("/user/get_gift_info", { target_uid: STRANGER })).recent_record).toMatchObject({
    uid: game.uid,
    num: 10,
  });
});

test("a great gift raises the receiver's charm, hangs on the wall and makes its giver the first guardian", async () => {
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { diamond: 20_000 }) });
  // Charm and wall are read before the gift, as the later checks compare with these figures.
  const [{ charm }, wall] = [game.world.players.get(STRANGER), game.world.part(Ledgers).wall(STRANGER)];
  await game.open("Profile", STRANGER);
  await game.tap("送礼物");
  await select(game, "火箭");
  await game.tap("amount/button");
  await game.tap("x 10");
  await game.tap("赠送");
  // Ten rockets bring 10,400 charm, and the open profile must show the new sum without being
  // opened again.
  await game.until(`${charm + 10_400}`, { in: "Profile/head" });

  await game.open("GiftRankAlert", { uid: STRANGER, tab: 1 });
  expect(game.texts("guardians").slice(0, 2)).toEqual([game.me.nickname, "守护10400魅力"]);
  await game.tap("礼物墙");
  // The wall counts pieces, so the number grows by 10. A gift the receiver never had before counts
  // from 0.
  expect(game.texts(game.find("火箭", { in: "GiftRankAlert" }).parent!)).toContain(
    `${(wall[2006] ?? 0) + 10}`,
  );
});

test("at an anonymous table the panel names receivers by their seats", async () => {
  const game = await play();
  await atTable(game, { betLevel: BetLevel.Level4 });
  const { GameStore } = await import("client/Scripts/Store/GameStore");
  // The player is left out, so only the others at the table are offered as receivers.
  const others = GameStore.gamers.map(({ uid }) => uid).filter((uid) => uid !== game.uid);
  await openPanel(game, others);
  await game.tap("receiver/button");
  const names = game.texts("GiftPanel/receiver");
  // A set drops repeated names, so equal sizes mean that each receiver can be told apart.
  expect(new Set(names).size).toBe(others.length);
  // One shared word and a seat digit from 1 to 9; a real nickname would not match.
  for (const name of names) expect(name).toMatch(/^拆弹专家[1-9]$/);
});

test("the shelves offer only gifts that have a price", async () => {
  await play();
  const { ConfigStore } = await import("client/Scripts/Store/ConfigStore");
  // A price of 0 and a missing price both count as none.
  expect(ConfigStore.getGiftList().filter(({ price }) => !price)).toEqual([]);
});

test("a box brings its receiver one of its contents, and no diamonds back", async () => {
  const game = await play();
  // Coins, keys and diamonds, always in this order, so that the two readings can be subtracted by
  // index.
  const books = () => {
    const { coin, diamond } = game.world.players.get(STRANGER);
    return [coin, game.world.part(Backpacks).of(STRANGER).keys, diamond];
  };
  const before = books();
  await openPanel(game, [STRANGER]);
  await select(game, "惊喜礼盒");
  await game.tap("赠送");
  const gains = books().map((amount, kind) => amount - before[kind]!);
  // Exactly one of the three contents may arrive. A return of diamonds on top of the coins, say 5,
  // would give "1314,0,5" and fail.
  expect(["1314,0,0", "0,10,0", "0,0,88"]).toContain(gains.join());
});

test("cards from the backpack cost nothing, and run out", async () => {
  // Without coins the rose could not be bought, so a sending that succeeds was paid by the card.
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { coin: 0 }) });
  const backpack = game.world.part(Backpacks).of(game.uid);
  backpack.giftCards = { 2001: 1 };
  await game.finish(game.services.account.updateUserBackpackInfo());
  await openPanel(game);
  await game.tap("tabs/backpack");
  await game.tap("赠送");
  // The only card is already gone, so the repeat is refused and the count stays at 0 instead of
  // falling below it.
  await game.tap("again");
  expect([backpack.giftCards[2001], game.toasts.at(-1)]).toEqual([0, "礼物卡不足"]);
  // Opened afresh, the panel has no card to offer and says so with a different message.
  await openPanel(game);
  await game.tap("tabs/backpack");
  await game.tap("赠送");
  expect(game.toasts.at(-1)).toBe("暂无礼物卡");
});

// Runs once with a bought gift and once with a card, as both ways must survive a lost answer.
test.each(["gift", "backpack"])("a sending whose answer was lost is made once (%s)", async (tab) => {
  const game = await play({
    prepare: (world, { uid }) => void (world.part(Backpacks).of(uid).giftCards = { 2001: 3 }),
  });
  // The broken connection is expected to log these errors, which should not fail the test.
  game.allowError(/^http\.error|cannot be reached/);
  await openPanel(game);
  await game.tap(`tabs/${tab}`);
  game.device.network.lose("resets");
  await game.tap("赠送");
  game.device.network.lose(null);
  await game.until("GiftDoubleHit", { within: 10_000 });
  await game.settle();
  // The server was asked once, the panel has closed and no toast appeared, so the player sees an
  // ordinary success.
  expect([game.asked(SEND), game.shows("GiftPanel"), game.toasts]).toEqual([1, false, []]);
});

test("what is locked or too dear is not sent; a shortage leads to the store", async () => {
  // A rose costs 100 coins, so 99 is one too few.
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { coin: 99 }) });
  await openPanel(game);
  await select(game, "星光");
  await game.tap("赠送");
  expect([game.toasts.at(-1), game.top]).toEqual(["达到V3才能赠送该礼物", "GiftPanel"]);
  // Going to the other tab and back drops the locked gift: the next attempt fails for want of
  // coins, not of level.
  await game.tap("tabs/backpack");
  await game.tap("tabs/gift");
  await game.tap("赠送");
  expect([game.toasts.at(-1), game.top, game.shows("GiftPanel")]).toEqual(["金币不足", "Store", false]);
  expect(purse(game)).toEqual({ coin: 99, diamond: 600 });
});

test("a broadcast gift takes a short word to everybody", async () => {
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { diamond: 6000 }) });
  // The gift goes to FRIEND, so what this player receives comes from the broadcast alone.
  const bystander = await game.other(STRANGER);
  await openPanel(game);
  await select(game, "告白喇叭");
  await game.tap("GiftPanel/send");
  // Seven characters are too many; the alert stays open for another try.
  await game.type("GiftDanmuAlert/box", "一二三四五六七");
  await game.tap("GiftDanmuAlert/send");
  expect([game.toasts.at(-1), game.top]).toEqual(["请输入正确长度的赠言", "GiftDanmuAlert"]);
  // The outer spaces are dropped and the tag must appear as typed, not act as markup.
  await game.type("GiftDanmuAlert/box", " <b>你好 ");
  await game.tap("GiftDanmuAlert/send");
  await game.until("<b>你好");
  expect(bystander.pushes("connector.PushSendGift")).toMatchObject([
    { broadcast: 1, extra: expect.stringContaining("<b>你好") },
  ]);
});

test("a gift to the clan flies by and stands in the sent records", async () => {
  const game = await play();
  // Keeps the clan the player already has and makes one up only if there is none.
  const clan = game.world.players.seen(game.uid).team_info ?? {
    tid: 7,
    name: "星光",
    icon: "3-7",
    level: 1,
    role: 1,
  };
  game.world.players.set(game.uid, { team_info: clan });
  await game.open("GiftPanel", { userInfo: null, type: SendGiftType.Team });
  await game.tap("赠送");
  await game.until("送给战队玫瑰 x1");
  // One rose takes 100 of 20,000 coins.
  expect(purse(game).coin).toBe(19_900);
  await game.open("GiftRankAlert", { uid: game.uid, tab: 4 });
  expect(game.texts("GiftRankAlert/sent")[0]).toBe(clan.name);
  expect(game.findAll("sent/ClanEmblem")).toHaveLength(1);
});

test("records come page by page, each once; of others only guardians and wall show", async () => {
  const game = await play();
  const { received } = game.world.part(Ledgers).of(game.uid);
  // The charm in the profile must be the sum of the received gifts, or the records would not
  // explain it.
  expect(received.reduce((sum, { charm }) => sum + charm, 0)).toBe(game.me.charm);
  await game.open("GiftRankAlert", { uid: game.uid, tab: 3 });
  const list = game.component<List>("List", "GiftRankAlert/received");
  expect(list.numItems).toBe(20);
  // One page answers late while the drags go on, so the list is pulled again before that page has
  // come.
  game.faults.plan("/user/get_gift_record", { delay: 2000, times: 1 });
  for (let pull = 0; pull < 12; pull++) await game.drag("GiftRankAlert/received", { by: { y: 600 } });
  await game.advance(3000);
  // Equal lengths mean that no page was added twice and none was left out.
  expect(list.numItems).toBe(received.length);

  await game.tap("GiftRankAlert/back");
  await game.open("GiftRankAlert", { uid: FRIEND, tab: 1 });
  expect(game.texts("GiftRankAlert/tabs")).toEqual(["守护榜", "礼物墙"]);
  const [best] = game.world.part(Ledgers).guardians(FRIEND);
  expect(game.texts("guardians")[1]).toBe(`守护${best!.score}魅力`);
  // The button beside the best guardian must open the panel with that guardian as the receiver.
  await game.tap("guardians/give", { nth: 0 });
  expect(game.texts("GiftPanel/receiver")).toEqual([game.world.players.get(best!.uid).nickname]);
});
