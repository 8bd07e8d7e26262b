/*
 * Answers a set of paths without keeping any state, so nothing a player does changes a reply.
 * Apart from two handlers these are constants: the new-user task looks at whether the caller is a
 * newcomer, and the battle info refuses. Empty lists and nulls keep the fields in place, so a
 * reply has its usual shape with nothing in it.
 */
import { GiftPackStatus } from "client/Scripts/Service/Interface";
import { Refusal, type Routes } from "server/feature";
import { isNewcomer } from "server/players";

/** What the home page asks of features that have no server side. A feature that serves a path deletes it here. */
export const fixedRoutes: Routes = {
  "/user/get_check_record": () => ({ today_check: true }),

  "/user/daily_task_info": () => ({ daily_task_info: { task: [] } }),

  "/user/daily_task_share": () => ({}),

  "/user/get_tyro_task_status": () => ({ sub_status: [0, 0, 0, 0, 0, 0, 0] }),

  "/user/get_level_reward_status": () => ({ received_level: [], all_completed: false, complete_rank: 0 }),

  "/task_api/get_new_user_task": ({ uid }) => ({
    have_pop_window: !isNewcomer(uid),
    have_task: false,
  }),

  "/gift_pack/get_pop_pack": () => ({ fwg_state: GiftPackStatus.CanBuy }),

  "/gift_pack/get_pack_info": () => ({}),

  "/battle_api/get_battle_info": () => {
    // A refusal, where the other paths answer with data: the caller gets an error and its message.
    throw new Refusal(500, "活动未开启");
  },

  "/challenge_api/get_challenge_info": () => ({ challenge_infos: [] }),

  "/friend_api/get_in_game_friend": () => ({ friend_array: [] }),

  "/group/group_competition_info": () => ({ status: 0 }),

  "/team/get_team_status": () => ({ team_info: null }),
};
