import { completed, type ConfigInfo } from "client/Scripts/Store/config/ConfigInfo";
import type { Entries } from "./items";

const switches = {
  tips: ["和好友组队，胜率更高哦", "看清牌面再出手", "派对房里也能开一局"],
  certification_switch: true,
  tourist_login: false,
  verified_limit: true,
  r_open: false,
  r_limit: 10,
};

/** What there is to own: the `entries` of every feature's `catalogue.ts` together. */
export const catalogue: ConfigInfo = completed({ extra: switches });

const files = import.meta.glob<Entries>("../*/**/catalogue.ts", { eager: true, import: "entries" });
for (const [file, entries] of Object.entries(files)) merge(catalogue, entries, file);

/** Lists grow, and sections gain ids; no id may come twice. */
function merge(whole: object, part: object, file: string): void {
  for (const [key, value] of Object.entries(part)) {
    const present: unknown = Reflect.get(whole, key);
    if (present === undefined) Reflect.set(whole, key, structuredClone(value));
    else if (Array.isArray(present)) present.push(...value);
    else if (present instanceof Object && !("id" in present)) merge(present, value, file);
    else throw new Error(`${file} brings ${key}, which the catalogue already has`);
  }
}
