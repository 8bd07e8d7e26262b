/*
 * Holds the scheduled callbacks of each component and calls them as frame time adds up. Stepping
 * walks copies of the map and lists, so callbacks may add or remove timers meanwhile. Owners that
 * aren't running gather no time.
 */
import type { Component } from "./component";
import { guarded } from "./report";

interface Timer {
  callback: (dt: number) => void;
  interval: number;
  left: number;
  passed: number;
  /**
   * Set on removal, so that a step still walking an older copy of the list skips the timer.
   */
  gone: boolean;
}

const timersOf = new Map<Component, Timer[]>();

/** The same callback scheduled again is one timer, which starts anew. */
export function add(owner: Component, callback: Timer["callback"], interval: number, times: number): void {
  if (!owner.valid) return;
  remove(owner, callback);
  const timer = { callback, interval, left: times, passed: 0, gone: false };
  const list = timersOf.get(owner);
  if (list) list.push(timer);
  else timersOf.set(owner, [timer]);
}

export function remove(owner: Component, callback?: Timer["callback"]): void {
  const list = timersOf.get(owner);
  if (!list) return;
  const staying = list.filter(
    (timer) => !((!callback || timer.callback === callback) && (timer.gone = true)),
  );
  if (staying.length) timersOf.set(owner, staying);
  else timersOf.delete(owner);
}

export function stepTimers(dt: number): void {
  for (const [owner, list] of [...timersOf]) {
    if (!owner.running || !owner.valid) continue;
    for (const timer of [...list]) {
      if (timer.gone) continue;
      timer.passed += dt;
      // After a long frame the missed calls are made up for, except for timers that mean "every frame".
      while (!timer.gone && owner.running && owner.valid && timer.passed + 1e-9 >= timer.interval) {
        // With interval 0.1 and 0.25 passed, this gives two calls of 0.1 and keeps 0.05. Interval
        // 0 takes the whole time in one call.
        const passed = timer.interval || timer.passed;
        timer.passed -= passed;
        // Removed before its last call, so a callback that schedules itself again keeps the new
        // timer.
        if (--timer.left <= 0) remove(owner, timer.callback);
        guarded(
          () => `${owner.className} timer`,
          () => timer.callback.call(owner, passed),
        );
        if (!timer.interval) break;
      }
    }
  }
}
