import { RequestTimeout, type HostRequest, type HostSocket } from "../host";
import { inTime } from "../inTime";
import { bufferOf } from "../portable";
import { reports, requests, sockets } from "./lanes";
import { lenient, type Lenient } from "./lenient";
import { errorOf, runtime, type MiniSocket } from "./runtime";
import { requestByStandard, socketByStandard } from "./standard";

const [CONNECTING, OPEN, CLOSED] = [0, 1, 3];
/** The code of a socket that ended without its closing handshake. */
const LOST = { code: 1006, reason: "" };
/** Milliseconds after which a socket that was told to close counts as closed. Not every host says so. */
const LONGEST_CLOSING_MS = 3000;
/** Milliseconds for a request without a limit of its own: one that never ended would keep others from starting. */
const LONGEST_MS = 60_000;

/** Milliseconds after its limit at which a request is given up that the host has not ended. Some ignore the limit. */
const PATIENCE_MS = 5000;

export interface Sent {
  url: string;
  method: "GET" | "POST";
  header: Record<string, string>;
  data: string | undefined;
  responseType: "text" | "arraybuffer";
  timeout: number;
}

export interface Answer {
  statusCode: number;
  data: unknown;
}

export function request(url: string, sent: HostRequest, responseType: Sent["responseType"]): Promise<Answer> {
  const { method = "GET", headers: header = {}, body, timeoutMs: timeout = LONGEST_MS } = sent;
  const options = { url, method, header, data: body as string | undefined, responseType, timeout };
  // Only a report may outlive its game.
  return (sent.keepalive ? reports : requests).run(() => send(options));
}

async function send(sent: Sent): Promise<Answer> {
  const { answer, abort } = "request" in runtime() ? requestByHost(sent) : requestByStandard(sent);
  const late = () => {
    abort();
    return new RequestTimeout(sent.url);
  };
  try {
    return await inTime(answer, sent.timeout + PATIENCE_MS, late);
  } catch (failure) {
    const error = errorOf(failure);
    throw /time(d )?out/i.test(error.message) ? new RequestTimeout(sent.url) : error;
  }
}

function requestByHost(sent: Sent) {
  let task: unknown;
  const answer = new Promise<Answer>((success, fail) => {
    // Any other data type than "json" keeps the host from parsing the answer.
    task = runtime().request({ ...sent, dataType: "text", success, fail });
  });
  return { answer, abort: () => (task as { abort?(): void } | undefined)?.abort?.() };
}

export function openSocket(url: string): HostSocket {
  let line: Lenient<MiniSocket> | undefined;
  let isWanted = true;
  let leaveLane = () => {};
  const socket: HostSocket & { readyState: number } = {
    readyState: CONNECTING,
    onopen: null,
    onmessage: null,
    onerror: null,
    onclose: null,
    send: (frame) => line?.send({ data: bufferOf(frame) }),
    close(code, reason) {
      isWanted = false;
      line?.close({ code, reason });
      setTimeout(leaveLane, LONGEST_CLOSING_MS);
    },
  };
  const closed = (why: { code: number; reason: string }) => {
    leaveLane();
    if (socket.readyState === CLOSED) return;
    socket.readyState = CLOSED;
    socket.onclose?.(why);
  };
  // A browser closes a socket that failed; a host may leave it at the error.
  const failed = (failure: unknown) => {
    socket.onerror?.(errorOf(failure));
    closed(LOST);
  };
  const connect = () => {
    if (!isWanted) return closed(LOST);
    try {
      line = lenient("connectSocket" in runtime() ? runtime().connectSocket({ url }) : socketByStandard(url));
    } catch (failure) {
      // As with too many sockets at once. The caller has to hear of it, and does not listen yet.
      setTimeout(() => failed(failure));
      return;
    }
    line.onOpen(() => {
      // Not every host can close what is not open yet, and each lets only a few sockets live.
      if (!isWanted) return void line?.close({ code: 1000, reason: "" });
      socket.readyState = OPEN;
      socket.onopen?.();
    });
    line.onMessage((message) => socket.onmessage?.(message));
    line.onClose((why) => closed(why ?? LOST));
    line.onError(failed);
  };
  void sockets.run(
    () =>
      new Promise<void>((resolve) => {
        leaveLane = resolve;
        connect();
      }),
  );
  return socket;
}
