import { UserCache } from "client/Scripts/Store/UserCache";

/** Fetches all who are not known yet in one request, so that each row or star finds its two in the cache. */
export async function fetchCouples(couples: readonly { uid: number; cp_uid: number }[]): Promise<void> {
  const everybody = new Set(couples.flatMap(({ uid, cp_uid }) => [uid, cp_uid]));
  const unknown = [...everybody].filter((uid) => uid && !UserCache.getUserInfo(uid));
  if (unknown.length) await UserCache.getUserInfos(unknown);
}
