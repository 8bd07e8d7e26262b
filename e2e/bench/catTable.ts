/*
 * Signs in as a fixed player, starts a team match from inside the page and measures frames once
 * the table is ready.
 */
import type { Browser } from "playwright-core";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { GamePage } from "../gamePage";
import { frameCosts } from "./frameCosts";
import type { Figure } from "./measure";

/** The fullest table of Duver Izu: three pairs, with the partner's hand open. */
export async function catTable(browser: Browser, address: string): Promise<Figure> {
  const game = await GamePage.open(browser, `${address}?uid=10000009`, { patience: 180_000 });
  await game.appears("Canvas/BaseLayer/TabRoot");
  await game.disappears("Transition");
  // Sent as text, so that the import is resolved by the page and reaches the running game's own
  // socket. The enum values are filled in here, before it is sent.
  await game.page.evaluate(`(async () => {
    const { zozSocket } = await import("/client/Scripts/ZozAdaptor/ZozSocket.ts");
    const { body } = await zozSocket.createMatch(${GamePlayType.Angry}, ${MatchType.Team}, 2);
    await zozSocket.startMatch(body.teamInfo.tid);
  })()`);
  // The measurement must wait for this guide, or it would include the loading of the table.
  await game.appears("Canvas/Table/CardEffect/HandArea/Own/fingerGuide");
  return frameCosts(game, "Duver Izu with six players, a frame");
}
