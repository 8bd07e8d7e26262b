import type { HostSocket } from "../host";
import { bufferOf } from "../portable";
import type { Answer, Sent } from "./network";

// Some hosts have no calls of their own for the network and for storage, but the ones that browsers have.

interface Standard {
  XMLHttpRequest: new () => XMLHttpRequest;
  WebSocket: new (url: string) => WebSocket;
  localStorage: Storage;
}

export const standard = globalThis as unknown as Standard;

export function requestByStandard({ url, method, header, data, responseType, timeout }: Sent) {
  const request = new standard.XMLHttpRequest();
  const answer = new Promise<Answer>((resolve, reject) => {
    request.open(method, url);
    Object.assign(request, { responseType, timeout });
    for (const [name, value] of Object.entries(header)) request.setRequestHeader(name, value);
    request.onload = () =>
      resolve({
        statusCode: request.status,
        data: responseType === "text" ? request.responseText : request.response,
      });
    request.onerror = () => reject(new Error(`${url} cannot be reached`));
    request.ontimeout = () => reject(new Error("timeout"));
    request.send(data);
  });
  return { answer, abort: () => request.abort() };
}

export function socketByStandard(url: string): HostSocket {
  const line = new standard.WebSocket(url);
  line.binaryType = "arraybuffer";
  const socket: HostSocket = {
    get readyState() {
      return line.readyState;
    },
    onopen: null,
    onmessage: null,
    onerror: null,
    onclose: null,
    send: (frame) => line.send(bufferOf(frame)),
    close: (code, reason) => line.close(code, reason),
  };
  line.onopen = () => socket.onopen?.();
  line.onmessage = (message) => socket.onmessage?.(message);
  line.onerror = (failure) => socket.onerror?.(failure);
  line.onclose = (why) => socket.onclose?.(why);
  return socket;
}
