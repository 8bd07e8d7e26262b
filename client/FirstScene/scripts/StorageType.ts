import { mergeTables } from "./mergeTables";
import { activityKeys } from "./storage/activity";
import { configKeys } from "./storage/config";
import { coreKeys } from "./storage/core";
import { gamesKeys } from "./storage/games";
import { homeKeys } from "./storage/home";
import { socialKeys } from "./storage/social";
import { voiceKeys } from "./storage/voice";

/** The keys of local storage. Each feature names its own in `storage/`. */
export const StorageType = mergeTables(
  coreKeys,
  configKeys,
  gamesKeys,
  voiceKeys,
  homeKeys,
  socialKeys,
  activityKeys,
);
