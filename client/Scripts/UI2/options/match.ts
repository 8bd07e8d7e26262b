import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { Match } from "client/home/Match/Scripts/Match";
import type { Room } from "client/home/Match/Scripts/Room";
import { page, within } from "../UIType";

/** Team lobby and custom room. */
export const matchViews = mergeTables(
  within("Match", {
    Match: page<Match>({ animation: null }),
    Room: page<Room>({ animation: null }),
  }),
);
