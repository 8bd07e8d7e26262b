import { readFileSync } from "node:fs";
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import { createRequire, isBuiltin } from "node:module";
import { basename } from "node:path";
import { createServer as createVite, isRunnableDevEnvironment, type Plugin } from "vite";
import { root } from "../dev/install.mjs";
import { fail, lastGoodScripts, withoutBrokenFeatures } from "./makeDo";

type ServerModule = typeof import("server/index");

const IDLE_MS = 10 * 60_000;
/** What the game server makes on request, with tools that only Node has. */
const CONTENT = /^\/(files|upload|page-center)\//;
const CONTENT_MAKERS = /\/server\/(localFiles|content\/remoteFiles)\.ts$/;
const STAND_IN = "\0node-only/";

/** Compiles the sources for all who take pictures, and keeps what has not changed. It ends when nobody asks. */
export async function serveSources(port: number): Promise<void> {
  const idle = setTimeout(() => process.exit(), IDLE_MS);
  const http = createServer(async (request, response) => {
    idle.refresh();
    try {
      if (CONTENT.test(request.url ?? "")) await sendContent(request, response);
      else (await vite).middlewares(request, response, () => response.writeHead(404).end("Not found"));
    } catch (error) {
      fail(response, error);
    }
  });
  // Of two that start at once, the second ends here.
  await new Promise<void>((resolve) => http.listen(port, "127.0.0.1", resolve));

  const vite = createVite({
    root,
    appType: "spa",
    cacheDir: `${root}.cache/shot`,
    plugins: [nodeOnly, withoutBrokenFeatures, lastGoodScripts],
    server: {
      middlewareMode: true,
      preTransformRequests: false,
      // No page listens, but plugins learn of changed files only this way.
      hmr: { server: http },
      watch: { ignored: [".cache", "dist", "shots"].map((folder) => `${root}${folder}/**`) },
    },
  });

  let lastGood: ServerModule | undefined;
  async function sendContent(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { ssr } = (await vite).environments;
    if (!ssr || !isRunnableDevEnvironment(ssr)) throw new Error("The server's code has nowhere to run");
    try {
      lastGood = await ssr.runner.import<ServerModule>("/server/index.ts");
    } catch (error) {
      if (!lastGood) throw error;
    }
    const server = new lastGood.GameServer();
    await server.handle(request, response).finally(() => server.close());
  }
}

/** The game server runs in the page. Its modules may import what only Node has, and fail when they call it. */
export const nodeOnly: Plugin = {
  name: "node-only",
  enforce: "pre",
  applyToEnvironment: ({ name }) => name === "client",
  resolveId: (id) => (isBuiltin(id) || id === "ws" || id === "@resvg/resvg-js" ? STAND_IN + id : null),
  load(id) {
    if (id.startsWith(STAND_IN)) {
      const source = id.slice(STAND_IN.length);
      return standIns(source, ["default", ...Object.keys(createRequire(root)(source))]);
    }
    if (!CONTENT_MAKERS.test(id)) return null;
    const exported = readFileSync(id, "utf8").match(/(?<=^export (async )?function )\w+/gm);
    return standIns(basename(id), exported ?? []);
  },
};

function standIns(source: string, names: string[]): string {
  const standIn = (name: string, at: number) => `export { f${at} as "${name}" };
    function f${at}() { throw new Error("${name} of ${source} is Node's alone: moments run in a browser too"); }`;
  return [...new Set(names)].map(standIn).join("\n");
}
