/*
 * Ties the contests to the table's life. Before a game, admit checks everybody seated; afterwards
 * settling enters each outcome in that player's run, and ended praises the teams that got through.
 * Settling has to come before ended, because praise looks at the runs as settling left them.
 */
import { MatchType } from "client/Scripts/Service/Constant";
import { CLEARED_TITLE } from "client/Scripts/Service/contestRules";
import { kmatch } from "client/Scripts/Service/protobuf";
import { grant } from "server/economy";
import { Refusal } from "server/feature";
import { Clans } from "server/features/clans/clans";
import type { TableHooks } from "server/table/hooks";
import { ClanScores } from "./clanScores";
import { Contests, KINDS } from "./contests";

export const tableHooks: TableHooks = {
  admit(world, { matchType, owner, userArray }) {
    if (!KINDS.includes(matchType)) return;
    const [contests, clans] = [world.part(Contests), world.part(Clans)];
    if (!contests.isOpen(matchType)) throw new Refusal(500, "赛事已结束");
    // Seats with uid 0 are empty and are passed over.
    for (const { uid, state } of userArray.filter((seat) => seat.uid)) {
      const refusal = (why: string) => new Refusal(500, world.players.get(uid).nickname + why);
      const run = contests.runOf(uid, matchType);
      if (!run || contests.isOver(uid, run)) throw refusal("还没有报名");
      if (uid !== owner && state !== kmatch.UserState.Ready) throw refusal("还没有准备");
      if (matchType !== MatchType.Clan3v3) continue;
      if (clans.of(uid) !== clans.ledBy(owner)) throw refusal("不是本战队的成员");
      // A clan team must stand at one round together: if the owner has won two, a member with one
      // is refused.
      if (run.rounds.length !== contests.runOf(owner, matchType)?.rounds.length)
        throw refusal("的轮次与队长不同");
    }
  },
  roundOf: (world, { matchType }, uid) => world.part(Contests).runOf(uid, matchType)?.rounds.length,
  // A game that began in time counts, also when it ends after the contest.
  settling(world, { matchType }, outcome) {
    const { uid, rank, isDeserter } = outcome;
    const run = world.part(Contests).runOf(uid, matchType);
    // A run that is already decided takes no further result, so it can neither grow past its last
    // round nor lose what it won.
    if (!run || run.isDefeat || run.isCleared) return;
    // For the coin contests this includes the pool share when the round clears the run; a defeat
    // brings 0.
    const coin = world.part(Contests).play(uid, run, rank, isDeserter);
    // The run holds the coins, not the purse.
    Object.assign(outcome, { coin, totalReward: run.total, isPoints: true });
    if (matchType !== MatchType.Clan3v3 || isDeserter) return;
    world.part(ClanScores).add(uid, coin);
    if (run.isCleared) grant(world, uid, CLEARED_TITLE);
  },
  ended(world, { matchType, companies = [] }) {
    // The clans' contest has no coins to tell of.
    if (matchType === MatchType.Clan3v3) return;
    // Teams without a cleared run add nothing, as praise returns early for them.
    for (const team of companies) world.part(Contests).praise(matchType, team);
  },
};
