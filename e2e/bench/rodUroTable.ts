/*
 * Brings a client from the home page through matchmaking to a dealt table, then hands the running
 * game to `frameCosts`.
 */
import type { Browser } from "playwright-core";
import { tmproom } from "client/Scripts/Service/protobuf";
import { GamePage } from "../gamePage";
import { frameCosts } from "./frameCosts";
import type { Figure } from "./measure";

/** Four cats at the table, from the deal on. */
export async function rodUroTable(browser: Browser, address: string): Promise<Figure> {
  const game = await GamePage.open(browser, `${address}?uid=10000011`, { patience: 180_000 });
  await game.appears("Canvas/BaseLayer/TabRoot");
  await game.disappears("Transition");
  // The script runs in the page, where `client` is a global; the room type is filled in
  // beforehand, as a literal.
  await game.page.evaluate(`(async () => {
    const lobby = await client.services.uiManager.openInQueue("VEzevMatch", { roomType: ${tmproom.RoomType.RodUro} });
    await lobby.onTouchMatch();
  })()`);
  // Without this wait the frames of the lobby would count too.
  await game.appears("Canvas/BaseLayer/Party/Main/RodUroGameView/cardLayer/tray");
  return frameCosts(game, "RodUro with four cats, a frame");
}
