import { join } from "node:path";
import { rolldown } from "rolldown";

/** A module of this folder with all that it imports, as one script. */
export async function scriptOf(name: string): Promise<string> {
  const bundle = await rolldown({
    input: join(import.meta.dirname, `${name}.ts`),
    tsconfig: true,
    logLevel: "silent",
  });
  return (await bundle.generate({ format: "iife" })).output[0].code;
}
