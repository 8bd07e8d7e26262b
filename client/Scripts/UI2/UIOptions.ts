import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import { activityViews } from "./options/activity";
import { commonViews } from "./options/common";
import { gamesViews } from "./options/games";
import { growthViews } from "./options/growth";
import { homeViews } from "./options/home";
import { matchViews } from "./options/match";
import { partyViews } from "./options/party";
import { reservedViews } from "./options/reserved";
import { shopViews } from "./options/shop";
import { socialViews } from "./options/social";
import type { UIEntry } from "./UIType";

/** Every view by its name: what kind it is, where its prefab lies, and how it departs from its kind. */
export const UIOptions = mergeTables(
  commonViews,
  homeViews,
  matchViews,
  gamesViews,
  partyViews,
  socialViews,
  shopViews,
  growthViews,
  activityViews,
  reservedViews,
);

export type UIName = keyof typeof UIOptions;

/** The names to open views by: `UI.Store`. */
export const UI = Object.fromEntries(Object.keys(UIOptions).map((name) => [name, name])) as {
  readonly [Name in UIName]: Name;
};

export function findUIOption(name: string): UIEntry | undefined {
  return (UIOptions as Record<string, UIEntry>)[name];
}
