/*
 * Starts a 3v3 match from inside the page, waits until the exchange of hand cards is over, then
 * keeps three effects going and measures frames under that load.
 */
import type { Browser } from "playwright-core";
import { CardType, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { GamePage } from "../gamePage";
import { frameCosts } from "./frameCosts";
import type { Figure } from "./measure";

/** A 3v3 table of the classic game on which, beside the bots' moves, pans, an emblem and a bang never stop. */
export async function classicTable(browser: Browser, address: string): Promise<Figure> {
  const game = await GamePage.open(browser, `${address}?uid=10000008`, { patience: 180_000 });
  await game.appears("Canvas/BaseLayer/TabRoot");
  await game.disappears("Transition");
  await game.page.evaluate(`(async () => {
    const { zozSocket } = await import("/client/Scripts/ZozAdaptor/ZozSocket.ts");
    const { body } = await zozSocket.createMatch(${GamePlayType.Diru}, ${MatchType.Team3v3}, 2);
    await zozSocket.startMatch(body.teamInfo.tid);
  })()`);
  // Waiting for the panel to appear comes first: before it is shown, the wait for its absence
  // would end at once.
  await game.appears("Canvas/GameUIManager/ReplaceHandCard");
  await game.disappears("Canvas/GameUIManager/ReplaceHandCard");
  // The effects repeat through the game's own timer, so they go on after this call returns and run
  // all through the measurement.
  await game.page.evaluate(`(() => {
    const { ui } = client.stage.scene.first("Game");
    ui.every(1, () => {
      ui.showOtherTransfer(0, { x: -290, y: -169 }, { x: 154, y: 432 }, 3);
      ui.showOtherCardEffect({ type: ${CardType.Skip} }, 0);
      ui.showOtherZadoExplode({ x: -154, y: 432 });
    });
  })()`);
  return frameCosts(game, "The classic game with six players, a frame");
}
