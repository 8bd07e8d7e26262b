import { ServerDate } from "client/Scripts/Service/serverTime";
import { paddingTime } from "client/Scripts/Utils/util/time";

/** "01天02时03分04秒", between two moments in ms. */
export function formatTimeDelta(now: number, target: number): string {
  const left = Math.max(0, target - now) / 1000;
  const parts = [left / 86400, (left / 3600) % 24, (left / 60) % 60, left % 60];
  return parts.map((part, at) => paddingTime(Math.floor(part)) + "天时分秒"[at]).join("");
}

/** How far the wait has come, from 0 to 1. `days` are its days of the month, in order. */
export function calcProgress(now: number, target: number, days: readonly number[]): number {
  return now >= target ? 1 : Math.max(0, days.indexOf(new ServerDate(now).getDate())) / days.length;
}
