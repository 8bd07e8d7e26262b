/*
 * Plays a whole game against a server world and checks that the client's picture still matches it
 * after answers were lost or changes came unannounced. The pattern is to disturb something, let
 * time pass with `advance`, and expect `disagreements` to return an empty list. The length of each
 * wait matters, since it must cover the client's own delay before it asks again.
 */
import { expect, test } from "vitest";
import { Diamond2CoinMap } from "client/Scripts/Service/Constant";
import { goods, grant } from "server/economy";
import { stageRoom } from "server/features/party/testing";
import { LOOKED_AGAIN_MS, play } from "testing";
import { disagreements } from "testing/wander/checks";

const HOST = 10_000_002;

test("the purse follows the server after a prize that was tapped away, a lost answer, and what is paid untold", async () => {
  const game = await play();
  grant(game.world, game.uid, goods.coins(500));
  await game.open("RewardAlert", { count: 500 });
  game.faults.plan("/prop/get_currency", { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
  await game.open("Mode", { type: 1 });
  game.services.uiManager.close("RewardAlert");
  // It is asked for after 3 s, and after the refusal 3 to 9 s later.
  await game.advance(13_000);
  // At the latest the second question comes 3 + 9 = 12 s after the start, so the 13 s above cover
  // it.
  expect(await disagreements(game)).toEqual([]);

  const { command } = await import("client/Scripts/Service/http");
  const { coin } = game.me;
  game.allowError(/^http\.error/);
  game.faults.plan("/prop/exchange_coin", { delay: 6000, times: 1 });
  // Object keys are strings, hence the conversion. Any goods on sale will do, so the first is
  // taken.
  command("/prop/exchange_coin", { goods_id: Number(Object.keys(Diamond2CoinMap)[0]) });
  await game.advance(10_000);
  // Agreement alone would also hold if nothing had been bought; the higher balance shows that the
  // exchange took place although its answer was 6 s late.
  expect(game.me.coin).toBeGreaterThan(coin);
  expect(await disagreements(game)).toEqual([]);

  await game.open("IMConversation", { chatId: HOST, isGroup: false });
  // The coins are put into the world directly, with no request of the client that could bring the
  // new balance back.
  grant(game.world, game.uid, goods.coins(500));
  await game.advance(LOOKED_AGAIN_MS);
  expect(await disagreements(game)).toEqual([]);
});

test("a party room outlasts the lost answer to its entry, and a practice game", async () => {
  const game = await play({ latency: 100 });
  const { rid } = stageRoom(game.world, HOST);
  game.services.uiManager.open("Party", { rid });
  // Waits for the server's record, not for the screen: with a latency of 100 ms the room already
  // counts the player while the answer is still on its way, and the cut loses it.
  await game.until(() => game.world.whereabouts(game.uid).party_info.rid);
  game.cut();
  await game.mend();
  await game.advance(15_000);
  expect(await disagreements(game)).toEqual([]);
  expect(game.shows("PartyHangUp/DragNode")).toBe(true);

  const { startTutorial } = await import("./tutorial");
  await game.finish(startTutorial("Example2"));
  await game.advance(3000);
  expect(await disagreements(game)).toEqual([]);

  const { zozSocket } = await import("client/Scripts/ZozAdaptor/ZozSocket");
  game.hide();
  // A return to the app checks the connection, which must not swap the practice game's mock for
  // the real socket.
  await game.show();
  await game.advance(1000);
  expect(zozSocket.isMock, "the practice goes on after a return to the app").toBe(true);
});
