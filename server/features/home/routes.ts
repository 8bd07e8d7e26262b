import type { Routes } from "server/feature";

/** Nothing waits for the player until a feature says so in its `additions`. */
export const routes: Routes = {
  "/user/get_home_status": ({ world, uid }) => ({
    card_status: { in_point: true, time_point: world.calendar.startOf(world.calendar.today + 1) },
    today_check: true,
    ...world.added("homeStatus", uid),
  }),
  "/user_api/get_red_dot": ({ world, uid }) => ({ invite_red_dot: 0, ...world.added("redDots", uid) }),
  "/user_api/update_last_act_time": () => ({}),
};
