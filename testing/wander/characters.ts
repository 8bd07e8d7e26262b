import type { Chance } from "server/chance";
import { dateOf, seasons, type SeasonName } from "server/features/activities/seasons";
import { bundleFolders } from "tools/bundles/folders.mjs";
import { CONTEST_NIGHT } from "server/features/contests/testing";
import { scriptedAds } from "../ads";
import { DATE, type PlayOptions } from "../opening";
import { builtViews } from "../views";
import type { PhoneClock } from "../phoneDate";
import { givePast } from "./past";

const SEASONS = [undefined, ...(Object.keys(seasons) as SeasonName[])];
/** A clan's captain, a newcomer, a player without a clan, a married one and a reviewer. */
const PLAYERS = [10_000_001, 30_000_001, 10_000_004, 10_000_005, 10_000_099];
const HOUR_MS = 3_600_000;
/** Clocks that are a little and much too fast or slow, at home and abroad. Most are right. */
const PHONES: (PhoneClock | undefined)[] = [
  undefined,
  { ahead: 180_000 },
  undefined,
  { ahead: -2 * HOUR_MS, zone: 6 },
  undefined,
  { ahead: 26 * HOUR_MS, zone: -13 },
  undefined,
];
/** What a player tries first, by a view's folder and name: "shop/Vip/VipUidChoose". */
const [ACTIVITIES, GAMES] = [/^activities|\/Act/, /^games|Mode|Match|Challenge|FriendGame|Confirm|\/Party$/];
const INTERESTS = [
  /^home\/(?!.*Profile)/,
  GAMES,
  ACTIVITIES,
  /^social\/(?!Party)/,
  ACTIVITIES,
  /^shop\/(?!Act)|Invite|Setting/,
  ACTIVITIES,
  /Party|RodUro|DiziVive|VEzev/,
];

const folders = bundleFolders();
const addresses = new Map<string, string>(
  builtViews().map(({ name, bundle }) => [name, `${folders.get(bundle)?.split("/client/").at(-1)}/${name}`]),
);

export interface Character {
  options: PlayOptions;
  isFavourite: (place: string) => boolean;
}

/** The lengths of the lists have no common factor, so 72 seeds in a row bring every interest into every season. */
export function characterOf(seed: number, chance: Chance): Character {
  const turnOf = <T>(list: T[]) => list[(seed - 1) % list.length] as T;
  const [uid, interest, season] = [turnOf(PLAYERS), turnOf(INTERESTS), turnOf(SEASONS)];
  const date = dateOf(season) ?? chance.pick([DATE, CONTEST_NIGHT]);
  const seesMidnight = chance.happens(0.15);
  const hasPast = chance.happens(uid > 30_000_000 ? 0.2 : 0.75);
  return {
    options: {
      seed,
      uid,
      season,
      date: seesMidnight ? date.replace(/T.*/, "T23:57") : date,
      latency: chance.pick([0, 30, 120]),
      phone: turnOf(PHONES),
      host: chance.happens(0.25) ? { ...scriptedAds().host, isAdPlatform: true } : undefined,
      isCheckInDue: true,
      upTo: "first",
      prepare: (world) => hasPast && givePast(world, uid, chance),
    },
    // A place without an address is a table.
    isFavourite: (place) => place === "TabRoot" || interest.test(addresses.get(place) ?? "games"),
  };
}
