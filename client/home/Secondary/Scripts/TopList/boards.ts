/*
 * Describes the leaderboards and turns two different ranking answers, of players and of clans,
 * into one shape that the page can show without telling them apart. The board's type decides which
 * request is made. Both paths return a pair with the error first: either an error and null, or
 * null and the standings.
 */
import type { Standing } from "client/Common/Scripts/Ranking/StandingRow";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import {
  RankListType,
  type Period,
  type RankedClan,
  type RankedPlayer,
} from "client/Scripts/Service/leaderboards";
import { Account } from "client/Scripts/Store/Account";

interface Board {
  type: RankListType;
  tab: string;
  text: string;
  /** The labels of the period tabs; empty for a board without periods. */
  periods: string[];
  /** What the score is called. */
  word: string;
  /** Some hosts can rank the player's friends by it. */
  hasFriends?: boolean;
}

/**
 * A label's place gives its period, counted from 1, so the order here matters.
 */
const weeks = ["本周", "上周"];

/** In the order of their tabs. */
export const BOARDS: readonly Board[] = [
  { type: RankListType.charm, tab: "Charm", text: "魅力榜", periods: ["今日", "昨日", "总榜"], word: "魅力" },
  { type: RankListType.mmr, tab: "MMR", text: "段位榜", periods: [], word: "", hasFriends: true },
  { type: RankListType.gold, tab: "Gold", text: "金币榜", periods: weeks, word: "金币", hasFriends: true },
  {
    type: RankListType.record,
    tab: "Battle",
    text: "胜场榜",
    periods: weeks,
    word: "胜场",
    hasFriends: true,
  },
  { type: RankListType.team, tab: "Team", text: "战队榜", periods: [...weeks, "总榜"], word: "周战力" },
];

export interface Standings {
  rows: Standing[];
  /** Null for a player without a clan on the clans' board. */
  own: Standing | null;
}

export function fetchBoard(board: Board, period: Period): Promise<Result<Standings>> {
  return board.type === RankListType.team ? fetchClans(board, period) : fetchPlayers(board, period);
}

async function fetchPlayers({ type, word }: Board, period: Period): Promise<Result<Standings>> {
  const [error, answer] = await Api.getRankListInfo(type, period);
  if (error) return [error, null];
  const { rank_list, mmr_rank_list, my_rank, my_score, my_mmr_info } = answer.rank_data;
  // The tier board shows a tier in place of a score. On the others the word goes in front: a score
  // of 50 on the gold board reads "金币：50".
  const scoreOf = ({ score, mmr_info }: Pick<RankedPlayer, "score"> & { mmr_info?: Standing["tier"] }) =>
    type === RankListType.mmr ? { tier: mmr_info } : { score: `${word}：${score}` };
  // The rows come under one of two names, and an answer with neither gives an empty list. Ranks
  // follow the position, so the first row has rank 1.
  const rows = (rank_list ?? mmr_rank_list ?? []).map((row, index) => {
    const vip = answer.vip_info?.[row.uid];
    // Where there is an entry for the uid, its two values replace those of the row; without one
    // the spread adds nothing.
    const user = { ...row, ...(vip && { vip_level: vip.vip_level, period_diam: vip.period_progress }) };
    return { rank: index + 1, user, isOwn: Account.isSelf(row.uid), ...scoreOf(row) };
  });
  // Built for every player, ranked or not, with the server's rank passed on as it is, because the
  // player may be missing from the rows.
  const own = {
    rank: my_rank,
    user: Account.getUserInfo(),
    ...scoreOf({ score: my_score, mmr_info: my_mmr_info }),
  };
  return [null, { rows, own }];
}

async function fetchClans({ word }: Board, period: Period): Promise<Result<Standings>> {
  const [error, answer] = await Api.getTeamRankList(period);
  if (error) return [error, null];
  const { rank_list, my_team_info, my_team_rank } = answer;
  const standingOf = (clan: RankedClan, rank: number) => ({ rank, clan, score: `${word}：${clan.power}` });
  // Without a clan id there is no own standing, and the page offers to join a clan instead. The
  // rank comes from the server, as the clan may lie outside the rows.
  const own = my_team_info?.tid ? standingOf(my_team_info, my_team_rank) : null;
  return [null, { rows: (rank_list ?? []).map((clan, index) => standingOf(clan, index + 1)), own }];
}
