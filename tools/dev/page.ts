import { createServer, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { createServer as createVite, isRunnableDevEnvironment } from "vite";
import type { SeasonName } from "server/features/activities/seasons";
import type { GameServer } from "server/index";
import { root } from "./install.mjs";
import { buildForProduction } from "./production";
import { shiftOf } from "./seasonDate";
import { serverZone } from "./serverZone";

export interface PageServerOptions {
  /** If it is taken, the next free port is used, unless `exact` is set; 0 takes any. */
  port?: number;
  exact?: boolean;
  /** The address to listen on. Whoever reaches the server can be any player, so by default only this machine can. */
  host?: string;
  /** Serves the production build. */
  built?: boolean;
  /** Does not watch for changed files. */
  frozen?: boolean;
  /** Ends the process after so many minutes without a request. */
  idle?: number;
  /** The season whose activities run; without one, none do. */
  season?: SeasonName;
}

/** The bundles that the game asks for up to the home page. */
const WAY_IN = ["FirstScene", "Font", "Common", "LoadScene", "Preload", "Home", "IM"];

type ServerModule = typeof import("server/index");

/**
 * The game page and the local game server on one port, straight from the sources: a changed page reloads, a
 * changed game server starts afresh with the next request. Answers the address.
 */
export async function startPage(options: PageServerOptions = {}): Promise<string> {
  const { port = 0, host = "127.0.0.1", exact, built, frozen = built, idle, season } = options;
  const shift = shiftOf(season);
  const plugins = [serverZone(new Date(Date.now() + shift))];
  if (built) await buildForProduction({ plugins });
  let lastUse = Date.now();

  const http = createServer(async (request, response) => {
    lastUse = Date.now();
    try {
      const game = await gameServer();
      if (await game.handle(request, response)) return;
      if (built) response.writeHead(404).end();
      else vite.middlewares(request, response, (error: unknown) => fail(response, error ?? "Not found"));
    } catch (error) {
      console.error(error);
      fail(response, error);
    }
  });
  http.on("upgrade", async (request, socket, head) => {
    // The page's own reloading uses the same port.
    if (request.headers["sec-websocket-protocol"]?.startsWith("vite-")) return;
    try {
      (await gameServer()).upgrade(request, socket, head);
    } catch (error) {
      console.error(error);
      socket.destroy();
    }
  });
  // First, so that a second server on the same exact port ends before it costs anything.
  await listen(http, port, host, exact);

  const vite = await createVite({
    root,
    plugins,
    appType: "spa",
    server: {
      middlewareMode: true,
      cors: false,
      hmr: frozen ? false : { server: http },
      watch: frozen ? null : { ignored: ["**/.cache/**", "**/dist/**", "**/shots/**"] },
    },
  });
  let module: ServerModule | null = null;
  let game: GameServer | null = null;
  async function gameServer(): Promise<GameServer> {
    // Vite makes a new environment after each change of its configuration, so it is read every time.
    const { ssr } = vite.environments;
    if (!ssr || !isRunnableDevEnvironment(ssr)) throw new Error("The server's code has nowhere to run");
    const latest = await ssr.runner.import<ServerModule>("/server/index.ts");
    if (game && latest === module) return game;
    game?.close();
    module = latest;
    game = new latest.GameServer(built ? `${root}dist` : undefined, host);
    if (season) game.beginSeason(season, Date.now() + shift);
    return game;
  }

  if (!built) {
    // Prepared in parallel before the page asks. It would request them one by one, and offer its repair dialog after a
    // while.
    console.log("Preparing the way to the home page. Every other bundle is drawn when it is first opened.");
    const { client } = vite.environments;
    const scripts = ["/client/main.ts", "/client/Scripts/index.ts", "/client/home/Home/Prefab/Tab/Tab.tsx"];
    const modules = [...scripts, ...WAY_IN.map((name) => `virtual:bundles/${name}`)];
    // What is broken shows again when the page asks for it.
    await Promise.allSettled([gameServer(), ...modules.map((url) => client.transformRequest(url))]);
  }

  if (idle) setInterval(() => Date.now() - lastUse > idle * 60_000 && process.exit(), 60_000);
  const name = ["127.0.0.1", "0.0.0.0", "::"].includes(host) ? "localhost" : host;
  return `http://${name}:${(http.address() as AddressInfo).port}/`;
}

/** Says on the page itself what is wrong with its sources. */
function fail(response: ServerResponse, error: unknown): void {
  const text = error instanceof Error ? error.message : String(error);
  if (!response.headersSent) response.writeHead(500, { "Content-Type": "text/plain; charset=utf-8" });
  response.end(text.replaceAll(root, ""));
}

async function listen(http: Server, port: number, host: string, exact = false): Promise<void> {
  for (let next = port; ; next++) {
    const error = await new Promise<NodeJS.ErrnoException | null>((resolve) => {
      http.once("error", resolve).listen(next, host, () => resolve(null));
    });
    http.removeAllListeners("error");
    if (!error) return;
    if (error.code !== "EADDRINUSE" || exact || next > port + 50) throw error;
  }
}
