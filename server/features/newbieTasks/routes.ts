/*
 * Serves the newbie tasks and the share tasks, and remembers what has been claimed. Both lists are
 * worked out anew on each request from the games, the clan and the referrals, then pass through
 * `records`, which adds the state. A claim looks its task up in the same lists, so what is shown
 * and what can be claimed agree. The `played` listener feeds `FirstGames`, which `noviceRoutes.ts`
 * reads too.
 */
import type { ActReward } from "client/Scripts/Service/ActReward";
import { MatchType, TaskState } from "client/Scripts/Service/Constant";
import {
  HEADLINE_CARD,
  NEWBIE_ACT_ID,
  NewbieTaskId,
  SHARE_ACT_ID,
} from "client/Scripts/Service/dailyRewards";
import { goods, grant } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { taskState } from "server/features/activities/mechanics/taskState";
import { Clans } from "server/features/clans/clans";
import { Referrals } from "server/features/referrals/referrals";
import { PerPlayer } from "server/perPlayer";
import { isNewcomer } from "server/players";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { FirstGames } from "./firstGames";

/** Whether a player has answered the welcome, and how. */
export class Greetings extends PerPlayer<{ have_pop_window: boolean; is_old_user: boolean }> {
  /**
   * Somebody who is no newcomer starts with the welcome already marked as answered.
   */
  protected create(uid: number) {
    return { have_pop_window: !isNewcomer(uid), is_old_user: false };
  }
}

/** Newbie tasks and share tasks have different ids. */
class ClaimedTasks extends PerPlayer<Set<number>> {
  protected create() {
    return new Set<number>();
  }
}

type Row = [id: number, desc: string, reward: ActReward, isDone: boolean];

function records(world: World, uid: number, rows: Row[]) {
  const claimed = world.part(ClaimedTasks).of(uid);
  return rows.map(([task_id, desc, reward, isDone]) => {
    const state = taskState(isDone, claimed.has(task_id));
    return { task_id, desc, state, reward_array: [reward] };
  });
}

function newbieTasks(world: World, uid: number) {
  // An empty list also means that other players can claim no newbie task, and that `have_task` is
  // false for them.
  if (!isNewcomer(uid)) return [];
  const games = world.part(FirstGames).of(uid);
  return records(world, uid, [
    [NewbieTaskId.Single, "完成1局单人赛", goods.coins(300), games.count(MatchType.Single) > 0],
    [NewbieTaskId.Team, "完成1局2v2", goods.coins(400), games.count(MatchType.Team) > 0],
    [NewbieTaskId.Practice, "完成进阶练习", goods.coins(500), games.hasPractised],
    [NewbieTaskId.Team3v3, "完成1局3v3", goods.coins(600), games.count(MatchType.Team3v3) > 0],
    [NewbieTaskId.JoinClan, "加入一个战队", goods.coins(800), !!world.part(Clans).of(uid)],
  ]);
}

function shareTasks(world: World, uid: number) {
  // Only the number of invited players counts: with 2, tasks 11 and 12 are done and 13 is not.
  const { length } = world.part(Referrals).invitedBy(uid);
  return records(world, uid, [
    [11, "邀请1人", goods.coins(1000), length >= 1],
    [12, "邀请2人", goods.diamonds(30), length >= 2],
    [13, "邀请3人", HEADLINE_CARD, length >= 3],
  ]);
}

const lists: Record<number, typeof shareTasks> = { [NEWBIE_ACT_ID]: newbieTasks, [SHARE_ACT_ID]: shareTasks };

export const routes: Routes = {
  "/task_api/get_new_user_task": ({ world, uid }) => {
    const tasks = newbieTasks(world, uid);
    return {
      ...world.part(Greetings).of(uid),
      have_task: tasks.some(({ state }) => state !== TaskState.CLAIMED),
      new_user_task_array: tasks,
      invite_task_array: shareTasks(world, uid),
    };
  },

  "/task_api/do_pop_window": ({ world, uid, fields }) => {
    // Changes the kept record in place; `get_new_user_task` spreads it into its answer.
    Object.assign(world.part(Greetings).of(uid), {
      have_pop_window: true,
      is_old_user: fields.flag("is_old_user"),
    });
    return {};
  },

  /** The practice runs in the client, so only the client can tell that it was played to its end. */
  "/task_api/do_complete_task": ({ world, uid, fields }) => {
    if (fields.whole("task_id") !== NewbieTaskId.Practice) throw new Refusal(400, "参数错误: task_id");
    world.part(FirstGames).of(uid).hasPractised = true;
    return {};
  },

  "/task_api/recv_task_reward": ({ world, uid, fields }) => {
    const id = fields.whole("task_id");
    // An unknown activity or task leaves `task` undefined, which fails the state check just as an
    // unfinished or claimed one does.
    const task = lists[fields.whole("act_id")]?.(world, uid).find(({ task_id }) => task_id === id);
    if (task?.state !== TaskState.FINISHED) throw new Refusal(500, "奖励不可领取");
    // The claim is recorded first, so that asking again finds the task claimed and pays nothing
    // more.
    world.part(ClaimedTasks).of(uid).add(id);
    grant(world, uid, ...task.reward_array);
    return {};
  },
};

export const listeners: Listeners = {
  // Games of other modes than classic are passed on as well; `add` ignores them.
  played: (game) => game.world.part(FirstGames).of(game.uid).add(game),
};
