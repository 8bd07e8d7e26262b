/*
 * Serves the lantern lists from the shared `Wishes` part and passes a wish to the caller's own
 * `LanternPrayer`.
 */
import type { Routes } from "server/feature";
import { entrantOf } from "server/features/activities/mechanics";
import { LanternPrayer } from "./activities";
import { Wishes } from "./wishes";

export const routes: Routes = {
  "/act_api/act_02_get_lanterns": ({ world, uid }) => world.part(Wishes).seenBy(uid),
  "/act_api/act_02_use_lantern": (call) => {
    const { fields } = call;
    const prayer = entrantOf(call, LanternPrayer);
    const reward = prayer.pray(fields.whole("lantern_type"), fields.text("words"), fields.whole("uniqueId"));
    // A wish that did not come true answers an empty object.
    return { reward_info: reward ?? {} };
  },
};
