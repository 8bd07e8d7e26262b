/*
 * Sets up the Halloween activity: its daily and cumulative tasks, their rewards, and the record
 * that shows a player's progress.
 */
import { partyRewards, type PartyRecord } from "client/activities/ActHalloweenParty/Scripts/records";
import { Entrant, Tasks, type Activity, type Counts, type Task } from "server/features/activities/mechanics";
import type { GameMode } from "server/progress";

/**
 * Counts a finished game only if its mode is listed and the player had no mates in it.
 */
const alone = (...modes: GameMode[]): Counts => ({
  played: ({ mode, mates }) => modes.includes(mode) && !mates.length,
});

/**
 * Rewards are matched by position, so a row that is added or moved here needs the same change in
 * `partyRewards`.
 */
const tasks: Task[] = [
  { id: 1, desc: "每日游玩", counts: alone("classic", "duverIzu"), daily: true },
  { id: 2, desc: "每日游玩", counts: alone("rodUro", "diziVive"), daily: true },
  { id: 101, desc: "累计游玩", counts: alone("classic"), goal: 20 },
  { id: 102, desc: "累计登录", counts: { signedIn: 1 }, goal: 5 },
  { id: 103, desc: "累计添加好友", counts: { befriended: 1 }, goal: 3 },
];

class HalloweenParty extends Entrant {
  readonly tasks = new Tasks(
    this,
    tasks.map((task, row) => ({ ...task, rewards: partyRewards[row]! })),
  );

  record(): Partial<PartyRecord> {
    // Progress is written into the text: 3 of 20 games ends in "(3/20)".
    const task_array_1 = this.tasks
      .records()
      .map((task) => ({ ...task, desc: `${task.desc}(${task.progress}/${task.condition})` }));
    return { task_array_1 };
  }
}

export const activities: Activity[] = [
  { id: 36, name: "万圣派对", season: "halloween", join: (entry) => new HalloweenParty(entry) },
];
