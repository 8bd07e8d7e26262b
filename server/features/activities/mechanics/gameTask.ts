/*
 * Builds daily task rows without goal or rewards; unless the caller adds a goal it counts as 1, so
 * one matching game or sign-in finishes the row.
 */
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import type { Task } from "./tasks";

const names = { classic: DisplayNames.Diru, diziVive: DisplayNames.DiziVive, rodUro: DisplayNames.RodUro };

/** One game of that mode, each day. */
export function gameTask(id: number, mode: keyof typeof names): Task {
  return {
    id,
    desc: `每日玩1局${names[mode]}`,
    counts: { played: (game) => game.mode === mode },
    daily: true,
  };
}

export function signInTask(id: number): Task {
  return { id, desc: "每日登录游戏", counts: { signedIn: 1 }, daily: true };
}
