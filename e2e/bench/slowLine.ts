import { createServer, request as ask, type IncomingMessage, type ServerResponse } from "node:http";
import { connect, type AddressInfo, type Socket } from "node:net";
import type { Duplex } from "node:stream";
import { buffer } from "node:stream/consumers";
import { setTimeout as sleep } from "node:timers/promises";
import { gzipSync } from "node:zlib";

interface Quality {
  /** Shared by all that travels to the page at the same time. */
  bitsPerSecond: number;
  /** Milliseconds from a question to the first byte of its answer. */
  latency: number;
}

/** Bytes that one answer sends before the next one has its turn. */
const PACKET = 2800;
const WORTH_PACKING = /javascript|json|css|html|svg|text/;

/**
 * A phone's line between a page and the server at `address`, with text compressed as a deployment does. The browser's
 * own throttle would spare the workers, which load the pictures.
 */
export class SlowLine {
  /** When the line has sent what it was given. */
  private free = 0;
  private travelling = 0;
  private readonly greeted = new WeakSet<Socket>();
  private readonly packed = new Map<string, Buffer>();
  private readonly server = createServer(async (question, answer) => {
    this.travelling++;
    // A page that goes leaves requests behind.
    await this.pass(question, answer).catch(() => answer.destroy());
    this.travelling--;
  });
  /** What has come over the line, in order: the path, its bytes, and when it was asked for and complete. */
  readonly arrivals: { path: string; bytes: number; from: number; to: number }[] = [];

  constructor(
    private readonly target: URL,
    private readonly quality: Quality,
  ) {
    this.server.on("upgrade", (question, socket) => this.passSocket(question, socket));
  }

  async listen(): Promise<string> {
    await new Promise<void>((resolve) => this.server.listen(0, "127.0.0.1", resolve));
    return `http://localhost:${(this.server.address() as AddressInfo).port}`;
  }

  close(): void {
    this.server.closeAllConnections();
    this.server.close();
  }

  /** A line for each file and answer: its start and end in milliseconds, its kB and its path. */
  log(): string {
    const start = Math.min(...this.arrivals.map(({ from }) => from));
    const since = (time: number) => String(Math.round(time - start)).padStart(6);
    return this.arrivals
      .map(
        ({ from, to, bytes, path }) =>
          `${since(from)}${since(to)} ${(bytes / 1000).toFixed(1).padStart(6)} ${path}`,
      )
      .join("\n");
  }

  /** Until nothing has been under way for a second. */
  async quiet(): Promise<void> {
    for (let since = performance.now(); performance.now() < since + 1000; await sleep(50))
      if (this.travelling > 0) since = performance.now();
  }

  private async pass(question: IncomingMessage, answer: ServerResponse): Promise<void> {
    const from = performance.now();
    await this.greet(question.socket);
    await sleep(this.quality.latency);
    const { method, headers, url = "/" } = question;
    const path = url.split("?", 1)[0]!;
    const { hostname, port } = this.target;
    // Read to its end first, which fails when the page has gone meanwhile: half a question is never answered.
    const body = await buffer(question);
    const reply = await new Promise<IncomingMessage>((resolve, reject) =>
      ask({ hostname, port, method, headers, path: url, agent: false }, resolve)
        .on("error", reject)
        .end(body),
    );
    let content: Buffer = await buffer(reply);
    const fields = { ...reply.headers };
    if (method === "GET" && WORTH_PACKING.test(fields["content-type"] ?? "")) {
      content = this.packed.get(path) ?? gzipSync(content);
      this.packed.set(path, content);
      fields["content-encoding"] = "gzip";
    }
    delete fields["transfer-encoding"];
    answer.writeHead(reply.statusCode!, { ...fields, "content-length": content.length });
    for (let sent = 0; sent < content.length && !answer.destroyed; sent += PACKET) {
      const packet = content.subarray(sent, sent + PACKET);
      await this.carry(packet.length);
      answer.write(packet);
    }
    answer.end();
    this.arrivals.push({ path, bytes: content.length, from, to: performance.now() });
  }

  /** A new connection takes one exchange before its first question. */
  private async greet(socket: Socket): Promise<void> {
    if (this.greeted.has(socket)) return;
    this.greeted.add(socket);
    await sleep(this.quality.latency);
  }

  private async carry(bytes: number): Promise<void> {
    const now = performance.now();
    this.free = Math.max(this.free, now) + (bytes * 8000) / this.quality.bitsPerSecond;
    await sleep(this.free - now);
  }

  private async passSocket({ method, url, rawHeaders }: IncomingMessage, page: Duplex): Promise<void> {
    const server = connect(Number(this.target.port), this.target.hostname);
    const headers = rawHeaders.map((word, index) => (index % 2 ? `${word}\r\n` : `${word}: `)).join("");
    server.write(`${method} ${url} HTTP/1.1\r\n${headers}\r\n`);
    for (const [from, to] of [
      [page, server],
      [server, page],
    ] as const) {
      // All messages are small: they take their time, but no room.
      from.on("data", (data: Buffer) =>
        setTimeout(() => to.writable && to.write(data), this.quality.latency / 2),
      );
      from.on("close", () => to.destroy());
      from.on("error", () => to.destroy());
    }
  }
}
