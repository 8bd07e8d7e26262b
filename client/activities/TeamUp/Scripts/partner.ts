import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Result } from "client/Scripts/Service/http";

/** What an activity for pairs tells of the player's team. */
interface Team {
  /** 0 without a partner. */
  cp_uid?: number;
  /** Only where games earn points. */
  today_game_score?: number;
  /** The laps of a dice board. */
  lottery_round?: number;
}

/** The one with whom the player has teamed up for the season; 0 for none. */
export async function fetchPartner(): Promise<Result<number>> {
  const [error, teams] = await fetchTeams();
  return error ? [error, null] : [null, teams.map(({ cp_uid }) => cp_uid).find(Boolean) ?? 0];
}

/** The team whose games earn points: a season has one such activity. */
export async function fetchScoredTeam(): Promise<Result<Team>> {
  const [error, teams] = await fetchTeams();
  return error ? [error, null] : [null, teams.find((team) => "today_game_score" in team) ?? {}];
}

async function fetchTeams(): Promise<Result<Team[]>> {
  const [error, answer] = await ApiAct.getActUserInfo();
  if (error) return [error, null];
  return [null, (answer.act_array as ActivityItem<Team>[]).map(({ special_act }) => special_act ?? {})];
}
