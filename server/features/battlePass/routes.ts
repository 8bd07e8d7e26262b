/*
 * Connects the pass to the rest of the server. Two routes show it and hand out its rewards,
 * listeners turn what players do into task progress, and an addition puts the pass level into the
 * user record. The routes refuse while the pass is closed; the listeners count regardless.
 */
import { PassTask } from "client/Scripts/BundleScripts/BattlePass/record";
import type { Additions } from "server/additions";
import { Refusal, type Routes } from "server/feature";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { isPassOpen, Passes, type Pass } from "./passes";

function openPass(world: World, uid: number): Pass {
  if (!isPassOpen(world)) throw new Refusal(500, "活动未开启");
  return world.part(Passes).of(uid);
}

export const routes: Routes = {
  "/battle_api/get_battle_info": ({ world, uid }) => openPass(world, uid).record(),

  "/battle_api/recv_reward": ({ world, uid, fields }) => {
    const pass = openPass(world, uid);
    // The client names the pass it is showing. A page left open from last month sends the old id
    // and is refused, and does not claim from the new pass.
    if (fields.whole("act_id") !== pass.id) throw new Refusal(500, "本期已结束");
    if (fields.flag("is_recv_all")) pass.claimTasks();
    else pass.claim(fields.whole("task_id"));
    return {};
  },
};

export const listeners: Listeners = {
  played: ({ world, uid, won }) => {
    const pass = world.part(Passes).of(uid);
    // A won game counts for both tasks, once as played and once as won.
    pass.advance(PassTask.Play);
    if (won) pass.advance(PassTask.Win);
  },
  shared: ({ world, uid }) => world.part(Passes).of(uid).advance(PassTask.Share),
  signedIn: ({ world, uid }) => world.part(Passes).of(uid).advance(PassTask.ComeBack),
  // Counts the gifts and not the sendings: ten gifts in one go meet a goal of ten.
  sentGift: ({ world, uid, num }) => world.part(Passes).of(uid).advance(PassTask.SendGifts, num),
};

export const additions: Additions = {
  userRecord: ({ world, uid }) => (isPassOpen(world) ? { bp_level: world.part(Passes).of(uid).level } : {}),
};
