import { join } from "node:path";
import type { InlineConfig } from "vite";
import { cacheFolder } from "tools/bundles/cache";
import { buildForProduction } from "tools/dev/production";

/** A production build in the cache, so that `dist/` stays as it is. Answers its folder. */
export async function buildPage(name: string, config: InlineConfig = {}): Promise<string> {
  const outDir = join(cacheFolder, "bench", name);
  await buildForProduction({
    logLevel: "error",
    ...config,
    build: { ...config.build, outDir, emptyOutDir: true },
  });
  return outDir;
}
