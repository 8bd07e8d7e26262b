import { deviceNow, noteSleep } from "engine/portable";
import { Settings } from "client/FirstScene/scripts/Settings";

const [MINUTE_MS, DAY_MS] = [60_000, 86_400_000];

/** Milliseconds. What is known of the server's time changes by less when only the line was slow. */
const WRONG_MS = 2000;

/** Milliseconds by which the server's clock is ahead of the device's; null until the server has told its time. */
let ahead: number | null = null;

/** Milliseconds since the epoch by the server's clock. Phones are minutes off, so its times are compared with this. */
export function serverNow(): number {
  return deviceNow() + (ahead ?? 0);
}

/**
 * Each heartbeat tells the server's time. The server read its clock at some moment between the question and the answer
 * (by the device's clock), so a late answer does not move what is already known better. True when `serverNow` was wrong
 * until now, as when the phone has slept.
 */
export function setServerTime(ms: number, askedAt = deviceNow()): boolean {
  const before = ahead ?? 0;
  const now = Math.min(Math.max(before, ms - deviceNow()), ms - askedAt);
  const isWrong = Math.abs(now - before) > WRONG_MS;
  // The device's clock stands still while the phone sleeps.
  if (isWrong && ahead !== null && now > before) noteSleep(now - before);
  else ahead = now;
  return isWrong;
}

/** The server's day as a running number: yesterday is one less. */
export function serverDay(ms = serverNow()): number {
  return Math.floor((ms + Settings.utcOffsetMinutes * MINUTE_MS) / DAY_MS);
}

/** When the server's clock next strikes one of these hours of the day, in ms. */
export function nextStrike(hours: readonly number[]): number {
  const today = serverDay();
  return firstOf(
    [today, today + 1].flatMap((day) => hours.map((hour) => startOfDay(day) / 1000 + hour * 3600)),
  );
}

/** The number of the day with that date. Months count from 0, as in `Date`. */
export function dayOf(year: number, month: number, date = 1): number {
  return Date.UTC(year, month, date) / DAY_MS;
}

/** When that day begins, in ms since the epoch. */
export function startOfDay(day: number): number {
  return day * DAY_MS - Settings.utcOffsetMinutes * MINUTE_MS;
}

/**
 * The first of these times that is still to come, in ms: for `changesAt` of a `Need`. They are in seconds, as records
 * carry them; 0, -1 or nothing means never.
 */
export function firstOf(times: readonly (number | undefined)[]): number {
  const now = serverNow();
  return Math.min(...times.map((seconds = 0) => (seconds * 1000 > now ? seconds * 1000 : Infinity)));
}

/** What a calendar and a clock on the server's wall say at a moment. It is read as a `Date` is, on any phone. */
export class ServerDate {
  private readonly wall: Date;

  constructor(ms = serverNow()) {
    this.wall = new Date(ms + Settings.utcOffsetMinutes * MINUTE_MS);
  }

  getFullYear(): number {
    return this.wall.getUTCFullYear();
  }

  getMonth(): number {
    return this.wall.getUTCMonth();
  }

  getDate(): number {
    return this.wall.getUTCDate();
  }

  getDay(): number {
    return this.wall.getUTCDay();
  }

  getHours(): number {
    return this.wall.getUTCHours();
  }

  getMinutes(): number {
    return this.wall.getUTCMinutes();
  }

  getSeconds(): number {
    return this.wall.getUTCSeconds();
  }
}
