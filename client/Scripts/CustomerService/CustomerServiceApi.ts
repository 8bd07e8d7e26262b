import { host, RequestTimeout } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { objectToForm, textsOf, type Fields } from "client/Scripts/Service/form";
import { signatureOf } from "client/Scripts/Service/signature";

const TIMEOUT_MS = 5000;

interface ServiceAnswer {
  /** 200 is success; 401 a login that no longer counts; 500 all that gave no readable answer. */
  code: number;
  data?: Record<string, unknown>;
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
  path: string,
  params: Fields = {},
  authorization?: string,
): Promise<ServiceAnswer> {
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

  try {
    const request = { method: "POST", headers, body, timeoutMs: TIMEOUT_MS } as const;
    const { status, text } = await host().request(Enviroment.getApiDomain() + path, request);
    if (status === 401) return { code: 401 };
    const answer = status < 300 ? (JSON.parse(text) as ServiceAnswer | null) : null;
    if (typeof answer?.code === "number") return answer;
    console.warn(`[CustomerService] 请求失败 path=${path} HTTP=${status}`);
  } catch (error) {
    const what = error instanceof RequestTimeout ? "请求超时" : "请求网络失败";
    console.warn(`[CustomerService] ${what} path=${path}`);
  }
  return { code: 500 };
}
