/** Sign-in, settings and servers. */
export const coreKeys = {
  Default: "",
  AuthInfo: "AuthInfo",
  UserInfo: "UserInfo",
  UserSetUp: "UserSetUp",
  isDev: "isDevelop",
  ApiDomain: "apiDomain",
  ZipBundlePrefix: "zip_bundle_",
} as const;
