import { basename, dirname } from "node:path";
import { BEYOND, WAY_IN } from "engine/mini/files";
import { wayIn } from "../bundles/fetchAhead";
import { bundleFolders, GROUPS } from "../bundles/folders.mjs";
import { NOTICES } from "../bundles/splitting";
import type { Compiled } from "./compile";

/** The package that the host loads before it starts the game. */
export const MAIN = "";
/** What only the tables show of the shared pictures: nobody should wait for it at home. */
const TABLES = "Tables";
const AT_TABLES = /^Common-(cards|table)/;
const UP_TO_HOME = [...wayIn.loading, ...wayIn.home, /^Common-Sound/];

/** In bytes: a smaller bundle shares its subpackage with others of its group, and how much goes into one then. */
const SMALL = 128 * 1024;
const FULL = 400 * 1024;

/** The address of a picture, sound or other file, as the compiled scripts have it. */
export const ASSET = /assets\/[^"'`\s]+/g;

/**
 * The package of each file. The main one holds the first scene, the next one all else up to the home page. Beyond it the
 * pictures and sounds of each bundle have their own. One that several bundles have lies with the first.
 */
export function placesOf(compiled: Compiled): Map<string, string> {
  const scripts = [...compiled].flatMap(([file, { script }]) => (script ? [{ file, ...script }] : []));
  const isOnWayIn = (name: string) => UP_TO_HOME.some((kind) => kind.test(name));
  const wayInScripts = scripts.filter(({ name }) => isOnWayIn(name)).map(({ file }) => file);
  const places = new Map<string, string>();
  const take = (file: string, place: string) => !places.has(file) && places.set(file, place);
  for (const file of withImports([entryOf(compiled)], compiled)) take(file, MAIN);
  for (const file of withImports(wayInScripts, compiled)) take(file, WAY_IN);
  for (const { file } of scripts) take(file, BEYOND.scripts);

  const rank = ({ file }: { file: string }) => (places.get(file) === MAIN ? 0 : 1);
  for (const { file, modules } of scripts.toSorted((a, b) => rank(a) - rank(b))) {
    for (const [asset] of (compiled.get(file)!.content as string).matchAll(ASSET)) {
      const name = basename(asset);
      if (!compiled.has(asset)) continue;
      if (places.get(file) === MAIN) take(asset, MAIN);
      else if (isOnWayIn(name)) take(asset, WAY_IN);
      else take(asset, AT_TABLES.test(name) ? TABLES : bundleOf(modules));
    }
  }
  // No script names it, and nobody should wait for it.
  if (compiled.has(NOTICES)) take(NOTICES, BEYOND.scripts);
  const stray = [...compiled.keys()].find((file) => !places.has(file));
  if (stray) throw new Error(`No script names ${stray}`);
  return merged(places, compiled);
}

export function entryOf(compiled: Compiled): string {
  return [...compiled].find(([, { script }]) => script?.isEntry)![0];
}

export function withImports(files: string[], compiled: Compiled): Set<string> {
  const all = new Set(files);
  for (const one of all) for (const next of compiled.get(one)?.script?.imports ?? []) all.add(next);
  return all;
}

const folders = bundleFolders();
const groupOf = (bundle: string) => basename(dirname(folders.get(bundle) ?? ""));

/** The bundle whose list of files is among these modules. */
function bundleOf(modules: string[]): string {
  const names = modules.flatMap((module) => module.match(/^virtual:bundles\/(\w+)/)?.[1] ?? []);
  return names.find((name) => GROUPS.includes(groupOf(name)) && groupOf(name) !== "start") ?? BEYOND.pictures;
}

/** Hosts allow only so many subpackages, and each costs a player a wait of its own. */
function merged(places: Map<string, string>, compiled: Compiled): Map<string, string> {
  const sizes = new Map<string, number>();
  for (const [file, place] of places)
    sizes.set(place, (sizes.get(place) ?? 0) + Buffer.byteLength(compiled.get(file)!.content));
  const names = new Map<string, string>();
  const open = new Map<string, { name: string; size: number }>();
  for (const bundle of folders.keys()) {
    const size = sizes.get(bundle) ?? 0;
    if (!size || size >= SMALL || bundle === BEYOND.pictures) continue;
    const last = open.get(groupOf(bundle));
    const joined = last && last.size + size <= FULL ? last : { name: bundle, size: 0 };
    joined.size += size;
    open.set(groupOf(bundle), joined);
    names.set(bundle, joined.name);
  }
  return new Map([...places].map(([file, place]) => [file, names.get(place) ?? place]));
}
