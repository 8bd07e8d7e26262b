import { Refusal, type Routes } from "server/feature";

/** Both work without a sign-in, since customer service must be in reach when the sign-in fails. */
export const openRoutes: Routes = {
  /** This server has no help desk with an address, so the shell opens its built-in conversation. */
  "/customer/get_entry": () => ({}),
  /** This server's storage takes only the signed forms of players. */
  "/customer/get_upload_token": () => {
    throw new Refusal(403, "登录后才能上传文件");
  },
};
