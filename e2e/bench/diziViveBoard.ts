/*
 * Joins the first DiziVive room that the server lists, reports ready and measures frames once a
 * turret's panel is found. Requests run inside the page through the game's own socket module.
 */
import type { Browser } from "playwright-core";
import { tmproom } from "client/Scripts/Service/protobuf";
import { GamePage } from "../gamePage";
import { openRoom } from "../openRoom";
import { frameCosts } from "./frameCosts";
import type { Figure } from "./measure";

const LAYERS = "Canvas/BaseLayer/Party/Main/VEzevGameView/layers";

/** A game against three bots, from the first turret on. */
export async function diziViveBoard(browser: Browser, address: string): Promise<Figure> {
  const game = await GamePage.open(browser, address, { patience: 180_000 });
  await game.appears("Canvas/BaseLayer/TabRoot");
  // The call is source text that may use askRoom. T is only what the caller expects of the answer;
  // nothing checks it.
  const ask = <T>(call: string) =>
    game.page.evaluate<T>(
      `import("/client/Scripts/ZozAdaptor/SocketParty.ts").then(({ askRoom }) => ${call})`,
    );
  const lobbies = `askRoom("GetRoomList", { roomType: ${tmproom.RoomType.DiziVive} })`;
  await openRoom(game, await ask(`${lobbies}.then(({ body }) => body.roomList[0].rid)`));
  // The requests go one after the other, since GameReady follows the joining. The final true
  // leaves a plain value to send back.
  await ask(`askRoom("JoinGame").then(() => askRoom("GameReady")).then(() => true)`);
  await game.until(
    () => game.place(`${LAYERS}/centerLayer/VEzevFireZadoCenter/labPanel/labDes2`),
    "a turret",
  );
  return frameCosts(game, "DiziVive board while a turret fires, a frame");
}
