/*
 * Ties the invitation feature to requests and events. A followed link may bind a newcomer to his
 * inviter, later games and shares are counted by the listeners, and the week's end pays the
 * ranking. Claims, the activity screen and the red dot all rebuild the offers from the current
 * counts, so nothing about their state is stored here.
 */
import { RewardState } from "client/Scripts/Service/inviteRecords";
import type { Additions } from "server/additions";
import { grant } from "server/economy";
import { Refusal, type Call, type Routes } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { isNewcomer } from "server/players";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import { bagsAndBoxes, countShare, officerMilestones } from "./offers";
import { inviteRank, payInviteRank } from "./rank";
import { Referrals } from "./referrals";

/**
 * Both the claim and the red dot go through this filter, so the dot can't promise something that a
 * claim would refuse.
 */
function claimable(world: World, uid: number) {
  const offers = [...bagsAndBoxes(world, uid), ...officerMilestones(world, uid)];
  return offers.filter(({ record }) => record.state === RewardState.UNLOCKED);
}

function remind({ world, uid, fields }: Call<"target_uid">) {
  world.part(Referrals).remind(uid, fields.whole("target_uid"));
  return {};
}

export const routes: Routes = {
  /** Sent by whoever starts the game by a shared link. */
  "/user/daily_task_share": ({ world, uid, fields }) => {
    const inviter = fields.whole("share_uid");
    // Nobody can count as his own visitor or invitee.
    if (inviter <= 0 || inviter === uid) throw new Refusal(400, "参数错误: share_uid");
    world.report(inviter, "linkFollowed", { visitor: uid });
    // An established player who follows a link is reported but never bound to the inviter.
    if (isNewcomer(uid)) world.part(Referrals).bring(inviter, uid);
    return {};
  },

  "/act_api/get_invite_act_info": ({ world, uid }) => {
    const { week } = world.calendar;
    const [rank_array, online] = [inviteRank(world, week), world.online()];
    // Rank 0 marks a player outside the ranking; his count is still this week's.
    const unranked = { uid, rank: 0, invite_count: world.part(Referrals).invitedBy(uid, week).length };
    // The friends to invite are those not online now.
    return {
      weekly_task_array: bagsAndBoxes(world, uid).map(({ record }) => record),
      pm_task_array: officerMilestones(world, uid).map(({ record }) => record),
      invite_friends: [...world.part(Friends).of(uid).friends].filter((friend) => !online.includes(friend)),
      rank_array,
      self_rank: rank_array.find((row) => row.uid === uid) ?? unranked,
    };
  },

  "/act_api/recv_cm_invite_reward": ({ world, uid, fields }) => {
    const id = fields.whole("task_id");
    // The offer is looked up again at the claim, whatever the client's screen showed, so a task
    // already claimed or not yet earned is refused.
    const offer = claimable(world, uid).find(({ record }) => record.task_id === id);
    if (!offer) throw new Refusal(500, "未达到领取条件");
    const reward_info = world.chance.pick(offer.pool);
    // Without this note the same task would stay UNLOCKED and could be claimed again.
    offer.noteClaim();
    grant(world, uid, reward_info);
    return { reward_info };
  },

  "/act_api/get_my_invite_user": ({ world, uid, fields }) => ({
    user_array: world.part(Referrals).rows(uid, fields.flag("is_weekly") ? world.calendar.week : undefined),
  }),
  "/task_api/get_my_invite_user": ({ world, uid }) => ({ user_array: world.part(Referrals).rows(uid) }),

  "/act_api/notify_play_game": remind,
  "/activity/notify_invitee": remind,
};

export const listeners: Listeners = {
  shared: ({ world, uid }) => countShare(world, uid),
  // Runs for every player's game; countGame ignores those whom nobody brought.
  played: ({ world, uid }) => world.part(Referrals).countGame(uid),
  // Uses the week named by the event, not the calendar's current one, which may already have moved
  // on.
  weekEnded: ({ world, week }) => payInviteRank(world, week),
};

export const additions: Additions = {
  // Counts tasks, not rewards: three unclaimed small boxes add one.
  redDots: ({ world, uid }) => ({ invite_red_dot: claimable(world, uid).length }),
};
