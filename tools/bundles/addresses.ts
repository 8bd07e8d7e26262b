import type { BundleManifest } from "engine/assets/manifest";

/** What the addresses in a piece of code may name, by bundle. */
export type Known = (bundle: string) => Promise<((path: string) => boolean) | null>;

export interface Missing {
  message: string;
  line: number;
  column: number;
}

/** String literals of the form "Bundle|path". Those with parts filled in at run time are left alone. */
const literals = /(["'`])(\w+)\|([^"'`$\n|]+)\1/g;

export async function findMissing(code: string, known: Known): Promise<Missing[]> {
  const missing: Missing[] = [];
  for (const match of code.matchAll(literals)) {
    const [, , bundle, path] = match as unknown as [string, string, string, string];
    const has = await known(bundle);
    if (!has || has(path)) continue;
    const before = code.slice(0, match.index).split("\n");
    const message = `bundle ${bundle} has nothing at "${path}"`;
    missing.push({ message, line: before.length, column: before.at(-1)!.length });
  }
  return missing;
}

export function holds(manifest: BundleManifest, prefabs: Record<string, string>, path: string): boolean {
  return [manifest.frames, manifest.sounds, manifest.files, manifest.skeletons ?? {}, prefabs].some((part) =>
    Object.hasOwn(part, path),
  );
}
