/*
 * Takes the player from the home scene into a team's lobby, or explains why not. The server is
 * asked first, the team is stored next, and the lobby opens last. A second helper handles a lack
 * of coins.
 */
import { services } from "client/FirstScene/scripts/services";
import type { BetLevel, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

/** A team of the player's own, and into its lobby. */
export async function createTeam(game: GamePlayType, match: MatchType, stake: BetLevel): Promise<void> {
  try {
    const { body } = await zozSocket.createMatch(game, match, stake);
    // Stored before the lobby opens, so that the lobby finds the new team.
    if (body.teamInfo) TeamStore.update(body.teamInfo);
  } catch (refusal) {
    services.uiManager.toast((refusal as SocketAnswer).desc);
    console.warn("创建队伍失败: ", refusal);
    // After a refusal the lobby stays closed.
    return;
  }
  await services.uiManager.open(UI.Match);
}

/** Says so, and shows where there are more. */
export function tooFewCoins(): void {
  const { uiManager, platform } = services;
  uiManager.toast("金币不足");
  // Where the platform has ads, coins come from the card game; elsewhere the store opens on its
  // Resource tab.
  if (platform.isAdPlatform) uiManager.open(UI.FlipCard);
  else uiManager.open(UI.Store, { tab: "Resource" });
}
