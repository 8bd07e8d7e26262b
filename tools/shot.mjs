/*
 * Hands the arguments to the source server or to the picture taker.
 */
import { load } from "./dev/load.mjs";

const [first, port] = process.argv.slice(2);
if (first === "--serve") await (await load("tools/shot/sourceServer.ts")).serveSources(Number(port));
else await (await load("tools/shot/shot.ts")).shot(process.argv.slice(2));
