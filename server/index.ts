import { createServer, type IncomingMessage, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import type { Duplex } from "node:stream";
import { Faults } from "./faults";
import { sendFile } from "./files";
import { allowOrigins, answerPost, takeReport, takeUpload } from "./http";
import { sendRemoteFile } from "./content/remoteFiles";
import { Sockets } from "./socket";
import { World } from "./world";

/** The game's servers in one: the HTTP API, the socket, the pictures. State lives in memory, in `world`. */
export class GameServer {
  readonly world = new World();
  readonly faults = new Faults();
  readonly sockets = new Sockets(this);
  private http: Server | null = null;

  /** `page` is the folder of a built page to serve along. */
  constructor(private readonly page?: string) {
    this.world.push = (uid, action, message) => this.sockets.push(uid, action, message);
    this.world.online = () => this.sockets.players;
  }

  /** False when the request is for somebody else on this port. */
  async handle(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const path = (request.url ?? "/").split("?", 1)[0]!;
    allowOrigins(response);
    if (request.method === "OPTIONS") {
      response.writeHead(204).end();
      return true;
    }
    if (request.method === "POST") {
      if (path.startsWith("/collect/")) await takeReport(this, path, request, response);
      else if (path === "/upload") await takeUpload(this, request, response);
      else await answerPost(this, path, request, response);
      return true;
    }
    if (sendRemoteFile(this.world, path, response)) return true;
    return this.page !== undefined && sendFile(this.page, path, response);
  }

  /** For the socket's own path only. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    if (request.url?.split("?", 1)[0] === "/ws") this.sockets.accept(request, socket, head);
    else socket.destroy();
  }

  /** On a port of its own, 0 for a free one; answers the address. */
  async listen(port = 0): Promise<string> {
    const http = createServer(async (request, response) => {
      try {
        if (!(await this.handle(request, response))) response.writeHead(404).end();
      } catch (error) {
        console.error(`[${request.url}]`, error);
        response.destroy();
      }
    });
    http.on("upgrade", (request, socket, head) => this.upgrade(request, socket, head));
    await new Promise<void>((resolve, reject) => http.once("error", reject).listen(port, resolve));
    this.http = http;
    return `http://localhost:${(http.address() as AddressInfo).port}`;
  }

  close(): void {
    this.sockets.cut();
    this.http?.closeAllConnections();
    this.http?.close();
  }
}
