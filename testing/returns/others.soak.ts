import { Chance } from "server/chance";
import { soak } from "../soak";
import { staleAmongOthers } from "./others";
import { screenAt, screenCount, seedsOf } from "./screens";

/** The screens that every `npm test` tries. */
const ALWAYS = ["LoverHome"];

soak(
  "what others do shows on whatever page is open",
  async (seed) => {
    const { name, open } = screenAt(((seed - 1) % screenCount) + 1);
    const stale = await staleAmongOthers(await open(), new Chance(seed));
    if (stale.length) throw new Error([name, ...stale].join("\n    "));
  },
  { seeds: screenCount, always: 0, known: seedsOf(ALWAYS), timeout: 300_000 },
);
