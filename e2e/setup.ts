import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { TestProject } from "vitest/node";
import { buildForProduction } from "../tools/dev/production";

declare module "vitest" {
  interface ProvidedContext {
    /** Folder of the built page. */
    page: string;
  }
}

/** Browser tests see the production build: the one named by PAGE, or a fresh one of their own. */
export default async function setup(project: TestProject): Promise<(() => Promise<void>) | void> {
  if (process.env.PAGE) {
    project.provide("page", process.env.PAGE);
    return;
  }
  const folder = await mkdtemp(join(tmpdir(), "page-"));
  await buildForProduction({ logLevel: "warn", build: { outDir: folder, emptyOutDir: true } });
  project.provide("page", folder);
  return () => rm(folder, { recursive: true });
}
