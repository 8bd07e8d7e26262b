import type { IncomingMessage, ServerResponse } from "node:http";
import type { Plugin } from "vite";

/** Begins the warnings of a page that makes do without something. They are shown, and fail nothing. */
export const MAKE_DO = "Making do:";

/** The modules that gather all features, of server and client. */
const GATHERERS = /\/(server\/features\/index|client\/Scripts\/boots)\.ts$/;
const EAGER_GLOB = /(import\.meta\.glob(?:<\w+>)?\([^;]*?),\s*\{\s*eager: true,?\s*\},?\s*\)/;

/** Whoever takes a picture need not wait for somebody else to finish a feature: one that does not load is left out. */
export const withoutBrokenFeatures: Plugin = {
  name: "without-broken-features",
  enforce: "pre",
  transform(code, id) {
    if (!GATHERERS.test(id)) return null;
    const loadEach = `async function loadEach(files) {
      const load = ([file, start]) => start().then(
        (module) => [[file, module]],
        (error) => (console.warn("${MAKE_DO} without", file, String(error)), []),
      );
      return Object.fromEntries((await Promise.all(Object.entries(files).map(load))).flat());
    }`;
    return { code: `${code.replace(EAGER_GLOB, "await loadEach($1))")}\n${loadEach}`, map: null };
  },
};

/** A script that does not compile answers as it last did, with a warning; one that never did, with the reason. */
export const lastGoodScripts: Plugin = {
  name: "last-good-scripts",
  configureServer({ middlewares }) {
    const good = new Map<string | undefined, string>();
    middlewares.use((request, response, next) => {
      const { url } = request;
      const end = response.end.bind(response) as (content?: unknown) => ServerResponse;
      response.end = (content?: unknown) => {
        const isScript = String(response.getHeader("Content-Type")).includes("javascript");
        if (isScript && typeof content === "string" && !content.includes(MAKE_DO)) good.set(url, content);
        return end(content);
      };
      next();
    });
    return () =>
      void middlewares.use(
        (
          error: unknown,
          request: IncomingMessage & { originalUrl?: string },
          response: ServerResponse,
          _next: unknown,
        ) => {
          const script = good.get(request.originalUrl);
          if (script === undefined) return fail(response, error);
          const warning = `${MAKE_DO} with an OLD ${request.originalUrl}: ${messageOf(error)}`;
          response.setHeader("Content-Type", "text/javascript");
          response.end(`${script}\nconsole.warn(${JSON.stringify(warning)});`);
        },
      );
  },
};

export function fail(response: ServerResponse, error: unknown): void {
  if (!response.headersSent) response.writeHead(500, { "Content-Type": "text/plain; charset=utf-8" });
  response.end(messageOf(error));
}

function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : String(error);
}
