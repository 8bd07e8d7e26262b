import { RequestTimeout, type HostRequest, type HostSocket } from "../host";
import { bufferOf } from "../portable";
import { ask, errorOf, runtime } from "./runtime";

const [CONNECTING, OPEN, CLOSED] = [0, 1, 3];

export async function request(url: string, sent: HostRequest, responseType: "text" | "arraybuffer") {
  const { method = "GET", headers: header = {}, body, timeoutMs: timeout } = sent;
  try {
    // Any other data type than "json" keeps the host from parsing the answer.
    const options = {
      url,
      method,
      header,
      data: body as string | undefined,
      dataType: "text",
      responseType,
      timeout,
    };
    return await ask(runtime(), "request", options);
  } catch (failure) {
    const error = errorOf(failure);
    throw /time(d )?out/i.test(error.message) ? new RequestTimeout(url) : error;
  }
}

export function openSocket(url: string): HostSocket {
  const line = runtime().connectSocket({ url });
  const socket: HostSocket & { readyState: number } = {
    readyState: CONNECTING,
    onopen: null,
    onmessage: null,
    onerror: null,
    onclose: null,
    send: (frame) => line.send({ data: bufferOf(frame) }),
    close: (code, reason) => line.close({ code, reason }),
  };
  const closed = (why: { code: number; reason: string }) => {
    if (socket.readyState === CLOSED) return;
    socket.readyState = CLOSED;
    socket.onclose?.(why);
  };
  line.onOpen(() => {
    socket.readyState = OPEN;
    socket.onopen?.();
  });
  line.onMessage((message) => socket.onmessage?.(message));
  line.onClose(closed);
  // A browser closes a socket that failed; a host may leave it at the error.
  line.onError((failure) => {
    socket.onerror?.(errorOf(failure));
    closed({ code: 1006, reason: "" });
  });
  return socket;
}
