/*
 * Offers browser-style requests, sockets and storage on top of a host's `request` and
 * `connectSocket` operations and its own storage. A request gathers its settings until `send`,
 * then copies the outcome into its fields and calls a handler. A socket connects in its
 * constructor and passes the events of the underlying connection on to whichever handlers are set
 * by then.
 */
import type { Operations, SimulatedHost } from "./SimulatedHost";

type Listener = ((event: object) => void) | null;

/** What OPPO offers instead of network and storage calls of its own. They go the way of the device's operations. */
export function standardGlobals(host: SimulatedHost, { request, connectSocket }: Operations) {
  const { storage } = host;
  // The fault is raised for a missing or null operation, but also when the work returns null or
  // undefined, so both operations must return something.
  const carry = (name: string, operation: Operations[string] | undefined, options: object) =>
    operation?.work?.(options) ?? host.fault(`${host.kind} has no ${name}`);

  class XMLHttpRequest {
    responseType = "text";
    timeout = 0;
    status = 0;
    response: unknown;
    onload: Listener = null;
    onerror: Listener = null;
    private method = "";
    private url = "";
    private readonly header: Record<string, string> = {};
    private isOver = false;

    get responseText(): unknown {
      return this.responseType === "text" ? this.response : host.fault("The answer is no text");
    }

    open(method: string, url: string): void {
      Object.assign(this, { method, url });
    }

    setRequestHeader(name: string, value: string): void {
      this.header[name] = value;
    }

    send(data?: string): void {
      const { url, method, header, responseType } = this;
      // Settings are read here, so `responseType` has to be set before `send` to reach the
      // operation.
      const sent = { url, method, header, data, responseType };
      // The async function turns an exception from `carry` into a rejection, which ends in
      // `onerror` instead of escaping from `send`.
      const answer = host.overNetwork("request", async () => carry("request", request, sent));
      answer.then(
        (outcome) => {
          const { statusCode, data: response } = outcome as { statusCode: number; data: unknown };
          // Comes before `onload`, whose handler reads these fields. A status such as 404 also
          // leads to `onload`; only a rejection leads to `onerror`.
          Object.assign(this, { status: statusCode, response });
          if (!this.isOver) this.onload?.({});
        },
        () => !this.isOver && this.onerror?.({}),
      );
    }

    abort(): void {
      // Silences both handlers; the request itself runs on.
      this.isOver = true;
    }
  }

  class WebSocket {
    binaryType = "blob";
    readyState = 0;
    onopen: Listener = null;
    onmessage: Listener = null;
    onerror: Listener = null;
    onclose: Listener = null;
    private readonly line: Record<string, (argument: unknown) => void>;

    constructor(url: string) {
      this.line = carry("connectSocket", connectSocket, { url }) as typeof this.line;
      // Sets the state before calling the handler, so that the handler already sees 1 for open or
      // 3 for closed. The handler is looked up when the event comes, so it may be assigned after
      // construction.
      const tell = (event: string, readyState: number, name: "onopen" | "onerror" | "onclose") =>
        this.line[event]!((about: object) => {
          this.readyState = readyState;
          this[name]?.(about);
        });
      tell("onOpen", 1, "onopen");
      tell("onError", 3, "onerror");
      tell("onClose", 3, "onclose");
      this.line["onMessage"]!((message: object) => {
        // The initial value is "blob", so the client has to set "arraybuffer" before the first
        // message.
        if (this.binaryType !== "arraybuffer") host.fault("The socket's messages are blobs");
        this.onmessage?.(message);
      });
    }

    send(data: ArrayBuffer): void {
      this.line["send"]!({ data });
    }

    close(code: number, reason: string): void {
      // `readyState` changes only once `onClose` reports back.
      this.line["close"]!({ code, reason });
    }
  }

  const localStorage = {
    // A missing key gives null here, while `getStorageSync` gives an empty string for the same
    // storage.
    getItem: (key: string) => storage.get(key) ?? null,
    setItem: (key: string, text: string) => void storage.set(key, text),
    removeItem: (key: string) => void storage.delete(key),
    clear: () => storage.clear(),
    key: (index: number) => [...storage.keys()][index] ?? null,
    // A getter, so that the length follows later changes.
    get length() {
      return storage.size;
    },
  };
  return { XMLHttpRequest, WebSocket, localStorage };
}
