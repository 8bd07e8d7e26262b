import { guarded } from "engine";
import { decodeMessage, listenToShell, ResCode, shell } from "./native/shell";

/** What the shell may ask the client. */
export const NativeMethod = {
  Ping: "ping",
  NetworkStatusChanged: "networkStatusChanged",
  CustomerServiceGetUserInfo: "customerServiceGetUserInfo",
  CustomerServiceGetSystemInfo: "customerServiceGetSystemInfo",
  CustomerServiceRedirectTo: "customerServiceRedirectTo",
  CustomerServiceEventTrack: "customerServiceEventTrack",
  CustomerServiceUploadMedia: "customerServiceUploadMedia",
} as const;

/** Answers by `response` under that callback, now or later, or not at all. */
type Handler = (params: unknown, callback: string) => unknown;

interface Request {
  methodName: string;
  params: unknown;
  callback: string;
}

interface Response {
  code: number;
  message: string;
  callback: string;
  params: object;
  methodName?: string;
}

/** The native shell's requests to the client. */
class NativeBridge {
  private readonly handlers = new Map<string, Handler>();

  constructor() {
    listenToShell("onRequest", (message) => this.onRequest(message));
    this.on(NativeMethod.Ping, (_, callback) =>
      this.response({ code: ResCode.Success, params: {}, message: "Pong", callback }),
    );
  }

  /** One handler for each name: a second one replaces the first. */
  on(methodName: string, handler: Handler): void {
    this.handlers.set(methodName, handler);
  }

  response(answer: Response): void {
    shell()?.onResponse(JSON.stringify(answer));
  }

  private onRequest(text: string): void {
    let request: Request | null;
    try {
      request = decodeMessage<Request>(text);
    } catch (error) {
      return console.warn("onRequest message error", error);
    }
    if (!request) return;
    const { methodName, params, callback } = request;
    guarded(
      () => `shell request ${methodName}`,
      () => this.handlers.get(methodName)?.(params, callback),
    );
  }
}

export const nativeBridge = new NativeBridge();
