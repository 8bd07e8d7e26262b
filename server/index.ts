import { createServer, type IncomingMessage, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import type { Duplex } from "node:stream";
import { fileURLToPath } from "node:url";
import { WebSocketServer, type WebSocket } from "ws";
import { Backend } from "./backend";
import { isBuiltIn, isRemoteFile, sendRemoteFile } from "./content/remoteFiles";
import { beginSeason } from "./features/activities/beginSeason";
import type { SeasonName } from "./features/activities/seasons";
import { Contests } from "./features/contests/contests";
import { Friends } from "./features/friends/friends";
import { sendFile } from "./files";
import { answerPost, takeReport, takeUpload } from "./http";
import { allowOrigin, isForeign } from "./origins";

/** The first window's player, and the one whom `npm start` suggests for a second. */
const TRYING_OUT = [10_000_001, 10_000_002] as const;
const RELEASE = /^\/files\/release\//;

/** The game's servers in one: the HTTP API, the socket, the pictures. State lives in memory, in `world`. */
export class GameServer extends Backend {
  private readonly upgrades = new WebSocketServer({ noServer: true, maxPayload: 1_000_000 });
  /** Where `npm run build` puts the hosts' packages: updates and what a package has no room for come from here. */
  releases = fileURLToPath(new URL("../release", import.meta.url));
  private http: Server | null = null;

  /** `page` is the folder of a built page to serve along, `host` a name besides this machine's own by which pages come. */
  constructor(
    private readonly page?: string,
    private readonly host?: string,
  ) {
    super();
  }

  /** `now` is in milliseconds since the epoch. */
  beginSeason(season: SeasonName, now: number): void {
    this.world.calendar.setDate(now);
    beginSeason(this.world, season);
    // Whoever tries the game out should not have to wait for the evening.
    this.world.part(Contests).isAlwaysOpen = true;
    // Nor ask for friendship first, to invite the second window's player.
    this.world.part(Friends).join(...TRYING_OUT);
  }

  /** False when the request is not for the game server, so that another handler on this port can take it. */
  async handle(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const path = (request.url ?? "/").split("?", 1)[0]!;
    const { method } = request;
    if (method !== "POST" && method !== "OPTIONS" && !isRemoteFile(path))
      return this.page !== undefined && sendFile(this.page, path, response);

    allowOrigin(request, response, this.host);
    if (isForeign(request, this.host)) response.writeHead(403).end();
    else if (method === "OPTIONS") response.writeHead(204).end();
    else if (RELEASE.test(path)) return sendFile(this.releases, path.replace(RELEASE, "/"), response);
    else if (method !== "POST") sendRemoteFile(this.world, path, response);
    else if (path.startsWith("/collect/")) await takeReport(this, path, request, response);
    else if (path === "/upload") await takeUpload(this, request, response, isBuiltIn);
    else await answerPost(this, path, request, response);
    return true;
  }

  /** Accepts a WebSocket at "/ws" and refuses every other upgrade. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    if (request.url?.split("?", 1)[0] !== "/ws" || isForeign(request, this.host)) socket.destroy();
    else this.upgrades.handleUpgrade(request, socket, head, (ws) => this.accept(ws, request));
  }

  /** On a loopback port of its own, 0 for a free one; answers the address. */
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
    await new Promise<void>((resolve, reject) =>
      http.once("error", reject).listen(port, "127.0.0.1", resolve),
    );
    this.http = http;
    return `http://localhost:${(http.address() as AddressInfo).port}`;
  }

  override close(): void {
    super.close();
    this.http?.closeAllConnections();
    this.http?.close();
  }

  private accept(ws: WebSocket, { headers }: IncomingMessage): void {
    const line = this.sockets.accept({
      host: headers.host ?? "localhost",
      send: (frame) => ws.readyState === ws.OPEN && ws.send(frame),
      cut: () => ws.terminate(),
    });
    ws.on("message", (data) => line.receive(data as Buffer));
    ws.on("close", line.closed);
    ws.on("error", (error) => console.warn("A player's socket failed:", error.message));
  }
}
