/*
 * Serves the clan challenge: signing up, the state of a player's run, and the rankings of clans
 * and their members. Runs come from `Contests` and count here only on their own day, while points
 * come from `ClanScores` and are filed by week. The listeners adjust those points when a player
 * joins a clan and give out rewards when a week ends.
 */
import { MatchType } from "client/Scripts/Service/Constant";
import { Refusal, type Routes } from "server/feature";
import type { Clan } from "server/features/clans/clan";
import { Clans } from "server/features/clans/clans";
import type { Fields } from "server/fields";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { CLAN_REWARDS, ClanScores } from "./clanScores";
import { Contests } from "./contests";

export const routes: Routes = {
  "/challenge_api/clan_3v3_sign_up": ({ world, uid }) => {
    const { tid } = world.part(Clans).ledBy(uid);
    const scored = world.part(ClanScores).of(uid).get(world.calendar.week);
    // A week's entry belongs to the clan it was first made for. Someone who scored for clan 5 and
    // now leads clan 8 is refused until the next week.
    if (scored && scored.tid !== tid) throw new Refusal(500, "本周已为其他战队参赛");
    if (todaysRun(world, uid)) throw new Refusal(500, "今天已经参加过了");
    world.part(Contests).signUp(uid, MatchType.Clan3v3);
    return {};
  },
  "/challenge_api/get_my_clan_3v3_info": ({ world, uid }) => {
    const run = todaysRun(world, uid);
    return {
      is_sign_up: !!run && !world.part(Contests).isTimedOut(uid, run),
      round: run?.rounds.length ?? 0,
      score: run?.total ?? 0,
      is_defeat: !!run?.isDefeat,
    };
  },
  "/challenge_api/get_clan_rank": ({ world, uid, fields }) => {
    const rows = world.part(ClanScores).clans(weekOf(world, fields));
    const own = world.part(Clans).of(uid);
    return {
      rank_array: rows.map(clanRow),
      self_clan_rank: clanRow(rows.find(({ clan }) => clan === own) ?? { clan: own, score: 0, rank: 0 }),
    };
  },
  "/challenge_api/get_clan_member_rank": ({ world, uid, fields }) => {
    const clan = world.part(Clans).of(uid);
    // There is no `self_rank` in this case.
    if (!clan) return { rank_array: [] };
    const rank_array = world.part(ClanScores).members(clan, weekOf(world, fields));
    return { rank_array, self_rank: rank_array.find((row) => row.uid === uid) ?? { uid, score: 0, rank: 0 } };
  },
  "/challenge_api/get_clan_rank_reward": () => ({ reward_array: CLAN_REWARDS }),
};

export const listeners: Listeners = {
  // A player who rejoins a clan starts the week's points at 0.
  joinedClan({ world, uid }) {
    const scored = world.part(ClanScores).of(uid).get(world.calendar.week);
    // Only the points are cleared. The entry keeps its `tid`, so points won later in the week
    // still go to the clan it names, even if the player has joined another.
    if (scored) scored.points = 0;
  },
  weekEnded: ({ world, week }) => world.part(ClanScores).reward(week),
};

function todaysRun(world: World, uid: number) {
  const run = world.part(Contests).runOf(uid, MatchType.Clan3v3);
  // A run from an earlier day counts as none, which opens the sign-up again and resets the shown
  // round and score to 0.
  return run?.day === world.calendar.today ? run : undefined;
}

function weekOf(world: World, fields: Fields<"is_last_week">): number {
  // The flag becomes 1 or 0: in week 12, asking for last week gives 11.
  return world.calendar.week - Number(fields.flag("is_last_week"));
}

function clanRow({ clan, score, rank }: { clan: Clan | undefined; score: number; rank: number }) {
  const { name = "", icon = "" } = clan?.charter ?? {};
  return {
    clan_id: clan?.tid ?? 0,
    clan_name: name,
    clan_icon: icon,
    clan_level: clan?.level ?? 0,
    score,
    rank,
  };
}
