/*
 * Answers the token request with upload credentials for the caller's uid.
 */
import type { Routes } from "server/feature";
import { uploadCredentials } from "server/uploads";

export const routes: Routes = {
  "/config_api/get_wx_oss_token": ({ uid }) => uploadCredentials(uid),
};
