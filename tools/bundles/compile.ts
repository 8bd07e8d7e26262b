import { existsSync } from "node:fs";
import { isAbsolute, join } from "node:path";
import { rolldown } from "rolldown";
import { cacheFolder, hashOf, root, store } from "./cache";

export interface Compiled {
  /** A script that plain Node runs, named after its content. */
  script: string;
  sources: string[];
}

/** Packages stay outside, save for the helpers that the compiler itself adds. */
const ours = /^(\.|@oxc-project\/runtime|(engine|client|server|tools)(\/|$))/;

/** Joins a TypeScript module and all it imports from the project into one script. */
export async function compile(file: string): Promise<Compiled> {
  const build = await rolldown({
    input: file,
    platform: "node",
    tsconfig: join(root, "tsconfig.json"),
    transform: { target: "node20" },
    external: (id) => !ours.test(id) && !isAbsolute(id),
    logLevel: "silent",
  });
  try {
    // Two folders below the root, like the tools: their paths from `import.meta.url` stay right.
    const dir = join(cacheFolder, "scripts");
    const { output } = await build.generate({ dir, format: "cjs", exports: "named", sourcemap: "inline" });
    const [{ code }] = output;
    const script = join(dir, `${hashOf(code)}.cjs`);
    if (!existsSync(script)) await store(script, code);
    return { script, sources: await build.watchFiles };
  } finally {
    await build.close();
  }
}
