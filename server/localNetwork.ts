import type { HostRequest, HostResponse, HostSocket } from "engine/host";
import type { Backend } from "./backend";
import { answerForm, refusal } from "./http";

/** The server's address as the clients of a `LocalNetwork` see it. */
export const LOCAL_ORIGIN = "http://localhost:5173";

const [CONNECTING, OPEN, CLOSED] = [0, 1, 3];
/** The code of a socket that ended without its closing handshake. */
const LOST = 1006;

/**
 * How a line can fail without a word. "commands": what the device sends never arrives. "answers": the server acts, and
 * what it says never comes. "resets": the server acts, and the connection breaks before it answers.
 */
export type Loss = "commands" | "answers" | "resets";

const never = new Promise<never>(() => {});

/** One device's way to a server in the same process: no ports, and no clock but the timers. */
export class LocalNetwork {
  /** Milliseconds that everything takes in each direction. What is on its way at a cut is lost. */
  latency = 0;
  private connected = true;
  private readonly sockets = new Set<LocalSocket>();
  private answersHeld: Promise<unknown> = Promise.resolve();
  private loss: Loss | null = null;

  constructor(private readonly server: Backend) {}

  /** Nothing gets through until `mend`. */
  cut(): void {
    this.connected = false;
    this.dropSockets();
  }

  mend(): void {
    this.connected = true;
  }

  /** For so many milliseconds the server hears the device, and nothing comes back; then all of it does, in order. */
  holdAnswers(ms: number): void {
    this.answersHeld = new Promise((resolve) => setTimeout(resolve, ms));
  }

  /** The device changes to another network: its sockets stay open on both sides, and carry nothing any more. */
  change(): void {
    for (const socket of this.sockets) socket.isLost = true;
  }

  /** Loses what is sent from now on; null ends that. */
  lose(what: Loss | null): void {
    this.loss = what;
  }

  dropSockets(): void {
    for (const socket of [...this.sockets]) socket.close(LOST, "");
  }

  async post(url: string, { headers = {}, body = "" }: HostRequest): Promise<HostResponse> {
    const { pathname, host } = await this.reach(url);
    const { loss } = this;
    if (loss === "commands") await never;
    let response: HostResponse;
    if (typeof body !== "string") response = await this.upload(body);
    else if (pathname.startsWith("/collect/")) {
      this.server.world.reports.add(pathname, JSON.parse(body));
      response = { status: 204, text: "" };
    } else {
      const sender = { host, authorization: headers["Authorization"] };
      response = { status: 200, text: await answerForm(this.server, pathname, async () => body, sender) };
    }
    if (loss === "answers") await never;
    if (loss === "resets") throw new Error(`${url} cannot be reached: the connection was reset`);
    await this.answersHeld;
    await this.reach(url);
    return response;
  }

  openSocket(url: string): HostSocket {
    const socket = new LocalSocket(async (isForDevice) => {
      if (this.loss === (isForDevice ? "answers" : "commands")) await never;
      if (isForDevice) await this.answersHeld;
      await this.travel();
    });
    this.sockets.add(socket);
    socket.heard = () => this.loss === "resets" && socket.close(LOST, "");
    socket.ended = () => this.sockets.delete(socket);
    this.reach(url).then(
      ({ host }) => socket.open(this.server, host),
      () => socket.close(LOST, ""),
    );
    return socket;
  }

  /** Waits one latency. Rejects while the network is cut, and for any host but localhost. */
  async reach(url: string): Promise<URL> {
    await this.travel();
    const address = new URL(url);
    if (!this.connected || address.hostname !== "localhost") throw new Error(`${url} cannot be reached`);
    return address;
  }

  private async travel(): Promise<void> {
    if (this.latency) await new Promise((resolve) => setTimeout(resolve, this.latency));
  }

  private async upload(form: FormData): Promise<HostResponse> {
    try {
      return { status: 200, text: JSON.stringify({ key: await this.server.world.uploads.add(form) }) };
    } catch (error) {
      const { code, msg } = refusal(error, "/upload");
      return { status: code, text: msg };
    }
  }
}

class LocalSocket implements HostSocket {
  readyState = CONNECTING;
  onopen: HostSocket["onopen"] = null;
  onmessage: HostSocket["onmessage"] = null;
  onerror: HostSocket["onerror"] = null;
  onclose: HostSocket["onclose"] = null;
  /** Runs when the server has got something from the device. */
  heard = (): unknown => undefined;
  ended = (): unknown => undefined;
  /** Nobody has told either side that the line is gone. */
  isLost = false;
  private line: ReturnType<Backend["sockets"]["accept"]> | null = null;

  constructor(private readonly travel: (isForDevice: boolean) => Promise<void>) {}

  open(server: Backend, host: string): void {
    if (this.readyState !== CONNECTING) return;
    this.line = server.sockets.accept({
      host,
      send: (frame) => this.carry(frame, true, ({ buffer }) => this.onmessage?.({ data: buffer })),
      cut: () => this.close(LOST, ""),
    });
    this.readyState = OPEN;
    this.onopen?.();
  }

  send(frame: Uint8Array): void {
    this.carry(frame, false, (copy) => {
      this.line?.receive(copy);
      this.heard();
    });
  }

  close(code: number, reason: string): void {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    this.line?.closed();
    this.ended();
    queueMicrotask(() => this.onclose?.({ code, reason }));
  }

  private async carry(
    frame: Uint8Array,
    isForDevice: boolean,
    arrive: (copy: Uint8Array) => void,
  ): Promise<void> {
    const copy = new Uint8Array(frame);
    await this.travel(isForDevice);
    if (this.readyState === OPEN && !this.isLost) arrive(copy);
  }
}
