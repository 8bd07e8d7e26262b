import type { ScoredPair } from "client/activities/TeamUp/Scripts/PairView";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";

export const ACT_ID = 45;

export const NOTES = { name: "音符", img: "ActNewYearMusic|Texture/icon_music" };

export interface MusicRecord extends ScoredPair {
  /** Tickets. */
  lottery_count: number;
  /** The ring tasks, and the eight that pay tickets. */
  task_array_1: TaskItem[];
  task_array_2: TaskItem[];
  lottery_rewards: ActReward[];
  /** What blessing a nest can bring. */
  bless_rewards: ActReward[];
}
