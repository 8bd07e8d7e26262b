import { readFileSync } from "node:fs";
import { join } from "node:path";
import { transformSync } from "rolldown/utils";
import { root } from "../bundles/cache";

/** The package's folder for the script that draws the player's friends. */
export const OPEN_DATA = "openData";

export const openDataScript = () => plainScript("client/main.friends.ts");
export const loaderScript = () => plainScript("engine/mini/packageScripts.ts");

/** For a script that imports nothing, so it needs no bundling. */
function plainScript(path: string): string {
  const file = join(root, path);
  const { code, errors } = transformSync(file, readFileSync(file, "utf8"), {
    target: "es2019",
    tsconfig: false,
    assumptions: { setPublicClassFields: true },
    typescript: { removeClassFieldsWithoutInitializer: true },
  });
  if (errors.length) throw new Error(`${file}: ${errors[0]!.message}`);
  return code.replace(/^export \{\};$/m, "");
}
