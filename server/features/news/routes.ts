/*
 * Takes the client's word that a news item was shown, and drops it.
 */
import type { Routes } from "server/feature";
import { News } from "./news";

export const routes: Routes = {
  "/user/notify_shown": ({ world, uid, fields }) => {
    world.part(News).drop(uid, fields.whole("news_id"));
    return {};
  },
};
