import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Result } from "client/Scripts/Service/http";
import { granted } from "client/Scripts/Utils/carriedOut";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

/** What an activity for pairs tells of the player's team. */
interface Team {
  /** 0 without a partner. */
  cp_uid?: number;
  /** Only where games earn points. */
  today_game_score?: number;
  /** The laps of a dice board. */
  lottery_round?: number;
}

/** The friends whom the player has asked to team up since the app was started. No push tells of their answers. */
export const invited = new Set<number>();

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

/** Who waits for the player's answer. */
export async function fetchInviters(actId: number): Promise<Result<readonly number[]>> {
  const [error, answer] = await ApiAct.getActUserInfo();
  if (error) return [error, null];
  const activities = answer.act_array as ActivityItem<{ invite_uids?: number[] }>[];
  const own = activities.find(({ act_id }) => act_id === actId);
  return [null, (own?.special_act?.invite_uids ?? []).filter(Boolean)];
}

/**
 * For a page whose last record tells of `known`. If that is nobody, the server is asked, since a friend may have invited
 * the player meanwhile. A failure is toasted, and answers null.
 */
export async function invitersNow(
  actId: number,
  known: readonly number[] = [],
): Promise<readonly number[] | null> {
  return known.length ? known : await granted(withSpinner(fetchInviters(actId)));
}

async function fetchTeams(): Promise<Result<Team[]>> {
  const [error, answer] = await ApiAct.getActUserInfo();
  if (error) return [error, null];
  return [null, (answer.act_array as ActivityItem<Team>[]).map(({ special_act }) => special_act ?? {})];
}
