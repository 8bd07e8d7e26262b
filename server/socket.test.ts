/*
 * Sends two requests back to back over an in-memory wire and checks, from the order of the frames
 * sent out, that the snapshot answer precedes the push.
 */
import { setImmediate } from "node:timers/promises";
import { expect, test } from "vitest";
import { decode, encode } from "client/Scripts/Service/protobuf";
import { stageLobby } from "./features/diziVive/testing";
import { GameServer } from "./index";
import { tokenFor } from "./sign";

const UID = 10_000_001;

test("an answer is not overtaken by the push of a request that came with it", async () => {
  const game = new GameServer();
  const { rid } = stageLobby(game.world, UID, { bots: 0 });
  const sent: string[] = [];
  const send = (frame: Uint8Array) => sent.push(decode("connector.RspBody", frame).action);
  const line = game.sockets.accept({ host: "localhost", send, cut() {} });
  const ask = (cmd: string, action: string, body: Uint8Array = new Uint8Array()) =>
    line.receive(encode("connector.ReqBody", { uid: UID, rid, cmd, action, body }));
  ask("conn", "connector.BindUserRsp", encode("connector.BindUserReq", { secret: tokenFor(UID) }));
  // `receive` returns no promise, so this turn of the event loop lets the binding finish; an
  // unbound connection's other requests are refused with 401.
  await setImmediate();

  // A client takes a game's snapshot to cover every push before it.
  ask("tmproom", "tmproom.BCSyncGameInfoRsp");
  // Sent without waiting for the first answer: an extra `await` before that answer goes out would
  // let this request's push slip ahead.
  ask("tmproom", "tmproom.GameReadyRsp");
  await setImmediate();
  game.close();
  // The filter drops the answers to binding and `GameReady`; `toEqual` then checks both order and
  // number.
  expect(sent.filter((action) => action.includes("BCSyncGame"))).toEqual([
    "tmproom.BCSyncGameInfoRsp",
    "tmproom.PushBCSyncGame",
  ]);
});
