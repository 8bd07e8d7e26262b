import { GamePlayType } from "client/Scripts/Service/Constant";
import { AppContext } from "client/Scripts/Store/AppContext";
import { GameStore } from "client/Scripts/Store/GameStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { enterScene, presentVisit, type Visit } from "client/Scripts/Utils/asset/scenes";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";

// A game scene shows one game, from its start to its end. Another game gets a new scene, of the same kind too, so nothing
// that is left of the old one can act on it.

/** A game with a table of its own; `gameType` is a `GamePlayType`. */
export interface TableGame {
  gameType: number;
  rid: number;
}

const SCENES: Readonly<Record<number, string>> = { [GamePlayType.Diru]: "Game", [GamePlayType.Angry]: "Zoz" };
const OWN = "own game";

/**
 * Brings the player's own game on screen, whatever is there or about to be; resolves when it is. Nothing happens for a
 * game without a table.
 */
export async function showTable({ gameType, rid }: TableGame): Promise<void> {
  const name = SCENES[gameType];
  if (!name || rid <= 0) return;
  const begin = () => {
    takeSeat(gameType, rid);
    // The player is not on his way home any more.
    AppContext.pageToShow = null;
  };
  await enterScene({ name, subject: `${OWN} ${rid}`, begin });
}

/** True while that very game is on screen or being entered. */
export function isTableOf(rid: number): boolean {
  return presentVisit()?.subject === `${OWN} ${rid}`;
}

/** Leaves a replay or a friend's game for the player's own game in a party room, whose page the home page opens. */
export async function goHomeFor({ rid }: TableGame): Promise<void> {
  const begin = () => (AppContext.pageToShow = null);
  await enterScene({ name: "Home", subject: `party game in room ${rid}`, begin });
}

/** Shows a friend's game. False for a game without a table, and at the player's own table. */
export function watchTable({ gameType, rid }: TableGame, uid: number): boolean {
  const name = SCENES[gameType];
  const begin = () => {
    takeSeat(gameType, rid);
    if (gameType === GamePlayType.Diru) GameStore.setWatcher(uid);
    else Object.assign(ZozStaticData, { isWatcher: true, watchId: uid });
  };
  // Spectators see plain cards.
  const skins = () => ({ uids: [] });
  return !!name && lookOn({ name, subject: `${uid} in game ${rid}`, skins, begin });
}

/** For a game that the player only looks at: the own one comes first. */
export function lookOn(visit: Visit): boolean {
  if (presentVisit()?.subject?.startsWith(OWN)) return false;
  if (PartyStore.isPlaying && uiManager.getUI(UI.Party)) {
    uiManager.toast("你还有一局游戏没有结束");
    return false;
  }
  void enterScene(visit);
  return true;
}

function takeSeat(gameType: number, rid: number): void {
  if (gameType === GamePlayType.Diru) GameStore.setRid(rid);
  else ZozStaticData.rid = rid;
  zozSocket.rid = rid;
}
