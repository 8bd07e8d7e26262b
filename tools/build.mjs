/*
 * Builds the package for one host, "web" unless told otherwise, and passes a failure's message to
 * stop.
 */
import { parseArgs } from "node:util";
import { load } from "./dev/load.mjs";
import { stop } from "./dev/steps.mjs";

const { values } = parseArgs({
  options: {
    host: { type: "string", default: "web" },
    settings: { type: "string" },
    help: { type: "boolean" },
  },
});

const { buildPackage, HOSTS } = await load("tools/packages/index.ts");
// The hosts come from the loaded module. An unknown one prints the same usage as --help, but exits
// with 1.
if (values.help || !HOSTS.includes(values.host)) {
  console.log(`npm run build -- [--host ${HOSTS.join("|")}] [--settings <file>]
"web" is the preview and goes to dist/; the others go to release/. docs/hosts.md explains the settings.`);
  process.exit(values.help ? 0 : 1);
}
await buildPackage(values.host, values.settings).catch((/** @type {Error} */ error) => stop(error.message));
