/** What the addresses in a piece of code may name, by bundle; null where there is no such bundle. */
export type Known = (bundle: string) => Promise<((path: string) => boolean) | null>;

export interface Missing {
  message: string;
  line: number;
  column: number;
}

/** String literals of the form "Bundle|path". Those with parts filled in at run time are left alone. */
const literals = /(["'`])(\w+)\|([^"'`$\n|]+)\1/g;
/** Tells "Comon|Texture/star" from "left|right". */
const looksLikeAddress = /^[A-Z]\w*\|.+\//;

export async function findMissing(code: string, known: Known): Promise<Missing[]> {
  const missing: Missing[] = [];
  for (const match of code.matchAll(literals)) {
    const [, , bundle = "", path = ""] = match;
    const has = await known(bundle);
    if (has ? has(path) : !looksLikeAddress.test(`${bundle}|${path}`)) continue;
    const before = code.slice(0, match.index).split("\n");
    const message = has ? `bundle ${bundle} has nothing at "${path}"` : `there is no bundle ${bundle}`;
    missing.push({ message, line: before.length, column: before.at(-1)!.length });
  }
  return missing;
}
