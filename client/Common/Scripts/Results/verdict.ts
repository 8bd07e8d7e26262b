import type { ClipPlayer } from "engine";
import type { ResultItem } from "client/Scripts/Service/classicWire";
import type { MatchType } from "client/Scripts/Service/Constant";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";

export interface Verdict {
  isWin: boolean;
  title: string;
}

/** How the game went for one player; `items` come first place first. */
export function verdictOf(items: ResultItem[], uid: number, matchType: MatchType | null): Verdict {
  const index = items.findIndex((item) => item.uid === uid);
  const own = items[index];
  if (!own) return { isWin: false, title: "游戏结束" };
  const sideSize = TeamHelper.is3v3(matchType) ? 3 : TeamHelper.is2v2(matchType) ? 2 : 1;
  const place = Math.floor(index / sideSize) + 1;
  // Friends in a room may play for nothing, and one of them still wins.
  const isWin = own.win_coin > 0 || (TeamHelper.isRoom(matchType) && place === 1);
  if (isWin && place === 1) return { isWin, title: "胜利" };
  return { isWin, title: sideSize === 3 ? "惜败" : `第${place}名` };
}

/** For the player of the `Results` block. */
export function playVerdict(player: ClipPlayer, { isWin }: Verdict): void {
  player.play(isWin ? "gameOverLoop" : "gameFailLoop");
  player.playAlong("gameOverIn");
}
