import { mkdtempSync } from "node:fs";
import { rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Browser } from "playwright-core";
import { afterAll, beforeAll } from "vitest";
import { GameServer } from "server/index";
import { launchBrowser } from "tools/dev/browser";
import type { Compiled } from "tools/packages/compile";
import type { GamePage } from "../gamePage";
import { makeTablesPatient } from "../patientTables";

/** A server with a folder of releases, and a browser, for the tests of one file. */
export function hostRig() {
  makeTablesPatient();
  const folder = mkdtempSync(join(tmpdir(), "hosts-"));
  const rig = { folder, server: new GameServer(folder), origin: "", browser: null as unknown as Browser };
  rig.server.releases = join(folder, "release");
  beforeAll(async () => {
    [rig.origin, rig.browser] = await Promise.all([rig.server.listen(), launchBrowser()]);
  });
  afterAll(async () => {
    await rig.browser.close();
    rig.server.close();
    await rm(folder, { recursive: true });
  });
  return rig;
}

/** Words of the preview's own parts that are in a package all the same. */
export function tracesOfPreview(compiled: Compiled): string[] {
  const scripts = [...compiled.values()].flatMap(({ script, content }) =>
    script ? [content as string] : [],
  );
  const traces = [
    "api.testGenerateSid",
    "Gallery",
    "showAlone",
    "is not on screen",
    "http.req",
    "http.res",
    "socket =>",
  ];
  return traces.filter((trace) => scripts.some((code) => code.includes(trace)));
}

/** The home page stands, maybe under a popup that greets the player. */
export async function atHome(page: GamePage): Promise<void> {
  await page.appears("Canvas/BaseLayer/TabRoot");
  await page.disappears("Transition");
}
