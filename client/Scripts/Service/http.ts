import { host, RequestTimeout } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { services } from "client/FirstScene/scripts/services";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { jsonParse } from "client/Scripts/Utils/util/text";
import { ApiError, NETWORK_FAILED, TIMED_OUT } from "./ApiError";
import { sendCommand } from "./doubts";
import { formEntries, objectToForm, textsOf, type Fields } from "./form";
import type { AnswerOf, FieldsOf } from "./RouteTable";
import { withoutSecrets, withoutTokens } from "./secrets";
import type { HostLogin } from "./routes/account";
import { signatureOf } from "./signature";
import { signInAgain } from "./signInAgain";

/** Milliseconds that an answer is awaited. What was bought or won is worth more patience than what can be asked again. */
const [READ_MS, COMMAND_MS] = [5000, 15_000];
const SIGN_IN = "/login/unauthorized_wx_login";
/** The fields may be left out where none is required; `base` is another server than the usual one. */
type Sent<Given> =
  Record<never, never> extends Given ? [fields?: Given, base?: string] : [fields: Given, base?: string];

/** Requests never reject: test the first half before you use the second. */
export type Result<T = unknown> = [error: ApiError, data: null] | [error: null, data: T];

/** Goes with what a command answers, in types only: a `Need` asks again by itself, so it must not send one. */
export type CommandMark = { readonly isCommand: true };
export type Question<T> = Promise<T> & { readonly isCommand?: never };

/** Posts the fields, completed and signed, to a path such as "/user/get_user_info". For what only reads or reports. */
export function request<P extends string>(path: P, ...rest: Sent<FieldsOf<P>>): Promise<Result<AnswerOf<P>>>;
export function request(path: string, fields?: Fields, base?: string): Promise<Result> {
  return post(READ_MS, path, fields, base);
}

/** The paths of all commands so far, for the tests that lose their answers. */
export const commandsSent = new Set<string>();

/** As `request`, for what takes, gives or changes something. */
export function command<P extends string>(
  path: P,
  ...rest: Sent<FieldsOf<P>>
): Promise<Result<AnswerOf<P>>> & CommandMark;
export function command(path: string, fields?: Fields, base?: string): Promise<Result> {
  commandsSent.add(path);
  return sendCommand(path + JSON.stringify(fields ?? {}), () => post(COMMAND_MS, path, fields, base));
}

function post(timeoutMs: number, path: string, fields: Fields = {}, base = ""): Promise<Result> {
  const texts = textsOf({ ...fields, ...commonFields(path, fields) });
  texts["sign"] = signatureOf(path, texts);
  console.log("http.req =>", path, JSON.stringify(withoutSecrets(Object.entries(texts))));
  return httpPost((base || Enviroment.getApiDomain()) + path, objectToForm(texts), timeoutMs);
}

/** Sends one prepared form; nothing but `request` and `command` needs it. */
export async function httpPost(url: string, body: string, timeoutMs: number): Promise<Result> {
  const headers: Record<string, string> = { "Content-Type": "application/x-www-form-urlencoded" };
  const sid = services.account.getSid();
  if (sid) headers["Authorization"] = sid;

  let text: string;
  try {
    const response = await host().request(url, { method: "POST", headers, body, timeoutMs });
    if (response.status >= 400) throw new Error(`Status ${response.status}`);
    text = response.text;
  } catch (cause) {
    console.error("http.error url =>", url, cause);
    console.error("http.error params =>", objectToForm(withoutSecrets(formEntries(body))));
    const late = cause instanceof RequestTimeout;
    return [late ? lost(TIMED_OUT, "请求超时", url) : lost(NETWORK_FAILED, "网络错误", url), null];
  }
  return readAnswer(url, jsonParse(text, url));
}

/**
 * Signs in with the host's one-time login code. While a server does not answer in time, the next one is tried;
 * the one that did is used from then on. The only request that rejects: when none answered in time.
 */
export async function login(fields: HostLogin): Promise<Result<AnswerOf<typeof SIGN_IN>>> {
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
    const result = await request(platform.isOPPO ? "/login/oppo_login" : SIGN_IN, sent, base);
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

function readAnswer(url: string, answer: Record<string, unknown>): Result {
  const { code, msg, message, data } = answer;
  console.log("http.res =>", url, withoutTokens(url, answer));
  // Servers may leave out an empty list or record. An empty list reads as either.
  if (Number(code) === 200) return [null, data ?? []];
  if (Number(code) === 401) signInAgain();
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
