import { gameEvents, type Stop } from "engine";
import { hooks } from "client/Scripts/hooks";
import { serverDay } from "client/Scripts/Service/serverTime";

/** Milliseconds. Not all players should ask in the same second. */
const LOOK_MS = 20_000;

const callbacks = new Set<() => unknown>();
let day = 0;

/** Calls back once the server has begun a new day: within 20 s, or when the app comes back. */
export function eachNewDay(callback: () => unknown): Stop {
  if (!day) {
    day = serverDay();
    setInterval(look, LOOK_MS);
    gameEvents.on("show", look);
    // A phone that has slept learns the time with its new connection.
    hooks.outdated.push(look);
  }
  callbacks.add(callback);
  return () => callbacks.delete(callback);
}

function look(): void {
  const today = serverDay();
  if (today === day) return;
  day = today;
  for (const callback of callbacks) callback();
}
