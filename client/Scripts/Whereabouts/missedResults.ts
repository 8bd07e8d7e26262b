import { when } from "mobx";
import { hooks, runHooks } from "client/Scripts/hooks";
import { isNews, noteShown } from "client/Scripts/Service/news";
import type { MissedResult } from "client/Scripts/Service/routes/game";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { curScene, isSwitching } from "client/Scripts/Utils/asset/scenes";
import { withResolvers } from "client/Scripts/Utils/SyncPromise";

/** Settles when the home scene stands again. */
let homecoming = withResolvers<void>();
hooks.homeEntered.push(() => {
  homecoming.resolve();
  homecoming = withResolvers();
});

/** Games that have ended while the player was cut off or after he had left, and whose tables are gone. */
export function tellMissedResults(results: readonly MissedResult[] = []): void {
  for (const result of results) if (isNews(result)) void tellResult(result).then(() => noteShown(result));
}

/**
 * In words, for a result whose own screen cannot be shown any more. It waits until no game runs on the screen. Resolves when
 * the player has read it.
 */
export async function tellResult({ game_name: game, rank, coin }: MissedResult): Promise<void> {
  Account.refreshBalancesSoon();
  const gain = coin ? `，金币${coin > 0 ? "+" : ""}${coin}` : "";
  const desc = `${game}已经结束，你是第${rank}名${gain}`;
  const notice = { title: "对局结果", desc, showCancel: false, confirmText: "我知道了", isMessage: true };
  if (curScene !== "Home" || isSwitching()) await homecoming.promise;
  await when(() => !PartyStore.isPlaying);
  // Without a dialog he still reads it.
  await uiManager.confirm(notice).catch(() => uiManager.toast(desc));
  // What lies open is from before the game's end, such as the lobby of a contest.
  void runHooks("outdated");
}
