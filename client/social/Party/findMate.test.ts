/*
 * Plays find-mate rounds through the real screens against the server's world. A round runs from a
 * guest who sits down and writes a requirement, through watchers who join and bid, to the guest's
 * pick, which charges the picked player and announces the pair. `visit` opens a room, and
 * `stageRound` skips to the bidding for tests about what comes later. Other people act either
 * through `BOB`, who has a connection of his own and meets the server's refusals, or by direct
 * calls on the room and the round.
 */
import { expect, test } from "vitest";
import { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS } from "server/bots";
import { catalogue } from "server/features/config/catalogue";
import { FindMate } from "server/features/findMate/findMate";
import { stageRound } from "server/features/findMate/testing";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import { play, type Game } from "testing";

const [HOST = 0] = BOTS;
const BOB = 10_000_002;
const ROSE = 2001;
const LONG = { within: 60_000 };

/**
 * With `isLively` on, the round gets to the bidding and to its end without the test pressing the
 * owner's button. The other tests leave it off and take each step themselves.
 */
async function visit(game: Game, owner = HOST, { isLively = false } = {}) {
  const room = stageRoom(game.world, owner, { roomType: tmproom.RoomType.FindMate });
  game.world.part(Rooms).isLively = isLively;
  await game.open("Party", { rid: room.rid });
  return { room, round: room.part(FindMate) };
}

const nameOf = (game: Game, uid: number) => game.world.players.get(uid).nickname;
/**
 * The answer keeps the order of this list, not that of the screen, and is empty when none of the
 * four is shown.
 */
const buttons = (game: Game) =>
  ["下一阶段", "参与互选", "加价", "选择队友"].filter((text) => game.texts("GameFindMate").includes(text));

test("among bots one person outbids them and pays, then is the guest and picks one", async () => {
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { coin: 5000 }) });
  const { round } = await visit(game, HOST, { isLively: true });
  await game.tap("chooser1/empty");
  expect(game.toasts.at(-1)).toBe("观众选择阶段才可上麦");
  await game.until("等待观众选择", LONG);
  // Fixes the gift, so that the price charged at the end can be computed from the catalogue.
  round.info.giftId = ROSE;
  // A tap on a chooser's seat seats nobody even at the right stage; it points to the button, and
  // joining there swaps that button for the one that raises the bid.
  await game.tap("chooser4/empty");
  await game.tap("参与互选");
  expect([game.toasts.slice(-2), buttons(game)]).toEqual([
    ["请点击参与互选上麦", "加入互选区成功"],
    ["加价"],
  ]);

  await game.tap("加价");
  expect(game.texts("FindMateUpPrice")).toEqual(expect.arrayContaining(["100金", "1000金", "10000金"]));
  // 10 and 1 add up to 11. At 100 gold apiece that is 1100 of the 5000 coins, while x 100 alone
  // would cost 10000 and is refused, so the count stays at 11. Bidding itself takes no coins.
  for (const option of ["x 10", "x 1", "x 100"]) await game.tap(option);
  expect([game.toasts.at(-1), game.texts("bid/count"), game.me.coin]).toEqual(["金币不足", ["11"], 5000]);
  expect(game.texts("chooseArea")).toContain("x11");
  // Kept from before the end of the round, because the guest's place is free again soon after and
  // the player takes it below.
  const guest = nameOf(game, round.info.guestUid);
  await game.until("FindMateSuccess", LONG);
  expect(game.texts("FindMateSuccess")).toContain(game.me.nickname);
  expect(game.me.coin).toBe(5000 - 11 * catalogue.gift[ROSE]!.price);
  // Long enough for the success view to close by itself and leave the room on top.
  await game.advance(3500);
  expect([game.top, game.shows(new RegExp(`恭喜 ${guest} 和 ${game.me.nickname}`))]).toEqual(["Party", true]);

  await game.tap("点击上麦");
  await game.tap("待填写要求");
  // Two spaces count as empty. The second text has 14 characters and a space, 15 in all, so the
  // limit applies before the ends are trimmed, although the accepted text below is shown trimmed.
  for (const [text, refusal] of [
    ["  ", "要求不能为空"],
    [`${"喵".repeat(14)} `, "要求不能超过14个字"],
  ] as const) {
    await game.type("InputMateRequire/input", text);
    await game.tap("确定");
    expect(game.toasts.at(-1)).toBe(refusal);
  }
  await game.type("InputMateRequire/input", " 会拆弹 ");
  await game.tap("确定");
  expect(game.texts("requirement")).toEqual(["会拆弹"]);
  await game.until("选择队友", LONG);
  await game.tap("选择队友");
  await game.tap("mate1");
  await game.tap("确定");
  // Cancelling the question must send no request; the choice of `mate1` survives it, so confirming
  // again is enough.
  await game.tap("取消");
  expect(game.asked("tmproom.FmGuestSelectRsp")).toBe(0);
  await game.tap("确定");
  await game.tap("确定", { in: "Confirm" });
  await game.until("FindMateSuccess");
  await game.advance(3500);
  // After the pick the room is back at the first step with the old requirement gone.
  expect([game.top, game.texts("steps"), game.texts("requirement")]).toEqual([
    "Party",
    ["等待嘉宾上麦"],
    ["点击上麦"],
  ]);
});

test("an owner moves a round on only when it is ready, also after a cut, and sees its end while another page opens", async () => {
  const game = await play();
  const { room, round } = await visit(game, game.uid);
  // Looks the button up at each call, so it gives the present state.
  const mayGoOn = () => game.find("GameFindMate/next").get(game.engine.Button)!.interactable;
  const bob = await game.other(BOB);
  bob.rid = room.rid;
  await bob.ask("tmproom.EnterRoomReq", {});
  // Seat 1 is the guest's and may be taken directly; seat 2 belongs to the choosers, who have to
  // join through the round.
  await expect(bob.ask("tmproom.SitReq", { seatNum: 2 })).rejects.toThrow("参与互选");
  await bob.ask("tmproom.SitReq", { seatNum: 1 });
  await game.until("等待嘉宾填写要求");
  // A seated guest is not enough: the step is held until his requirement is written.
  expect(mayGoOn()).toBe(false);
  await bob.ask("tmproom.FmFillConditionReq", { condition: "不坑" });
  await expect(bob.ask("tmproom.FmNextStepReq", {})).rejects.toThrow("只有房主");
  await game.tap("下一阶段");
  // The button locks again at once, as the new step has no bidder yet.
  expect([game.toasts.at(-1), mayGoOn()]).toEqual(["进入下一阶段", false]);
  await expect(bob.ask("tmproom.FmWatcherSelectReq", {})).rejects.toThrow("已经在本轮");

  // The bot joins and bids while the client hears nothing, so `x7` can show only if the client
  // catches up after the cut.
  await game.cut();
  const bot = room.bringBot();
  round.join(bot);
  round.bid(bot, 7);
  await game.mend();
  await game.until("x7", LONG);
  await game.tap("下一阶段");
  await game.tap("icon_back");
  // The slow answer keeps the Backpack opening while the pick arrives, and the success must still
  // come up.
  game.faults.plan("/prop/get_package", { delay: 1000, times: 1 });
  game.services.uiManager.open("Backpack");
  await bob.ask("tmproom.FmGuestSelectReq", { isSelect: true, selectUid: bot });
  await game.until("FindMateSuccess");
  expect(game.services.partyStore.roomInfo.isGaming).toBe(false);
});

test("another person's bids are seen as they come, and so is their success", async () => {
  const game = await play();
  const { room } = await visit(game);
  const round = stageRound(room, game.uid, [2]);
  round.info.giftId = ROSE;
  const bob = await game.other(BOB);
  bob.rid = room.rid;
  await bob.ask("tmproom.EnterRoomReq", {});
  await bob.ask("tmproom.FmWatcherSelectReq", {});
  await game.until(nameOf(game, BOB), { in: "chooseArea" });
  // Each bid states the new total and not an addition, so the charge below is for 5 and not for 1
  // + 5.
  for (const totalGiftNum of [1, 5]) {
    await bob.ask("tmproom.FmBidReq", { totalGiftNum });
    await game.until(`x${totalGiftNum}`, { in: "chooseArea" });
  }
  // The number is taken out now, before the pick changes the balance.
  const { coin } = game.world.players.get(BOB);
  round.nextStep();
  await game.tap("选择队友");
  await game.tap(nameOf(game, BOB), { in: "FindMateSelector" });
  await game.tap("确定");
  await game.tap("确定", { in: "Confirm" });
  await game.until(nameOf(game, BOB), { in: "FindMateSuccess" });
  expect(game.world.players.get(BOB).coin).toBe(coin - 5 * catalogue.gift[ROSE]!.price);
});

test("a guest's picker follows who leaves, refuses who cannot pay, and giving up frees the stage", async () => {
  const game = await play();
  const { room } = await visit(game);
  // The bids are 2 and 3, and Bob's 1 is the lowest, which puts him third in the picker as
  // `mate3`.
  const round = stageRound(room, game.uid, [2, 3]);
  round.info.giftId = ROSE;
  room.enter(BOB);
  round.join(BOB);
  round.bid(BOB, 1);
  round.nextStep();
  // He had the coins when he bid, so the refusal comes at the pick, and the picker stays open for
  // another choice.
  game.world.players.set(BOB, { coin: 0 });
  await game.tap("选择队友");
  await game.tap("mate3");
  await game.tap("确定");
  await game.tap("确定", { in: "Confirm" });
  expect([game.top, game.toasts.at(-1)]).toEqual(["FindMateSelector", "对方余额不足，送不出礼物了"]);

  // With one of the others gone Bob moves up a place, yet the question still names him: the choice
  // follows the player and not the position.
  room.leave(room.seats[2]!.uid);
  await game.tap("确定");
  await game.until(`确定选择${nameOf(game, BOB)}为队友吗？`);
  await game.tap("取消", { in: "Confirm" });

  room.leave(BOB);
  await game.settle();
  // One candidate is left, and the confirm button is dimmed because the chosen one has gone.
  expect([game.shows("mate2"), game.find("FindMateSelector/confirm").opacity]).toEqual([false, 76]);
  await game.tap("放弃选择");
  await game.tap("确定", { in: "Confirm" });
  expect([game.top, room.seats.filter(({ uid }) => uid).length, buttons(game)]).toEqual(["Party", 1, []]);
  // Looks at every view opened so far, so a success that came and went would be noticed too.
  expect(game.opened.map(([name]) => name)).not.toContain("FindMateSuccess");
});

test("nobody is picked, and pays, while he is cut off", async () => {
  const game = await play();
  const { room } = await visit(game);
  const round = stageRound(room, BOTS[5]!);
  round.info.giftId = ROSE;
  round.join(game.uid);
  round.bid(game.uid, 3);
  round.nextStep();
  const { coin } = game.me;
  game.cut();
  // The server learns of the cut with a delay, and `select` refuses only once it knows.
  await game.until(() => game.world.isCutOff(game.uid));
  expect(() => round.select(BOTS[5]!, game.uid)).toThrow("对方掉线了");
  await game.mend();
  // The same call now goes through: the failed one neither ended the round nor took coins.
  round.select(BOTS[5]!, game.uid);
  await game.until("FindMateSuccess");
  expect(game.me.coin).toBe(coin - 3 * catalogue.gift[ROSE]!.price);
});

test("the guest's sheets close with what they are for", async () => {
  const game = await play();
  const { room } = await visit(game);
  room.sit(game.uid, 1);
  await game.tap("待填写要求");
  expect(game.top).toBe("InputMateRequire");
  // The player is taken off the seat from the server's side, so the sheet has to close without a
  // tap.
  room.stand(game.uid);
  await game.settle();
  expect(game.top).toBe("Party");

  const round = stageRound(room, game.uid, [2]);
  round.nextStep();
  await game.tap("选择队友");
  await game.tap("放弃选择");
  // The sole bidder leaves while the question about giving up lies over the picker, and both have
  // to go.
  room.stand(round.info.chooseList[0]!.uid);
  await game.settle();
  expect([game.top, buttons(game)]).toEqual(["Party", []]);
});

test("new mates are not celebrated when the player comes back later", async () => {
  const game = await play();
  game.allowError(/resume bgm failed/);
  const { room } = await visit(game);
  const round = stageRound(room, BOTS[5]!, [2]);
  round.nextStep();
  await game.settle();
  game.hide();
  // The pick happens while the game is in the background, and a minute passes before the player
  // returns.
  round.select(BOTS[5]!, round.info.chooseList[0]!.uid);
  await game.advance(60_000);
  await game.show();
  await game.advance(1000);
  expect([game.top, game.opened.some(([name]) => name === "FindMateSuccess")]).toEqual(["Party", false]);
});
