import { isNews, noteShown } from "client/Scripts/Service/news";
import type { MissedResult } from "client/Scripts/Service/routes/game";
import { uiManager } from "client/Scripts/UI2/UIManager2";

/** Games that have ended while the player was cut off, and whose tables are gone. */
export function tellMissedResults(results: readonly MissedResult[] = []): void {
  for (const result of results) if (isNews(result)) void tellResult(result).then(() => noteShown(result));
}

/** In words, for a result whose own screen cannot be shown any more. Resolves when the player has read it. */
export async function tellResult({ game_name: game, rank, coin }: MissedResult): Promise<void> {
  const gain = coin ? `，金币${coin > 0 ? "+" : ""}${coin}` : "";
  const desc = `${game}已经结束，你是第${rank}名${gain}`;
  const notice = { title: "对局结果", desc, showCancel: false, confirmText: "我知道了", isMessage: true };
  // Without a dialog he still reads it.
  await uiManager.confirm(notice).catch(() => uiManager.toast(desc));
}
