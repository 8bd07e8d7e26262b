/*
 * Works out which invitation and sharing tasks a player can claim. Shares and claims are noted on
 * sheets with different lifetimes, invitations are counted from Referrals, and both are compared
 * afresh at each call to build the offers. A claim writes back to the sheet the offer was built
 * from, so the next call sees it.
 */
import type { ActReward } from "client/Scripts/Service/ActReward";
import {
  milestones,
  RewardState,
  TaskType,
  WEEKLY_INVITES,
  WEEKLY_SHARES,
  type InviteTask,
} from "client/Scripts/Service/inviteRecords";
import { goods } from "server/economy";
import { PerPlayer } from "server/perPlayer";
import type { World } from "server/world";
import { Referrals } from "./referrals";

const SATURDAY = 5;

interface Sheet {
  shares: number;
  /** How often each task was claimed. */
  claims: Map<number, number>;
}

/**
 * The subclasses add no data. They exist so that the world keeps a separate sheet per lifetime,
 * and a daily claim doesn't touch the weekly count.
 */
class Sheets extends PerPlayer<Sheet> {
  protected create(): Sheet {
    return { shares: 0, claims: new Map() };
  }
}

class DaySheets extends Sheets {
  protected override readonly lasts = "today";
}

class WeekSheets extends Sheets {
  protected override readonly lasts = "week";
}

export function countShare(world: World, uid: number): void {
  world.part(DaySheets).of(uid).shares++;
  world.part(WeekSheets).of(uid).shares++;
}

/** A bag, a box or a milestone as it stands for one player. A claim draws one of its pool. */
export interface Offer {
  record: InviteTask;
  pool: readonly ActReward[];
  noteClaim(): void;
}

/**
 * Compares what was earned with what was claimed. With 3 earned and 1 claimed the task is UNLOCKED
 * and 2 rewards are left; with 3 and 3 it is CLAIMED; with 0 and 0 it is LOCKED.
 */
function offer(task_id: number, { claims }: Sheet, earned: number, pool: ActReward[], progress = 0): Offer {
  const claimed = claims.get(task_id) ?? 0;
  const spent = claimed ? RewardState.CLAIMED : RewardState.LOCKED;
  const state = earned > claimed ? RewardState.UNLOCKED : spent;
  return {
    record: { task_id, state, progress, reward_count: earned - claimed },
    pool,
    // The count was read when the offer was built, so noting twice on one offer adds just one.
    // Build new offers for each claim.
    noteClaim: () => claims.set(task_id, claimed + 1),
  };
}

/**
 * Turns a count into one single reward, however far the goal is passed.
 */
const once = (count: number, goal: number) => (count >= goal ? 1 : 0);

export function bagsAndBoxes(world: World, uid: number): Offer[] {
  const [day, week, ever] = [
    world.part(DaySheets).of(uid),
    world.part(WeekSheets).of(uid),
    world.part(Sheets).of(uid),
  ];
  const referrals = world.part(Referrals);
  // Capped so that the progress shown never exceeds the goal.
  const shares = Math.min(week.shares, WEEKLY_SHARES);
  const invites = Math.min(referrals.invitedBy(uid, world.calendar.week).length, WEEKLY_INVITES);

  const smallBag = offer(TaskType.DAILY_SHARE, day, once(day.shares, 1), [
    goods.coins(200),
    goods.diamonds(2),
  ]);
  const bagPool = [goods.coins(1000), goods.diamonds(20), goods.propCard(1203, 2)];
  const bigBag = offer(TaskType.WEEKLY_SHARE, week, once(shares, WEEKLY_SHARES), bagPool, shares);
  // Until weekday 5 the bag stays shut even if it is earned. This must follow the call of offer,
  // which sets the state by counts alone.
  if (world.calendar.weekday < SATURDAY) bigBag.record.state = RewardState.UNOPEN;

  const smallPool = [goods.coins(600), goods.diamonds(10), goods.avatarBox(3123, 3)];
  // Each invited player, from whatever week, earns one small box, so it uses the lasting sheet and
  // has no `once`.
  const smallBox = offer(TaskType.DAILY_INVITE, ever, referrals.invitedBy(uid).length, smallPool);
  // There is always a next small box to earn.
  if (smallBox.record.state === RewardState.CLAIMED) smallBox.record.state = RewardState.LOCKED;
  const bigPool = [goods.diamonds(80), goods.propCard(1203, 5), goods.title(10040, 7)];
  const bigBox = offer(TaskType.WEEKLY_INVITE, week, once(invites, WEEKLY_INVITES), bigPool, invites);

  return [smallBag, bigBag, smallBox, bigBox];
}

export function officerMilestones(world: World, uid: number): Offer[] {
  const [ever, { length }] = [world.part(Sheets).of(uid), world.part(Referrals).invitedBy(uid)];
  // Milestone n needs n invited players. Its pool holds one reward, so the draw is certain. Claims
  // share the lasting sheet with the small box, so the task ids must differ.
  return milestones.map(({ task_id, ...reward }, index) =>
    offer(task_id, ever, once(length, index + 1), [reward]),
  );
}
