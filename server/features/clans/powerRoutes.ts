/*
 * Turns match coins, challenge wins and gifts into clan power, and pays clan coins for it when the
 * week ends. Two counters per player, one for the week and one for the day, hold what has been
 * earned towards each cap. `earn` raises a counter and the clan's power by the same amount, while
 * gifts skip the counters and have no cap.
 */
import { POWER_RULES } from "client/Scripts/Service/clanRules";
import { MatchType } from "client/Scripts/Service/Constant";
import type { Routes } from "server/feature";
import { sendMail } from "server/features/mail/mailboxes";
import { PerPlayer } from "server/perPlayer";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { Clans } from "./clans";

const { coinsPerPoint, matchCap, pointsPerWin, winsPerDay } = POWER_RULES;
const MATCHES = [MatchType.Single, MatchType.Team, MatchType.Team3v3];

class MatchPower extends PerPlayer<{ points: number }> {
  protected override readonly lasts = "week";
  protected create = () => ({ points: 0 });
}

class ChallengePower extends PerPlayer<{ points: number }> {
  protected override readonly lasts = "today";
  protected create = () => ({ points: 0 });
}

export const routes: Routes = {
  "/team/get_power_task": ({ world, uid }) => {
    const clan = world.part(Clans).ledBy(uid);
    // The items are sent without a name, so their order tells the client which task is which.
    const tasks = [world.part(MatchPower), world.part(ChallengePower)];
    return {
      my_week_power: clan.members.get(uid)!.weekPower,
      estimate_reward: clan.rewardOf(uid),
      task_items: tasks.map((task) => ({ task_process: task.of(uid).points })),
    };
  },
};

export const listeners: Listeners = {
  played({ world, uid, matchType, coins }) {
    if (coins <= 0 || !MATCHES.includes(matchType)) return;
    // Rounds down for each match, and the remainder is lost: at 40 coins a point, 139 coins give 3
    // points.
    earn(world, uid, world.part(MatchPower).of(uid), Math.floor(coins / coinsPerPoint), matchCap);
  },

  sentClanGift: ({ world, uid, diamonds }) => world.part(Clans).of(uid)?.addPower(uid, diamonds),

  weekEnded({ world }) {
    for (const clan of world.part(Clans).all()) {
      // Has to be saved before the loop below clears the members' power.
      clan.lastWeekPower = clan.weekPower;
      for (const member of clan.members.values()) {
        // The reward and the letter both read `weekPower`, so they are made before it is cleared.
        // The clearing comes before the `continue`, so members whose reward is 0 also start the
        // new week from zero.
        const coins = clan.rewardOf(member.uid);
        const content = `上周你为战队贡献了${member.weekPower}战力，获得${coins}战队币。`;
        member.weekPower = 0;
        if (!coins) continue;
        world.players.get(member.uid).team_coin += coins;
        sendMail(world, member.uid, { title: "战队周奖励已发放", content });
      }
    }
  },
};

/** For a contest to call when the player leaves it as a winner. */
export function earnChallengePower(world: World, uid: number): void {
  earn(world, uid, world.part(ChallengePower).of(uid), pointsPerWin, pointsPerWin * winsPerDay);
}

/**
 * Adds no more than the cap has left: at 398 of 400, a match worth 5 points counts 2. Without a
 * clan nothing is counted and the cap is not used up. The counter belongs to the player, so
 * changing clans does not refill it.
 */
function earn(world: World, uid: number, task: { points: number }, points: number, cap: number): void {
  const clan = world.part(Clans).of(uid);
  if (!clan) return;
  const counted = Math.min(points, cap - task.points);
  task.points += counted;
  clan.addPower(uid, counted);
}
