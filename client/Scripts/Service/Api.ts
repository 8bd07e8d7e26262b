import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import { objectToForm } from "./form";
import { httpPost, login, request } from "./http";
import { accountRoutes } from "./routes/account";
import { challengeRoutes } from "./routes/challenge";
import { clanRoutes } from "./routes/clan";
import { configRoutes } from "./routes/config";
import { friendRoutes } from "./routes/friend";
import { gameRoutes } from "./routes/game";
import { giftRoutes } from "./routes/gift";
import { groupRoutes } from "./routes/group";
import { inviteRoutes } from "./routes/invite";
import { loverRoutes } from "./routes/lover";
import { profileRoutes } from "./routes/profile";
import { rewardRoutes } from "./routes/reward";
import { storeRoutes } from "./routes/store";
import { treasureRoutes } from "./routes/treasure";

/** The servers' HTTP API. Each feature keeps its routes in `routes/`. */
export const Api = mergeTables(
  { request, httpPost, objectToForm, login },
  accountRoutes,
  challengeRoutes,
  clanRoutes,
  configRoutes,
  friendRoutes,
  gameRoutes,
  giftRoutes,
  groupRoutes,
  inviteRoutes,
  loverRoutes,
  profileRoutes,
  rewardRoutes,
  storeRoutes,
  treasureRoutes,
);
