import { load } from "./dev/load.mjs";

const { shot } = await load("tools/dev/shot.ts");
await shot(process.argv.slice(2));
