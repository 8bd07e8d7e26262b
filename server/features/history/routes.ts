/*
 * Serves game lists, details of one game, replays and the switch that hides a history. Lists and
 * lookups go through `gamesOf`, which applies the owner's privacy and joins the games played here
 * with the earlier ones. A game that may not be seen is therefore refused in the same way as one
 * that does not exist.
 */
import { BetLevelName } from "client/Scripts/Service/ConstantName";
import { ReportNames } from "client/Scripts/Service/DisplayNames";
import { RecordModeName, type HistoryEntry, type PlayerRecord } from "client/Scripts/Service/gameHistory";
import { Refusal, type Call, type Routes } from "server/feature";
import { Replays } from "server/features/classic/replays";
import type { FinishedGame } from "server/table/hooks";
import type { Outcome } from "server/table/rules";
import { EarlierGames } from "./earlierGames";
import { Histories, MOST_GAMES } from "./histories";

export const routes: Routes = {
  "/game_api/get_user_game_record": (call) => {
    // The owner may be someone other than the caller; the select box is shown only for one's own
    // history.
    const owner = call.fields.whole("target_uid");
    return {
      show_select_box: owner === call.uid,
      show_record: call.world.part(Histories).of(owner).isOpen,
      game_record: gamesOf(call, owner).map((game) => recordOf(game, owner)),
    };
  },

  "/user/get_user_game_record": (call) => {
    const owner = call.fields.whole("target_uid");
    // A negative offset is treated as 0, as `slice` would otherwise count from the end.
    const rest = gamesOf(call, owner).slice(Math.max(0, call.fields.whole("offset", 0)));
    return { game_record: rest.map((game) => recordOf(game, owner)) };
  },

  "/game_api/get_game_detail": (call) => ({
    record_array: detailOf(call, call.fields.whole("target_uid"), call.fields.whole("game_id")),
  }),

  "/user/get_game_detail": (call) => ({
    record_array: detailOf(call, call.fields.whole("target_uid"), call.fields.whole("record_id")),
  }),

  "/game_api/get_playback_info": (call) => {
    // Searched among the caller's own games, so a replay is given only to someone who played in
    // it.
    const { rid } = find(call, call.uid, call.fields.whole("rid"));
    return call.world.part(Replays).get(rid);
  },

  "/user/show_game_record": ({ world, uid, fields }) => {
    world.part(Histories).of(uid).isOpen = fields.flag("show_game_record");
    return {};
  },
};

/** Those of the owner's games that the caller may see. */
function gamesOf({ world, uid }: Pick<Call, "world" | "uid">, owner: number): FinishedGame[] {
  const { games, isOpen } = world.part(Histories).of(owner);
  // A closed history looks empty to others, while its owner still sees it.
  if (!isOpen && owner !== uid) return [];
  // Games played here come first, as they are newer. With 98 of them, only 2 of the earlier ones
  // still fit under the limit of 100.
  return [...games, ...world.part(EarlierGames).of(owner)].slice(0, MOST_GAMES);
}

function find(call: Pick<Call, "world" | "uid">, owner: number, rid: number): FinishedGame {
  const game = gamesOf(call, owner).find((other) => other.rid === rid);
  if (!game) throw new Refusal(500, "没有找到这场对局");
  return game;
}

function detailOf(call: Pick<Call, "world" | "uid">, owner: number, rid: number): PlayerRecord[] {
  return find(call, owner, rid).outcomes.map((outcome) => {
    // Name, avatar and level are those of today, not of the time of the game.
    const { uid, nickname, avatar, avatar_box, vip_level } = call.world.players.get(outcome.uid);
    const marks = { is_leave: outcome.isDeserter, power_torch_level: outcome.torchLevel };
    return { uid, nickname, avatar, avatar_box, vip_level, ...gainsOf(outcome), ...marks };
  });
}

/**
 * `uid` must have taken part, since the gains are taken from that player's outcome. This holds for
 * games from `gamesOf`, which are filed under their participants.
 */
function recordOf(
  { rid, mode, matchType, betLevel, startedAt, outcomes }: FinishedGame,
  uid: number,
): HistoryEntry {
  // From milliseconds to whole seconds.
  const start_time = Math.floor(startedAt / 1000);
  return {
    ...gainsOf(outcomes.find((outcome) => outcome.uid === uid)!),
    game_id: rid,
    rid,
    start_time,
    game_name: mode === "classic" ? ReportNames.Diru : ReportNames.Angry,
    match_type: RecordModeName[matchType] ?? "",
    bet_level: BetLevelName[betLevel] ?? "",
    game_date: localMinute(startedAt),
  };
}

/** As "2026-03-04 20:15". */
function localMinute(time: number): string {
  // `toISOString` writes UTC, so the time is shifted by the server's offset first. At UTC+8 the
  // offset is -480 minutes, and 12:15 UTC comes out as 20:15.
  const local = new Date(time - new Date(time).getTimezoneOffset() * 60_000);
  return local.toISOString().slice(0, 16).replace("T", " ");
}

function gainsOf({ rank, coin, xp }: Outcome) {
  return { rank, coin_change: coin, xp_change: xp };
}
