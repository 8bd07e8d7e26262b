import { request } from "./http";

declare module "./RouteTable" {
  interface RouteTable {
    "/user/notify_shown": { fields: { news_id: number }; answer: object };
  }
}

/** Results, prizes and the like, which the server tells again until it has heard that they were shown. */
export interface WithNewsId {
  news_id?: number;
}

/** What this run has been told, by id: true once the player has seen it. */
const told = new Map<number, boolean>();

/** False for a repetition. Whoever gets true shows it, and then calls `noteShown`. */
export function isNews({ news_id: id }: WithNewsId): boolean {
  if (!id) return true;
  const before = told.get(id);
  if (before) request("/user/notify_shown", { news_id: id });
  else told.set(id, false);
  return before === undefined;
}

export function noteShown({ news_id: id }: WithNewsId): void {
  if (!id) return;
  told.set(id, true);
  request("/user/notify_shown", { news_id: id });
}
