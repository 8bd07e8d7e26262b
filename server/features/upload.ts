/*
 * Gives the calling player the upload credentials made for their uid.
 */
import type { Routes } from "../feature";
import { uploadCredentials } from "../uploads";

export const routes: Routes = {
  "/config_api/get_wx_oss_token": ({ uid }) => uploadCredentials(uid),
};
