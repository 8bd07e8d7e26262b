/*
 * Gives the browser's own request and socket the shapes that the mini hosts' calls have. A request
 * becomes a promise with a way to abort it, and a socket becomes an object that takes its handlers
 * one by one.
 */
import type { Answer, Sent } from "./network";
import type { MiniSocket } from "./runtime";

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
    // `open` has to come first, since setting a header on an unopened request throws.
    request.open(method, url);
    Object.assign(request, { responseType, timeout });
    for (const [name, value] of Object.entries(header)) request.setRequestHeader(name, value);
    // A status such as 404 resolves too, so the caller must look at `statusCode`. Reading
    // `responseText` throws unless the response type is text.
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

export function socketByStandard(url: string): MiniSocket {
  const line = new standard.WebSocket(url);
  // Otherwise browsers deliver binary messages as Blobs, which can only be read asynchronously.
  line.binaryType = "arraybuffer";
  return {
    onOpen: (told) => (line.onopen = () => told()),
    onMessage: (told) => (line.onmessage = told),
    onError: (told) => (line.onerror = told),
    onClose: (told) => (line.onclose = told),
    send: ({ data }) => line.send(data),
    close: ({ code, reason }) => line.close(code, reason),
  };
}
