/*
 * Hands the arguments to bench; a falsy result exits with 1.
 */
import { load } from "./dev/load.mjs";

const { bench } = await load("e2e/bench/run.ts");
process.exit((await bench(process.argv.slice(2))) ? 0 : 1);
