/*
 * Reports the state of the novice steps and pays out their rewards. Progress is not stored here:
 * `statesOf` derives it on each request from the player record, `FirstGames` and clan membership,
 * and only the claimed steps are kept.
 */
import { MatchType, NoviceTaskStatus } from "client/Scripts/Service/Constant";
import { noviceSteps } from "client/Scripts/Service/dailyRewards";
import { grant } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { Clans } from "server/features/clans/clans";
import { PerPlayer } from "server/perPlayer";
import type { World } from "server/world";
import { FirstGames } from "./firstGames";

const CONTESTS = [MatchType.SingleChallenge, MatchType.Team3v3Challenge, MatchType.Clan3v3];

class ClaimedSteps extends PerPlayer<Set<number>> {
  protected create() {
    return new Set<number>();
  }
}

/** In the order of `noviceSteps`. */
function statesOf(world: World, uid: number): NoviceTaskStatus[] {
  const [games, claimed] = [world.part(FirstGames).of(uid), world.part(ClaimedSteps).of(uid)];
  return [
    !world.players.get(uid).is_tyro,
    games.count(MatchType.Single) > 0,
    games.singleWins > 0,
    games.count(MatchType.Team) > 0,
    games.count(MatchType.Single) >= 5,
    CONTESTS.some((contest) => games.count(contest) > 0),
    !!world.part(Clans).of(uid),
  ].map((isDone, step) => NoviceTaskStatus[claimed.has(step) ? "Receive" : isDone ? "Finish" : "UnFinish"]);
}

export const routes: Routes = {
  "/user/get_tyro_task_status": ({ world, uid }) => ({ sub_status: statesOf(world, uid) }),

  "/user/receive_tyro_task_reward": ({ world, uid, fields }) => {
    // Types count from 1 and steps from 0, so type 1 is step 0. A type outside the list gives an
    // undefined state, which the next line refuses before `noviceSteps` is read.
    const step = fields.whole("type") - 1;
    if (statesOf(world, uid)[step] !== NoviceTaskStatus.Finish) throw new Refusal(500, "奖励不可领取");
    const { reward } = noviceSteps[step]!;
    // Marked before the grant, so a repeated request finds `Receive` and is refused.
    world.part(ClaimedSteps).of(uid).add(step);
    grant(world, uid, reward);
    return { reward };
  },
};
