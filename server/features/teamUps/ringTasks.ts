import { RING_TASKS } from "client/activities/TeamUp/Scripts/rules";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { Tasks, type Entrant } from "server/features/activities/mechanics";

/** The least price, in diamonds, of a ring that finishes the second task. */
const FINE_RING = 520;

/** The two rewards for putting on a ring while the activity runs: any ring, and a fine one. */
export function ringTasks(entrant: Entrant, any: ActReward[], fine: ActReward[]): Tasks {
  return new Tasks(entrant, [
    { id: RING_TASKS[0], desc: "使用任意戒指", counts: { usedRing: 1 }, rewards: any },
    {
      id: RING_TASKS[1],
      desc: `使用${FINE_RING}钻石及以上的戒指`,
      counts: { usedRing: ({ diamonds }) => diamonds >= FINE_RING },
      rewards: fine,
    },
  ]);
}
