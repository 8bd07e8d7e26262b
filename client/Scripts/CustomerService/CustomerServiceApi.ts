import { host, RequestTimeout, type HostResponse } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { objectToForm, textsOf, type Fields } from "client/Scripts/Service/form";
import type { Path } from "client/Scripts/Service/RouteTable";
import { signatureOf } from "client/Scripts/Service/signature";
import { parseObject } from "client/Scripts/Utils/parseObject";

const TIMEOUT_MS = 5000;

interface ServiceAnswer {
  /** 200 is success; 401 a login that no longer counts; 500 all that gave no readable answer. */
  code: number;
  data?: Record<string, unknown>;
}

/** Temporary rights to the storage, with which the shell uploads for somebody who is not signed in. */
type GuestCredentials = Record<
  "AccessKeyId" | "AccessKeySecret" | "SecurityToken" | "Expiration" | "directory" | "domain",
  string
>;

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    /** Without an address the shell opens its built-in conversation. */
    "/customer/get_entry": { fields: { uid: number; sid: string }; answer: { url?: string } };
    "/customer/get_upload_token": { answer: GuestCredentials };
  }
}

/** This device's analytics id, or "" while it has none. */
export function deviceId(): string {
  const id = thinkingDataUtil.getDistinctId();
  return id === "-1" ? "" : id;
}

/**
 * A signed request that never rejects. It needs none of the stores, so that customer service can be reached when
 * the rest of the client does not start.
 */
export async function requestCustomerServiceApi(
  path: Path,
  params: Fields = {},
  authorization?: string,
): Promise<ServiceAnswer> {
  const failed = (what: string, detail = "") => {
    console.warn(`[CustomerService] ${what} path=${path}${detail}`);
    return { code: 500 };
  };
  let sent: Promise<HostResponse>;
  try {
    sent = post(path, params, authorization);
  } catch {
    return failed("请求发送失败");
  }
  try {
    const { status, text } = await sent;
    if (status === 401) return { code: 401 };
    const answer = status < 300 ? parseObject<ServiceAnswer>(text) : null;
    return typeof answer?.code === "number" ? answer : failed("请求失败", ` HTTP=${status}`);
  } catch (error) {
    return failed(error instanceof RequestTimeout ? "请求超时" : "请求网络失败");
  }
}

function post(path: string, params: Fields, authorization?: string): Promise<HostResponse> {
  const fields = textsOf({
    ...params,
    device_id: deviceId() || undefined,
    app_platform: "android",
    app_version: Enviroment.clientVersion,
    app_os: "android",
  });
  const body = objectToForm({ ...fields, sign: signatureOf(path, fields) });
  const headers: Record<string, string> = { "Content-Type": "application/x-www-form-urlencoded" };
  if (authorization !== undefined) headers["Authorization"] = authorization;
  return host().request(Enviroment.getApiDomain() + path, {
    method: "POST",
    headers,
    body,
    timeoutMs: TIMEOUT_MS,
  });
}
