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

/** Of this device, "" while it has none. */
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

  const deadline = new AbortController();
  const timer = setTimeout(() => deadline.abort(), TIMEOUT_MS);
  try {
    const { signal } = deadline;
    const response = await fetch(Enviroment.getApiDomain() + path, { method: "POST", headers, body, signal });
    if (response.status === 401) return { code: 401 };
    const answer = (await response.json().catch((error: unknown) => {
      if (signal.aborted) throw error;
    })) as ServiceAnswer | null | undefined;
    if (response.ok && typeof answer?.code === "number") return answer;
    console.warn(`[CustomerService] 请求失败 path=${path} HTTP=${response.status}`);
  } catch {
    const what = deadline.signal.aborted ? "请求超时" : "请求网络失败";
    console.warn(`[CustomerService] ${what} path=${path}`);
  } finally {
    clearTimeout(timer);
  }
  return { code: 500 };
}
