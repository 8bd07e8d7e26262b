import { Refusal, type Routes } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { PerPlayer } from "server/perPlayer";

/** What a player finds on the home page. Features that bring more write it here. */
export class HomeNews {
  status = {
    card_status: { in_point: true, time_point: midnight() },
    today_check: true,
    level_reward: false,
    bounty_task_status: false,
    charm_star: null as { avatar: string } | null,
  };
  inviteRedDot = 0;
  newbieTasks = {
    have_pop_window: true,
    have_task: false,
    is_old_user: false,
    new_user_task_array: [] as { task_id: number; state: number }[],
    invite_task_array: [] as { task_id: number; state: number }[],
  };
  activities = {
    have_act: false,
    act_array: [] as number[],
    extra_entry: [] as { act_id: number; entry_img: string; reddot_num: number }[],
  };
  dailyTasks = [] as { task_id: number; status: number }[];
  contests = [] as { sign_up_coin: number; match_type: number }[];
}

export class HomeBoard extends PerPlayer<HomeNews> {
  protected create(): HomeNews {
    return new HomeNews();
  }
}

export const routes: Routes = {
  "/user/get_home_status": ({ world, uid }) => ({
    ...world.part(HomeBoard).of(uid).status,
    friend_apply_num: world.part(Friends).of(uid).applicants.size,
  }),
  "/user_api/get_red_dot": ({ world, uid }) => ({
    invite_red_dot: world.part(HomeBoard).of(uid).inviteRedDot,
  }),
  "/user_api/update_last_act_time": () => ({}),
  "/task_api/get_new_user_task": ({ world, uid }) => world.part(HomeBoard).of(uid).newbieTasks,
  "/user/get_check_record": ({ world, uid }) => ({
    today_check: world.part(HomeBoard).of(uid).status.today_check,
  }),
  "/user/daily_task_info": ({ world, uid }) => ({
    daily_task_info: { task: world.part(HomeBoard).of(uid).dailyTasks },
  }),
  "/act_api/get_act_open_state": ({ world, uid }) => world.part(HomeBoard).of(uid).activities,
  "/gift_pack/get_pack_info": () => ({}),
  "/battle_api/get_battle_info": () => {
    throw new Refusal(500, "活动未开启");
  },
  "/challenge_api/get_challenge_info": ({ world, uid }) => ({
    challenge_infos: world.part(HomeBoard).of(uid).contests,
  }),
  "/friend_api/get_in_game_friend": () => ({ friend_array: [] }),
  "/group/group_competition_info": () => ({ status: 0 }),
};

/** The next one, in seconds. */
function midnight(): number {
  return new Date().setHours(24, 0, 0, 0) / 1000;
}
