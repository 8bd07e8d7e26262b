/*
 * Lets a player see the contests, follow his own run, sign up and quit. The handlers keep nothing
 * themselves: runs, pools and peaks live in Contests. Asking for the status can also change
 * things, because it pays out a run that has ended.
 */
import { MatchType } from "client/Scripts/Service/Constant";
import { Refusal, type Routes } from "server/feature";
import type { Fields } from "server/fields";
import type { World } from "server/world";
import { Contests, KINDS } from "./contests";

export const routes: Routes = {
  "/challenge_api/get_challenge_info": ({ world, uid }) => {
    const contests = world.part(Contests);
    const challenge_infos = KINDS.filter((kind) => contests.isOpen(kind)).map((kind) => ({
      match_type: kind,
      ...(kind === MatchType.Clan3v3
        ? { total_reward: 0, top_reward: 0, sign_up_coin: 0, desc: "周末19:00-22:00开放" }
        : {
            total_reward: contests.poolOf(kind),
            top_reward: contests.bestOf(kind),
            sign_up_coin: contests.priceFor(uid),
          }),
    }));
    return { challenge_infos, peak_user_infos: contests.peaks };
  },
  "/challenge_api/get_my_challenge_status": ({ world, uid, fields }) => {
    const [contests, kind] = [world.part(Contests), kindOf(fields)];
    const run = contests.runOf(uid, kind);
    // A run may be over while its player still sits at a table, so the payout waits until he has
    // left the game.
    const pop_balance = !!run && contests.isOver(uid, run) && !isPlaying(world, uid);
    // This has to precede the answer, which reads the newsId set here. Repeated requests do no
    // harm, since payOut returns early once that id exists.
    if (pop_balance) contests.payOut(uid, run);
    return {
      is_sign_up: !!run,
      round: run?.rounds.length ?? 0,
      history_round_reward: run?.rounds ?? [],
      pop_balance,
      news_id: run?.newsId,
      user_total_reward: run?.total ?? 0,
      max_reward: contests.bestOf(kind, pop_balance ? undefined : run),
      is_time_out: !!run && contests.isTimedOut(uid, run),
      is_defeat: !!run?.isDefeat,
      sign_up_coin: contests.priceFor(uid),
      round_reward_sum: run?.roundSum ?? 0,
      pool_extra_reward: run?.poolShare ?? 0,
    };
  },
  "/challenge_api/sign_up": ({ world, uid, fields }) => ({
    reward: world.part(Contests).signUp(uid, kindOf(fields)).stake,
  }),
  "/challenge_api/quit_challenge": ({ world, uid, fields }) => {
    if (isPlaying(world, uid)) throw new Refusal(500, "正在游戏中，不能退出");
    const contests = world.part(Contests);
    const run = contests.runOf(uid, kindOf(fields));
    if (!run) return { amount: 0 };
    // Quitting is no defeat: the total keeps the stake and the rounds won so far, and payOut
    // grants it. The flag makes isOver true, which allows a new sign-up.
    run.hasQuit = true;
    contests.payOut(uid, run);
    return { amount: run.total, news_id: run.newsId };
  },
};

/**
 * The clans' contest is listed above but refused here, so no route of this file signs up for it or
 * quits it.
 */
function kindOf(fields: Fields<"match_type">): MatchType {
  const kind = fields.whole("match_type");
  if (![MatchType.SingleChallenge, MatchType.Team3v3Challenge].includes(kind))
    throw new Refusal(400, "参数错误: match_type");
  return kind;
}

function isPlaying(world: World, uid: number): boolean {
  return !!world.whereabouts(uid).game_info.rid;
}
