import { elapsedMs } from "engine";
import { ServerDate, serverNow } from "client/Scripts/Service/serverTime";
import { around } from "./numbers";

export const HOUR_MS = 3_600_000;
export const DAY_MS = 24 * HOUR_MS;

export function paddingTime(value: number | string): string {
  return Number(value) < 10 ? `0${value}` : String(value);
}

function clock(...parts: number[]): string {
  return parts.map(paddingTime).join(":");
}

function split(ms: number): { hours: number; minutes: number; seconds: number } {
  const seconds = Math.floor(ms / 1000);
  return { hours: Math.floor(seconds / 3600), minutes: Math.floor(seconds / 60) % 60, seconds: seconds % 60 };
}

/** "03:07" */
export function formatSeconds(s: number): string {
  const minutes = Math.floor(s / 60);
  return clock(minutes, s - 60 * minutes);
}

/** The time left between two moments; empty when it has run out. */
export function formatTime(now: number, end: number, withDays = false): string {
  return formatTime2(end - now, withDays);
}

/** A duration in ms as "25:01:01", or as "1天1小时" when days are wanted and there is one. */
export function formatTime2(duration: number, withDays = false): string {
  if (!(duration > 0)) return "";
  const { hours, minutes, seconds } = split(duration);
  if (withDays && hours >= 24) return `${Math.floor(hours / 24)}天${hours % 24}小时`;
  return clock(hours, minutes, seconds);
}

export function diffHourOfTime(now: number, end: number): string {
  if (now >= end) return "00:00";
  const { hours, minutes, seconds } = split(end - now);
  return hours >= 1 ? `${hours}小时` : clock(minutes, seconds);
}

/** Numbers are ms here, in contrast to `DateUtil`. */
export function formatDate(dateOrMs: Date | number, withTime = true): string {
  const date = new ServerDate(Number(dateOrMs));
  const day = [date.getFullYear(), paddingTime(date.getMonth() + 1), paddingTime(date.getDate())].join("-");
  return withTime ? `${day} ${clockOf(date)}` : day;
}

function clockOf(date: ServerDate): string {
  return clock(date.getHours(), date.getMinutes(), date.getSeconds());
}

/** "3月5日 09:07:00" */
export function formatDate2(seconds: number): string {
  return `${formatDate3(seconds)} ${clockOf(new ServerDate(seconds * 1000))}`;
}

/** "3月5日" */
export function formatDate3(seconds: number): string {
  const date = new ServerDate(seconds * 1000);
  return `${date.getMonth() + 1}月${date.getDate()}日`;
}

/** Today without leading zeros, the key of what happens once a day. */
export function getDateString(): string {
  const today = new ServerDate();
  return [today.getFullYear(), today.getMonth() + 1, today.getDate()].join("-");
}

/** How long ago that was, in the largest unit that has passed; after a day, the date. */
export function calculateTime(ms: number): string {
  const passed = Math.max(0, serverNow() - ms);
  if (passed > DAY_MS) return formatDate(ms, false);
  if (passed > HOUR_MS) return `${Math.floor(passed / HOUR_MS)}小时前`;
  if (passed > 60_000) return `${Math.floor(passed / 60_000)}分钟前`;
  return `${Math.floor(passed / 1000)}秒前`;
}

export function calculateRemainingTime(ms: number): string {
  return `剩${Math.ceil((ms - serverNow()) / DAY_MS)}天`;
}

/** Whether the time is exactly 00:00:00. */
export function isNight(ms: number): boolean {
  const date = new ServerDate(ms);
  return !date.getHours() && !date.getMinutes() && !date.getSeconds();
}

/** Days since that second, rounded up before noon and down after it. */
export function getDistanceDay(seconds: number): number {
  const days = (serverNow() / 1000 - seconds) / 86_400;
  return new ServerDate().getHours() < 12 ? Math.ceil(days) : Math.floor(days);
}

/** Milliseconds for measuring intervals. */
export function currentTimeStamp(): number {
  return elapsedMs();
}

export function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}

/**
 * Milliseconds to wait after so many failures in a row. The pauses grow, and differ from player to player: whom a server
 * has failed in one moment must not come back in one moment.
 */
export function pauseAfter(failures: number, first = 2000, longest = 30_000): number {
  return around(Math.min(first * 2 ** (failures - 1), longest));
}
