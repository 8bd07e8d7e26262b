import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { services } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { jsonParse } from "client/Scripts/Utils/util/text";
import { ApiError, NETWORK_FAILED, TIMED_OUT } from "./ApiError";
import { objectToForm, textsOf, type Fields } from "./form";
import { withoutSecrets, withoutTokens } from "./secrets";
import { signatureOf } from "./signature";

const TIMEOUT_MS = 5000;
const SIGN_IN = "/login/unauthorized_wx_login";

/** What a server sent, as it came. A route whose answer is known names its type instead. */
// oxlint-disable-next-line typescript/no-explicit-any
export type Answer = any;

/** Requests never reject: test the first half before you use the second. */
export type Result<T = Answer> = [error: ApiError, data: null] | [error: null, data: T];

/** Posts the fields, completed and signed, to a path such as "/user/get_user_info". */
export function request<T = Answer>(path: string, fields: Fields = {}, base = ""): Promise<Result<T>> {
  const texts = textsOf({ ...fields, ...commonFields(path, fields) });
  texts["sign"] = signatureOf(path, texts);
  console.log("http.req =>", path, JSON.stringify(withoutSecrets(Object.entries(texts))));
  return httpPost((base || Enviroment.getApiDomain()) + path, objectToForm(texts));
}

/** Sends one prepared form; nothing but `request` needs it. */
export async function httpPost<T = Answer>(url: string, body: string): Promise<Result<T>> {
  const headers: Record<string, string> = { "Content-Type": "application/x-www-form-urlencoded" };
  const sid = services.account.getSid();
  if (sid) headers["Authorization"] = sid;

  const deadline = new AbortController();
  const timer = setTimeout(() => deadline.abort(), TIMEOUT_MS);
  let text: string;
  try {
    const response = await fetch(url, { method: "POST", headers, body, signal: deadline.signal });
    if (response.status >= 400) throw new Error(`Status ${response.status}`);
    text = await response.text();
  } catch (cause) {
    console.error("http.error url =>", url, cause);
    console.error("http.error params =>", objectToForm(withoutSecrets(new URLSearchParams(body))));
    return [
      deadline.signal.aborted ? lost(TIMED_OUT, "请求超时", url) : lost(NETWORK_FAILED, "网络错误", url),
      null,
    ];
  } finally {
    clearTimeout(timer);
  }
  return resultOf(url, jsonParse(text, url));
}

/**
 * Signs in with the host's one-time login code. While a server does not answer in time, the next one is tried;
 * the one that did is used from then on. The only request that rejects: when none answered in time.
 */
export async function login<T = Answer>(fields: Fields): Promise<Result<T>> {
  const { platform } = services;
  const sent = {
    ...fields,
    appid: platform.appId,
    game_version: Enviroment.clientVersion,
    platform: platform.platform_name.toLowerCase(),
    applet_entrance: platform.isIOSSystem ? 1 : 2,
  };
  let timeout: ApiError | null = null;
  for (const [index, base] of Enviroment.apiDomainList.entries()) {
    const result = await request<T>(platform.isOPPO ? "/login/oppo_login" : SIGN_IN, sent, base);
    const [error] = result;
    if (index > 0) reportFallback(error);
    if (error?.code !== TIMED_OUT) {
      Enviroment.onApiDomainLoginSucc(base);
      return result;
    }
    timeout = error;
  }
  throw timeout ?? new Error("There is no server to sign in at");
}

function commonFields(path: string, fields: Fields): Fields {
  const { account, platform } = services;
  const player = {
    uid: fields["uid"] || account.getUid() || undefined,
    sid_new: fields["sid_new"] || account.getSidNew() || undefined,
  };
  return {
    ...(path === SIGN_IN ? {} : player),
    device_id: thinkingDataUtil.getDistinctId(),
    app_platform: platform.platform_name,
    app_version: Enviroment.clientVersion,
    app_os: platform.isIOSSystem ? "iOS" : "android",
  };
}

function resultOf<T>(url: string, answer: Record<string, unknown>): Result<T> {
  const { code, msg, message, data } = answer;
  console.log("http.res =>", url, withoutTokens(url, answer));
  if (Number(code) === 200) return [null, data as T];
  if (Number(code) === 401) {
    StorageUtil.removeItem(StorageType.AuthInfo);
    services.platform.relaunch();
  }
  return [new ApiError(code === undefined ? undefined : Number(code), String(msg || message || "")), null];
}

function lost(code: number, message: string, url: string): ApiError {
  return new ApiError(code, message, `${message}:${url.replace(/^.*?\.com/, "")}`);
}

function reportFallback(error: ApiError | null): void {
  aliLogger.log(LogScope.LOGIN, {
    msg: error ? "使用备用地址登录失败" : "使用备用地址登录成功",
    data: {
      error: error && { code: error.code, message: error.message },
      deviceId: thinkingDataUtil.getDistinctId(),
    },
  });
}
