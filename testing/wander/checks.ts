import { StorageType } from "client/FirstScene/scripts/StorageType";
import { GARBLED } from "../perform";
import type { TestGame } from "../play";
import { Screen } from "../Screen";
import { isView } from "../views";
import { voiceFaults } from "../voice";
import { hasWayToLobby } from "./whereabouts";

/** These show a prize that reaches the purse when the player takes it or closes them. */
const PRIZE_VIEWS = [
  "RewardAlert",
  "ChallengeRewardAlert",
  "DailyTaskReward",
  "FlipCard",
  "MonthlyCardRewards",
] as const;

/** False for the requests that go on all the time, whatever the player does. */
export function isWorthTelling(request: string): boolean {
  return !/Heartbeat|^\/files\/|group_competition_info/.test(request);
}

/** The texts on screen and in toasts that show a value which is not there. */
export function garbledTexts(game: TestGame): string[] {
  return [...game.texts(), ...game.toasts.slice(-3)].filter((text) => GARBLED.test(text));
}

/** A view that lies under an earlier one, or under its backdrop, cannot be used. */
export function isBuried({ top, services }: TestGame): boolean {
  const layer = top ? services.uiManager.currentRoute?.node.parent : undefined;
  if (layer?.name !== "BaseLayer") return false;
  // A popup that is still coming in has no record yet, and rightly lies on top.
  const { records } = services.uiManager["stack"];
  return records.some(({ node, modal }) => [node, modal].some((one) => one?.parent?.name === "PopupLayer"));
}

/**
 * Gives a function that tells whether anything has happened since: on screen, at the server or on the device.
 * Places, sizes and opacities do not count, because idle animations change them all the time.
 */
export function watchForEffect(game: TestGame): () => boolean {
  const [before, openedBefore, askedBefore] = [traces(game), game.opened.length, game.requests.length];
  return () => {
    if (game.requests.slice(askedBefore).some(isWorthTelling)) return true;
    // A button may lead to a view that is on screen already, as the purse in the store does.
    const wanted = game.opened.slice(openedBefore);
    if (wanted.some(([name]) => isView(name) && game.services.uiManager.isUIActive(name))) return true;
    const now = traces(game);
    return now.length !== before.length || now.some((trace, at) => trace !== before[at]);
  };
}

function traces(game: TestGame): unknown[] {
  const { engine, device } = game;
  const screen = new Screen(engine);
  const shown = screen.nodes().flatMap((node) => {
    const offset = node.get(engine.ScrollView)?.offset;
    const scrolled = offset && Math.round(offset.x + offset.y);
    return [node, node.color, screen.textOf(node), node.get(engine.Sprite)?.frame, scrolled];
  });
  const host = [device.clipboard, device.chosenFiles.length, device.vibrations.length, game.loads];
  return [game.toasts.length, engine.EditBox.focused, ...host, ...shown];
}

type Pairs = Record<string, [client: unknown, server: unknown]>;

function differing(pairs: Pairs): string[] {
  return Object.entries(pairs)
    .filter(([, [client, server]]) => client !== server)
    .map(([what, [client, server]]) => `${what}: the client has ${client}, the server ${server}`);
}

/** Where the client's purse is not the server's. A table shows none; the home scene asks for it on the return. */
export function wrongPurse({ scene, services, me }: TestGame): string[] {
  const { account, uiManager } = services;
  if (scene !== "Home" || PRIZE_VIEWS.some((view) => uiManager.getUI(view))) return [];
  return differing({ coins: [account.getCoin(), me.coin], diamonds: [account.getDiamond(), me.diamond] });
}

/** Where the client's purse, team, room, game or voice are not the server's. */
export async function disagreements(game: TestGame): Promise<string[]> {
  const { TeamStore } = await import("client/Scripts/Store/TeamStore");
  const { PartyStore } = await import("client/Scripts/Store/PartyStore");
  const { GameStore } = await import("client/Scripts/Store/GameStore");
  const { ZozStaticData } = await import("client/Scripts/ZozAdaptor/ZozStaticData");
  const { team_info, party_info, game_info } = game.world.whereabouts(game.uid);
  const tables: Record<string, number> = { Game: GameStore.getRid(), Zoz: ZozStaticData.rid };
  const pairs: Pairs = {};
  // The page stays until the player has read that the room is gone.
  if (!game.shows("房间已解散")) pairs["room"] = [PartyStore.roomInfo.rid, party_info.rid];
  // A table may be on screen without a game of the player's: a result, a replay, a friend's game or the tutorial.
  if (game_info.rid) pairs["game"] = [tables[game.scene] ?? 0, game_info.rid];
  // A table shows no team; the home scene asks for it when the player returns.
  if (game.scene === "Home") pairs["team"] = [TeamStore.teamInfo.tid, team_info.tid];
  const differences = [...differing(pairs), ...wrongPurse(game)];
  if (game.device.storage.has(StorageType.PaidOrders))
    differences.push("what was paid has not been delivered");
  if (!(await hasWayToLobby(game))) differences.push("the team has no lobby and no way back to it");
  return [...differences, ...(await voiceFaults(game))];
}
