/*
 * Ranks players by how many they brought in a given week, mixed with bots that have fixed counts,
 * and pays the reward tiers. Paying builds the same ranking that the screen shows.
 */
import { rankTiers, type InviteRankRow } from "client/Scripts/Service/inviteRecords";
import { BOTS, isBot } from "server/bots";
import { grant } from "server/economy";
import { sendMail } from "server/features/mail/mailboxes";
import type { World } from "server/world";
import { Referrals } from "./referrals";

/** What the first bots invite each week. */
const RIVALS = [12, 9, 7, 5, 4, 3, 2, 1, 1, 1];

/** Those who get a reward, best first. Of equals, who began to invite first leads. */
export function inviteRank(world: World, week: number): Required<InviteRankRow>[] {
  // Bots enter the map first and the sort is stable, so a bot leads a player with an equal count.
  const counts = new Map(RIVALS.map((count, index) => [BOTS[index]!, count]));
  for (const { inviter, week: came } of world.part(Referrals).all())
    if (came === week) counts.set(inviter, (counts.get(inviter) ?? 0) + 1);
  return [...counts]
    .toSorted(([, a], [, b]) => b - a)
    .slice(0, rankTiers.at(-1)!.lastRank)
    .map(([uid, invite_count], index) => ({ uid, invite_count, rank: index + 1 }));
}

export function payInviteRank(world: World, week: number): void {
  for (const { uid, rank } of inviteRank(world, week)) {
    // Bots take up ranks but get nothing, and the players below them don't move up.
    if (isBot(uid)) continue;
    // Takes the first tier that reaches the rank, so tiers must run from best to worst. The cut in
    // inviteRank ensures that one fits.
    grant(world, uid, ...rankTiers.find(({ lastRank }) => rank <= lastRank)!.rewards);
    sendMail(world, uid, { title: "邀请榜奖励", content: `你在上周邀请榜排名第${rank}，奖励已放入背包。` });
  }
}
