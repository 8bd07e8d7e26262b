/*
 * Registers a handler with the shell for the requests that its customer service makes, and sends
 * the result back under the request's callback. The handlers share one wrapper, which fills in
 * missing parameters, awaits the answer and turns a failure into a 500 reply. User data comes from
 * the stored login at the moment of the request, so nothing about the player is kept here.
 */
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { thinkingDataUtil, type TDEvent } from "client/FirstScene/scripts/ThinkingDataUtil";
import { customerWith, isLoggedIn, storedAuth } from "./customer";
import { deviceId } from "./CustomerServiceApi";
import { openLink } from "./pages";
import { reply, type Reply } from "./reply";
import type { Shell } from "./shell";
import { uploadMedia } from "./uploadMedia";

type Params = Record<string, unknown>;

const BRIDGE_SUCCESS = 200;

/** Answers what the native customer service asks the client, each request once. */
export function serveShell(shell: Shell): void {
  const methods: Record<string, (params: Params) => Reply | Promise<Reply>> = {
    customerServiceGetUserInfo: userInfo,
    customerServiceGetSystemInfo: ({ systemInfo }) => deviceInfo(shell, systemInfo as object),
    customerServiceRedirectTo: ({ url }) => openLink(url),
    customerServiceEventTrack: trackEvent,
    customerServiceUploadMedia: ({ filePath }) => uploadMedia(shell, filePath),
  };
  for (const [methodName, answer] of Object.entries(methods)) {
    shell.on(methodName, async (params, callback) => {
      let result: Reply;
      try {
        // Awaiting inside the try catches a handler that throws at once as well as one whose
        // promise rejects, so the callback is answered in both cases.
        result = await answer((params ?? {}) as Params);
      } catch (error) {
        console.error("[CustomerService]", methodName, error);
        result = reply(500, "请求处理失败");
      }
      // The outer code says that the bridge delivered an answer, even when the request failed; the
      // outcome itself is the `code` inside `params`.
      shell.response({ methodName, code: BRIDGE_SUCCESS, message: "ok", callback, params: result });
    });
  }
}

function userInfo(): Reply {
  const auth = storedAuth();
  if (!isLoggedIn(auth)) return reply(401, "未登录");
  const { uid, sid } = auth;
  // The user record may be absent or belong to another uid; the login is then still reported, with
  // an empty name and avatar.
  const { nickname = "", avatar = "" } = customerWith(uid) ?? {};
  return reply(0, "ok", { uid, nickname, avatar_url: avatar, login_token: sid });
}

async function deviceInfo(shell: Shell, systemInfo: object): Promise<Reply> {
  const failed = reply(500, "获取设备信息失败");
  // A rejection is brought into the same tuple shape as a reported error, so one check below
  // covers both.
  const [error, app] = await shell.getAppInfo().catch(() => ["failed", null] as const);
  if (error || !app?.appVersionName) return failed;
  const domains = { api: Enviroment.getApiDomain(), imd: Enviroment.uploadDomain };
  const client = { version: app.appVersionName, device_id: deviceId(), domain_list: domains };
  // The client's own values are spread last and win over fields of the same name in `systemInfo`;
  // an undefined `systemInfo` adds nothing.
  return reply(0, "ok", { ...systemInfo, ...client });
}

/**
 * A missing `event_value` becomes an empty object, but an explicit null is refused with 400. Text
 * is parsed as JSON first, so "{}" passes while "[1]" and "5" do not.
 */
function trackEvent({ event_key: name, event_value: given = {} }: Params): Reply {
  const value = typeof given === "string" ? parsed(given) : given;
  const isRecord = !!value && typeof value === "object" && !Array.isArray(value);
  if (typeof name !== "string" || !name.trim() || !isRecord)
    return reply(400, "event_key 必须为非空字符串，event_value 必须为 JSON 对象");
  try {
    thinkingDataUtil.track(name as TDEvent, value as Params);
    return reply(0, "ok");
  } catch {
    return reply(500, "事件上报失败");
  }
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
