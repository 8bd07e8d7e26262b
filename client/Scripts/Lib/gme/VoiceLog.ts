import { deviceNow } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

export interface LogData {
  error?: unknown;
  [field: string]: unknown;
}

/** Every step of the voice connection, numbered, so that a lost voice can be explained afterwards. */
export class VoiceLog {
  /** The signature. It is replaced by "[redacted]" in every record, also inside the voice service's messages. */
  secret = "";
  private readonly sessionId = `${deviceNow()}-${Math.random().toString(36).slice(2, 8)}`;
  private sequence = 0;
  private device: object | null = null;

  constructor(private readonly context: () => object) {}

  report(call: string, msg: string, { error, ...data }: LogData = {}): void {
    const record = {
      call,
      msg,
      sessionId: this.sessionId,
      seq: ++this.sequence,
      platform: platform.platform_name,
      ...(this.device ??= deviceInfo()),
      data: { ...this.context(), ...data, ...(error ? described(error) : {}) },
    };
    aliLogger.log(LogScope.Voip, this.secret ? without(this.secret, record) : record);
  }
}

function deviceInfo(): object {
  const { model, system, version, SDKVersion } = platform.getSystemInfoSync() ?? {};
  return { model, system, wechatVersion: version, SDKVersion };
}

function without(secret: string, record: object): object {
  const quoted = JSON.stringify(secret).slice(1, -1);
  return JSON.parse(JSON.stringify(record).replaceAll(quoted, "[redacted]")) as object;
}

/** Code and message of an error, under whichever field names the host, the service or a script gave them. */
function described(error: unknown): object {
  const { code, error: kind, message, errMsg, msg } = Object(error) as Record<string, unknown>;
  return { errorCode: code ?? kind, errorMessage: String(message || errMsg || msg || error) };
}
