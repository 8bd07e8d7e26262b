import { readFileSync } from "node:fs";
import { join } from "node:path";
import { transformSync } from "rolldown/utils";
import { clientFolder } from "../bundles/folders.mjs";

/** The package's folder for the script that draws the player's friends. */
export const OPEN_DATA = "openData";

/** That script imports nothing, so it needs no bundling. */
export function openDataScript(): string {
  const file = join(clientFolder, "main.friends.ts");
  const { code, errors } = transformSync(file, readFileSync(file, "utf8"), {
    target: "es2019",
    tsconfig: false,
    assumptions: { setPublicClassFields: true },
    typescript: { removeClassFieldsWithoutInitializer: true },
  });
  if (errors.length) throw new Error(`${file}: ${errors[0]!.message}`);
  return code.replace(/^export \{\};$/m, "");
}
