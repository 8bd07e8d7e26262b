import { GameStore } from "client/Scripts/Store/GameStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { anonymousName } from "client/Scripts/Utils/overlay/anonymous";

/** What the table calls a player; undefined while the player's record is not known. */
export function nameOf(uid: number): string | undefined {
  return GameStore.isAnonymousMode ? anonymousName(uid) : UserCache.getUserInfo(uid)?.nickname || undefined;
}
