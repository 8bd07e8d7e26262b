/**
 * Writes the client's protocol modules from its .proto files. With --check it only tells whether they are stale.
 *
 *     node tools/protocol/generate.mjs [--check]
 */
import { parseArgs } from "node:util";
import { load } from "../dev/load.mjs";

const { values } = parseArgs({ options: { check: { type: "boolean", default: false } } });
const { generate } = await load("tools/protocol/generate.ts");
const stale = await generate(values);
if (values.check && stale.length) {
  console.error(`Stale: ${stale.join(", ")}. Run: node tools/protocol/generate.mjs`);
  process.exitCode = 1;
}
