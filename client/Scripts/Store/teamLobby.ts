import { services } from "client/FirstScene/scripts/services";
import type { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import type { kmatch } from "client/Scripts/Service/protobuf";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { TeamHelper } from "./TeamHelper";
import { TeamStore } from "./TeamStore";

/** Into the lobby of a team that there is. False when the team does not want the player, who is told. */
export function joinTeam(tid: number): Promise<boolean> {
  return enter(zozSocket.joinTeam(tid));
}

/** A team of the player's own, and into its lobby. */
export function createTeam(game: GamePlayType, match: MatchType, stake: number): Promise<boolean> {
  return enter(
    zozSocket.createMatch(game, match, stake).catch((refusal: unknown) => {
      console.warn("创建队伍失败: ", refusal);
      throw refusal;
    }),
  );
}

async function enter(request: Promise<{ body: { teamInfo?: kmatch.TeamInfo | null } }>): Promise<boolean> {
  try {
    const { body } = await request;
    if (body.teamInfo) TeamStore.update(body.teamInfo);
  } catch (refusal) {
    services.uiManager.toast((refusal as SocketAnswer).desc);
    return false;
  }
  await openTeam();
  return true;
}

/** The lobby that fits the player's team. */
export async function openTeam(): Promise<void> {
  const { matchType } = TeamStore.teamInfo;
  const { uiManager } = services;
  if (TeamHelper.isRoom(matchType)) await uiManager.open(UI.Room);
  else if (TeamHelper.isChallenge(matchType)) await uiManager.open(UI.ChallengeAlert, { matchType });
  else await uiManager.open(UI.Match);
}
