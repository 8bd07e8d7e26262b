import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";

/** Every step of a purchase leaves a record: they are all that support has when money goes astray. */
export function sendPayLog(call: string, msg: string, data: object = {}, extra: object = {}): void {
  console.log("[支付接口]", call, msg, data);
  aliLogger.send({ ...extra, scope: LogScope.PAY, call, msg, data });
}
