import type { Browser, CDPSession, Page } from "playwright-core";
import type { Plugin } from "vite";
import { GameServer } from "server/index";
import { bundles } from "tools/bundles/index";
import { root } from "tools/bundles/cache";
import { compileAhead } from "tools/bundles/compileAhead";
import { nodeOnly } from "tools/shot/sourceServer";
import { GamePage } from "../gamePage";
import { buildPage } from "./built";

const PAGE = "e2e/bench/staged/index.html";

let served: Promise<string> | undefined;

/** The page in `staged/`: a production build of client, server and moments, with the browser's own instruments. */
export class StagedPage {
  private constructor(
    readonly page: Page,
    readonly session: CDPSession,
    private readonly address: string,
  ) {}

  static async open(browser: Browser): Promise<StagedPage> {
    const address = await (served ??= serve());
    const { page } = await GamePage.open(browser, "about:blank");
    const session = await page.context().newCDPSession(page);
    await session.send("Performance.enable");
    const staged = new StagedPage(page, session, address);
    await staged.reload();
    return staged;
  }

  async reload(): Promise<void> {
    await this.page.goto(this.address);
  }

  async metric(name: "ThreadTime" | "JSEventListeners"): Promise<number> {
    const { metrics } = await this.session.send("Performance.getMetrics");
    return metrics.find((metric) => metric.name === name)!.value;
  }
}

/** A second game server brings the files, also those that it makes on request. Functions keep their names, for the profiler. */
async function serve(): Promise<string> {
  const built = await buildPage("staged", {
    configFile: false,
    plugins: [bundles(), compileAhead, nodeOnly, clockedImports],
    resolve: { tsconfigPaths: true },
    build: {
      target: "es2022",
      minify: false,
      modulePreload: false,
      reportCompressedSize: false,
      rolldownOptions: { input: root + PAGE },
    },
  });
  return `${await new GameServer(built).listen()}/${PAGE}`;
}

/** Hands each `import()` to the page's clock. */
const clockedImports: Plugin = {
  name: "clocked-imports",
  generateBundle: {
    order: "post",
    handler(_options, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === "chunk")
          file.code = file.code.replace(/(?<![.\w])import\([^()]+\)/g, "staged.waitFor($&)");
      }
    },
  },
};
