import type { PlatformBase } from "client/Scripts/MiniPlatform/PlatformBase";
import type { Backend } from "server/backend";
import { Chance } from "server/chance";
import type { Faults } from "server/faults";
import { beginSeason } from "server/features/activities/beginSeason";
import { dateOf, type SeasonName } from "server/features/activities/seasons";
import { CheckIns } from "server/features/checkIn/checkIns";
import type { World } from "server/world";
import type { Device } from "./Device";
import { lengthenNames } from "./longNames";
import type { PhoneClock } from "./phoneDate";
import { plainly } from "./plain";

export interface PlayOptions {
  uid?: number;
  /** Of the server's chance and of `Math.random`. */
  seed?: number;
  /** When the test begins, in local time: "2026-03-04T15:00". */
  date?: string;
  /** Whose activities run; without one there are none. Some seasons bring their own date. */
  season?: SeasonName;
  /** Without it the player has checked in today, so that no prompt covers the home page. */
  isCheckInDue?: boolean;
  /** Everybody has the longest name allowed and a nine-digit purse, unless `prepare` says otherwise. */
  hasLongNames?: boolean;
  /** Of the link that starts the game. */
  query?: Record<string, string | number>;
  screen?: readonly [width: number, height: number];
  /** A phone whose clock or time zone is not the server's: `{ ahead: 180_000, zone: -8 }`. */
  phone?: PhoneClock;
  /** Milliseconds that the network takes each way. */
  latency?: number;
  /** The server keeps to the protocol, and tells nothing else (`plain.ts`). All tests run so with `PLAIN=1`. */
  isPlain?: boolean;
  /** What the host does otherwise than the browser: `{ isPaymentPlatform: false, createRewardedVideoAd }`. */
  host?: Partial<PlatformBase>;
  /** Before the client starts. */
  prepare?(world: World, more: { uid: number; faults: Faults; device: Device }): unknown;
  /**
   * How far the start goes. "home": signed in, with the popups that greet the player closed. "greeted": with those
   * left open. "first": only to the first scene, for starts that go wrong.
   */
  upTo?: "home" | "greeted" | "first";
}

export const UID = 10_000_001;
/** A Wednesday afternoon. */
export const DATE = "2026-03-04T15:00";

export function startOf({ date, season }: PlayOptions): Date {
  return new Date(date ?? dateOf(season) ?? DATE);
}

/** What comes before the client starts, in a test and under the camera alike. It replaces `Math.random`. */
export async function setUp(server: Backend, device: Device, options: PlayOptions): Promise<void> {
  const { world, faults } = server;
  if (options.isPlain) server.wording = (message) => plainly(message) as object;
  const { uid = UID, seed = 1, query = {}, latency = 0 } = options;
  const chance = new Chance(seed).fork();
  Math.random = () => chance.next();
  world.chance = new Chance(seed);
  device.network.latency = latency;
  device.query = textsOf({ uid, ...query });
  if (options.hasLongNames) lengthenNames(world);
  if (options.season) beginSeason(world, options.season);
  if (!options.isCheckInDue) world.part(CheckIns).stamp(uid);
  await options.prepare?.(world, { uid, faults, device });
}

export function textsOf(query: Record<string, string | number>): Record<string, string> {
  return Object.fromEntries(Object.entries(query).map(([name, value]) => [name, String(value)]));
}
