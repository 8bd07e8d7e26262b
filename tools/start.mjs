/*
 * Starts the game's page from the command line and prints the addresses for two players. The
 * season is checked against the server's own list before anything starts.
 */
import { parseArgs } from "node:util";
import { load } from "./dev/load.mjs";

const { values } = parseArgs({
  options: {
    port: { type: "string", default: "5173" },
    host: { type: "string" },
    exact: { type: "boolean" },
    built: { type: "boolean" },
    idle: { type: "string" },
    season: { type: "string" },
    help: { type: "boolean" },
  },
});

const { seasons, isSeason, DEFAULT_SEASON } = await load("server/features/activities/seasons.ts");
const { season = DEFAULT_SEASON } = values;
// Both cases print the usage, but only an unknown season ends with the error code 1.
if (values.help || !isSeason(season)) {
  console.log(`npm start -- [--season <name>] [--port <number>] [--exact] [--host <address>] [--built] [--idle <minutes>]
Seasons: ${Object.keys(seasons).join(", ")}; ${DEFAULT_SEASON} unless one is named.`);
  process.exit(values.help ? 0 : 1);
}

const { startPage } = await load("tools/dev/page.ts");
/**
 * The later keys replace the text from `values`: "5173" becomes 5173, and a missing `idle` becomes
 * 0.
 */
const address = await startPage({
  ...values,
  season,
  port: Number(values.port),
  idle: Number(values.idle ?? 0),
});
console.log(`\n  The game: ${address}\n  A second player: ${address}?uid=10000002\n`);
