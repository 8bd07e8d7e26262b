/** Sign-in, settings and servers. */
export const coreKeys = {
  Default: "",
  AuthInfo: "AuthInfo",
  SignInRefusedAt: "sign_in_refused_at",
  UserInfo: "UserInfo",
  UserSetUp: "UserSetUp",
  isDev: "isDevelop",
  ApiDomain: "apiDomain",
  ZipBundlePrefix: "zip_bundle_",
} as const;
