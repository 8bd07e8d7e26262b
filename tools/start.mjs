import { parseArgs } from "node:util";
import { load } from "./dev/load.mjs";

const { values } = parseArgs({
  options: {
    port: { type: "string", default: "5173" },
    host: { type: "string" },
    exact: { type: "boolean" },
    built: { type: "boolean" },
    idle: { type: "string" },
  },
});

const { startPage } = await load("tools/dev/page.ts");
const address = await startPage({ ...values, port: Number(values.port), idle: Number(values.idle ?? 0) });
console.log(`\n  The game: ${address}\n  A second player: ${address}?uid=10000002\n`);
