import type { Routes } from "server/feature";

/** The home status and the red dots consist of what the other features add through their `additions`. */
export const routes: Routes = {
  "/user/get_home_status": ({ world, uid }) => ({
    ...world.added("homeStatus", uid),
  }),
  "/user_api/get_red_dot": ({ world, uid }) => ({ invite_red_dot: 0, ...world.added("redDots", uid) }),
  "/user_api/update_last_act_time": () => ({}),
};
