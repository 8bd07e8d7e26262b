import { guarded } from "engine";
import { EnterGuardMgr } from "client/FirstScene/scripts/EnterGuard/EnterGuardMgr";
import { Log } from "client/FirstScene/scripts/Log";
import { aliLogger } from "client/FirstScene/scripts/AliLogger";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { runHooks } from "client/Scripts/hooks";
import type { LoginResult } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { isUnanswered } from "client/Scripts/Service/ApiError";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { Auth } from "client/Scripts/Utils/Auth";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { creditInviter } from "client/Scripts/Whereabouts/links";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { askThrice, tryThrice } from "./askThrice";
import { LoginError } from "./LoginError";

/** Signs in at the host, then fetches what everything after needs: the player's record and the server's settings. */
export async function signIn(): Promise<void> {
  await loginProduction();
  const [user] = await Promise.all([fetchUser(), Account.updateUserNoviceTaskInfo(), fetchConfig()]);
  creditInviter();
  Account.setEnterTimeStamp();
  const { uid } = user;
  Log.setCommonInfo({ uid });
  aliLogger.setCommonParams({ uid });
  runHooks("signedIn", user);
  // Not awaited: some hosts never answer the permission query.
  guarded(
    () => "analytics",
    () => identify(user),
  );
}

/** Analytics identify only a player who has answered the host's user-info permission. */
async function identify(user: UserInfo): Promise<void> {
  if (await Auth.isAuth("userInfo")) thinkingDataUtil.init({ ...user });
}

async function loginProduction(): Promise<void> {
  const uiUtil = UIUtil.getInstance();
  if (Account.isLogin() && platform.isNative) return;
  const query = platform.launchOptions?.query ?? {};
  const options = { act_id: Number(query["act_id"]) || 0, inviter: Number(query["inviter"]) || 0 };
  // Each attempt has a new code of the host, which a server takes only once.
  const attempt = () => platform.login(options).catch(failed);
  const [error, record] = await tryThrice(attempt, ([error]) => !isUnanswered(error));
  if (!error) return Account.setAuthInfo(record);
  // The time that the player takes to read this is not the game's.
  EnterGuardMgr.ins.stopCountDown();
  await uiUtil.showConfirm({ title: "登录失败", desc: error.message, showCancel: false, modal: true });
  throw new LoginError(error.message, error.code, error.stage ?? "api", error);
}

function failed(cause: unknown): LoginResult {
  return [cause instanceof Error ? cause : { message: String(cause) }, null];
}

async function fetchUser(): Promise<UserInfo> {
  const failure = "获取用户信息失败";
  const request = askThrice("getUserInfo", failure, Api.getUserInfo);
  request.catch(() => uiManager.toast(failure));
  const [, user, isNewVersion = false] = await request;
  Account.is_new_version = isNewVersion;
  Account.setUserInfo(user);
  const msg = JSON.stringify(thinkingDataUtil.cleanUserInfoObject(user));
  thinkingDataUtil.track(TDEvent.LoginStep, { process: "Api.getUserInfo", msg });
  return user;
}

/** If the request fails, the socket uses the environment's default host. */
async function fetchConfig(): Promise<void> {
  const [, config] = await Api.getConfig();
  if (config) ConfigStore.setServerConfig(config);
  zozSocket.wsHostList = config?.ws_hosts ?? [];
}
