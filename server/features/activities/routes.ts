/*
 * Connects the activities to requests, to the calendar and to players' deeds. Requests that name
 * an activity go through one helper, which finds the player's entrant, lets it answer and adds the
 * red dots; the partner routes go to `Partners` instead. Deeds reach the same entrants while the
 * season runs, so what a page shows is what earlier deeds have built up.
 */
import { Refusal, type Call, type Routes } from "server/feature";
import { Bonds } from "server/features/couples/bonds";
import { Friends } from "server/features/friends/friends";
import { Referrals } from "server/features/referrals/referrals";
import type { Listeners } from "server/progress";
import type { Hooks } from "server/world";
import type { Entrant } from "./entrant";
import { Partners } from "./mechanics/partners";
import { entrantOf, Programme } from "./programme";

/** An ended season's pages can be looked at for so many more days. */
const DAYS_OF_GRACE = 1;

/** Lets the activity that the request names answer, and adds its red dots. */
function askEntrant<Answer>(call: Call<"act_id">, ask: (entrant: Entrant) => Answer | undefined) {
  const entrant = entrantOf(call, call.fields.whole("act_id"));
  const answer = ask(entrant);
  // The draw, exchange, rank and log handlers are optional on an entrant. One that lacks the
  // handler yields undefined here, which becomes a refusal and not an empty success.
  if (!answer) throw new Refusal(400, "参数错误: act_id");
  // The dots are read after the answer, so a claim just made no longer counts. They also replace a
  // `red_dot_num` in the answer itself.
  return { ...answer, red_dot_num: entrant.dots };
}

const claim = (call: Call<"act_id" | "task_id">) =>
  askEntrant(call, (one) => one.claim(call.fields.whole("task_id")));

export const routes: Routes = {
  "/act_api/get_act_open_state": ({ world, uid }) => {
    // The entry vanishes as soon as the season ends, without the grace that the pages get.
    const programme = world.part(Programme);
    const act_array = programme.activities.map(({ id }) => id);
    if (!programme.isRunning || !act_array.length) return { have_act: false };
    const entry = {
      act_id: act_array[0]!,
      entry_img: `/files/season/${programme.season}_entry.png`,
      desc_img: `/files/season/${programme.season}_notice.png`,
      button_img: "/files/season/go.png",
      reddot_num: programme.of(uid).reduce((sum, { dots }) => sum + dots, 0),
    };
    return { have_act: true, ...programme.period, ...entry, extra_entry: [entry], act_array };
  },

  "/act_api/get_user_act_info": ({ world, uid }) => {
    // If `lastDay` is 20, the pages are still listed on day 21 and the list is empty from day 22.
    // During the grace `recordOf` reports no dots, and `entrantOf` refuses actions.
    const programme = world.part(Programme);
    const shown = world.calendar.today <= programme.lastDay + DAYS_OF_GRACE ? programme.of(uid) : [];
    return { ...programme.period, act_array: shown.map((entrant) => programme.recordOf(entrant)) };
  },

  "/user/share": ({ world, uid }) => {
    world.report(uid, "shared", {});
    return {};
  },

  "/act_api/recv_reward": claim,
  "/act_api/recv_task_reward": claim,

  "/act_api/do_lottery": (call) => {
    const asked = { count: call.fields.whole("lottery_count", 1), moveNum: call.fields.whole("move_num", 0) };
    // Checked before the entrant is asked, so a wrong count cannot cost points or draw anything.
    if (asked.count !== 1 && asked.count !== 10) throw new Refusal(400, "参数错误: lottery_count");
    return askEntrant(call, (one) => one.doLottery?.(asked));
  },
  "/act_api/do_exchange": (call) =>
    askEntrant(call, (one) => one.doExchange?.(call.fields.whole("exchange_id"))),
  "/act_api/get_act_rank": (call) => askEntrant(call, (one) => one.getActRank?.()),
  "/act_api/get_act_score_log": (call) => askEntrant(call, (one) => one.getActScoreLog?.()),
  "/act_api/get_lottery_log": (call) => askEntrant(call, (one) => one.getLotteryLog?.()),

  "/act_api/act_10_invite_user": ({ world, uid, fields }) => {
    world.part(Partners).invite(uid, fields.whole("target_uid"));
    return {};
  },
  "/act_api/act_10_deal_invite": ({ world, uid, fields }) => {
    world.part(Partners).answer(uid, fields.whole("target_uid"), fields.flag("is_accept"));
    return {};
  },
  "/act_api/act_10_exit_team": ({ world, uid }) => {
    world.part(Partners).part(uid);
    return {};
  },

  "/friend_api/get_friend_list_by_care": ({ world, uid }) => ({
    friend_array: [...world.part(Friends).of(uid).friends]
      .map((friend) => ({ uid: friend, care_value: world.part(Bonds).between(uid, friend) }))
      .toSorted((a, b) => b.care_value - a.care_value),
  }),

  "/act_api/get_invite_info": ({ world, uid, fields }) => {
    const offset = fields.whole("offset", 0);
    // Offset 20 with limit 20 gives rows 20 to 39; an offset past the end gives an empty page.
    const page = world
      .part(Referrals)
      .rows(uid)
      .slice(offset, offset + fields.whole("limit", 20));
    return {
      invitees: page.map((row) => {
        const { nickname, avatar, avatar_box } = world.players.get(row.uid);
        return { ...row, nickname, avatar, avatar_box };
      }),
    };
  },
};

export const listeners: Listeners = {
  dayEnded({ world, day }) {
    // Only the end of the season's last day closes the activities. They stay in the programme
    // afterwards, which the grace day relies on.
    const { lastDay, activities } = world.part(Programme);
    if (day === lastDay) for (const activity of activities) activity.end?.(world);
  },
};

export const everyDeed: Hooks["everyDeed"] = (world, uid, kind, deed) => {
  // `of` joins the player to the activities at their first deed, so progress counts even before
  // they open a page.
  const programme = world.part(Programme);
  if (programme.isRunning) for (const entrant of programme.of(uid)) entrant.tell(kind, deed);
};
