/*
 * Shows players their weekly group, its ranking and its chat, and moves the groups along as days
 * and weeks end. The routes find groups through the `League` of the world: the ranking takes any
 * group by id and week, while the chat works only in the player's own group of the current week.
 * The listeners give residents their daily winnings and settle a finished week.
 */
import { GroupStatus, MESSAGE_PAGE, placeRewardsAt, Zone } from "client/Scripts/Service/groupRules";
import { weekOf } from "server/calendar";
import { Refusal, type Routes } from "server/feature";
import type { Listeners } from "server/progress";
import type { World } from "server/world";
import type { Group } from "./group";
import { League } from "./league";

/** In characters, a mention included. */
const LONGEST_MESSAGE = 160;

export const routes: Routes = {
  "/group/group_competition_info": ({ world, uid }) => {
    const league = world.part(League);
    const running = league.of(uid);
    // `lastWeekOf` can itself create a membership, for a player who is no newcomer and was never
    // in a group.
    const group = running ?? league.lastWeekOf(uid);
    const rank = group?.rankOf(uid) ?? 0;
    // Ranks start at 1, so rank 3 reads index 1, the second place. Rank 1 reads index -1, finds
    // nobody and leaves `backward_coin` at 0. With 500 coins above and 420 of one's own it is 81,
    // just enough to pass.
    const above = running?.members[rank - 2];
    return {
      status: running ? GroupStatus.Running : group ? GroupStatus.Waiting : GroupStatus.None,
      week: group?.week ?? 0,
      group_id: group?.id ?? 0,
      group_mmr: group?.tier ?? 0,
      rank,
      backward_coin: above ? above.score - running.scoreOf(uid) + 1 : 0,
      rank_status: running?.trends.get(uid) ?? Zone.Keep,
    };
  },
  "/group/group_ranks": ({ world, uid, fields }) => {
    const { calendar } = world;
    const group = world.part(League).get(fields.whole("group_id"), fields.whole("week"));
    const seen = fields.whole("flag", 0);
    // The day after the group's week. If `today` is 100 and `weekday` 3, this week's group ends at
    // the start of day 104 and last week's at that of day 97.
    const monday = calendar.today - calendar.weekday + 7 * (group.week + 1 - calendar.week);
    return {
      rank_items: { rank_list: group.members, my_rank: group.rankOf(uid), my_score: group.scoreOf(uid) },
      mmr: world.players.get(uid).group_mmr,
      unread_msg: group.messages.filter(({ time }) => time > seen).length,
      top_rewards: placeRewardsAt(group.tier).map((measure) => [{ measure }]),
      end_time: calendar.startOf(monday),
    };
  },
  "/group/get_msg": ({ world, uid, fields }) => {
    const offset = Math.max(0, fields.whole("offset"));
    return ownGroup(world, uid).messages.slice(offset, offset + MESSAGE_PAGE);
  },
  "/group/send_msg": ({ world, uid, fields }) => {
    const [group, msg, at] = [ownGroup(world, uid), fields.text("msg"), fields.whole("at", 0)];
    if (!msg.trim() || msg.length > LONGEST_MESSAGE) throw new Refusal(400, "参数错误: msg");
    // Empty when `at` names nobody in the group; then the `startsWith` below holds and cuts
    // nothing off.
    const mention = group.rankOf(at) ? `@${world.players.get(at).nickname} ` : "";
    const time = world.calendar.now;
    // Goes to the front, because paging expects the newest message first.
    group.messages.unshift({ uid, msg, time });
    return { msg_content: msg.startsWith(mention) ? msg.slice(mention.length) : msg, flag: time };
  },
};

export const listeners: Listeners = {
  // The week is that of the day that ended, whatever week the calendar is in by now.
  dayEnded({ world, day }) {
    for (const group of world.part(League).during(weekOf(day))) group.liveADay();
  },
  weekEnded: ({ world, week }) => world.part(League).settle(week),
};

function ownGroup(world: World, uid: number): Group {
  const group = world.part(League).of(uid);
  if (!group) throw new Refusal(500, "本周还没有加入小组");
  return group;
}
