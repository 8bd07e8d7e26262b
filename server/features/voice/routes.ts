import type { Routes } from "server/feature";
import { seal } from "server/sign";

export const routes: Routes = {
  /** What lets the player into voice rooms. */
  "/user_api/gen_tencent_sig": ({ uid }) => seal(`voice ${uid}`),
};
