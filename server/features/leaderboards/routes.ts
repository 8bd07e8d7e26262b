/*
 * Ranks players by charm, rating, coins and wins, and clans by power, and gives the day's charm
 * leaders their titles. Listeners feed the weekly `Winnings`, while charm is summed from the gift
 * ledgers. `boardOf` gathers the candidates and ranks them with whichever score function it is
 * handed, so the routes, the daily titles and the home page's star share one way of ranking.
 */
import { Period, RankListType } from "client/Scripts/Service/leaderboards";
import type { Additions } from "server/additions";
import { goods, grant } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import type { Clan } from "server/features/clans/clan";
import { Clans } from "server/features/clans/clans";
import { Ledgers } from "server/features/gifts/ledger";
import { PerPlayer } from "server/perPlayer";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { CHARM_TITLES } from "./prizes";
import { formOf, isResident, ranked, RESIDENTS } from "./standings";

const ROWS = 100;

/** What each player has won, by week. */
class Winnings extends PerPlayer<Map<number, { coins: number; wins: number }>> {
  protected create = () => new Map();

  /**
   * Makes the week's entry when it is first asked for and returns the stored object itself, which
   * `played` then changes in place.
   */
  in(week: number, uid: number): { coins: number; wins: number } {
    const weeks = this.of(uid);
    // Squaring makes high results rare among residents: a form of 0.5 becomes 0.25, which gives
    // 12,000 coins and 18 wins. Other players start from 0.
    const form = isResident(uid) ? formOf(uid, week) ** 2 : 0;
    if (!weeks.has(week)) weeks.set(week, { coins: Math.round(form * 48_000), wins: Math.round(form * 70) });
    return weeks.get(week)!;
  }
}

/**
 * The day includes its first second and excludes the next day's, so a gift at midnight counts for
 * one day only.
 */
function charmOn(world: World, day: number, uid: number): number {
  const [from, to] = [world.calendar.startOf(day), world.calendar.startOf(day + 1)];
  const gifts = world
    .part(Ledgers)
    .of(uid)
    .received.filter(({ seconds }) => seconds >= from && seconds < to);
  return gifts.reduce((sum, { charm }) => sum + charm, 0);
}

function scoreOf(world: World, board: RankListType, period: Period, uid: number): number {
  const { charm, group_mmr } = world.players.get(uid);
  // `AllTime` also gives 0 here, so coins and wins are then this week's. The rating ignores the
  // period.
  const back = period === Period.Previous ? 1 : 0;
  // This is a function so that the charm and rating boards do not create weekly entries.
  const winnings = () => world.part(Winnings).in(world.calendar.week - back, uid);
  switch (board) {
    case RankListType.charm:
      return period === Period.AllTime ? charm : charmOn(world, world.calendar.today - back, uid);
    case RankListType.mmr:
      return group_mmr.mmr + group_mmr.star_num;
    case RankListType.gold:
      return winnings().coins;
    case RankListType.record:
      return winnings().wins;
    default:
      throw new Refusal(400, "参数错误: rank_type");
  }
}

/** Ranks the residents and every player who has signed in. */
function boardOf(world: World, score: (uid: number) => number) {
  // Residents may have winnings too, and the set keeps them from being listed twice.
  const uids = new Set([
    ...RESIDENTS,
    ...world
      .part(Winnings)
      .all()
      .map(([uid]) => uid),
  ]);
  return ranked([...uids].map((uid) => ({ uid, score: score(uid) }))).slice(0, ROWS);
}

/** Yesterday's most charming player: found once a day, since the home page asks for it all the time. */
class CharmStar {
  private day = -1;
  private uid = 0;

  of(world: World): number {
    const { today } = world.calendar;
    if (this.day !== today) {
      this.day = today;
      // With no charm given yesterday the board is empty, and the stored 0 tells `homeStatus` to
      // leave the star out.
      this.uid = boardOf(world, (uid) => charmOn(world, today - 1, uid))[0]?.uid ?? 0;
    }
    return this.uid;
  }
}

/**
 * All-time power is the sum over the clan's present `ranked` list, while the two weekly figures
 * are kept by the clan itself.
 */
function powerOf(clan: Clan, period: Period): number {
  if (period === Period.AllTime) return clan.ranked.reduce((sum, { power }) => sum + power, 0);
  return period === Period.Previous ? clan.lastWeekPower : clan.weekPower;
}

export const routes: Routes = {
  "/user/get_rank_list_v2": ({ world, uid, fields }) => {
    const [board, period] = [fields.whole("rank_type"), fields.whole("data_type")];
    const rows = boardOf(world, (other) => scoreOf(world, board, period, other));
    const list = rows.map(({ uid: other, score }) => {
      const { nickname, avatar, avatar_box, group_mmr } = world.players.get(other);
      return { uid: other, score, nickname, avatar, avatar_box, mmr_info: group_mmr };
    });
    const vips = rows.map(({ uid: other }) => {
      const { vip_level, period_diam = 0 } = world.players.get(other);
      return [other, { vip_level, period_progress: period_diam }] as const;
    });
    // A player outside the first 100, or without a score, gets rank 0 but still sees their own
    // score.
    return {
      rank_data: {
        ...(board === RankListType.mmr ? { mmr_rank_list: list } : { rank_list: list }),
        my_rank: rows.find((row) => row.uid === uid)?.rank ?? 0,
        my_score: scoreOf(world, board, period, uid),
        my_mmr_info: world.players.get(uid).group_mmr,
      },
      vip_info: Object.fromEntries(vips),
    };
  },
  "/team/rank_list": ({ world, uid, fields }) => {
    const [clans, period] = [world.part(Clans), fields.whole("data_type")];
    const rowOf = (clan: Clan) => {
      const { name, icon } = clan.charter;
      return { tid: clan.tid, name, icon, power: powerOf(clan, period) };
    };
    const rows = ranked(clans.all().map((clan) => ({ clan, score: powerOf(clan, period) }))).slice(0, ROWS);
    const own = clans.of(uid);
    // The clan is looked up by identity, which works because `ranked` copies the row but keeps the
    // same clan object in it. A clan off the list has rank 0 but still gets its own info.
    return {
      rank_list: rows.map(({ clan }) => rowOf(clan)),
      my_team_info: own ? rowOf(own) : {},
      my_team_rank: rows.find(({ clan }) => clan === own)?.rank ?? 0,
    };
  },
};

export const listeners: Listeners = {
  // Asking for the player's winnings is enough to create their record, and that record is what
  // puts them among the candidates in `boardOf`.
  signedIn: ({ world, uid }) => void world.part(Winnings).of(uid),
  played({ world, uid, won, coins }) {
    const winnings = world.part(Winnings).in(world.calendar.week, uid);
    // A loss adds nothing, so the weekly coins never go down.
    winnings.coins += Math.max(0, coins);
    if (won) winnings.wins++;
  },
  dayEnded({ world, day }) {
    // Players without charm are not ranked, so a quiet day may give out fewer than three titles.
    // Rank 1 takes index 0, which is title 10611.
    const best = boardOf(world, (uid) => charmOn(world, day, uid)).slice(0, CHARM_TITLES.length);
    for (const { uid, rank } of best) grant(world, uid, goods.title(CHARM_TITLES[rank - 1]!, 1));
  },
};

export const additions: Additions = {
  homeStatus({ world }) {
    const star = world.part(CharmStar).of(world);
    return star ? { charm_star: { avatar: world.players.get(star).avatar } } : {};
  },
  userRecord({ world, uid, viewer }) {
    // The weekly figures go only to the player they belong to.
    if (uid !== viewer) return {};
    const { coins, wins } = world.part(Winnings).in(world.calendar.week, uid);
    return { coin_week: coins, win_week: wins };
  },
};
